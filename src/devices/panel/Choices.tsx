/*
 * Draws the buttons that belong to one item of a tracker's menu: update intervals, light levels or
 * vibration patterns. The options come from `commands`, and a press goes back through its `send`.
 * The chosen interval and light level are read from `commands` as well, so nothing is kept here
 * for them. Only the vibration patterns hold state, for the short time a pressed one is lit.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SheetPress } from '../../components/SheetPress';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { type TextKey, useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import type { DeviceCommandRecord } from '../records';
import type { MenuItem } from './MenuRow';
import type { Commands } from './useCommands';

type ChoiceProps = {
  /**
   * Read out by screen readers. Needed where the button shows a picture; the intervals leave it
   * out, as their text is on the button.
   */
  name?: string;
  isChosen: boolean;
  onPress: () => void;
  /**
   * A string is wrapped in Text, which React Native requires; anything else is drawn as it is.
   */
  children: ReactNode;
};

const Choice = ({ name, isChosen, onPress, children }: ChoiceProps) => (
  <SheetPress
    accessibilityLabel={name}
    isChosen={isChosen}
    style={[styles.card, isChosen && { backgroundColor: colors.yelow }]}
    onPress={onPress}
  >
    {typeof children === 'string' ? (
      <Text numberOfLines={1} style={[styles.label, isChosen && { color: colors.white }]}>
        {children}
      </Text>
    ) : (
      children
    )}
  </SheetPress>
);

type Props = { commands: Commands };

/**
 * Works on a copy, since reverse() would otherwise turn the list of `commands` itself around.
 * Option values are text and are made numbers to be compared and sent.
 */
const Intervals = ({ commands: { optionsOf, updateInterval, send } }: Props) =>
  [...optionsOf('update_interval')].reverse().map(option => (
    <Choice
      key={option.id}
      isChosen={Number(option.value) === updateInterval}
      onPress={() => send('update_interval', Number(option.value), option)}
    >
      {option.label ?? option.value}
    </Choice>
  ));

/** The light's levels 2 and 3 have drawings of their own, for on and off. */
const flashLightIcons: Record<string, Record<'on' | 'off', typeof images.Arrow>> = {
  2: { on: images.QuickMenuFlashLight2On, off: images.QuickMenuFlashLight2Off },
  3: { on: images.QuickMenuFlashLight3On, off: images.QuickMenuFlashLight3Off },
};

const Lights = ({ commands: { optionsOf, flashLight, send } }: Props) => {
  // The levels come from 'flashlight_extended', but the command that is sent is 'flashlight'.
  const options = optionsOf('flashlight_extended');
  /** A press on the level that is on switches the light off. */
  const press = (level: number) => {
    // With level 2 on, a press on 2 sends 0 and a press on 3 sends 3.
    const value = level === flashLight ? 0 : level;
    // The option goes along with the value; it is undefined when the list has none for it, as may
    // happen with 0.
    send(
      'flashlight',
      value,
      options.find(option => Number(option.value) === value),
    );
  };
  // Level 0 gets no button, because off is reached by pressing the level that is on.
  return options
    .filter(({ value }) => Number(value) !== 0)
    .map(({ id, value, label }) => {
      const isOn = Number(value) === flashLight;
      // A level without drawings gives undefined, and the button then shows its label or, failing
      // that, its value.
      const Lamp = flashLightIcons[value]?.[isOn ? 'on' : 'off'];
      return (
        <Choice key={id} name={label ?? value} isChosen={isOn} onPress={() => press(Number(value))}>
          {Lamp ? <Lamp width={28} height={28} /> : (label ?? value)}
        </Choice>
      );
    });
};

/**
 * The keys are the option values as they arrive, so 'stacatto' must keep this spelling. White is
 * for the lit button, black for the others.
 */
export const vibrationImages = {
  accent: { black: images.VibrationAccent, white: images.VibrationAccentWhite },
  heartbeat: { black: images.VibrationHeartBeat, white: images.VibrationHeartBeatWhite },
  alert: { black: images.VibrationAlert, white: images.VibrationAlertWhite },
  rapid: { black: images.VibrationRapid, white: images.VibrationRapidWhite },
  stacatto: { black: images.VibrationStacatto, white: images.VibrationStacattoWhite },
  quick: { black: images.VibrationQuick, white: images.VibrationQuickWhite },
};

/**
 * Narrows the type as well, which lets the value serve as a key of the pictures and as part of a
 * text key.
 */
const isDrawn = (pattern: string): pattern is keyof typeof vibrationImages =>
  pattern in vibrationImages;

/**
 * Takes plain options and a callback instead of `commands`, so the patterns can also be shown
 * where no command is to be sent.
 */
type VibrationProps = {
  options: DeviceCommandRecord[];
  onPress: (option: DeviceCommandRecord) => void;
};

/** The vibration patterns to choose from. The pressed pattern is lit for a moment. */
export const VibrationOptions = ({ options, onPress }: VibrationProps) => {
  const { t } = useTranslation();
  const [pressed, setPressed] = useState<string>();
  const press = (option: DeviceCommandRecord) => {
    setPressed(option.value);
    onPress(option);
    // Goes out after a second whatever became of the command: the light confirms the press and is
    // no lasting choice.
    setTimeout(() => setPressed(undefined), 1000);
  };
  return [...options].reverse().map(option => {
    const { id, value } = option;
    const isLit = value === pressed;
    // False for a pattern without a picture. Its button stays empty but can be pressed, and is
    // read out by its raw value.
    const Pattern = isDrawn(value) && vibrationImages[value][isLit ? 'white' : 'black'];
    return (
      <Choice
        key={id}
        name={isDrawn(value) ? t(`vibration.types.${value}` satisfies TextKey) : value}
        isChosen={isLit}
        onPress={() => press(option)}
      >
        {Pattern ? <Pattern width={30} height={30} /> : <View />}
      </Choice>
    );
  });
};

/** The choices for an item of the menu. The last choice stands next to the item's button. */
export const Choices = ({ of, commands }: Props & { of?: MenuItem }) => {
  if (of === 'update_interval') return <Intervals commands={commands} />;
  if (of === 'flashlight') return <Lights commands={commands} />;
  return (
    <VibrationOptions
      options={commands.optionsOf('vibration')}
      onPress={option => commands.send('vibration', 0, option)}
    />
  );
};

const styles = StyleSheet.create({
  card: {
    height: 52,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: colors.white,
  },
  label: { fontFamily: 'Roboto-Bold', fontSize: 17, color: colors.black },
});
