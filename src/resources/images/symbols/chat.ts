/*
 * Turns outlines, some shared and some drawn here, into components that are ready to render. A
 * drawing that comes in two colours is one constant passed to `symbol` twice, so a change to its
 * path shows in both. The colour given here is a default that the `color` prop overrides.
 */
import { colors } from '../../colors';
import { box, disc, month, people, talk } from '../shapes';
import { symbol } from '../symbol';

const list = {
  fill: [5, 12, 19].map(y => disc(3.5, y, 1.8)).join(''),
  line: 'M9 5h12M9 12h12M9 19h12',
  pen: 2.6,
};
const done = { line: `${box(3, 3, 18, 18, 4)}M7.5 12.3l3.2 3.2 6-6.8`, pen: 2.4 };
const hunter = { fill: `${disc(12, 7.5, 4.8)}M2.5 22c.4-5.5 4-8.5 9.5-8.5s9.1 3 9.5 8.5z` };

export const ChatOrange = symbol(talk, colors.yelow);
export const NavChatOrange = symbol(talk, colors.yelow);
export const NavCalendarOrange = symbol(month, colors.yelow);
export const NavCalendarGrey = symbol(month, colors.grey);
export const NavListOrange = symbol(list, colors.yelow);
export const NavListGrey = symbol(list, colors.grey);
export const NavCheckBoxOrange = symbol(done, colors.yelow);
export const NavCheckBoxGrey = symbol(done, colors.grey);
export const NavHunterChatOrange = symbol(hunter, colors.yelow);
export const NavHunterChatGrey = symbol(hunter, colors.grey);
export const NavTeamChatOrange = symbol(people, colors.yelow);
export const NavTeamChatGrey = symbol(people, colors.grey);

/**
 * The second bubble bends round the lower right corner of the first, 2 units off at the side and
 * 2.5 below. They must not overlap, since the even-odd fill would turn the shared area into a
 * hole.
 */
const twoTalks = {
  fill: `M3.5 2h11A2 2 0 0 1 16.5 4v6.5a2 2 0 0 1-2 2H8l-4 3.3v-3.3h-.5a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2zM18.5 7.5h2a2 2 0 0 1 2 2V16a2 2 0 0 1-2 2H20v3.5L16 18h-5.5a2 2 0 0 1-2-2v-1h7a3 3 0 0 0 3-3z`,
};
export const NavGroupChatOrange = symbol(twoTalks, colors.yelow);
export const NavGroupChatGrey = symbol(twoTalks, colors.grey);

export const AddContact = symbol({
  fill: `${disc(9.5, 7.5, 4.5)}M1 21c.3-5.2 3.3-8 8.5-8s8.2 2.8 8.5 8z`,
  line: 'M19.5 5v6M16.5 8h6',
  pen: 2.2,
});

const loudness = [3, 7, 12, 20, 14, 24, 17, 9, 15, 22, 12, 18, 8, 13, 5, 10, 16, 7, 4];
/**
 * Bars are centred on y 14: the first height, 3, gives `M3 12.5v3`. They stand 6 apart, so the
 * nineteenth is at x 111 and the box is 114 wide; another bar needs 6 more.
 */
const voice = {
  line: loudness.map((height, at) => `M${3 + at * 6} ${14 - height / 2}v${height}`).join(''),
  pen: 3,
  box: [114, 28],
} as const;
export const VoiceLight = symbol(voice);
export const VoiceDark = symbol(voice, colors.brown);
