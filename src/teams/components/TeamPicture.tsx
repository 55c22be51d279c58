/*
 * Draws a team's photo as a circle with the diameter `size`, or, when `storedPicture` gives no
 * source, a stock picture that is fitted whole into a square of that size.
 */
import { storedPicture } from '../../api/storedPicture';
import { Picture } from '../../resources/images/Picture';
import { pictures } from '../../resources/images/pictures';
import type { TeamRecord } from '../records';

type Props = Pick<TeamRecord, 'photo'> & { size: number };

export const TeamPicture = ({ photo, size }: Props) => {
  const source = storedPicture('team/photo', photo);
  return source ? (
    <Picture source={source} style={{ width: size, height: size, borderRadius: size / 2 }} />
  ) : (
    <Picture
      source={pictures.HuntingTeam}
      contentFit="contain"
      style={{ width: size, height: size }}
    />
  );
};
