/*
 * Draws a row that folds a list in and out beneath it. `DropSetting` holds the folded state and
 * passes the list's props on to `Rows`, which is mounted only while the list is open. Folding
 * therefore drops any state kept inside the rows, and `renderItem` is not called until the list
 * opens again. The hint sits in the same row but has its own press, apart from the one that folds.
 */
import SimpleLineIcons from '@expo/vector-icons/SimpleLineIcons';
import { Fragment, type Key, type ReactNode, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { colors } from '../resources/colors';
import { band, FoldPress, Hint, type HintProps, LabelWithHint } from './SettingBand';
import { ShadowWrapper } from './ShadowWrapper';

type RowsProps<Item> = {
  data: Item[];
  keyExtractor: (item: Item, index: number) => Key;
  renderItem: (item: Item, key: Key, index: number) => ReactNode;
  renderItemSeperator?: () => ReactNode;
  /** Anything that the rows show besides `data`. */
  extraData?: unknown;
};

type Props<Item> = RowsProps<Item> &
  HintProps & {
    label?: string;
    containerStyle?: StyleProp<ViewStyle>;
    listStyle?: StyleProp<ViewStyle>;
    /**
     * Read once, when the component mounts: a later change neither folds nor unfolds the list.
     */
    preCollapsed?: boolean;
  };

const Rows = <Item,>({ data, keyExtractor, renderItem, renderItemSeperator }: RowsProps<Item>) => {
  // Rows may read more than they are given here, so each new `extraData` draws them anew.
  'use no memo';
  // Separators stand between rows and not after the last one: 3 items get 2 of them, a single item
  // gets none.
  return data.map((item, index) => {
    // Set on the Fragment, so a row and its separator stay together when `data` is reordered. It
    // must be unique within `data`; `renderItem` gets it as well, but need not set it.
    const key = keyExtractor(item, index);
    return (
      <Fragment key={key}>
        {renderItem(item, key, index)}
        {index < data.length - 1 && renderItemSeperator?.()}
      </Fragment>
    );
  });
};

export const DropSetting = <Item,>({
  label,
  onPressHint,
  hintStyles,
  containerStyle,
  listStyle,
  preCollapsed = true,
  ...rows
}: Props<Item>) => {
  const [isFolded, setFolded] = useState(preCollapsed);
  return (
    <View>
      <ShadowWrapper viewStyle={[band.row, containerStyle]}>
        <FoldPress label={label} isOpen={!isFolded} onPress={() => setFolded(!isFolded)} />
        <LabelWithHint label={label} />
        <View style={styles.end}>
          <Hint label={label} onPressHint={onPressHint} hintStyles={hintStyles} />
          <View style={{ pointerEvents: 'none' }}>
            <SimpleLineIcons
              name={isFolded ? 'arrow-down' : 'arrow-up'}
              size={18}
              color={colors.grey}
            />
          </View>
        </View>
      </ShadowWrapper>
      <ScrollView contentContainerStyle={listStyle}>{!isFolded && <Rows {...rows} />}</ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  // Only the hint's button takes presses here: between the label and the arrow a finger means the
  // whole row.
  end: { flexDirection: 'row', alignItems: 'center', gap: 30, pointerEvents: 'box-none' },
});
