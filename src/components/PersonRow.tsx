import type { ComponentProps } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { colors } from '../resources/colors';
import { useTranslation } from '../resources/i18n';
import { images } from '../resources/images';
import { Participant } from './Participant';
import { RoundButton } from './RoundButton';
import { ShadowWrapper } from './ShadowWrapper';
import { SwipeRow } from './SwipeRow';

type Props = Pick<ComponentProps<typeof Participant>, 'imageSource' | 'isLeader'> & {
  name: string;
  onPress?: () => void;
  onChat?: () => void;
  /** Behind the row. */
  onRemove?: () => unknown;
};

/** Somebody in a group, with what can be done there; what is not given cannot. */
export const PersonRow = ({ name, onPress, onChat, onRemove, ...look }: Props) => {
  const { t } = useTranslation();
  return (
    <SwipeRow
      title={t('button.remove')}
      name={name}
      disabled={!onRemove}
      onPress={onRemove ?? (() => undefined)}
    >
      <ShadowWrapper viewStyle={styles.card}>
        <Pressable
          accessibilityRole={onPress && 'button'}
          accessibilityLabel={name}
          disabled={!onPress}
          style={{ flex: 1 }}
          onPress={onPress}
        >
          <Participant showName name={name} {...look} />
        </Pressable>
        {onChat && (
          <RoundButton
            label={`${t('contacts.chat')}: ${name}`}
            size={40}
            style={{ backgroundColor: colors['light-grey'] }}
            onPress={onChat}
          >
            <images.ChatOrange width={22} height={22} />
          </RoundButton>
        )}
      </ShadowWrapper>
    </SwipeRow>
  );
};

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 58,
    paddingLeft: 6,
    paddingRight: 12,
    borderRadius: 10,
    backgroundColor: colors.white,
  },
});
