import { useState } from 'react';
import { bearingBetween } from './direction';

type Fix = { latitude?: number | null; longitude?: number | null };

/** Where somebody has been going, by his last two fixes at different places; `key` names a fix. */
export const useBearing = (fix: Fix, key: unknown) => {
  const [last, setLast] = useState<{ fix: Fix; key: unknown; bearing?: number }>({ fix, key });
  if (key === last.key) return last.bearing;
  const bearing = bearingBetween(last.fix, fix) ?? last.bearing;
  setLast({ fix, key, bearing });
  return bearing;
};
