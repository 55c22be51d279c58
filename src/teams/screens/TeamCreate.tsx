/*
 * Draws the form for a new team, while `useTeamCreation` holds the values and does the work.
 * Picture, name, ground and invited people are all read from `form.values`, and each input reports
 * back through `form` or one of the hook's handlers. Two states block input: parsing an imported
 * ground, and the lock while the form is busy or the team already exists. When the hook offers
 * invitation results, they appear on top until they are closed.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Button } from '../../components/Button';
import { column } from '../../components/column';
import { BigButton } from '../../components/form/BigButton';
import { FormField } from '../../components/form/FormField';
import { FormScroll } from '../../components/form/FormScroll';
import { InvitationResult } from '../../components/InvitationResult';
import { Participant } from '../../components/Participant';
import { GroupPicture } from '../../components/photos/GroupPicture';
import { ScreenFrame } from '../../components/ScreenFrame';
import { SectionTitle } from '../../components/SectionTitle';
import { useRedrawMarkers } from '../../map/useRedrawMarkers';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useAppSelector } from '../../store/hooks';
import { TeamInvites } from '../components/TeamInvites';
import { useTeamCreation } from '../creation/useTeamCreation';
import { GeofenceOptions } from '../ground/GeofenceOptions';
import { useOwnGrounds } from '../ground/useOwnGrounds';
import { keyOf, pictureOf } from '../participants/invitees';
import type { InviteCandidateRecord } from '../records';

/**
 * Returns null for an empty list, so that the heading doesn't stand alone before anybody has been
 * picked. The rows take key and picture from the invitee helpers, as a candidate is not yet a team
 * member.
 */
const Invitees = ({ invitees }: { invitees: InviteCandidateRecord[] }) => {
  const { t } = useTranslation();
  if (invitees.length === 0) return null;
  return (
    <View>
      <SectionTitle>{t('hunters')}</SectionTitle>
      {invitees.map(invitee => (
        <Participant
          key={keyOf(invitee)}
          showName
          name={invitee.name}
          imageSource={pictureOf(invitee)}
        />
      ))}
    </View>
  );
};

/** Creates a team with its picture, its hunting ground and its members in one go. */
const TeamCreate = () => {
  const { t } = useTranslation();
  // These are the invitations that the user has received, shown in the header. The people picked
  // for the new team are `invitees` in the form's values.
  const invites = useAppSelector(state => state.teamReducer.invites);
  const ownGrounds = useOwnGrounds();
  const { form, isParsing, isCreated, ...creation } = useTeamCreation();
  // The ground can come from three places, which stay separate values: one chosen among the user's
  // own, one drawn on the map, or one imported from a file. `GeofenceOptions` receives all three
  // and is given a handler for each way.
  const { photo, invitees, chosen, drawn, imported } = form.values;
  // Once the team exists, its own screen changes what it has. This form only tries again what has
  // failed.
  const isLocked = form.isBusy || isCreated;
  useRedrawMarkers();

  // The create button is disabled by parsing but not by `isLocked`, unlike the inputs: after the
  // team exists it must still work, to try again what failed. `disabled` stands after the spread
  // and so wins over a value from `form.button`. `InvitationResult` stays mounted while hidden,
  // which is why it gets two empty lists when there are no results.
  return (
    <ScreenFrame
      bgFill
      title={t('teamManage.teamCreate')}
      onBack={creation.leave}
      renderRight={<TeamInvites invites={invites} />}
    >
      <FormScroll>
        <GroupPicture
          kind="team"
          photo={photo}
          isLocked={isLocked}
          onRemove={() => form.change({ photo: undefined })}
        />
        <FormField
          {...form.field('name')}
          readOnly={isLocked}
          placeholder={t('teamManage.input.name')}
          autoCapitalize="sentences"
        />
        <GeofenceOptions
          disabled={isParsing || isLocked}
          geofences={ownGrounds}
          teamGeofence={chosen}
          importedGeofence={imported?.ground}
          justCreatedHG={drawn}
          setTeamGeofence={creation.choose}
          handleCreateGeofence={creation.draw}
          handleImportUpload={creation.importFile}
        />
        <Invitees invitees={invitees} />
        <Button buttonStyle="bordered" disabled={isParsing || isLocked} onPress={creation.invite}>
          {t('button.inviteHunters')}
        </Button>
      </FormScroll>
      <View style={styles.button}>
        <BigButton {...form.button} disabled={isParsing}>
          {t('button.createTeam')}
        </BigButton>
      </View>
      {isParsing && (
        <ActivityIndicator size="large" color={colors.yelow} style={StyleSheet.absoluteFill} />
      )}
      <InvitationResult
        isVisible={Boolean(creation.invitations)}
        invitationResults={creation.invitations ?? { success: [], failure: [] }}
        onClosePress={creation.closeInvitations}
      />
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  button: { ...column, paddingVertical: 16, paddingHorizontal: 24 },
});

export default TeamCreate;
