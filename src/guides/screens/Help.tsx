/*
 * Lists the ways to get help: the guides inside the app, two web pages, and the support contacts
 * in a section that folds out. Addresses and numbers come from the build settings. Each contact is
 * spread into a LinkSetting as its props, so its keys must match the names of those props.
 */
import { DropSetting } from '../../components/DropSetting';
import { LinkSetting } from '../../components/LinkSetting';
import { useRedrawMarkers } from '../../map/useRedrawMarkers';
import { buildSetting } from '../../platform/buildSetting';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { SettingsScreen } from '../../settings/components/SettingsScreen';

/**
 * Read once, when the module loads. The phone has two settings because the number on show and the
 * one to dial may be written differently.
 */
const contacts = [
  {
    type: 'mail',
    label: buildSetting('SUPPORT_EMAIL'),
    value: buildSetting('SUPPORT_EMAIL'),
  },
  {
    type: 'phone',
    label: buildSetting('SUPPORT_PHONE'),
    value: buildSetting('SUPPORT_PHONE_DIALLED'),
  },
] as const;

const Help = () => {
  const { t } = useTranslation();
  useRedrawMarkers();
  return (
    <SettingsScreen title={t('help.title')}>
      <LinkSetting type="screen" value="Guide" label={t('help.menu.guides')} />
      <LinkSetting type="url" value={buildSetting('MANUAL_URL')} label={t('help.menu.manual')} />
      <LinkSetting type="url" value={buildSetting('DOCS_URL')} label={t('help.menu.docs')} />
      <DropSetting
        label={t('help.menu.contactUs')}
        data={[...contacts]}
        keyExtractor={({ type }) => type}
        renderItem={contact => <LinkSetting {...contact} textStyle={{ color: colors.yelow }} />}
      />
    </SettingsScreen>
  );
};

export default Help;
