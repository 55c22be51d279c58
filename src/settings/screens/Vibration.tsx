import { View } from 'react-native';
import { band } from '../../components/SettingBand';
import { Text } from '../../components/Text';
import { vibrationKeys } from '../../devices/vibrationSlice';
import { useTranslation } from '../../resources/i18n';
import { SettingsScreen } from '../components/SettingsScreen';

/** The patterns with which a tracker can call its dog; no way leads here at present. */
const Vibration = () => {
  const { t } = useTranslation();
  return (
    <SettingsScreen title={t('vibration.title')}>
      {vibrationKeys.map(key => (
        <View key={key} style={band.row}>
          <Text style={band.label}>{t(`vibration.types.${key}`)}</Text>
        </View>
      ))}
    </SettingsScreen>
  );
};

export default Vibration;
