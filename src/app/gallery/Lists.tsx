/*
 * Shows the list and the pager of the gallery, fed with three fixed names. The first pager reports
 * its page through `setPage`, and its ref lets the button under it go back to the first page. The
 * text between them prints the page and the number of presses, so that both can be read off the
 * screen. The second pager holds no state here: it starts at index 1 and gets neither names nor a
 * handle.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../components/Button';
import { Group } from '../../components/Group';
import { List } from '../../components/List';
import { Pager, type PagerHandle } from '../../components/Pager';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { i18n } from '../../resources/i18n';
import { wait } from '../../resources/utils/wait';
import { Sample, Section } from './Section';

const names = ['Northern grounds', 'Around the lake', 'Old mill'];
/**
 * The index becomes the id, so the first row is `{ id: 0, name: 'Northern grounds' }`. Built
 * outside the component, the array stays the same one at each drawing.
 */
const rows = names.map((name, id) => ({ id, name }));

export const Lists = () => {
  const pager = useRef<PagerHandle>(null);
  // Counts from zero, as `scrollTo(0)` does. The text adds one: index 2 reads "Page 3".
  const [page, setPage] = useState(0);
  // One count for all pages. A button adds to the count of the drawing it was made in, so a page
  // has to be drawn again before its next press can count further.
  const [presses, setPresses] = useState(0);
  return (
    <Section title="Lists and pages">
      <Sample name="List: pull it down on a phone">
        <View style={styles.frame}>
          <List
            data={rows}
            renderItem={({ item }) => <Group name={item.name} />}
            load={() => wait(1000)}
          />
        </View>
      </Sample>
      <Sample name="Pager: with dots to press">
        <Pager
          pages={names}
          names={names}
          innerRef={pager}
          onPage={setPage}
          renderPage={name => (
            <View style={styles.page}>
              <Button onPress={() => setPresses(presses + 1)}>{name}</Button>
            </View>
          )}
        />
        <Text testID="leafed">{`Page ${page + 1}, pressed ${presses} times`}</Text>
        <Button
          style={{ backgroundColor: colors.brown }}
          onPress={() => pager.current?.scrollTo(0)}
        >
          {i18n.t('button.back')}
        </Button>
      </Sample>
      <Sample name="Pager: with dots that only tell, from the second page on">
        <Pager
          pages={names}
          first={1}
          currentDotStyle={{ transform: [{ scale: 1.5 }] }}
          renderPage={name => (
            <View style={styles.page}>
              <Text>{name}</Text>
            </View>
          )}
        />
      </Sample>
    </Section>
  );
};

const styles = StyleSheet.create({
  frame: {
    height: 190,
    borderRadius: 12,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colors.lightGrey3,
  },
  page: { padding: 16, alignItems: 'center' },
});
