/*
 * Nests a pressable person in a card, and the card in a row that can be swiped. The callbacks
 * decide what works: each missing one switches off or leaves out its own action and doesn't affect
 * the others. What remains of the props goes on to `Participant`.
 */
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { colors } from '../resources/colors';
import { useTranslation } from '../resources/i18n';
import { images } from '../resources/images';
import { Participant } from './Participant';
import { RoundButton } from './RoundButton';
import { RowPress } from './RowPress';
import { ShadowWrapper } from './ShadowWrapper';
import { SwipeRow } from './SwipeRow';

type Props = Pick<ComponentProps<typeof Participant>, 'imageSource' | 'isLeader'> & {
  name: string;
  /**
   * Without it the press area is disabled and has no button role. `RowPress` spreads its props
   * over its default role, so the undefined role passed to it removes that default.
   */
  onPress?: () => void;
  /**
   * Brings the chat button, and with it a right padding of 12 that keeps the button off the card's
   * edge.
   */
  onChat?: () => void;
  /** The action that a swipe uncovers. */
  onRemove?: () => unknown;
};

/** A row for somebody in a group. Only the actions that are given can be taken. */
export const PersonRow = ({ name, onPress, onChat, onRemove, ...look }: Props) => {
  const { t } = useTranslation();
  // The empty function only fills the place of a missing `onRemove`; the row is disabled in the
  // same case.
  return (
    <SwipeRow
      title={t('button.remove')}
      name={name}
      disabled={!onRemove}
      onPress={onRemove ?? (() => undefined)}
    >
      <ShadowWrapper viewStyle={[styles.card, onChat && { paddingRight: 12 }]}>
        <RowPress
          accessibilityRole={onPress && 'button'}
          accessibilityLabel={name}
          disabled={!onPress}
          style={styles.person}
          onPress={onPress}
        >
          <Participant showName name={name} {...look} />
        </RowPress>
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

/**
 * `person` and `card` share the least height of 58, so the press area fills a card of that height
 * from top to bottom.
 */
const styles = StyleSheet.create({
  person: {
    flex: 1,
    justifyContent: 'center',
    minHeight: 58,
    paddingLeft: 6,
    paddingRight: 8,
    borderRadius: 10,
  },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 58,
    borderRadius: 10,
    backgroundColor: colors.white,
  },
});
