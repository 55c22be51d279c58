/*
 * Draws the panels in which the user sets a tracker's speed limit, its two temperature limits and
 * its bark sensitivity. The stored value goes into `useSlider`, whose result is spread onto the
 * arc slider and also read for the texts around it. A chosen value leaves through `setAlarm` for
 * the limits, which the backend watches, and through `setAttribute` for the sensitivity, which is
 * a command to the tracker itself.
 */
import type { PropsWithChildren } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ArcSlider } from '../../components/ArcSlider';
import { DropComponent } from '../../components/DropComponent';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch } from '../../store/hooks';
import type { DeviceCommandRecord } from '../records';
import { setAlarm, setAttribute, type Tracker } from './actions';
import { CommandSwitch } from './switches';
import { useSlider } from './useSlider';

type Props = { device: Tracker };

const Panel = ({ children }: PropsWithChildren) => <View style={styles.panel}>{children}</View>;

/** An alarm's limit, which is sent when the finger rests. */
const useLimit = (device: Tracker, name: 'speed_limit' | 'heat_alarm' | 'cool_alarm') => {
  const dispatch = useAppDispatch();
  // A missing limit counts as 0, the value that switches an alarm off.
  return useSlider({
    stored: device.data?.[name] ?? 0,
    send: value => dispatch(setAlarm(device, name, value)),
    keepsRefused: true,
  });
};

export const SpeedAlarm = ({ device }: Props) => {
  const { t } = useTranslation();
  const limit = useLimit(device, 'speed_limit');
  // A limit of 60 is written beside the label with its unit; at 0 a single space takes its place.
  return (
    <DropComponent
      label={t('deviceAttributes.attr.speedAlarm')}
      value={limit.value > 0 ? `${limit.value} ${t('deviceAttributes.attr.kmh')}` : ' '}
    >
      <Panel>
        <ArcSlider label={t('deviceAttributes.attr.kmh')} max={200} {...limit} />
      </Panel>
    </DropComponent>
  );
};

/**
 * The upper end of both temperature sliders. The cool alarm counts degrees below zero: 12 is shown
 * with a minus in front, but stored and sent as 12.
 */
const MAX_DEGREES = 35;

/** Points that each of the two sliders leaves free. */
const MARGIN = 14;

export const TemperatureAlarm = ({ device }: Props) => {
  const { t } = useTranslation();
  const { width } = useWindowDimensions();
  const heat = useLimit(device, 'heat_alarm');
  const cold = useLimit(device, 'cool_alarm');
  // Both sliders stand side by side, so each gets half the window less the margin, up to 240
  // points. A window 360 wide gives 180 - 14 = 166; from 508 on the cap holds.
  const look = { max: MAX_DEGREES, unit: '°C', width: Math.min(width / 2 - MARGIN, 240) };
  // Used under either slider, as each of the two alarms can be off by itself.
  const off = <Text style={styles.off}>{t('deviceAttributes.attr.off')}</Text>;
  return (
    <DropComponent label={t('deviceAttributes.attr.temperatureAlarm')}>
      <Panel>
        <View style={styles.pair}>
          <View style={styles.column}>
            <ArcSlider
              label={t('deviceAttributes.attr.heatAlarm')}
              color={colors.red2}
              {...look}
              {...heat}
            />
            {heat.value === 0 && off}
          </View>
          <View style={styles.column}>
            <ArcSlider
              label={t('deviceAttributes.attr.coolAlarm')}
              color={colors.lightBlue}
              prefix="-"
              {...look}
              {...cold}
            />
            {cold.value === 0 && off}
          </View>
        </View>
      </Panel>
    </DropComponent>
  );
};

/**
 * Shown while the tracker's data hold no sensitivity. It must lie within the slider's range of 1
 * to 9.
 */
const USUAL_SENSITIVITY = 8;

type BarkProps = Props & {
  /**
   * The commands of the tracker's model that switch the detector, and those for its sensitivity.
   */
  switches: DeviceCommandRecord[];
  options: DeviceCommandRecord[];
};

/**
 * The slider's hook runs even while the detector is off, as React needs the same hooks on every
 * render; only the slider itself is left out then.
 */
export const BarkDetector = ({ device, switches, options }: BarkProps) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isOn = Boolean(device.data?.bark_detector);
  const sensitivity = useSlider({
    stored: device.data?.bark_sensitivity ?? USUAL_SENSITIVITY,
    // `setAttribute` matches a command by its value only for switches. For the sensitivity it
    // takes the first of `options`, whatever the value.
    send: value => dispatch(setAttribute(device, 'bark_sensitivity', value, options)),
  });
  return (
    <DropComponent
      label={t('deviceAttributes.attr.bartDetect')}
      value={isOn ? String(sensitivity.value) : t('deviceAttributes.attr.off')}
    >
      <Panel>
        <CommandSwitch device={device} name="bark_detector" options={switches} />
        {isOn && (
          <ArcSlider
            label={t('deviceAttributes.attr.barkSensitivity')}
            min={1}
            max={9}
            {...sensitivity}
          />
        )}
      </Panel>
    </DropComponent>
  );
};

const styles = StyleSheet.create({
  panel: { alignItems: 'center', gap: 16, paddingTop: 16, paddingBottom: 8 },
  pair: { flexDirection: 'row', width: '100%', justifyContent: 'space-evenly' },
  column: { alignItems: 'center', gap: 4 },
  off: { fontFamily: 'Roboto-Medium', fontSize: 16, color: colors.red2 },
});
