import { useState } from 'react';
import { ask } from '../../components/ConfirmationModalNew';
import { wrongNumber } from '../../contacts/invite';
import type { PhoneContactRecord } from '../../contacts/records';
import { i18n } from '../../resources/i18n';
import { useFn } from '../../resources/utils/hooks';
import type { InviteeRecord } from '../records';
import type { Candidate } from './candidates';
import { fromPhone, toggle, without } from './invitees';

const wantsToCorrect = ({ name }: InviteeRecord) =>
  ask({
    label: wrongNumber(name),
    messages: [{ message: i18n.t('contacts.updatePhoneNumber') }],
    confirmText: i18n.t('button.ok'),
    cancelText: i18n.t('button.noThanks'),
  });

/** Who is to be invited. Nobody gets in whom no invitation can reach: first his number is corrected. */
export const useSelection = (start: InviteeRecord[]) => {
  const [selection, setSelection] = useState(start);
  /** Stay on offer when they are deselected, though no other list has them. */
  const [added, setAdded] = useState(start);
  /** The entry of the address book whose number is being corrected. */
  const [wrong, setWrong] = useState<PhoneContactRecord>();

  const select = useFn(async ({ people }: Candidate) => {
    const [first] = without(people, selection);
    if (first?.validContact !== false) setSelection(now => toggle(now, people));
    else if (await wantsToCorrect(first)) setWrong(first as PhoneContactRecord);
  });

  /** Whoever was found before is left as he is. */
  const add = useFn((found: InviteeRecord[]) => {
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
    remove: (person: InviteeRecord) => setSelection(now => without(now, [person])),
    leaveWrong: () => setWrong(undefined),
  };
};
