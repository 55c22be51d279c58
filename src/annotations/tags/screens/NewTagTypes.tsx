/*
 * Lets the user pick the bird or mammal for the tag being created. Both catalogues come from the
 * store and are requested while they are empty. Which group is open is local state, and it decides
 * the order of the two headers, the animals listed between them and the `sub_type` that is saved.
 * Choosing an animal writes the kind and the animal's id to the new tag and then goes back.
 */
import SimpleLineIcons from '@expo/vector-icons/SimpleLineIcons';
import { useNavigation } from '@react-navigation/native';
import { Fragment, useEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, type ScrollViewInstance, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ScreenFrame } from '../../../components/ScreenFrame';
import { Text } from '../../../components/Text';
import { colors } from '../../../resources/colors';
import { useTranslation } from '../../../resources/i18n';
import { useAppDispatch, useAppSelector } from '../../../store/hooks';
import { getTypeOfBirds, getTypeOfMammals } from '../../actions';
import type { AnimalTypeRecord } from '../../records';
import { changeNewTag } from '../../setters';

/**
 * The values double as keys: of `titles`, of what `useCatalogues` returns, of the translations and
 * as the `sub_type` stored in the tag.
 */
type Kind = 'bird' | 'mammal';
const titles = { bird: 'birds', mammal: 'mammals' } as const;

const useCatalogues = () => {
  const dispatch = useAppDispatch();
  const bird = useAppSelector(state => state.tagReducer.typeOfBirds);
  const mammal = useAppSelector(state => state.tagReducer.typeOfMammals);
  const [lacksBirds, lacksMammals] = [bird.length === 0, mammal.length === 0];
  // The dependencies are the two emptiness flags and not the arrays, so a new but still empty
  // array does not start the requests again and again.
  useEffect(() => {
    if (lacksBirds) dispatch(getTypeOfBirds());
    if (lacksMammals) dispatch(getTypeOfMammals());
  }, [dispatch, lacksBirds, lacksMammals]);
  return { bird, mammal };
};

type Section = { title: string; animals: AnimalTypeRecord[] };

/**
 * Puts animals into sections by the first letter of their names. `nameOf` gives the name for an
 * animal's key.
 */
const byFirstLetter = (animals: AnimalTypeRecord[], nameOf: (key: string) => string) => {
  const sections = new Map<string, Section>();
  for (const animal of animals) {
    // The record's own name only decides whether the animal is listed at all; the label shown
    // comes from the translation of its key.
    if (!animal.name) continue;
    const name = nameOf(animal.key);
    const title = name.charAt(0).toUpperCase();
    const section = sections.get(title) ?? { title, animals: [] };
    // A copy carries the translated name, because the record belongs to the store and must not be
    // changed.
    section.animals.push({ ...animal, name });
    sections.set(title, section);
  }
  // Titles are unique map keys, so the comparison needs no case for equals. It goes by character
  // code: "Ä" comes after "Z". Within a section the animals keep the order of the incoming list.
  return [...sections.values()].sort((one, other) => (one.title < other.title ? -1 : 1));
};

type GroupProps = { kind: Kind; isOpen: boolean; onPress: () => void };

const GroupRow = ({ kind, isOpen, onPress }: GroupProps) => {
  const { t } = useTranslation();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={t(titles[kind])}
      aria-expanded={isOpen}
      style={[styles.row, styles.group]}
      onPress={onPress}
    >
      <Text style={[styles.label, { fontFamily: 'Roboto-Medium' }]}>{t(titles[kind])}</Text>
      <SimpleLineIcons name={isOpen ? 'arrow-up' : 'arrow-down'} size={18} color={colors.grey} />
    </Pressable>
  );
};

/** Which bird or mammal a tag is about. The open group stands first. */
const NewTagTypes = () => {
  const { t, fromBackend } = useTranslation();
  const { goBack } = useNavigation();
  const { bottom } = useSafeAreaInsets();
  const dispatch = useAppDispatch();
  const catalogues = useCatalogues();
  const [open, setOpen] = useState<Kind>();
  const list = useRef<ScrollViewInstance>(null);
  // With nothing open, mammals come first and birds second. With birds open, `first` is "bird" and
  // `second` "mammal", so the second header is never the open one and can be drawn as closed.
  const first = open ?? 'mammal';
  const second = first === 'bird' ? 'mammal' : 'bird';

  const sections = open
    ? byFirstLetter(catalogues[open], key => fromBackend(`newTag.subTypes.${open}.${key}`))
    : [];
  const change = (kind: Kind) => {
    // Pressing the open header closes it; pressing the other one replaces it.
    setOpen(kind === open ? undefined : kind);
    // The lower header moves to the top when it opens, so the list has to jump there as well, or
    // the user would be left somewhere in the middle of the new animals.
    list.current?.scrollTo({ y: 0, animated: false });
  };
  const choose = (id: number) => {
    // Animal rows exist only while a group is open, so `open` is set here. Kind and id go in one
    // change, which keeps the tag from pairing an id with the other kind.
    dispatch(changeNewTag({ sub_type: open, animal_type: id }));
    goBack();
  };

  return (
    <ScreenFrame title={t('newTag.createTag')}>
      <ScrollView ref={list} contentContainerStyle={[styles.list, { paddingBottom: bottom + 20 }]}>
        <GroupRow kind={first} isOpen={first === open} onPress={() => change(first)} />
        {sections.map(({ title, animals }) => (
          <Fragment key={title}>
            <Text style={styles.title}>{title}</Text>
            {animals.map(({ id, name }) => (
              <Pressable
                key={id}
                accessibilityRole="button"
                style={styles.row}
                onPress={() => choose(id)}
              >
                <Text style={styles.label}>{name}</Text>
              </Pressable>
            ))}
          </Fragment>
        ))}
        <GroupRow kind={second} isOpen={false} onPress={() => change(second)} />
      </ScrollView>
    </ScreenFrame>
  );
};

export default NewTagTypes;

const styles = StyleSheet.create({
  list: { gap: 8, paddingTop: 18, paddingHorizontal: 14 },
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
    borderRadius: 10,
    backgroundColor: colors.white,
    boxShadow: '0 1px 3px rgba(64,61,57,0.08)',
  },
  group: { minHeight: 56 },
  label: { fontSize: 17, color: colors.brown },
  title: { marginLeft: 15, fontFamily: 'Roboto-Medium', fontSize: 14, color: colors.textLight },
});
