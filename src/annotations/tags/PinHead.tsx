import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { images } from '../../resources/images';
import { isNumeric } from '../../resources/utils/numbers';
import { isTagType, tagTypes } from '../tagTypes';

/** A tag's colour, and the sign that stands for its kind. */
export const lookOf = (type?: string) => {
  if (!isTagType(type)) return { color: colors.yelow };
  const { color, filterIcon } = tagTypes[type];
  return { color, Sign: images[filterIcon] };
};

/** The size of the drawing. A pin of `size` 50 shows the drawing unscaled. */
const [WIDTH, HEIGHT] = [35, 40];
const HEAD = { x: 17.5, y: 16 };
const SIGN = 20;

/** How far the pin's tip is from the upper edge, for a pin of size 1. */
export const TIP = 0.75;

export const pinHeight = (size: number) => (size * HEIGHT) / 50;

const pin = 'M17.5 37 5.2 24.1A14.600 14.400 0 1 1 29.800 24.100z';

type Props = { type?: string; name: string; size: number };

/**
 * The pin of a tag. Colour and sign tell the type. If the tag's name is a number, the pin shows the
 * number instead of the sign; a new tag without a type shows only a place mark.
 */
export const PinHead = ({ type, name, size }: Props) => {
  const { color, Sign } = lookOf(type);
  const scale = size / 50;
  const side = SIGN * scale;
  const place = { left: HEAD.x * scale - side / 2, top: HEAD.y * scale - side / 2 };
  const isEmpty = type === 'other';
  return (
    <View style={{ width: WIDTH * scale, height: HEIGHT * scale }}>
      <Svg width="100%" height="100%" viewBox={`0 0 ${WIDTH} ${HEIGHT}`}>
        <Path
          d={pin}
          fill={type ? color : colors.white}
          stroke={colors.white}
          strokeWidth={1.8}
          strokeLinejoin="round"
        />
      </Svg>
      {!type ? (
        <MaterialCommunityIcons
          name="map-marker"
          size={side}
          color={color}
          style={[{ position: 'absolute' }, place]}
        />
      ) : isNumeric(name) ? (
        <View style={[styles.number, { height: 2 * HEAD.y * scale }]}>
          <Text numberOfLines={1} style={[styles.digits, { fontSize: digitSize(name) * scale }]}>
            {name}
          </Text>
        </View>
      ) : (
        Sign &&
        !isEmpty && (
          <View style={[{ position: 'absolute' }, place]}>
            <Sign width={side} height={side} color={SHADE} style={styles.shade} />
            <Sign width={side} height={side} style={{ position: 'absolute' }} />
          </View>
        )
      )}
    </View>
  );
};

/** The shadow of the white sign, which would hardly be seen on a pale pin. */
const SHADE = 'rgba(49,43,41,0.55)';

const digitSize = (name: string) => Math.min(17, 36 / name.length);

const styles = StyleSheet.create({
  shade: { position: 'absolute', left: 0.5, top: 0.9 },
  number: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  digits: { fontFamily: 'Roboto-Bold', color: colors.white },
});
