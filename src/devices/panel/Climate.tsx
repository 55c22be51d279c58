/*
 * Shows temperature and humidity for each sensor of a vehicle, and saves the readings on the way
 * out. The sensors are read from the device's data and joined with the attributes of its latest
 * position on every render, so no copy is held in state.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch } from '../../store/hooks';
import type { SensorEntry } from '../records';
import { isHumidity, isTemperature, readSensors, saveReadings, withReadings } from '../sensors';
import { Figure, Figures } from './Figure';
import type { SectionProps } from './Sections';

/**
 * Each half is judged alone: 21 without a humidity gives '21°C / -'.
 */
const climateOf = ({ temperature, humidity }: SensorEntry) =>
  [
    temperature && isTemperature(Number(temperature)) ? `${temperature}°C` : '-',
    humidity && isHumidity(humidity) ? `${humidity}%` : '-',
  ].join(' / ');

/** Puts the sensors into rows of two. */
const inRows = (sensors: SensorEntry[]) =>
  [sensors.slice(0, 2), sensors.slice(2)].filter(({ length }) => length > 0);

/**
 * What the sensors in a vehicle measure. When the panel closes, the last readings are kept in the
 * vehicle's settings.
 */
export const Climate = ({ entry: { id, data, position } }: SectionProps) => {
  const dispatch = useAppDispatch();
  const { t } = useTranslation();
  // The effect does nothing but return its cleanup, which runs when the panel closes and also when
  // `id` changes, then still with the old id.
  useEffect(
    () => () => {
      if (id) dispatch(saveReadings(id));
    },
    [dispatch, id],
  );
  const sensors = withReadings(readSensors(data), position?.attributes);
  // Must come after the hooks, which React needs in the same order at each render. The readings
  // are therefore saved on closing even when nothing was drawn.
  if (sensors.length === 0) return null;
  return (
    <View style={{ gap: 8 }}>
      <Text style={styles.heading}>{t('temperatureHumidity')}</Text>
      {inRows(sensors).map(row => (
        <Figures key={row[0].type}>
          {row.map(sensor => (
            <Figure key={sensor.type} value={climateOf(sensor)} label={sensor.name ?? ''} />
          ))}
        </Figures>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  heading: { fontFamily: 'Roboto-Medium', fontSize: 16, color: colors.brown },
});
