import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type ImageSource, Participant } from '../../components/Participant';
import { RowPress } from '../../components/RowPress';
import { ShadowWrapper } from '../../components/ShadowWrapper';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';

type Props = {
  name: string;
  imageSource?: ImageSource;
  /**
   * Colour of a dot at the end of the row, which tells whether somebody is a contact, invited or
   * neither.
   */
  dot?: string;
  /** True for somebody who was invited and has not answered yet. Read out by screen readers. */
  isPending?: boolean;
  disabled?: boolean;
  onPress: () => void;
  /** Stands at the end of the row, behind the dot. */
  children?: ReactNode;
};

export const ContactCard = ({
  name,
  imageSource,
  dot,
  isPending,
  disabled,
  onPress,
  children,
}: Props) => {
  const { t } = useTranslation();
  return (
    <ShadowWrapper viewStyle={styles.card}>
      <RowPress
        accessibilityLabel={isPending ? `${name}, ${t('pending')}` : name}
        disabled={disabled}
        style={styles.row}
        onPress={onPress}
      >
        <Participant showName name={name} imageSource={imageSource} containerStyle={{ flex: 1 }} />
        {dot && <View style={[styles.dot, { backgroundColor: dot }]} />}
        {children}
      </RowPress>
    </ShadowWrapper>
  );
};

const styles = StyleSheet.create({
  card: { borderRadius: 10, backgroundColor: colors.white },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 58,
    paddingHorizontal: 6,
    borderRadius: 10,
  },
  dot: { width: 12, height: 12, margin: 12, borderRadius: 6 },
});
