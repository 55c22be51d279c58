/*
 * Builds a read-only profile from the record in `hunterInfoReducer.deviceInfo`. A dog's or a
 * vehicle's data is first turned into rows, each a label key followed by its values. `Profile`
 * then puts the name in front, drops the rows without a value and draws the rest below the
 * picture.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { column } from '../../components/column';
import { RoundPicture } from '../../components/photos/RoundPicture';
import { ScreenFrame } from '../../components/ScreenFrame';
import { Text } from '../../components/Text';
import { useRedrawMarkers } from '../../map/useRedrawMarkers';
import { colors } from '../../resources/colors';
import { dayjs } from '../../resources/dates';
import { type TextKey, useTranslation } from '../../resources/i18n';
import { useAppSelector } from '../../store/hooks';
import type { ShownRecord } from '../../tracking/records';
import { deviceImage } from '../components/deviceImage';
import { isVehicle } from '../models';
import { readSensors } from '../sensors';

/**
 * Only the first value decides whether a row is shown, so a row with several values must not begin
 * with an empty one.
 */
type Row = [label: TextKey, ...values: (string | undefined)[]];

/** 0 stands for a value that was never measured. */
const measured = (value: number | undefined, unit: string) =>
  value ? `${value} ${unit}` : undefined;

const useDogRows = ({ data = {} }: ShownRecord): Row[] => {
  const { t } = useTranslation();
  // A record without `data` leaves these undefined, and their rows are dropped later. The same
  // happens to a weight of 0, while 12 is shown as "12 kg". A birth of "2021-05-02T23:00:00.000Z"
  // is cut to its first ten characters and shown as 02/05/2021; parsing the whole text could give
  // 3 May east of UTC. For the gender, any text other than 'F' is shown as male.
  const { detail, birth, gender, weight, height, length, chest, neck } = data;
  return [
    ['deviceSettings.input.breed', detail],
    // The day as it was entered, in whatever time zone the phone is.
    ['deviceSettings.input.date', birth && dayjs(birth.slice(0, 10)).format('DD/MM/YYYY')],
    [
      'deviceSettings.input.gender',
      gender && t(`deviceSettings.input.${gender === 'F' ? 'female' : 'male'}`),
    ],
    ['deviceSettings.input.weight', measured(weight, 'kg')],
    ['deviceSettings.input.height', measured(height, 'cm')],
    ['deviceSettings.input.length', measured(length, 'cm')],
    ['deviceSettings.input.chest', measured(chest, 'cm')],
    ['deviceSettings.input.neck', measured(neck, 'cm')],
  ];
};

const vehicleRows = ({ data = {} }: ShownRecord): Row[] => {
  // A sensor without a name gets a space, which counts as a value. The names '' and 'Rear' thus
  // give ' ' and 'Rear': the row survives the filter in `Profile`, and each sensor keeps its own
  // box. Without sensors the whole row is left out.
  const sensors = readSensors(data);
  return [
    ['deviceSettings.input.registrationNumber', data.registration_number],
    ...(sensors.length
      ? [
          [
            'deviceSettings.input.temperatureSensors',
            ...sensors.map(({ name }) => name || ' '),
          ] as Row,
        ]
      : []),
  ];
};

const Profile = ({ device }: { device: ShownRecord }) => {
  const { t } = useTranslation();
  const { name, model, photo, data, attributes } = device;
  // This runs for vehicles too, because a hook must be called on every render; `vehicleRows` calls
  // none and can stay in the condition.
  const dogRows = useDogRows(device);
  const rows = isVehicle(device) ? vehicleRows(device) : dogRows;
  return (
    <ScrollView contentContainerStyle={styles.list}>
      <RoundPicture
        source={deviceImage({ model, icon: data?.icon, photo })}
        ring={attributes?.color}
      />
      {([['deviceSettings.input.name', name], ...rows] as Row[])
        .filter(([, value]) => value)
        .map(([label, ...values]) => (
          <View key={label} style={styles.row}>
            <Text style={styles.label}>{t(label)}</Text>
            {values.map((value, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: sensors may have the same name
              <Text key={index} style={styles.value}>
                {value}
              </Text>
            ))}
          </View>
        ))}
    </ScrollView>
  );
};

/** The profile of a tracker for those who may not change it. */
const DeviceInfo = () => {
  const device = useAppSelector(({ hunterInfoReducer }) => hunterInfoReducer.deviceInfo);
  useRedrawMarkers();
  return (
    <ScreenFrame bgFill title={device?.name ?? ''}>
      {device && <Profile device={device} />}
    </ScreenFrame>
  );
};

export default DeviceInfo;

const styles = StyleSheet.create({
  list: { ...column, padding: 24, gap: 14 },
  row: { gap: 6 },
  label: { fontSize: 14, color: colors.textLight, marginLeft: 4 },
  value: {
    fontSize: 17,
    lineHeight: 24,
    color: colors.brown,
    paddingVertical: 13,
    paddingHorizontal: 18,
    borderRadius: 14,
    backgroundColor: colors.white,
    boxShadow: '0 1px 4px rgba(64,61,57,0.1)',
  },
});
