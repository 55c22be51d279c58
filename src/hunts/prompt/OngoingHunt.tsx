/*
 * Shows a dialog over the map while the store lists an ongoing hunt without a chosen team, and
 * nothing otherwise. Closing it and showing the hunt on the map both run as store steps, during
 * which a spinner covers the card. The dialog keeps no hunt of its own: it follows the first entry
 * of the list, so it goes away, or turns to the next hunt, when the store changes.
 */
import { useState } from 'react';
import { ActivityIndicator, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '../../components/Button';
import { CloseButton } from '../../components/CloseButton';
import { Text } from '../../components/Text';
import { NAVIGATION_BOTTOM_TABS_HEIGHT } from '../../map/constants';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import { pictures } from '../../resources/images/pictures';
import { navigate } from '../../resources/navigation';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { RootState, Step } from '../../store/types';
import { allTeams$ } from '../../teams/selectors';
import { getNotSelectedTeams, setSelectedHuntTeam } from '../actions';
import type { OngoingHuntTeamRecord } from '../records';
import { unselectedHuntTeams$ } from '../selectors';
import { showHuntTeam } from './showHuntTeam';

/**
 * Closing counts as an answer as well: the choice is sent for this hunt, not merely hidden on the
 * screen.
 */
const dismiss =
  ({ hunt_id }: OngoingHuntTeamRecord): Step<Promise<void>> =>
  async dispatch => {
    // Awaited before the list is read again, so that the new list can already reflect the choice.
    await dispatch(setSelectedHuntTeam(hunt_id));
    await dispatch(getNotSelectedTeams());
  };

/**
 * Gives a plain string, so the component renders again for it only when the name itself changes,
 * not whenever the list of teams does.
 */
const teamName = (state: RootState) => {
  // The list may be empty, for the selector also runs when there is no prompt; hence the optional
  // access below.
  const [hunt] = unselectedHuntTeams$(state);
  // A team that isn't among the user's loaded teams gives an empty name, and the title is then
  // shown without one.
  return allTeams$(state).find(({ id }) => id === hunt?.team_id)?.name ?? '';
};

/** The prompt over the map for the first of the user's ongoing hunts whose team he hasn't chosen. */
export const OngoingHunt = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // Undefined when the list is empty.
  const [hunt] = useAppSelector(unselectedHuntTeams$);
  const team = useAppSelector(teamName);
  // Guards the card against a second press while a step runs. Pressing the cover lifts it early,
  // but the step itself goes on.
  const [isBusy, setBusy] = useState(false);
  // Shared by the close button and the map button. The checklist button only navigates, so it
  // sends no answer and needs no spinner.
  const answer = async (step: Step<Promise<void>>) => {
    setBusy(true);
    await dispatch(step);
    setBusy(false);
  };

  // Has to stay below the hooks, which React needs in the same order on every render.
  if (!hunt) return null;
  const title = t('hunt.ongoingHunt', { team });
  return (
    <View style={styles.shade}>
      <View role="dialog" aria-label={title} style={styles.card}>
        <ScrollView style={styles.scroll} contentContainerStyle={styles.texts}>
          <Picture source={pictures.HuntingTeam} contentFit="contain" style={styles.picture} />
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          <Text style={styles.text}>{t('hunt.ongoing.line1')}</Text>
          <Text style={styles.text}>{t('hunt.ongoing.line2')}</Text>
        </ScrollView>
        <CloseButton style={styles.close} onPress={() => answer(dismiss(hunt))} />
        <Button onPress={() => answer(showHuntTeam(hunt))}>{t('button.showOnMap')}</Button>
        <Button
          style={{ backgroundColor: colors.lightGrey3 }}
          textStyle={{ color: colors.black }}
          onPress={() => navigate('HuntCheckList', { hunt })}
        >
          {t('hunt.checkList.goToCheckList')}
        </Button>
        {isBusy && (
          <Pressable style={styles.cover} onPress={() => setBusy(false)}>
            <ActivityIndicator size="large" color={colors.yelow} />
          </Pressable>
        )}
      </View>
    </View>
  );
};

/**
 * The shade's bottom padding keeps the card clear of the tab bar. The card can't outgrow the
 * shade; when space is short the texts shrink and scroll, so the buttons stay in reach. The cover
 * fills the card alone, and the hidden overflow clips it to the round corners.
 */
const styles = StyleSheet.create({
  shade: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: 10,
    paddingBottom: NAVIGATION_BOTTOM_TABS_HEIGHT + 10,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  card: {
    width: '80%',
    maxWidth: 420,
    maxHeight: '100%',
    gap: 12,
    padding: 20,
    borderRadius: 14,
    backgroundColor: colors.white,
    overflow: 'hidden',
  },
  scroll: { flexGrow: 0, flexShrink: 1 },
  texts: { alignItems: 'center', gap: 12 },
  close: { position: 'absolute', top: 0, right: 0 },
  picture: { width: 60, height: 60 },
  title: { fontFamily: 'Roboto-Bold', fontSize: 19, textAlign: 'center', color: colors.brown },
  text: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: colors.brown },
  cover: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.whiteLight,
  },
});
