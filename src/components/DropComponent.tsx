import SimpleLineIcons from '@expo/vector-icons/SimpleLineIcons';
import { type PropsWithChildren, type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '../resources/colors';
import { FittedText } from './FittedText';
import { band, FoldPress } from './SettingBand';
import { ShadowWrapper } from './ShadowWrapper';
import { Text } from './Text';

type Props = PropsWithChildren<{
  label?: string;
  value?: string;
  /** Stands in the row while the content is folded in: a colour swatch, for one. */
  element?: ReactNode;
  first?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  onChange?: (isOpen: boolean) => void;
}>;

export const DropComponent = ({
  label,
  value,
  element,
  first = false,
  containerStyle,
  onChange,
  children,
}: Props) => {
  const [isOpen, setOpen] = useState(false);
  const flip = () => {
    setOpen(!isOpen);
    onChange?.(!isOpen);
  };
  return (
    <View>
      <ShadowWrapper
        containerViewStyle={containerStyle}
        viewStyle={[band.row, first && band.first]}
      >
        <FoldPress label={label} isOpen={isOpen} onPress={flip} />
        <View style={[value ? styles.narrow : styles.label, styles.still]}>
          {value && label ? (
            <FittedText style={[band.label, styles.fitted]}>{label}</FittedText>
          ) : (
            <Text style={band.label}>{label}</Text>
          )}
        </View>
        <View style={[styles.end, styles.still]}>
          {value ? <Text style={band.value}>{value}</Text> : null}
          {!isOpen && element}
          <SimpleLineIcons
            name={isOpen ? 'arrow-up' : 'arrow-down'}
            size={18}
            color={colors.grey}
          />
        </View>
      </ShadowWrapper>
      {isOpen && children}
    </View>
  );
};

const styles = StyleSheet.create({
  // Lets presses through to the row. Set on a view, as Android ignores it on texts and icons.
  still: { pointerEvents: 'none' },
  label: { flexShrink: 1 },
  // Beside a value a long word may need smaller letters.
  narrow: { flex: 1 },
  fitted: { textAlign: 'left' },
  end: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});
