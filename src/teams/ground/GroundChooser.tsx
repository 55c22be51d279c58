/*
 * Gives a team its hunting ground in one of three ways: a copy of one of the user's own grounds,
 * the import of a GPX file, or a drawing on the map. Copy and import run as busy work that
 * disables the options; they create the ground through the actions, read the map again and then
 * hand the ground to the parent through onGiven. The parent may remove the chooser at that moment,
 * yet the questions that follow still work, as they need no state of the component.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { FoundTag, GeofenceRecord } from '../../annotations/records';
import { ask } from '../../components/ConfirmationModalNew';
import { hideToast, showFailure, showToast, toastConfigs } from '../../components/toast';
import type { PickedFile } from '../../platform/pickFile.types';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useBusy, useMounted } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { chooseOnMap } from '../panel/chooseOnMap';
import type { TeamRecord } from '../records';
import * as actions from './actions';
import { GeofenceOptions } from './GeofenceOptions';
import { describeGpx, type GpxArea, parseGpx, pickGpxFile } from './gpx';
import { TagSummaryList } from './TagSummaryList';
import { useOwnGrounds } from './useOwnGrounds';

/**
 * The fields that both a stored ground and a GPX area can supply, so that copy and import can
 * share onGiven.
 */
export type Ground = Pick<GeofenceRecord, 'name' | 'attributes'>;

type Props = { team: TeamRecord; onGiven: (ground: Ground) => void };

/** Lets the leader choose the team's hunting ground, and gives it to the team. */
export const GroundChooser = ({ team, onGiven }: Props) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { navigate, isFocused } = useNavigation();
  const isMounted = useMounted();
  const ownGrounds = useOwnGrounds();
  const [isBusy, whileBusy] = useBusy();
  const [importing, setImporting] = useState<GpxArea>();

  // Asks again with the rest when some tags fail: if 2 of 5 are still missing, the next question
  // lists those 2. It ends when none is missing or the user declines.
  const offerTags = async (tags: FoundTag[]): Promise<void> => {
    const isWanted = await ask({
      label: t('teamManage.includeTags.title'),
      messages: [{ message: t('teamManage.includeTags.message') }],
      content: <TagSummaryList data={tags} />,
      confirmText: t('button.include'),
      cancelText: t('button.cancel'),
    });
    if (!isWanted) return;
    const missing = await dispatch(actions.addTags(tags, team.id));
    dispatch(actions.refreshMap(team.id));
    if (missing.length === 0) return;
    showFailure('errorScreen.somethingWentWrong');
    return offerTags(missing);
  };

  const copy = async (ground: GeofenceRecord) => {
    const id = await dispatch(actions.copyGround(ground, team.id));
    if (id === false) return showFailure('errorScreen.somethingWentWrong');
    const tags = await dispatch(actions.getTagsInside(ground.area));
    await dispatch(actions.refreshMap(team.id));
    // Not awaited, so that the open question neither keeps the chooser busy nor delays onGiven.
    if (tags && tags.length > 0) offerTags(tags);
    // The team has its ground by now even if the user has left, so the check skips just the report
    // to the parent.
    if (isMounted()) onGiven(ground);
  };
  const assign = async (ground: GeofenceRecord) => {
    const names = { name: ground.name, team: team.name };
    const isSure = await ask({
      label: t('teamManage.assignHuntingGround.title'),
      messages: [{ message: t('teamManage.assignHuntingGround.message', names) }],
      confirmText: t('button.confirm'),
      cancelText: t('button.cancel'),
    });
    if (!isSure) return;
    hideToast();
    whileBusy(copy(ground));
  };

  const takeFrom = async (file: PickedFile) => {
    const content = await dispatch(parseGpx(file));
    // parseGpx has already told the user about a failed upload or a file without a hunting ground.
    if (!content?.ground) return;
    // Handed to the options for the time of the creation, and taken back after a failure, too.
    setImporting(content.ground);
    const made = await dispatch(actions.createImported(content, team.id));
    setImporting(undefined);
    if (!made) return showFailure('teamManage.upload.error');
    await dispatch(actions.refreshMap(team.id));
    const { name, color } = content.ground;
    if (isMounted()) onGiven({ name, attributes: { color } });
    const label = t('teamManage.upload.fileImported');
    // Describes what the team has really got, which may be less than the file held.
    const messages = describeGpx(made);
    if (!isFocused()) {
      // The user is busy with something else by now, so a toast tells him instead of a question.
      const textBody = messages.map(({ message }) => message).join('\n');
      return showToast({ ...toastConfigs.success, title: label, textBody });
    }
    if (!(await ask({ label, messages, confirmText: t('button.ok') }))) return;
    navigate('Map');
    dispatch(chooseOnMap(team.id));
  };
  const importFile = async () => {
    const file = await pickGpxFile();
    if (!file) return;
    hideToast();
    whileBusy(takeFrom(file));
  };

  return (
    <View>
      <GeofenceOptions
        disabled={isBusy}
        geofences={ownGrounds}
        importedGeofence={importing}
        setTeamGeofence={assign}
        handleCreateGeofence={() => dispatch(actions.drawGround(team.id))}
        handleImportUpload={importFile}
      />
      {isBusy && <ActivityIndicator size="large" color={colors.yelow} style={styles.busy} />}
    </View>
  );
};

/**
 * Lies over the options, so that the indicator shifts nothing when it comes and goes.
 */
const styles = StyleSheet.create({
  busy: { ...StyleSheet.absoluteFill, alignItems: 'flex-end', paddingRight: 12 },
});
