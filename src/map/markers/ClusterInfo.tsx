/*
 * Spreads the members of a small map group around the middle of the screen, over a shaded
 * backdrop. The members come from the store, while whether the overview is open is local state
 * that the handle sets, so both are needed before anything shows. Choosing a member closes the
 * overview first and then moves the map, fills the panel and sets what is tracked. The backdrop,
 * the close button and going back all end in the same `close`.
 */
import { type Ref, useImperativeHandle, useState } from 'react';
import { Pressable, StyleSheet, TouchableOpacity, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getImageSource } from '../../components/avatars';
import type { DeviceRecord } from '../../devices/records';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import { useFn } from '../../resources/utils';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Step } from '../../store/types';
import { NAVIGATION_BOTTOM_TABS_HEIGHT } from '../constants';
import { ControlButton } from '../controls/ControlButton';
import { type ClusterInfoHandle, MapManager } from '../managers';
import { isFree } from '../occupation';
import { showInPanel, showMeInPanel } from '../presses';
import type { ClusterPoint } from '../records';
import { setClusterInfoDevices, setMapActiveTracking } from '../setters';
import { useBackToClose } from '../useBackToClose';
import { ageOf } from './age';
import { ClusterPin } from './ClusteredMarker';
import { placeOfMember } from './clusters';
import { DeviceHead } from './DeviceHead';
import { HunterHead } from './HunterHead';

/** Points from the middle to the upper left corner of each member's box. */
const boxPlaces: Record<number, [x: number, y: number][]> = {
  2: [
    [-40, -130],
    [-40, 110],
  ],
  3: [
    [-120, -130],
    [40, -130],
    [-40, 110],
  ],
  4: [
    [-40, -140],
    [70, -20],
    [-40, 110],
    [-150, -20],
  ],
};

/**
 * Half of this is the 40 in `boxPlaces`: a box with left -40 reaches from -40 to 40 and so is
 * centred on the middle.
 */
const BOX = 80;

/** Points at the foot of the screen that the overview leaves free. */
const FOOT = NAVIGATION_BOTTOM_TABS_HEIGHT + 50;

/** A head's size in points. Its circle or square takes four fifths of that: 60 points. */
const HEAD_SIZE = 75;

/**
 * Turns the choice of a member into a store step. A member without a device stands for the user.
 */
const follow =
  ({ properties: { device }, geometry }: ClusterPoint): Step =>
  (dispatch, getState) => {
    // Asked first, so `isFree` judges the state from before the dispatches below.
    if (isFree(getState())) MapManager.scaleToMarker(placeOfMember({ geometry }));
    // Has to return early, because the code after it reads fields of `device`.
    if (!device) {
      dispatch(showMeInPanel());
      dispatch(setMapActiveTracking('myLocation', getState().userReducer.data.id));
      return;
    }
    dispatch(showInPanel(device));
    // Hunters are tracked by their user id, other devices by their own id; the kind given first
    // tells which of the two it is.
    dispatch(
      device.hunter
        ? setMapActiveTracking('hunter', device.user_id)
        : setMapActiveTracking('device', device.id),
    );
  };

/**
 * The square of 60 points equals four fifths of `HEAD_SIZE`, so the user's portrait is as large as
 * the other heads.
 */
const Me = () => {
  const user = useAppSelector(state => state.userReducer.data);
  return (
    <View style={styles.me}>
      <Picture source={getImageSource(user)} style={styles.portrait} />
    </View>
  );
};

const Head = ({ device }: { device?: DeviceRecord }) => {
  if (!device) return <Me />;
  const { position, hunter, name } = device;
  const look = { data: device, size: HEAD_SIZE, mapType: 'satellite', showLabel: true } as const;
  // Hunters carry the time as `fixtime`, devices as `fixTime`. The age is worked out at render and
  // doesn't advance by itself while the overview stays open.
  const age = ageOf(hunter ? position?.fixtime : position?.fixTime, Date.now());
  return hunter ? (
    <HunterHead {...look} age={age} label={name} isConnected={false} />
  ) : (
    <DeviceHead {...look} age={age} showBattery />
  );
};

