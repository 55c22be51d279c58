/*
 * Shows the chosen country as a flag and a name, or else a placeholder, and opens the country
 * screen at a press. The choice comes back not from `navigate` but through `usePicked`, which is
 * given `onSelect` under 'country', the same key that `useTaker` gets. No choice is kept here, so
 * the parent has to pass the new `label` and `countryCode` for it to show.
 */
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { colors } from '../resources/colors';
import { navigate, usePicked, useTaker } from '../resources/navigation';
import { Flag } from './Flag';
import { Text } from './Text';

export type CountryChoice = { name: string; code: string };

type Props = {
  label?: string;
  countryCode?: string;
  placeholder?: string;
  detectedCountryCode?: string;
  /** Called for every choice, also when the same country is chosen again. */
  onSelect: (country: CountryChoice) => void;
  /**
   * Has to be set for the box to take presses; otherwise it is faded and disabled.
   */
  editable?: boolean;
  containerStyles?: StyleProp<ViewStyle>;
};

export const CountryPicker = ({
  label,
  countryCode,
  placeholder,
  detectedCountryCode,
  onSelect,
  editable = false,
  containerStyles,
}: Props) => {
  const previousScreen = useTaker('country');
  usePicked('country', onSelect);
  // Both are needed: with a name but no code the placeholder shows, and the label for screen
  // readers leaves the name out too.
  const isEmpty = !(label && countryCode);
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={[placeholder, !isEmpty && label].filter(Boolean).join(': ')}
      disabled={!editable}
      style={[styles.box, !editable && { opacity: 0.4 }, containerStyles]}
      onPress={() => navigate('ChangeCountry', { previousScreen, detectedCountryCode })}
    >
      {isEmpty ? (
        <Text style={styles.placeholder}>{placeholder}</Text>
      ) : (
        <>
          <Flag code={countryCode} />
          <Text style={styles.label}>{label}</Text>
        </>
      )}
    </Pressable>
  );
};

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 50,
    paddingHorizontal: 15,
    borderRadius: 5,
    backgroundColor: colors.white,
  },
  placeholder: { fontSize: 16, color: '#C7C7C7' },
  label: { flexShrink: 1, fontSize: 16, color: colors.black },
});
