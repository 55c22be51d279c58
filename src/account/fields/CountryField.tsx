import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { CountryPicker } from '../../components/CountryPicker';
import { colors } from '../../resources/colors';

/** The country picker in the looks of the fields around it. */
export const CountryField = (props: ComponentProps<typeof CountryPicker>) => (
  <CountryPicker {...props} containerStyles={styles.box} />
);

const styles = StyleSheet.create({
  box: {
    minHeight: 60,
    borderRadius: 14,
    borderWidth: 2,
    borderColor: colors.lightGrey3,
    paddingHorizontal: 16,
  },
});