type LayerProps = { members: ClusterPoint[]; onClose: () => void };

/**
 * Expects 2, 3 or 4 members, because it reads their places from `boxPlaces` without a check.
 * `ClusterInfo` sees to that before rendering it.
 */
const Layer = ({ members, onClose }: LayerProps) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const myName = useAppSelector(state => state.userReducer.data.name);
  useBackToClose(onClose);
  // The middle of the area above `FOOT`. The view placed here has no size, since all its children
  // are absolute. The pin's foot hangs `FOOT / 2` below it, at (height - FOOT) / 2 + FOOT / 2,
  // which is half the screen's height.
  const middle = { left: width / 2, top: (height - FOOT) / 2 };
  // Closing empties the member list in the store, but `member` is held here and can still be
  // followed.
  const press = (member: ClusterPoint) => {
    onClose();
    dispatch(follow(member));
  };
  // Later siblings lie on top, so the backdrop comes first: otherwise it would take the presses
  // meant for the members and the close button.
  return (
    <View style={StyleSheet.absoluteFill}>
      <Pressable
        accessible={false}
        testID="backdrop"
        style={[StyleSheet.absoluteFill, styles.shade]}
        onPress={onClose}
      />
      <View style={[styles.middle, middle]}>
        <View style={styles.pin}>
          <ClusterPin />
        </View>
        {members.map((member, index) => {
          const { device } = member.properties;
          // The index picks the place: the third of three members gets [-40, 110], centred below
          // the middle.
          const [left, y] = boxPlaces[members.length][index];
          return (
            <TouchableOpacity
              key={`${left} ${y}`}
              accessibilityRole="button"
              accessibilityLabel={device ? device.name : myName}
              style={[styles.box, { left, top: y }]}
              onPress={() => press(member)}
            >
              <Head device={device} />
            </TouchableOpacity>
          );
        })}
      </View>
      <View style={[styles.close, { top: top + 15 }]}>
        <ControlButton isLit label={t('button.close')} icon="close" onPress={onClose} />
      </View>
    </View>
  );
};

/** The overview of a small group: its members stand apart, for the user to choose one. */
export const ClusterInfo = ({ innerRef }: { innerRef: Ref<ClusterInfoHandle> }) => {
  const dispatch = useAppDispatch();
  const [isOpen, setIsOpen] = useState(false);
  const members = useAppSelector(state => state.mapReducer.clusterInfoDevices);
  // Clears the members along with the flag, so that the next opening can't show the former group.
  const close = useFn(() => {
    setIsOpen(false);
    dispatch(setClusterInfoDevices(null));
  });
  useImperativeHandle(innerRef, () => ({
    // Sets only the flag. The members have to be put into the store separately, before or after,
    // and until then nothing is drawn.
    openClusterInfo: () => setIsOpen(true),
    closeClusterInfo: close,
  }));
  // A group of any other size has no entry in `boxPlaces` and shows nothing. `Layer` is mounted
  // only while open, so its back handling ends with it.
  return isOpen && members && boxPlaces[members.length] ? (
    <Layer members={members} onClose={close} />
  ) : null;
};

const styles = StyleSheet.create({
  shade: { backgroundColor: 'rgba(49,43,41,0.61)' },
  middle: { position: 'absolute' },
  // The pin covers the group's own pin, which the press has brought to the middle of the map.
  pin: { position: 'absolute', left: -26, bottom: -FOOT / 2 },
  box: {
    position: 'absolute',
    width: BOX,
    height: BOX,
    alignItems: 'center',
    justifyContent: 'center',
  },
  me: {
    width: 60,
    height: 60,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.yelow,
  },
  portrait: { width: 53, height: 53, borderRadius: 9, backgroundColor: colors['light-grey'] },
  close: { position: 'absolute', right: 15 },
});
