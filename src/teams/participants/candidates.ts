import { storedPicture } from '../../api/storedPicture';
import type { ImageSource } from '../../components/Participant';
import type { ContactRecord, PhoneContactRecord } from '../../contacts/records';
import type { TextKey } from '../../resources/i18n';
import { pictures } from '../../resources/images/pictures';
import type { InviteCandidateRecord, TeamMemberRecord, TeamRecord } from '../records';
import { type Insiders, reasonAgainst } from './insiders';
import { fromContact, fromMember, fromPhone, isAmong, keyOf, marksOf, pictureOf } from './invitees';

/** One row of the list: a person, or a whole team. */
export type Candidate = {
  key: string;
  name: string;
  picture?: ImageSource;
  /** The search also looks at these two. */
  email?: string;
  phone?: string;
  people: InviteCandidateRecord[];
};

export type CandidateSection = { title: TextKey; data: Candidate[] };

export type Sources = {
  /** The user's other teams. */
  teams: TeamRecord[];
  /** The members of each team; null when they could not be read. */
  members: Record<number, TeamMemberRecord[] | null>;
  /** People who were picked before, or whom the user has found or typed. */
  added: InviteCandidateRecord[];
  contacts: ContactRecord[];
  /** Entries of the address book with an account, then those without. */
  phoneUsers: PhoneContactRecord[];
  phoneOthers: PhoneContactRecord[];
  insiders: Insiders;
};

const personRow = (person: InviteCandidateRecord): Candidate => ({
  key: keyOf(person),
  name: person.name,
  picture: pictureOf(person),
  email: person.email ?? undefined,
  phone: person.phone ?? undefined,
  people: [person],
});

const teamRow = ({ id, name, photo }: TeamRecord, people: InviteCandidateRecord[]): Candidate => ({
  key: `team ${id}`,
  name,
  picture: storedPicture('team/photo/thumbs', photo) ?? pictures.HuntingTeam,
  people,
});

/**
 * Everybody who can still be invited. Each person is listed once, in the section that is closest to
 * the user.
 */
export const candidateSections = ({
  teams,
  members,
  added,
  contacts,
  phoneUsers,
  phoneOthers,
  insiders,
}: Sources): CandidateSection[] => {
  const outsiders = (people: InviteCandidateRecord[]) =>
    people.filter(person => !reasonAgainst(insiders, person));
  const listed = new Set<string | number>();
  const once = (people: InviteCandidateRecord[]) =>
    people.filter(person => {
      const isNew = !isAmong(listed, person);
      for (const mark of marksOf(person)) listed.add(mark);
      return isNew;
    });

  const mates = teams.map(team => outsiders((members[team.id] ?? []).map(fromMember)));
  const teamRows = teams.flatMap((team, index) =>
    mates[index].length > 0 ? teamRow(team, mates[index]) : [],
  );
  const personRows = (people: InviteCandidateRecord[]) => once(people).map(personRow);
  const sections: CandidateSection[] = [
    { title: 'manageHunters.teams', data: teamRows },
    { title: 'manageHunters.hunters', data: personRows([...mates.flat(), ...added]) },
    { title: 'contacts.contacts', data: personRows(outsiders(contacts.map(fromContact))) },
    { title: 'appContacts', data: personRows(outsiders(phoneUsers.map(fromPhone))) },
    { title: 'phoneContacts', data: personRows(outsiders(phoneOthers.map(fromPhone))) },
  ];
  return sections.filter(({ data }) => data.length > 0);
};
