import { flag, type Kind, list, number, partial, place, record, text } from '../api/record';
import type { NotificationRecord } from './records';

/** Makes a function that reads what notifications of one type hold besides. Any member may be missing. */
const contentOf =
  <Content extends object>(kind: Kind<Content>) =>
  ({ data }: NotificationRecord): Partial<Content> =>
    kind(data.data) ?? {};

const point = record(place);
const person = partial({ photo: text, icon: text });
const team = { teamName: text, teamPhoto: text, teamMembers: list(text) };

export const alarmIn = contentOf(
  partial({
    /** A translation key. */
    title: text,
    description: text,
    attributes: list(record({ label: text, value: text })),
    coords: point,
  }),
);

export const huntStatusIn = contentOf(
  partial({ ...team, status: text, teamId: number, coords: list(point), location: text }),
);

export const huntSharingIn = contentOf(
  partial({ user: number, devices: list(record({ id: number, name: text })) }),
);

export const contactRequestIn = contentOf(partial({ requestId: number, photo: text }));

export const contactUpdateIn = contentOf(
  partial({ isUser: flag, photo: text, icon: text, title: text }),
);

/** For news of a team and of the hunts that it plans. */
export const teamNewsIn = contentOf(
  partial({ ...team, inviteId: number, status: text, user: person }),
);

export const lowBatteryIn = contentOf(partial({ deviceName: text, description: text }));
