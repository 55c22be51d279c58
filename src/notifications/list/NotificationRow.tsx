/*
 * Picks the component that fits a notification's type and wraps it so that it can be swept away.
 * The types lead to components through a map, and the chosen row gets the same props whichever it
 * is. Sweeping calls `onDismiss` with the record, the same handler that the row itself receives.
 */
import type { ComponentType } from 'react';
import { SweepRow } from '../../components/SweepRow';
import { useTranslation } from '../../resources/i18n';
import { notificationTypes as type } from '../records';
import { NotificationContactRequest, NotificationContactUpdate } from '../rows/ContactRows';
import { NotificationGeneral } from '../rows/NotificationGeneral';
import { NotificationHuntSharing } from '../rows/NotificationHuntSharing';
import { NotificationHuntStatus } from '../rows/NotificationHuntStatus';
import { NotificationInfo, NotificationLowBattery, NotificationWelcome } from '../rows/PlainRows';
import {
  NotificationPlannedHuntCancelled,
  NotificationPlannedHuntInvitation,
  NotificationPlannedHuntUpdate,
} from '../rows/PlannedHuntRows';
import { NotificationTeamInvitation, NotificationTeamUpdate } from '../rows/TeamRows';
import type { RowProps } from './row';

/** The row of each type. All other types show as `NotificationGeneral`. */
const rows = new Map<string, ComponentType<RowProps>>([
  [type.welcome, NotificationWelcome],
  [type.team_invitation, NotificationTeamInvitation],
  [type.team_update, NotificationTeamUpdate],
  [type.planned_hunt_invitation, NotificationPlannedHuntInvitation],
  [type.planned_hunt_cancelled, NotificationPlannedHuntCancelled],
  [type.planned_hunt_update, NotificationPlannedHuntUpdate],
  [type.hunt_status, NotificationHuntStatus],
  [type.hunt_sharing, NotificationHuntSharing],
  [type.info, NotificationInfo],
  [type.low_battery, NotificationLowBattery],
  [type.contact_request, NotificationContactRequest],
  [type.contact_update, NotificationContactUpdate],
]);

/** A notification that can be swept away. `isDimmed` is set while another row is open. */
export const NotificationRow = ({ isDimmed, ...row }: RowProps & { isDimmed: boolean }) => {
  // `isDimmed` is taken out of the props above, as it concerns the wrapper and doesn't reach the
  // row.
  const { t } = useTranslation();
  const { data, active, onDismiss } = row;
  // The type comes from the backend and may be one that this app doesn't know. A `Map` finds just
  // its own entries, so even `constructor` ends at the general row.
  const Row = rows.get(data.type) ?? NotificationGeneral;
  // An open row can't be swept; it goes by its own dismiss button or after it has been closed.
  return (
    <SweepRow
      title={t('button.dismiss')}
      disabled={active}
      onSweep={() => onDismiss(data)}
      style={isDimmed && { opacity: 0.45 }}
    >
      <Row {...row} />
    </SweepRow>
  );
};
