import { memo, useMemo } from 'react';
import { Participant } from '../../components/Participant';
import { SectionedContacts } from '../../contacts/components/SectionedContacts';
import { useTranslation } from '../../resources/i18n';
import type { InviteCandidateRecord } from '../records';
import type { Candidate, CandidateSection } from './candidates';
import { isAmong, marksOfAll } from './invitees';
import { Selectable } from './Selectable';

type RowProps = {
  candidate: Candidate;
  selected: boolean;
  disabled?: boolean;
  onSelect: (candidate: Candidate) => void;
};

const Row = memo(({ candidate, onSelect, ...rest }: RowProps) => (
  <Selectable {...rest} label={candidate.name} onSelect={() => onSelect(candidate)}>
    <Participant
      showName
      name={candidate.name}
      imageSource={candidate.picture}
      containerStyle={{ flex: 1 }}
    />
  </Selectable>
));

type Props = Pick<RowProps, 'disabled' | 'onSelect'> & {
  sections: CandidateSection[];
  search: string;
  selection: InviteCandidateRecord[];
};

/**
 * The people who can be invited. Drawn anew only when something in the list changes: it is long,
 * and the user types in a field above it.
 */
export const CandidateList = memo(({ sections, search, selection, disabled, onSelect }: Props) => {
  const { t } = useTranslation();
  const selected = useMemo(() => marksOfAll(selection), [selection]);
  return (
    <SectionedContacts
      sections={sections.map(({ title, data }) => ({ title: t(title), data }))}
      search={search}
      extraData={selected}
      keyExtractor={({ key }) => key}
      automaticallyAdjustKeyboardInsets
      renderItem={({ item }) => (
        <Row
          candidate={item}
          selected={item.people.every(person => isAmong(selected, person))}
          disabled={disabled}
          onSelect={onSelect}
        />
      )}
    />
  );
});
