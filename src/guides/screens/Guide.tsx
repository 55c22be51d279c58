/*
 * Shows the whole list of guides on a settings screen, below the FinishedGuide notice. It holds no
 * state of its own. GuideSlide goes to the route 'Guide' from its exits once the first run is
 * over.
 */
import { useEffect } from 'react';
import { ClosingShade } from '../../components/ClosingShade';
import { screen } from '../../platform/screen';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { SettingsScreen } from '../../settings/components/SettingsScreen';
import { FinishedGuide } from '../components/FinishedGuide';
import { GuideList } from '../components/GuideList';

/** The list of all guides, reached from the help. */
const Guide = () => {
  const { t } = useTranslation();
  // The empty dependency list lets this run once per mount. What the call returns is handed to
  // React as the effect's cleanup.
  useEffect(() => screen.colourNavigationBar(colors.brown), []);
  return (
    <SettingsScreen title={t('guides.title')}>
      <FinishedGuide />
      <GuideList />
      <ClosingShade />
    </SettingsScreen>
  );
};

export default Guide;
