/*
 * Browses the folder of kept map tiles and offers a switch for offline mode and a button that
 * removes the tiles. The open folder is the state that drives the list: a press on a folder
 * changes it, the change triggers a new listing, and the entries replace the old ones. A press on
 * a file reads it and hands the content to note, which also gets the failures.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { note } from '../../api/note';
import { Button } from '../../components/Button';
import { List } from '../../components/List';
import { RowPress } from '../../components/RowPress';
import { ScreenFrame } from '../../components/ScreenFrame';
import { SwitchSetting } from '../../components/SwitchSetting';
import { Text } from '../../components/Text';
import { setWMSOfflineMode } from '../../map/setters';
import { tileFolder } from '../../platform/tileFolder';
import type { TileEntry } from '../../platform/tileFolder.types';
import { colors } from '../../resources/colors';
import { useOnChange } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';

/**
 * The switch shows the store's value, and the hint appears only while the mode is on.
 */
const OfflineMode = () => {
  const dispatch = useAppDispatch();
  const isOffline = useAppSelector(({ mapReducer }) => mapReducer.WMSOfflineMode);
  return (
    <>
      <SwitchSetting
        label="Offline mode"
        value={isOffline}
        onSwitch={() => {
          // The new value is the opposite of the one in the store; what the switch passes along is
          // not used.
          dispatch(setWMSOfflineMode(!isOffline));
        }}
      />
      {isOffline && (
        <Text style={styles.hint}>Toggle "property" map type for offline mode to take effect.</Text>
      )}
    </>
  );
};

const CLEAR = 'Clear cache';

/**
 * Removes without naming a path, so the result doesn't depend on which folder is open. Both
 * outcomes are handled here, since the button gets no other report of a failure.
 */
const clear = () =>
  tileFolder.remove().then(
    () => note('file deleted'),
    failure => note('The kept maps stay', failure),
  );

/** For developers, in English alone: the map tiles that this phone keeps. No way leads here. */
const TileCacheDebug = () => {
  // Empty until the first listing has arrived.
  const [entries, setEntries] = useState<TileEntry[]>([]);
  const [folder, setFolder] = useState(tileFolder.path);
  // A failed listing leaves the former entries on the screen and notes which folder it was.
  useOnChange(folder, () => {
    tileFolder.list(folder).then(setEntries, failure => note(`No list of ${folder}`, failure));
  });
  // Opening a folder only sets the state; the listing follows from that change. A file leaves the
  // list as it is.
  const open = ({ path, isFile }: TileEntry) => {
    if (isFile) tileFolder.read(path).then(note, failure => note(path, failure));
    else setFolder(path);
  };

  return (
    <ScreenFrame title="Tile cache">
      <List
        style={{ flex: 1 }}
        data={entries}
        keyExtractor={({ path }) => path}
        renderItem={({ item, index }) => (
          <RowPress
            style={[styles.row, index % 2 === 0 && { backgroundColor: colors.white }]}
            onPress={() => open(item)}
          >
            {item.isFile ? (
              <Text>{item.path}</Text>
            ) : (
              <>
                <Text>{`Name: ${item.name}`}</Text>
                <Text> It's a folder</Text>
              </>
            )}
          </RowPress>
        )}
      />
      <View style={styles.footer}>
        <OfflineMode />
        <Button onPress={clear}>{CLEAR}</Button>
      </View>
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  row: { padding: 12, borderRadius: 8 },
  footer: { gap: 10, padding: 16, paddingBottom: 30 },
  hint: { fontSize: 13, color: colors.red },
});

export default TileCacheDebug;
