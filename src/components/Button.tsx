/*
 * A wide button, filled or bordered, that can show a spinner in place of its text. `Button`
 * settles whether presses count and which touchable takes them, while `Label` draws the content.
 * The shadow, if wanted, is wrapped around the body inside the touchable.
 */
import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  type TouchableOpacityProps,
  View,
  type ViewStyle,
} from 'react-native';
import { colors } from '../resources/colors';
import { FittedText } from './FittedText';
import { ShadowWrapper } from './ShadowWrapper';
import { SheetPress } from './SheetPress';

export const buttonStyleObject = { standart: 'standart', bordered: 'bordered' } as const;

type Props = Omit<TouchableOpacityProps, 'style'> & {
  children?: ReactNode;
  buttonStyle?: string;
  loading?: boolean;
  withShadow?: boolean;
  /** True for a button inside a sheet that can be dragged. */
  isGestureTouchable?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  opacityStyle?: StyleProp<ViewStyle>;
};

type LabelProps = Pick<Props, 'children' | 'disabled' | 'loading' | 'textStyle'> & {
  isBordered: boolean;
};

const Label = ({ children, disabled, loading, textStyle, isBordered }: LabelProps) => {
  // Children that aren't plain text are drawn as they are: they get no label style, and no spinner
  // replaces them while loading.
  if (typeof children !== 'string' && typeof children !== 'number') return children;
  if (loading) {
    // The spinner takes the colour of `textStyle`, else white. `flatten` gives undefined when
    // there is no style, hence the empty object.
    const { color = colors.white } = StyleSheet.flatten(textStyle) ?? {};
    return <ActivityIndicator size="small" color={color} />;
  }
  const colour = isBordered ? colors.yelow : colors.white;
  return (
    <FittedText style={[styles.label, { color: colour }, disabled && styles.faded, textStyle]}>
      {String(children)}
    </FittedText>
  );
};

export const Button = ({
  children,
  buttonStyle = buttonStyleObject.standart,
  disabled = false,
  loading = false,
  withShadow = false,
  isGestureTouchable = false,
  style,
  textStyle,
  opacityStyle,
  ...rest
}: Props) => {
  // Any other text than "bordered" gives the filled look.
  const isBordered = buttonStyle === buttonStyleObject.bordered;
  // Both states block presses, but only `disabled` fades the button.
  const isIdle = disabled || loading;
  // The cast lets both touchables share the JSX below. `SheetPress` is also given `enabled`, the
  // opposite of `disabled`.
  const Touchable = isGestureTouchable
    ? (SheetPress as unknown as typeof TouchableOpacity)
    : TouchableOpacity;
  const body = (
    <View
      style={[
        styles.body,
        isBordered ? styles.bordered : styles.filled,
        disabled && styles.faded,
        style,
      ]}
    >
      <Label {...{ disabled, loading, textStyle, isBordered }}>{children}</Label>
    </View>
  );
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={typeof children === 'string' ? children : undefined}
      aria-busy={loading}
      {...rest}
      disabled={isIdle}
      {...(isGestureTouchable && { enabled: !isIdle })}
      style={[{ width: '100%' }, opacityStyle]}
    >
      {withShadow ? (
        <ShadowWrapper startColor="#f1f1f1" finalColor={colors['light-grey2']} offset={[0, 1]}>
          {body}
        </ShadowWrapper>
      ) : (
        body
      )}
    </Touchable>
  );
};

/**
 * Both looks have the same height: a border of 3 and a padding of 13 make up the 16 of the filled
 * one.
 */
const styles = StyleSheet.create({
  body: { borderRadius: 25, paddingHorizontal: 16, minHeight: 52, justifyContent: 'center' },
  filled: { backgroundColor: colors.yelow, paddingVertical: 16 },
  bordered: { borderWidth: 3, borderColor: colors.yelow, paddingVertical: 13 },
  faded: { opacity: 0.6 },
  label: { fontSize: 17, fontFamily: 'Roboto-Medium' },
});
