/*
 * Lays controls, lists, prompts and dialogs over the map, many of them mounted only while a
 * condition on the store holds. The order of the elements decides what covers what, so each
 * closing shade directly follows its list. The camera serves both the controls bar and the visits
 * of the notification list. `useVisits` is a hook of `MapOverlays` itself and runs in each of its
 * renders, whether or not the list is shown, because props are evaluated before `Only` decides.
 */
import { useState } from 'react';
import {
  GeofenceControlsModal,
  GeofenceManualModal,
  HuntingGroundModal,
} from '../../annotations/areas/GeofenceModals';
import { ClosingShade } from '../../components/ClosingShade';
import { Only } from '../../components/Only';
import { GuideDocsModal } from '../../guides/GuideDocsModal';
import { guideTypes } from '../../guides/records';
import { OngoingHunt } from '../../hunts/prompt/OngoingHunt';
import { hasNotSelectedTeam$ } from '../../hunts/selectors';
import { NotificationList } from '../../notifications/list/NotificationList';
import { DebugButton } from '../../settings/debug/DebugButton';
import { UserRate } from '../../settings/review/UserRate';
import { useAppSelector } from '../../store/hooks';
import type { RootState } from '../../store/types';
import { StepsCounter } from '../../tracking/StepsCounter';
import type { MapCamera } from '../camera/createMapCamera';
import { useVisits } from '../camera/useVisits';
import { ActiveTeamIndicator } from '../controls/ActiveTeamIndicator';
import { MapControlsBar } from '../controls/MapControlsBar';
import { DeviceDropExtended } from '../dogs/DeviceDropExtended';
import {
  DeviceDropExtendedManager,
  GeofenceControlsModalManager,
  GeofenceManualModalManager,
  keepIn,
} from '../managers';
import { MarkerRedraws } from '../markers/MarkerRedraws';
import { isDrawing, isFree } from '../occupation';
import { Compass } from '../position/Compass';
import type { OwnPositionControls } from '../position/useOwnPosition';
import { FallBack } from '../start/FallBack';
import { surfaces } from '../surfaces';
import { ScaleBar } from './ScaleBar';

/**
 * The team indicator and the geofence dialogs depend on this. They unmount when drawing starts, so
 * React state held inside them is lost.
 */
const isNotDrawing = (state: RootState) => !isDrawing(state);

const hasScaleBar = ({ settingsReducer }: RootState) => settingsReducer.showMapScaleBar;

/**
 * These three are made once for the module, so that a render of the overlays doesn't hand a new
 * `innerRef` to an open list or dialog.
 */
const keepDogList = keepIn(DeviceDropExtendedManager);
const keepControls = keepIn(GeofenceControlsModalManager);
const keepManual = keepIn(GeofenceManualModalManager);

/**
 * All three conditions must hold. The modal also sits inside the `isNotDrawing` group, so it goes
 * away as soon as drawing starts, even if the guide is still at step 2.
 */
const isGuidedToGround = ({ guideReducer }: RootState) =>
  guideReducer.guideShow &&
  guideReducer.guideType === guideTypes.huntingGround &&
  guideReducer.guideStep === 2;

/**
 * Both flags are needed: `showCompass` alone mounts nothing while `hasCompassF` is false.
 */
const hasCompass = ({ settingsReducer }: RootState) =>
  settingsReducer.showCompass && settingsReducer.hasCompassF;

const isDebugging = ({ settingsReducer }: RootState) => settingsReducer.debugMode;

const isAskedToRate = ({ userReducer }: RootState) => userReducer.showReviewModal;

/**
 * The request waits in the store while the map is occupied, and the modal mounts once the map is
 * free again. `isAskedToRate` has no such wait.
 */
const isOfferedDocs = (state: RootState) => isFree(state) && state.userReducer.showGuideDocsModal;

/**
 * Whether to ask about an ongoing hunt. The prompt covers the whole map, so the map must be free.
 */
export const isCalledToHunt = (state: RootState) =>
  isFree(state) && hasNotSelectedTeam$(state) && !surfaces.notifications.isShown(state);

/** The second of two quick presses in a list that closes would stop the map on its way. */
const AfterList = ({ when }: { when: (state: RootState) => boolean }) => {
  // Before the list has ever opened there is nothing to cover, and while it is open the shade
  // stays away; it mounts on the change from open to closed. Without `hasOpened` a shade would
  // already appear with the first render of the screen.
  const isOpen = useAppSelector(when);
  const [hasOpened, setOpened] = useState(false);
  // React allows a component to set its own state while rendering and renders it again at once;
  // the test of `hasOpened` ends that loop. The flag is never reset, but each opening unmounts the
  // shade, so each closing mounts a new one.
  if (isOpen && !hasOpened) setOpened(true);
  return hasOpened && !isOpen && <ClosingShade />;
};

type Props = { camera: MapCamera; position: OwnPositionControls };

/**
 * What lies over the map, from the lowest to the highest; an `Only` holds the condition that shows
 * its children. `MarkerRedraws`, `FallBack` and `StepsCounter` draw nothing.
 */
export const MapOverlays = ({ camera, position }: Props) => (
  <>
    <Only when={hasCompass}>
      <Compass />
    </Only>
    <Only when={isNotDrawing}>
      <ActiveTeamIndicator />
    </Only>
    <Only when={isDebugging}>
      <DebugButton />
    </Only>
    <MapControlsBar camera={camera} position={position} />
    <Only when={surfaces.notifications.isShown}>
      <NotificationList {...useVisits(camera)} />
    </Only>
    <AfterList when={surfaces.notifications.isShown} />
    <Only when={surfaces.dogList.isShown}>
      <DeviceDropExtended innerRef={keepDogList} />
    </Only>
    <AfterList when={surfaces.dogList.isShown} />
    <Only when={hasScaleBar}>
      <ScaleBar />
    </Only>
    <Only when={isNotDrawing}>
      <GeofenceControlsModal innerRef={keepControls} />
      <GeofenceManualModal innerRef={keepManual} />
      <Only when={isGuidedToGround}>
        <HuntingGroundModal />
      </Only>
    </Only>
    <Only when={isCalledToHunt}>
      <OngoingHunt />
    </Only>
    <MarkerRedraws />
    <FallBack />
    <StepsCounter />
    <Only when={isAskedToRate}>
      <UserRate />
    </Only>
    <Only when={isOfferedDocs}>
      <GuideDocsModal />
    </Only>
  </>
);
