import { useState } from 'react';
import { ask } from '../../components/ConfirmationModalNew';
import { wrongNumber } from '../../contacts/invite';
import type { PhoneContactRecord } from '../../contacts/records';
import { i18n } from '../../resources/i18n';
import { useFn } from '../../resources/utils/hooks';
import type { InviteCandidateRecord } from '../records';
import type { Candidate } from './candidates';
import { fromPhone, toggle, without } from './invitees';

const wantsToCorrect = ({ name }: InviteCandidateRecord) =>
  ask({
    label: wrongNumber(name),
    messages: [{ message: i18n.t('contacts.updatePhoneNumber') }],
    confirmText: i18n.t('button.ok'),
    cancelText: i18n.t('button.noThanks'),
  });

/**
 * The people whom the user selects for an invitation. Somebody whom no invitation can reach is
 * selected only after his number was corrected.
 */
export const useSelection = (start: InviteCandidateRecord[]) => {
  const [selection, setSelection] = useState(start);
  /** People who are in no other list. They stay in this one when they are deselected. */
  const [added, setAdded] = useState(start);
  /** The contact whose number is being corrected. */
  const [wrong, setWrong] = useState<PhoneContactRecord>();

  const select = useFn(async ({ people }: Candidate) => {
    const [first] = without(people, selection);
    if (first?.validContact !== false) setSelection(now => toggle(now, people));
    else if (await wantsToCorrect(first)) setWrong(first as PhoneContactRecord);
  });

  /** Adds and selects people who were found. Those who were found before keep their selection. */
  const add = useFn((found: InviteCandidateRecord[]) => {
    const news = without(found, added);
    setAdded([...added, ...news]);
    setSelection(now => [...now, ...without(news, now)]);
  });

  const correct = (entry: PhoneContactRecord) => {
    setWrong(undefined);
    setSelection(now => [...now, fromPhone({ ...entry, validContact: true })]);
  };

  return {
    ...{ selection, added, wrong, select, add, correct },
    remove: (person: InviteCandidateRecord) => setSelection(now => without(now, [person])),
    leaveWrong: () => setWrong(undefined),
  };
};
