/*
 * Lets the user pick the type of the tag being made, and puts signs and titles to tags. The draft
 * lives in the store: the picker reads it from there and a choice is dispatched back, so title and
 * sign follow by themselves. Only whether the list is unfolded is local state, which the parent
 * hears through a callback. A type that can have sub-types leads on to a second screen, where the
 * choice is narrowed.
 */
import SimpleLineIcons from '@expo/vector-icons/SimpleLineIcons';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SheetPress } from '../../components/SheetPress';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { navigate } from '../../resources/navigation';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { NewTagData } from '../records';
import { changeNewTag } from '../setters';
import { noSubTypes, textOfType } from '../tagTypes';
import { lookOf } from './PinHead';

type AboutTag = Pick<NewTagData, 'type' | 'sub_type' | 'animal_type'>;

/** What a tag is about: a bird or mammal, else its type. */
export const useTagTitle = ({ type, sub_type, animal_type }: AboutTag) => {
  const { t, fromBackend } = useTranslation();
  // Any sub-type other than 'bird' searches the mammals; with an empty one the list doesn't
  // matter, since the search below is skipped.
  const animals = useAppSelector(({ tagReducer }) =>
    sub_type === 'bird' ? tagReducer.typeOfBirds : tagReducer.typeOfMammals,
  );
  // The draft may hold the id as text or number, so '5' and 5 find the same animal. A missing id
  // becomes NaN and 0 stands for no choice, which leaves the type as title.
  const animal = sub_type && animals.find(({ id }) => id === Number(animal_type));
  if (animal) return fromBackend(`newTag.subTypes.${sub_type}.${animal.key}`);
  return t(type ? textOfType(type) : 'newTag.tagType');
};

/** The sign of a tag's type on its colour; nothing for a type that is still to be chosen. */
export const TypeSign = ({ type }: { type?: string }) => {
  const { color, Sign } = lookOf(type);
  if (!Sign) return null;
  return (
    <View style={[styles.disc, { backgroundColor: color }]}>
      <Sign width={22} height={22} />
    </View>
  );
};

/** The chosen type; a press unfolds the others. */
export const TypeChoice = ({ onOpen }: { onOpen: (isOpen: boolean) => void }) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // Without a draft the empty object gives the title that asks for a type, and no sign.
  const newTag = useAppSelector(state => state.tagReducer.newTag) ?? {};
  const types = useAppSelector(state => state.tagReducer.typeOfTags);
  const title = useTagTitle(newTag);
  const [isOpen, setOpen] = useState(false);

  // Every change goes through here, so that the parent's idea of the list can't drift from the
  // local state.
  const open = (next: boolean) => {
    setOpen(next);
    onOpen(next);
  };
  const choose = (type: string) => {
    open(false);
    // The animal belonged to the former type, so it is cleared in the same step; otherwise the
    // title could still name it.
    dispatch(changeNewTag({ type, sub_type: '', animal_type: 0 }));
    if (!noSubTypes.includes(type)) navigate('NewTagTypes');
  };

  return (
    <View style={{ gap: 6 }}>
      <SheetPress
        accessibilityLabel={title}
        aria-expanded={isOpen}
        style={styles.row}
        onPress={() => open(!isOpen)}
      >
        <TypeSign type={newTag.type} />
        <Text numberOfLines={2} style={[styles.label, styles.chosen]}>
          {title}
        </Text>
        <SimpleLineIcons name={isOpen ? 'arrow-up' : 'arrow-down'} size={18} color={colors.grey} />
      </SheetPress>
      {isOpen &&
        types
          .filter(({ type }) => type !== newTag.type)
          .map(({ type }) => (
            <SheetPress key={type} style={styles.row} onPress={() => choose(type)}>
              <TypeSign type={type} />
              <Text numberOfLines={2} style={styles.label}>
                {t(textOfType(type))}
              </Text>
            </SheetPress>
          ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 54,
    paddingLeft: 10,
    paddingRight: 16,
    borderRadius: 12,
    backgroundColor: colors.white,
  },
  disc: {
    width: 38,
    height: 38,
    borderRadius: 19,
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: { flex: 1, fontSize: 17, color: colors.brown },
  chosen: { fontFamily: 'Roboto-Medium' },
});
