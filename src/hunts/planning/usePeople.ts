/*
 * Turns the people of a hunt and the invitees of its form into titled sections of rows, each row
 * carrying its own removal where one is possible. For an existing hunt it loads the people into
 * the store and tidies up there when the hunt changes or the screen goes. Removing a member or a
 * pending invitee is dispatched as a step that asks the backend, while removing someone not yet
 * invited only changes the form.
 */
import { useEffect } from 'react';
import { getImageSource } from '../../components/avatars';
import type { FormOf } from '../../components/form/useForm';
import type { ImageSource } from '../../components/Participant';
import { useFresh } from '../../components/useFresh';
import type { TextKey } from '../../resources/i18n';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Step } from '../../store/types';
import { keyOf as keyOfInvitee, pictureOf } from '../../teams/participants/invitees';
import { openHuntWithInvites } from '../actions';
import { type HuntInviteeRecord, type HuntRecord, keyOf } from '../records';
import { resetPendingAndDeclined, setActiveHunt, setHuntRefreshTS } from '../setters';
import { useHuntPeople } from '../shownHunt';
import { removeMember, withdrawInvite } from './people';
import type { HuntForm } from './saveHunt';

type Row = {
  key: string;
  name: string;
  imageSource?: ImageSource;
  isLeader?: boolean;
  onRemove?: () => unknown;
};

type PeopleSection = { title: TextKey; data: Row[] };

const closeHunt =
  (huntId?: number): Step =>
  (dispatch, getState) => {
    // Done whichever hunt is active, unlike the reset below.
    dispatch(setHuntRefreshTS(null));
    // Another screen may show another hunt's people by now.
    if (getState().huntReducer.activeHunt === huntId) dispatch(resetPendingAndDeclined());
  };

/**
 * The people whom the form is to invite, and for an existing hunt also those who are in it or were
 * invited.
 */
export const usePeople = (form: FormOf<HuntForm>, hunt?: HuntRecord) => {
  const dispatch = useAppDispatch();
  const huntId = hunt?.id;
  const people = useHuntPeople(huntId);
  const load = async () => {
    // A new hunt has no id yet, so there is nobody to read.
    if (huntId) await dispatch(openHuntWithInvites(huntId));
  };
  useFresh(
    load,
    undefined,
    useAppSelector(state => state.huntReducer.refreshTS),
  );
  useEffect(() => {
    // A new hunt must not show the people of the hunt that was open before.
    if (!huntId) dispatch(setActiveHunt(undefined));
    // The cleanup keeps the huntId of its own effect run, so after a change from hunt 3 to hunt 4
    // it closes 3. For a new hunt the id is undefined, which equals the activeHunt cleared above,
    // so the reset runs there too.
    return () => void dispatch(closeHunt(huntId));
  }, [dispatch, huntId]);

  const { invitees } = form.values;
  // The removal is passed as a step that is built for each render but dispatched only on press.
  // Without one, as for those who declined, the row can't be removed.
  const row = (person: HuntInviteeRecord, remove?: Step<Promise<void>>): Row => {
    // The leader is whoever planned the hunt, and his row never offers removal.
    const isLeader = person.user_id === hunt?.user_id;
    return {
      key: keyOf(person),
      name: person.name,
      imageSource: getImageSource(person),
      isLeader,
      onRemove: remove && !isLeader ? () => dispatch(remove) : undefined,
    };
  };
  // Splits the members in two without overlap: a missing or zero watcher counts as a hunter.
  const members = (isWatching: boolean) =>
    people.members
      .filter(({ watcher }) => Boolean(watcher) === isWatching)
      .map(member => row(member, removeMember(member)));
  const sections: PeopleSection[] = [
    { title: 'hunt.sections.hunters', data: members(false) },
    { title: 'hunt.sections.spectators', data: members(true) },
    {
      title: 'hunt.sections.sendInviteTo',
      data: invitees.map(person => ({
        key: keyOfInvitee(person),
        name: person.name,
        imageSource: pictureOf(person),
        // Compares by object identity, so only this very entry goes, even if another has the same
        // name.
        onRemove: () => form.change({ invitees: invitees.filter(one => one !== person) }),
      })),
    },
    {
      title: 'hunt.sections.invitePending',
      data: people.pending.map(person => row(person, withdrawInvite(person))),
    },
    { title: 'hunt.sections.inviteDeclined', data: people.declined.map(person => row(person)) },
  ];
  // Empty sections are dropped, so no title stands without rows.
  return { people, load, sections: sections.filter(({ data }) => data.length > 0) };
};
