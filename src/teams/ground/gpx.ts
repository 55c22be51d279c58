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
  /** The only area of the file, when there is no list. */
  geofence: optional(gpxArea),
  tags: optional(list(anyRecord)),
});
type GpxParseReply = Described<typeof gpxParseReply>;

/** What a GPX file holds for a team, or what the team has got of it. */
export type GpxContent = {
  ground?: GpxArea;
  /** Areas inside the hunting ground. */
  areas: GpxArea[];
  tags?: object[];
};

const isBorder = ({ subType }: GpxArea) => subType === 'huntarea_border';

/**
 * Sorts the file's areas. Without a hunting ground the others are left out, as they lie inside one.
 */
export const readGpx = ({ geofences, geofence, tags }: GpxParseReply): GpxContent => {
  const ground = geofences.length > 0 ? geofences.find(isBorder) : geofence;
  return { ground, areas: ground ? geofences.filter(area => !isBorder(area)) : [], tags };
};

/**
 * Lets the user choose a GPX file. Gives nothing when he chooses none; for a file of another kind
 * he is told so.
 */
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

/**
 * Lets the backend read the file. Tells the user when that fails, and when the file has no hunting
 * ground.
 */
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
