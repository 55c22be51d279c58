/*
 * Draws the user's answer to a hunt as a card that folds out one alternative. The header row shows
 * the present answer and toggles the fold; the row below it closes the fold and hands over to
 * `onCantCome`. No answer is stored here: what the header shows follows from `isLeaving`, which
 * the parent keeps.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';

type OptionProps = { status: 'going' | 'cantCome'; isChosen?: boolean };

/**
 * Returns a fragment, so that icon and label lie directly in the row of the Pressable around them.
 * There the label's `flex: 1` pushes the header's arrow to the right edge.
 */
const Option = ({ status, isChosen = false }: OptionProps) => {
  const { t } = useTranslation();
  return (
    <>
      <MaterialCommunityIcons
        name={isChosen ? 'check-circle' : 'checkbox-blank-circle-outline'}
        size={28}
        color={isChosen ? colors.yelow : colors.grey}
      />
      <Text style={styles.label}>{t(`hunt.status.${status}`)}</Text>
    </>
  );
};

type Props = {
  /** True from the question whether the user is sure until the backend has answered. */
  isLeaving: boolean;
  onCantCome: () => void;
};

/** Whoever is in a planned hunt comes, until he says that he can't. */
export const Attendance = ({ isLeaving, onCantCome }: Props) => {
  const { t } = useTranslation();
  const [isOpen, setOpen] = useState(false);
  // While the user is leaving, the header already says "cantCome" and can't be pressed. If he
  // backs out or the request fails, `isLeaving` turns false and "going" is back without further
  // work here.
  const chosen = isLeaving ? 'cantCome' : 'going';
  const choose = () => {
    // Folds first: with `isLeaving` set the header shows "cantCome" itself, and an open fold would
    // offer the same answer again below it.
    setOpen(false);
    onCantCome();
  };
  return (
    <View style={styles.card}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={t(`hunt.status.${chosen}`)}
        aria-expanded={isOpen}
        disabled={isLeaving}
        style={styles.row}
        onPress={() => setOpen(!isOpen)}
      >
        <Option isChosen status={chosen} />
        <MaterialCommunityIcons
          name={isOpen ? 'chevron-up' : 'chevron-down'}
          size={28}
          color={colors.grey}
        />
      </Pressable>
      {isOpen && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('hunt.status.cantCome')}
          style={styles.row}
          onPress={choose}
        >
          <Option status="cantCome" />
        </Pressable>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  card: { borderRadius: 14, backgroundColor: colors.white },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 14,
  },
  label: { flex: 1, fontFamily: 'Roboto-Medium', fontSize: 17, color: colors.brown },
});
