/*
 * Lets the user pick the dogs and people of a geofence and switch its two alarms. The choices come
 * from the store, while the picked ids and the switches live in the form's values. Each tap passes
 * `change` just the field it concerns, and nothing is sent to the backend from here.
 */
import { StyleSheet, View } from 'react-native';
import { getImageSource } from '../../../components/avatars';
import { DropSetting } from '../../../components/DropSetting';
import type { FormOf } from '../../../components/form/useForm';
import type { ImageSource } from '../../../components/Participant';
import { SwitchSetting } from '../../../components/SwitchSetting';
import { Text } from '../../../components/Text';
import { deviceImage } from '../../../devices/components/deviceImage';
import { userAndHunters$, userDevices$ } from '../../../devices/selectors';
import { colors } from '../../../resources/colors';
import { useTranslation } from '../../../resources/i18n';
import { useAppSelector } from '../../../store/hooks';
import type { AreaForm } from '../../records';
import { CheckIconSetting } from './CheckIconSetting';

type Choice = { id: number; name: string; picture: ImageSource };

type ChoicesProps = {
  /**
   * The number of choices, not of chosen ones, decides between the two labels. With 2 of 3 dogs
   * chosen the label is `many`, followed by (2/3).
   */
  one: string;
  many: string;
  choices: Choice[];
  chosen: number[];
  /**
   * Left out, the list starts collapsed; the dogs' list is the one that starts open.
   */
  isOpen?: boolean;
  onChange: (chosen: number[]) => void;
};

const Choices = ({ one, many, choices, chosen, isOpen, onChange }: ChoicesProps) => {
  // Makes a new array, since `chosen` belongs to the form's values and must not be changed in
  // place. From [31, 32] a tap on 31 gives [32], and a second tap gives [32, 31]: the order
  // follows the taps.
  const toggle = (id: number) =>
    onChange(chosen.includes(id) ? chosen.filter(other => other !== id) : [...chosen, id]);
  return (
    <DropSetting
      label={`${choices.length > 1 ? many : one} (${chosen.length}/${choices.length})`}
      preCollapsed={!isOpen}
      listStyle={styles.list}
      data={choices}
      extraData={chosen}
      keyExtractor={({ id }) => id}
      renderItem={({ id, name, picture }) => (
        <CheckIconSetting
          label={name}
          picture={picture}
          checked={chosen.includes(id)}
          onPress={() => toggle(id)}
        />
      )}
    />
  );
};

type Props = { form: FormOf<AreaForm> };

/** Which dogs and people a geofence watches, and when it tells. */
export const DogAlarms = ({ form: { values, change } }: Props) => {
  const { t } = useTranslation();
  // A geofence names a dog by the id of its settings, not by that of its tracker.
  const dogs = useAppSelector(userDevices$).flatMap(({ name, data }) =>
    data?.id ? { id: data.id, name, picture: deviceImage(data) } : [],
  );
  // A person without an id is left out, because the form could not store the choice. A missing
  // name becomes an empty label.
  const people = useAppSelector(userAndHunters$).flatMap(person =>
    person.id ? { id: person.id, name: person.name ?? '', picture: getImageSource(person) } : [],
  );
  // Without dogs their list is not drawn at all, while the list of people is drawn even when it is
  // empty.
  return (
    <>
      {dogs.length > 0 && (
        <Choices
          isOpen
          one={t('geofence.selectDog')}
          many={t('geofence.selectDogs')}
          choices={dogs}
          chosen={values.dogs}
          onChange={chosen => change({ dogs: chosen })}
        />
      )}
      <Choices
        one={t('geofence.selectHunter')}
        many={t('geofence.selectHunters')}
        choices={people}
        chosen={values.users}
        onChange={chosen => change({ users: chosen })}
      />
      <Text style={styles.caption}>{t('geofence.alarm.title')}</Text>
      <View style={{ gap: 8 }}>
        <SwitchSetting
          label={t('geofence.alarm.leaveGeofence')}
          value={values.exitAlarm}
          onSwitch={exitAlarm => change({ exitAlarm })}
        />
        <SwitchSetting
          label={t('geofence.alarm.enterGeofence')}
          value={values.enterAlarm}
          onSwitch={enterAlarm => change({ enterAlarm })}
        />
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  list: { gap: 8, paddingTop: 8 },
  caption: { marginTop: 8, marginLeft: 4, fontSize: 15, color: colors.textLight },
});
