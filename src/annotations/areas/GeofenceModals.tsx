import { type PropsWithChildren, type Ref, useImperativeHandle, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { GEO_MODES } from '../../account/records';
import { Button } from '../../components/Button';
import { CloseButton } from '../../components/CloseButton';
import { ask } from '../../components/ConfirmationModalNew';
import { Text } from '../../components/Text';
import { showFailure } from '../../components/toast';
import { NAVIGATION_BOTTOM_TABS_HEIGHT } from '../../map/constants';
import type { ModalHandle } from '../../map/managers';
import { setMapCenteringInProgress, setMapCenteringType } from '../../map/setters';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import { pictures } from '../../resources/images/pictures';
import { navigate } from '../../resources/navigation';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { RootState } from '../../store/types';
import { allTeams$ } from '../../teams/selectors';
import type { GeofenceRecord } from '../records';
import { deleteGeoFence, tellNotDeleted } from './actions';
import { openArea, redrawOutline, startOutline } from './outline';

type CardProps = PropsWithChildren<{
  title: string;
  description?: string;
  onClose?: () => void;
}>;

/** Lies on the map, whose tab bar stays in reach. */
const Card = ({ title, description, onClose, children }: CardProps) => {
  const { height } = useWindowDimensions();
  const maxHeight = height - 240 - 2 * NAVIGATION_BOTTOM_TABS_HEIGHT;
  return (
    <View style={styles.layer}>
      <View style={[styles.card, { maxHeight }]}>
        <ScrollView contentContainerStyle={styles.content}>
          <Picture source={pictures.GeofenceGif} contentFit="contain" style={styles.picture} />
          <Text accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          {description && <Text style={styles.description}>{description}</Text>}
          <View style={styles.buttons}>{children}</View>
        </ScrollView>
        {onClose && <CloseButton style={styles.close} onPress={onClose} />}
      </View>
    </View>
  );
};

const useShown = (innerRef: Ref<ModalHandle>) => {
  const [isShown, setShown] = useState(false);
  const handle = { open: () => setShown(true), close: () => setShown(false) };
  useImperativeHandle(innerRef, () => handle);
  return { isShown, close: handle.close };
};

type Props = { innerRef: Ref<ModalHandle> };

/** Says how an outline is drawn. */
export const GeofenceManualModal = ({ innerRef }: Props) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { isShown, close } = useShown(innerRef);
  const mode = useAppSelector(state => state.userReducer.geofenceMode);
  if (!isShown) return null;
  const create = () => {
    close();
    dispatch(startOutline());
  };
  return (
    <Card
      title={t(`${mode}.info.title`)}
      description={t(`${mode}.info.description`)}
      onClose={close}
    >
      <Button onPress={create}>{t('button.create')}</Button>
    </Card>
  );
};

/** The ground of the active team, when the user leads it. */
const ledGround = (state: RootState): GeofenceRecord | undefined => {
  const { activeTeam } = state.teamReducer;
  const team = allTeams$(state).find(({ id }) => id === activeTeam);
  const { data, geofences } = state.userReducer;
  return team && team.user_id === data.id ? geofences[0] : undefined;
};

const HUNTS_WARNING = { title: 'huntingGround.huntsWarning.title', lasts: 9000 } as const;

/** Offers a new outline and the existing ones; a team has one ground, to change or to delete. */
export const GeofenceControlsModal = ({ innerRef }: Props) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { isShown, close } = useShown(innerRef);
  const mode = useAppSelector(state => state.userReducer.geofenceMode);
  const isForTeam = useAppSelector(
    state => state.teamReducer.activeTeam !== null && mode !== GEO_MODES.geofence,
  );
  const ground = useAppSelector(ledGround);
  if (!isShown) return null;

  const create = () => {
    close();
    dispatch(startOutline());
  };
  const showList = () => {
    close();
    navigate('GeofenceList');
  };
  const redraw = (area: GeofenceRecord) => {
    close();
    dispatch(openArea(area));
    dispatch(redrawOutline());
    dispatch(setMapCenteringType('geofence'));
    dispatch(setMapCenteringInProgress(true));
  };
  const remove = async ({ id, name }: GeofenceRecord) => {
    const isSure = await ask({
      label: t('huntingGround.delete.title'),
      messages: [{ message: t('huntingGround.delete.message', { name }) }],
      confirmText: t('button.delete'),
      cancelText: t('button.cancel'),
    });
    if (!isSure) return;
    close();
    const answer = await dispatch(deleteGeoFence(id));
    if (answer === true) return;
    if (answer && answer.status === 403)
      showFailure('huntingGround.huntsWarning.description', HUNTS_WARNING);
    else tellNotDeleted(answer);
  };

  const buttons = isForTeam
    ? ground && [
        { text: t('button.delete'), press: () => remove(ground) },
        { text: t('button.edit'), press: () => redraw(ground) },
      ]
    : [
        { text: t('button.create'), press: create },
        { text: t('button.edit'), press: showList },
      ];
  return (
    <Card
      title={t(`${mode}.info.title`)}
      description={t(`${mode}.info.description`)}
      onClose={close}
    >
      {buttons?.map(({ text, press }) => (
        <Button key={text} opacityStyle={styles.half} onPress={press}>
          {text}
        </Button>
      ))}
    </Card>
  );
};

/** A step of the guide to hunting grounds. */
export const HuntingGroundModal = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  return (
    <Card title={t('huntingGround.info.title')}>
      <Button onPress={() => dispatch(startOutline())}>{t('button.create')}</Button>
    </Card>
  );
};

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    zIndex: 2,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  card: {
    width: '80%',
    maxWidth: 400,
    borderRadius: 14,
    backgroundColor: colors.white,
    boxShadow: '0 4px 20px rgba(0,0,0,0.35)',
  },
  content: { alignItems: 'center', padding: 20, gap: 12 },
  picture: { width: 190, height: 182 },
  title: { fontFamily: 'Roboto-Bold', fontSize: 22, textAlign: 'center', color: colors.black },
  description: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: colors.black },
  buttons: { flexDirection: 'row', justifyContent: 'space-between', width: '100%', marginTop: 4 },
  half: { width: '47%' },
  close: { position: 'absolute', top: 2, right: 2 },
});
