/*
 * Shows the rows from which settings are built, in the states they can take. The state of the
 * shared position and of the chosen alarms lives in `Settings`: it goes down to the rows as values
 * and comes back through `onSwitch`. Two further switches show the other answers a callback can
 * give, a plain `false` and a promise that is settled later.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { DropComponent } from '../../components/DropComponent';
import { DropSetting } from '../../components/DropSetting';
import { LinkSetting } from '../../components/LinkSetting';
import { Switcher } from '../../components/Switcher';
import { SwitchSetting } from '../../components/SwitchSetting';
import { Text } from '../../components/Text';
import { showToast, toastConfigs } from '../../components/toast';
import { colors } from '../../resources/colors';
import { Row, Sample, Section } from './Section';

/**
 * Each name is the label, the key and the `type` of its row, so the names have to be unique.
 */
const alarms = ['Barking', 'Standing', 'Low battery'];

/**
 * The preset is spread first, so the title and the text given here win over any it may bring.
 */
const explain = () =>
  showToast({ ...toastConfigs.success, title: 'Hint', textBody: 'What the setting is good for.' });

/** A switch whose backend is slow: it answers only when the button beside it is pressed. */
const SlowSwitch = () => {
  // Holds the function that settles the waiting promise. It is undefined until the switch first
  // asks, and a press on "Answer" does nothing then. It stays after the answer, but to resolve a
  // settled promise again has no effect.
  const [answer, setAnswer] = useState<() => void>();
  // React calls a function that is passed to a setter and stores its result. The outer arrow is
  // there for that: it returns the inner one, which is kept for the button. With a single arrow
  // the promise would be resolved at once and `undefined` stored. A second call before the answer
  // replaces the first function, and the first promise then stays open.
  const wait = () => new Promise<boolean>(resolve => setAnswer(() => () => resolve(true)));
  return (
    <>
      <SwitchSetting label="Waits for its answer" onSwitch={wait} />
      <Text accessibilityRole="button" style={{ color: colors.blue }} onPress={answer}>
        Answer
      </Text>
    </>
  );
};

export const Settings = () => {
  // Given to `DropSetting` as `extraData` as well: `alarms` is the same array whatever is
  // switched, so only this value tells that the rows have changed.
  const [chosen, setChosen] = useState<string[]>(['Barking']);
  // `setShared` is handed over as the callback itself: it takes the new value and returns nothing,
  // unlike the refusing row, which returns `false`.
  const [isShared, setShared] = useState(true);
  // Makes a new array either way, as React ignores a state that is still the same object. From
  // `['Barking']`, switching "Standing" on gives `['Barking', 'Standing']`, and switching
  // "Barking" off gives `[]`. `String` only satisfies the type here, since each alarm row passes
  // its name as `type`.
  const toggle = (isOn: boolean, alarm: string | false) =>
    setChosen(isOn ? [...chosen, String(alarm)] : chosen.filter(name => name !== alarm));
  return (
    <Section title="Setting rows">
      <Sample name="Switcher: off, on, locked, large">
        <Row>
          <Switcher accessibilityLabel="Off" />
          <Switcher accessibilityLabel="On" status />
          <Switcher accessibilityLabel="Locked" status disabled />
          <Switcher accessibilityLabel="Large" status width={60} height={32} />
        </Row>
      </Sample>
      <Sample name="SwitchSetting: with a hint, refusing, slow">
        <SwitchSetting
          label="Share position"
          value={isShared}
          onSwitch={setShared}
          onPressHint={explain}
        />
        <SwitchSetting label="Refuses every change" value={false} onSwitch={() => false} />
        <SlowSwitch />
      </Sample>
      <Sample name="DropSetting">
        <DropSetting
          label="Alarms"
          data={alarms}
          extraData={chosen}
          onPressHint={explain}
          preCollapsed={false}
          keyExtractor={alarm => alarm}
          renderItem={alarm => (
            <SwitchSetting
              label={alarm}
              type={alarm}
              value={chosen.includes(alarm)}
              onSwitch={toggle}
            />
          )}
          renderItemSeperator={() => <View style={{ height: 6 }} />}
          listStyle={{ paddingTop: 6, paddingLeft: 20 }}
        />
      </Sample>
      <Sample name="DropComponent: with a value, with an element">
        <DropComponent label="Trail length" value="2 h">
          <Text style={{ padding: 15 }}>Whatever belongs to the row.</Text>
        </DropComponent>
        <DropComponent
          label="Trail color"
          element={
            <View
              style={{ width: 26, height: 26, borderRadius: 13, backgroundColor: colors.lightBlue }}
            />
          }
        >
          <Text style={{ padding: 15 }}>Colours to choose from.</Text>
        </DropComponent>
      </Sample>
      <Sample name="LinkSetting: screen, web, mail, phone, share">
        <LinkSetting type="screen" value="Help" label="Help" />
        <LinkSetting type="url" value="https://example.com" label="User manual" />
        <LinkSetting type="mail" value="help@example.com" label="help@example.com" />
        <LinkSetting type="phone" value="+46 70 000 00 00" label="+46 70 000 00 00" />
        <LinkSetting type="share" value="Come and hunt with us" label="Invite a friend" />
      </Sample>
    </Section>
  );
};
