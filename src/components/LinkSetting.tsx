/*
 * Draws a settings row that leads somewhere or shares something when pressed. The press hands type
 * and value to `followLink`, which does the work; the type also decides the role for screen
 * readers and the mark at the right end. Children, such as an icon, stand before the label.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import SimpleLineIcons from '@expo/vector-icons/SimpleLineIcons';
import type { ComponentProps } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { colors } from '../resources/colors';
import { followLink, type LinkType } from './followLink';
import { RowPress } from './RowPress';
import { band } from './SettingBand';
import { ShadowWrapper } from './ShadowWrapper';
import { Text } from './Text';

/**
 * `containerStyle` is taken out and redefined because it styles the row inside the wrapper here.
 * The wrapper's other properties are passed on to it.
 */
type Props = Omit<ComponentProps<typeof ShadowWrapper>, 'containerStyle'> & {
  type: LinkType;
  /** A route name, a web or mail address, a phone number or the text to share. */
  value: string;
  label?: string;
  /** Title of the share sheet. */
  title?: string;
  /**
   * Handed to `followLink` together with the value, whatever the type.
   */
  onShare?: (activityType: string) => void;
  containerStyle?: ComponentProps<typeof View>['style'];
  textStyle?: StyleProp<TextStyle>;
};

/**
 * An arrow marks a screen of the app and another icon a web address; other types get no mark.
 */
const Mark = ({ type }: { type: LinkType }) => {
  if (type === 'screen')
    return <SimpleLineIcons name="arrow-right" size={18} color={colors.grey} />;
  if (type === 'url')
    return <MaterialCommunityIcons name="open-in-new" size={18} color={colors.grey} />;
};

export const LinkSetting = ({
  type,
  value,
  label,
  title,
  onShare,
  containerStyle,
  textStyle,
  children,
  ...shadow
}: Props) => (
  <ShadowWrapper {...shadow}>
    <RowPress
      accessibilityRole={type === 'share' ? 'button' : 'link'}
      accessibilityLabel={label}
      style={[band.row, containerStyle]}
      onPress={() => followLink({ type, value, title, onShare })}
    >
      <View style={styles.start}>
        {children}
        <Text style={[band.label, textStyle]}>{label}</Text>
      </View>
      <Mark type={type} />
    </RowPress>
  </ShadowWrapper>
);

/**
 * Lets a long label shrink and wrap instead of pushing the mark out of the row.
 */
const styles = StyleSheet.create({
  start: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
});
