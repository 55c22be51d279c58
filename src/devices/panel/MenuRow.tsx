/*
 * Defines the commands of the quick menu and draws them as a row of equal columns. The table holds
 * what is fixed for each command, while the caller passes in the model, the current settings and
 * the open item. The row keeps no state: it reports each press by name and leaves it to the caller
 * what happens, also for commands that the model doesn't know.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { FittedText } from '../../components/FittedText';
import { SheetPress } from '../../components/SheetPress';
import { colors } from '../../resources/colors';
import { type TextKey, useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import type { SymbolProps } from '../../resources/images/symbol';
import { SEMLI_4G, VINTO } from '../models';

/**
 * The table is checked against this type with `satisfies`, which keeps its exact keys. That is why
 * `MenuItem` can be derived from them.
 */
type Item = {
  label: TextKey;
  Icon: (props: SymbolProps) => ReactNode;
  /** The models that know the command. */
  models: string[];
  /** A press opens a list of choices. */
  hasChoices?: true;
};

/** The items of the menu, from left to right. */
export const menuItems = {
  update_interval: {
    label: 'deviceAttributes.attr.updateInterval',
    Icon: images.QuickMenuUpdateInterval,
    models: [VINTO, 'Korvalun Semli', 'Korvalun Semli Pro', SEMLI_4G],
    hasChoices: true,
  },
  call: {
    label: 'deviceAttributes.attr.call',
    Icon: images.QuickMenuCall,
    models: [VINTO, 'Korvalun Semli', 'Korvalun Semli Pro'],
  },
  vibrate: {
    label: 'deviceAttributes.attr.vibration',
    Icon: images.QuickMenuVibrate,
    models: [VINTO],
    hasChoices: true,
  },
  flashlight: {
    label: 'deviceAttributes.attr.flashlight',
    Icon: images.QuickMenuFlashLightOn,
    models: [VINTO],
    hasChoices: true,
  },
  signal: {
    label: 'deviceAttributes.attr.soundSignal',
    Icon: images.QuickMenuSignal,
    models: [VINTO],
  },
} satisfies Record<string, Item>;

/**
 * Adding an entry to the table extends this type, and with it the names that `states`, `open` and
 * `onPress` accept.
 */
export type MenuItem = keyof typeof menuItems;

type Props = {
  /**
   * Without a model every item is drawn faint, as no list contains the empty string.
   */
  model?: string;
  /** How the tracker is set now, shown on the item's button. */
  states: Partial<Record<MenuItem, string>>;
  /** The item whose choices are shown above its button. The other items are dimmed. */
  open?: MenuItem;
  /**
   * Drawn only in the column of the open item, so it has no effect without `open`.
   */
  choices?: ReactNode;
  /**
   * Called for faint and dimmed items too.
   */
  onPress: (item: MenuItem) => void;
};

/**
 * `Object.entries` types its keys as plain strings, hence the cast. An item without a state gets a
 * space, so that its text line isn't empty.
 */
export const MenuRow = ({ model = '', states, open, choices, onPress }: Props) => {
  const { t } = useTranslation();
  return (
    <View style={styles.row}>
      {(Object.entries(menuItems) as [MenuItem, Item][]).map(([name, { label, Icon, models }]) => (
        <View
          key={name}
          style={[
            styles.column,
            !models.includes(model) && styles.missing,
            open && name !== open && styles.aside,
          ]}
        >
          {name === open && <View style={styles.choices}>{choices}</View>}
          <SheetPress
            accessibilityLabel={[t(label), states[name]].filter(Boolean).join(': ')}
            style={styles.button}
            onPress={() => onPress(name)}
          >
            <Icon width={30} height={30} />
            <FittedText lines={1} style={styles.state}>
              {states[name] ?? ' '}
            </FittedText>
          </SheetPress>
        </View>
      ))}
    </View>
  );
};

/**
 * The choices float above their button without moving the row: 88 from the bottom is the button's
 * height of 80 and a gap of 8. `aside` comes last in the style list, so its opacity wins over that
 * of `missing`.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  column: { flex: 1 },
  choices: { position: 'absolute', left: 0, right: 0, bottom: 88, gap: 6 },
  button: {
    height: 80,
    paddingTop: 10,
    gap: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 14,
    backgroundColor: colors.white,
    boxShadow: '0 1px 4px rgba(64,61,57,0.15)',
  },
  missing: { opacity: 0.45 },
  aside: { opacity: 0.25 },
  state: { fontFamily: 'Roboto-Bold', fontSize: 13, color: colors.orange },
});
