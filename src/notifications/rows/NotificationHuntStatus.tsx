/*
 * Shows the state of a hunt with its time, location and team, and a way to its grounds on the map.
 * The status picks the words of the title, and a hunt that has begun also gets a more prominent
 * map button and a link to the checklist. On the way to the map the hunt's team is chosen first,
 * then the outline is handed over and the list closes.
 */
import { Button } from '../../components/Button';
import { EndButton } from '../../components/form/BigButton';
import { type TextKey, useTranslation } from '../../resources/i18n';
import { useTimezoneServer } from '../../resources/timezones';
import type { Point } from '../../resources/utils/geometry';
import { useAppDispatch } from '../../store/hooks';
import type { Step } from '../../store/types';
import { chooseTeam } from '../../teams/actions';
import { allTeams$ } from '../../teams/selectors';
import { goTo, noteAction } from '../actions';
import { huntStatusIn } from '../contents';
import type { RowProps } from '../list/row';
import { setNotificationVisible } from '../setters';
import { Box, TeamBox } from './Box';
import { RowCard } from './RowCard';

/**
 * The keys are the backend's statuses. Undefined is allowed as a key type so that a missing status
 * can be looked up as well. A status that isn't here gives no word, and the title is then just the
 * translated 'yourHunt' and a space.
 */
const words = new Map<string | undefined, TextKey>([
  ['start', 'notification.huntStatus.startNow'],
  ['paused', 'notification.huntStatus.paused'],
  ['end', 'notification.huntStatus.ended'],
  ['upcoming', 'notification.huntStatus.upcoming'],
  ['end_by_cron', 'notification.huntStatus.endedByCron'],
  ['overdue', 'notification.huntStatus.overdue'],
]);

/** Chooses the hunt's team if the user belongs to it, so that the map shows the team's tags and grounds. */
const showTeam =
  (teamId?: number): Step =>
  (dispatch, getState) => {
    // With no `teamId`, or one that isn't among the user's teams, as may happen to somebody who
    // only looks on, nothing is found and the chosen team stays as it is.
    const team = allTeams$(getState()).find(({ id }) => id === teamId);
    if (team) dispatch(chooseTeam(team.id));
  };

/** Tells that a hunt begins, pauses or ends in which the user takes part or looks on. */
export const NotificationHuntStatus = (row: RowProps) => {
  const { data, onMapShowGeofence } = row;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // What remains after the named fields is handed to `TeamBox` as the team, so a field taken out
  // here no longer reaches it. An empty `coords` hides the map button.
  const { status, teamId, coords = [], location, ...team } = huntStatusIn(data);
  // This comes from the notification's timestamp, not from the hunt's contents. It is shown twice:
  // in a card of its own and under the team's name.
  const time = useTimezoneServer(data.timestamp, 'lll') ?? '';
  const word = words.get(status);
  // Only 'start' counts; an 'upcoming' hunt does not. Watchers get the prominent map button too,
  // but not the checklist.
  const hasBegun = status === 'start';
  const MapButton = hasBegun ? EndButton : Button;
  const showOnMap = (outline: Point[]) => {
    dispatch(showTeam(teamId));
    onMapShowGeofence(outline);
    dispatch(setNotificationVisible(false));
    dispatch(noteAction('Show on map'));
  };
  return (
    <RowCard row={row} title={`${t('yourHunt')} ${word ? t(word) : ''}`}>
      <Box label={t('time')}>{time}</Box>
      <Box label={t('location')}>{location ?? ''}</Box>
      <TeamBox label={t('details')} team={team} subTitle={time} />
      {hasBegun && !data.data.isWatcher && (
        <Button onPress={() => dispatch(goTo('HuntCheckList', 'To checklist'))}>
          {t('hunt.checkList.goToCheckList')}
        </Button>
      )}
      {coords.length > 0 && (
        <MapButton withShadow={hasBegun} onPress={() => showOnMap(coords)}>
          {t('button.showOnMap')}
        </MapButton>
      )}
    </RowCard>
  );
};
