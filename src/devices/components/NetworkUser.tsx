import { View } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';

const { Gsm0, Gsm1, Gsm2, Gsm4, Gsm5 } = images;

/** The phone counts to 4, and its 2 stands for two bars. */
const drawings = [undefined, Gsm1, Gsm2, Gsm4, Gsm5];

type Props = { value?: number | null; color?: string };

/** How well the phone hears the mobile network. */
export const NetworkUser = ({ value, color = colors.white }: Props) => {
  const { t } = useTranslation();
  if (value === null || value === undefined)
    return <Text style={{ fontSize: 7, color }}>{t('notAvailable')}</Text>;
  const Bars = value in drawings ? drawings[value] : Gsm0;
  return <View style={{ width: 16 }}>{Bars && <Bars width={16} height={12} color={color} />}</View>;
};
