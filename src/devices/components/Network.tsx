import { View } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';

const { Gsm0, Gsm1, Gsm2, Gsm3, Gsm4, Gsm5 } = images;

/** The highest values that still count as none, one, two, three and four bars. */
const limits = [0, 5, 10, 16, 20];
const drawings = [Gsm0, Gsm1, Gsm2, Gsm3, Gsm4, Gsm5];

type Props = {
  /** What a tracker reports, from 0 to 31. */
  value?: number | null;
  color?: string;
  bottom?: number;
};

/** How well a tracker hears the mobile network. */
export const Network = ({ value, color = colors.white, bottom = 0 }: Props) => {
  const { t } = useTranslation();
  const Bars = drawings[limits.filter(limit => Number(value) > limit).length];
  return (
    <View style={{ marginBottom: bottom }}>
      {value ? (
        <Bars width={16} height={12} color={color} />
      ) : (
        <Text style={{ fontSize: 7, color }}>{t('notAvailable')}</Text>
      )}
    </View>
  );
};

/** The phone counts to 4, and its 2 stands for two bars. */
const phoneDrawings = [undefined, Gsm1, Gsm2, Gsm4, Gsm5];

/** How well the phone hears it. */
export const NetworkUser = ({ value, color = colors.white }: Omit<Props, 'bottom'>) => {
  const { t } = useTranslation();
  if (value === null || value === undefined)
    return <Text style={{ fontSize: 7, color }}>{t('notAvailable')}</Text>;
  const Bars = value in phoneDrawings ? phoneDrawings[value] : Gsm0;
  return <View style={{ width: 16 }}>{Bars && <Bars width={16} height={12} color={color} />}</View>;
};
