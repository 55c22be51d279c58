/*
 * Lists the languages of the app as radio rows and marks the one in use. Pressing a row dispatches
 * its code, and the check mark moves once the settings slice holds the new language, so the screen
 * keeps no choice of its own.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { Pressable } from 'react-native';
import { band } from '../../components/SettingBand';
import { ShadowWrapper } from '../../components/ShadowWrapper';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { languageObject } from '../../resources/utils/languages';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { chooseLanguage } from '../actions';
import { SettingsScreen } from '../components/SettingsScreen';

type CheckProps = { label: string; first: boolean; checked: boolean; onPress: () => void };

/**
 * One row of the radio group. It gets its state from outside, and the label is given to the
 * accessibility layer too, so a screen reader announces the whole row as one radio button with its
 * checked state.
 */
const CheckSetting = ({ label, first, checked, onPress }: CheckProps) => (
  <ShadowWrapper>
    <Pressable
      accessibilityRole="radio"
      accessibilityLabel={label}
      aria-checked={checked}
      style={[band.row, first && band.first]}
      onPress={onPress}
    >
      <Text style={band.label}>{label}</Text>
      <MaterialCommunityIcons
        name={checked ? 'check-circle' : 'circle-outline'}
        size={28}
        color={checked ? colors.yelow : colors.lightGrey3}
      />
    </Pressable>
  </ShadowWrapper>
);

const LanguageSettings = () => {
  const { t } = useTranslation();
  // Compared by code with each entry; a stored code that is not in the list leaves all rows
  // unchecked.
  const language = useAppSelector(({ settingsReducer }) => settingsReducer.language);
  const dispatch = useAppDispatch();
  return (
    <SettingsScreen title={t('languageSettings.title')}>
      {languageObject.map(({ code, label }, index) => (
        <CheckSetting
          key={code}
          label={label}
          first={index === 0}
          checked={code === language}
          onPress={() => dispatch(chooseLanguage(code))}
        />
      ))}
    </SettingsScreen>
  );
};

export default LanguageSettings;
