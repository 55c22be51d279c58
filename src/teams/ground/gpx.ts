import { isStatus200Reply } from '../../api/backendCall';
import { backendSend } from '../../api/backendSend';
import {
  anyRecord,
  type Described,
  list,
  optional,
  orElse,
  place,
  record,
  text,
} from '../../api/record';
import type { ConfirmationMessage } from '../../components/ConfirmationModal';
import { showErrorMessage, showFailure, UNTIL_TAPPED } from '../../components/toast';
import { pickFile } from '../../platform/pickFile';
import type { PickedFile } from '../../platform/pickFile.types';
import { uploadPart } from '../../platform/uploadPart';
import { i18n } from '../../resources/i18n';
import type { Step } from '../../store/types';

const gpxArea = record({
  subType: optional(text),
  name: orElse(text, ''),
  color: optional(text),
  coordinates: list(record(place)),
});
export type GpxArea = Described<typeof gpxArea>;

const gpxParseReply = record({
  geofences: list(gpxArea),
  /** The only area of a file, when there is no list. */
  geofence: optional(gpxArea),
  tags: optional(list(anyRecord)),
});
type GpxParseReply = Described<typeof gpxParseReply>;

/** What a file holds for a team, or what has been made of it. */
export type GpxContent = {
  ground?: GpxArea;
  /** Inside the ground. */
  areas: GpxArea[];
  tags?: object[];
};

const isBorder = ({ subType }: GpxArea) => subType === 'huntarea_border';

/** What is to lie in the ground needs one. */
export const readGpx = ({ geofences, geofence, tags }: GpxParseReply): GpxContent => {
  const ground = geofences.length > 0 ? geofences.find(isBorder) : geofence;
  return { ground, areas: ground ? geofences.filter(area => !isBorder(area)) : [], tags };
};

/** Gives nothing when there is no such file; what is wrong with another one it says itself. */
export const pickGpxFile = async (): Promise<PickedFile | undefined> => {
  try {
    const file = await pickFile();
    if (!file || file.name.split('.').at(-1) === 'gpx') return file;
    showFailure('teamManage.upload.formatError');
  } catch (failure) {
    const { message } = failure as Error;
    showErrorMessage(message);
  }
};

/** Lets the backend read the file. The user is told when it can't, and when the file has no ground. */
export const parseGpx =
  (file: PickedFile): Step<Promise<GpxContent | undefined>> =>
  async dispatch => {
    const body = new FormData();
    const part = await uploadPart(file).catch(() => undefined);
    if (part) body.append('file', part);
    const path = 'upload/parse-gpx';
    const reply =
      part &&
      (await dispatch(
        backendSend({ method: path, path, body, accepts: isStatus200Reply, reply: gpxParseReply }),
      ));
    if (!reply) {
      showFailure('teamManage.upload.error');
      return;
    }
    const content = readGpx(reply);
    if (!content.ground)
      showFailure('huntingGround.error.noHuntingGround', { lasts: UNTIL_TAPPED });
    return content;
  };

export const describeGpx = ({ ground, areas, tags }: GpxContent): ConfirmationMessage[] => {
  const { t } = i18n;
  const count = (kind: string) => areas.filter(({ subType }) => subType === kind).length;
  const [forbidden, sub] = [count('forbidden_area'), count('sub_area')];
  return [
    ground && t('teamManage.upload.geofenceImported', { name: ground.name }),
    forbidden && t('huntingGround.sub.forbiddednAreasCreated', { count: forbidden }),
    sub && t('huntingGround.sub.subAreasCreated', { count: sub }),
    tags && t('newTag.tags', { count: tags.length }),
  ].flatMap(message => (message ? { message } : []));
};
