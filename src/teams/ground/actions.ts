import { type GeofenceRecord, geofenceRecord } from '../../annotations/records';
import { backendRead } from '../../api/backendRead';
import { list } from '../../api/record';
import type { Step } from '../../store/types';

const getGrounds = (method: string, teamId: number) =>
  backendRead({
    method,
    path: `geofences?teamId=${teamId}`,
    pick: body => body,
    reply: list(geofenceRecord),
  });

/** Null when the team has none, and false when nobody can tell. */
export const getTeamGround =
  (teamId: number): Step<Promise<GeofenceRecord | null | false>> =>
  async dispatch => {
    const grounds = await dispatch(getGrounds('fetchTeamGeofence', teamId));
    return grounds && (grounds[0] ?? null);
  };
