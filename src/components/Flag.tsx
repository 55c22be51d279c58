/*
 * Looks up a country code among the flag pictures and draws the match, or `noFlag`, cut to a
 * circle.
 */
import { flags, noFlag } from '../resources/countries/flags';
import { Picture } from '../resources/images/Picture';

type Props = { code?: string; size?: number };

/** A country's round flag. */
export const Flag = ({ code = '', size = 35 }: Props) => (
  <Picture
    source={flags[code] ?? noFlag}
    style={{ width: size, height: size, borderRadius: size / 2 }}
  />
);
