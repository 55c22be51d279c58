import { AWS_S3 } from '../../api/config';
import { Picture } from '../../resources/images/Picture';
import { pictures } from '../../resources/images/pictures';
import type { TeamRecord } from '../records';

type Props = Pick<TeamRecord, 'photo'> & { size: number };

export const TeamPicture = ({ photo, size }: Props) =>
  photo ? (
    <Picture
      source={{ uri: `${AWS_S3}uploads/team/photo/${photo}` }}
      style={{ width: size, height: size, borderRadius: size / 2 }}
    />
  ) : (
    <Picture
      source={pictures.HuntingTeam}
      contentFit="contain"
      style={{ width: size, height: size }}
    />
  );
