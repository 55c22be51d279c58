/*
 * Lets the user walk through a fixed list of numbers with a minus and a plus button. What is kept
 * is the place in `valueSteps`, not the value; the shown text is looked up from it. That place
 * moves in two ways: a new `initialValue` sets it silently, while a press goes through `goTo`,
 * which also reports the new value to `onValueChange`.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '../resources/colors';
import { useTranslation } from '../resources/i18n';
import { useOnChange } from '../resources/utils/hooks';
import { FittedText } from './FittedText';
import { RoundButton } from './RoundButton';
import { ShadowWrapper } from './ShadowWrapper';
import { Text } from './Text';

type Props = {
  title?: string;
  valueSuffix?: string;
  initialValue?: number | string;
  /**
   * Needs at least one entry, as the first one shows until another is found. The buttons follow
   * the order of the list, whatever the size of its numbers.
   */
  valueSteps?: number[];
  onValueChange?: (value: number) => void;
  shadowViewStyle?: StyleProp<ViewStyle>;
  shadowContainerViewStyle?: StyleProp<ViewStyle>;
};

type StepProps = { name: 'minus-thick' | 'plus-thick'; label: string; onPress: () => void };

const Step = ({ name, label, onPress }: StepProps) => (
  <RoundButton label={label} size={35} onPress={onPress}>
    <MaterialCommunityIcons name={name} size={20} color={colors.white} />
  </RoundButton>
);

export const Countable = ({
  title = 'Weight',
  valueSuffix = 'kg',
  initialValue = 1,
  valueSteps = [1, 2, 3],
  onValueChange,
  shadowViewStyle,
  shadowContainerViewStyle,
}: Props) => {
  const { t } = useTranslation();
  const [index, setIndex] = useState(0);

  useOnChange(initialValue, value => {
    // Text is accepted too: '2 kg' parses to 2, which is place 1 in [0, 2, 4]. A value that is no
    // step gives -1, and the place stays as it was.
    const place = valueSteps.indexOf(Number.parseInt(String(value), 10));
    if (place >= 0) setIndex(place);
  });

  const goTo = (next: number) => {
    // The ends do not wrap around: a press beyond them changes nothing and is not reported.
    if (next < 0 || next >= valueSteps.length) return;
    setIndex(next);
    onValueChange?.(valueSteps[next]);
  };

  return (
    <ShadowWrapper
      viewStyle={[styles.band, shadowViewStyle]}
      containerViewStyle={shadowContainerViewStyle}
    >
      <View style={styles.title}>
        <FittedText style={styles.name}>{title}</FittedText>
      </View>
      <Step name="minus-thick" label={`${title}: ${t('less')}`} onPress={() => goTo(index - 1)} />
      <Text style={styles.value}>{`${valueSteps[index]}${valueSuffix}`}</Text>
      <Step name="plus-thick" label={`${title}: ${t('more')}`} onPress={() => goTo(index + 1)} />
    </ShadowWrapper>
  );
};

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 50,
    paddingHorizontal: 15,
    borderRadius: 5,
    backgroundColor: colors.white,
  },
  title: { flex: 1 },
  name: { fontSize: 16, textAlign: 'left', color: colors.grey },
  value: { minWidth: 60, fontSize: 16, textAlign: 'center', color: colors.black },
});
