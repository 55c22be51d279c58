import { View } from 'react-native';
import { colors } from '../../resources/colors';
import { images } from '../../resources/images';
import { NoReading } from './gauge';

const { Gsm0, Gsm1, Gsm2, Gsm3, Gsm4, Gsm5 } = images;

/** The highest values that still count as none, one, two, three and four bars. */
const limits = [0, 5, 10, 16, 20];
const drawings = [Gsm0, Gsm1, Gsm2, Gsm3, Gsm4, Gsm5];

type Props = {
  /** The signal strength that a tracker reports, from 0 to 31. */
  value?: number | null;
  color?: string;
  bottom?: number;
};

/** How well a tracker hears the mobile network. */
export const Network = ({ value, color = colors.white, bottom = 0 }: Props) => {
  const Bars = drawings[limits.filter(limit => Number(value) > limit).length];
  return (
    <View style={{ marginBottom: bottom }}>
      {value ? <Bars width={16} height={12} color={color} /> : <NoReading color={color} />}
    </View>
  );
};

/** The drawings for a phone's levels, 0 to 4. None of them has three bars. */
const phoneDrawings = [undefined, Gsm1, Gsm2, Gsm4, Gsm5];

/** How well the user's phone hears the mobile network. */
export const NetworkUser = ({ value, color = colors.white }: Omit<Props, 'bottom'>) => {
  if (value === null || value === undefined) return <NoReading color={color} />;
  const Bars = value in phoneDrawings ? phoneDrawings[value] : Gsm0;
  return <View style={{ width: 16 }}>{Bars && <Bars width={16} height={12} color={color} />}</View>;
};
