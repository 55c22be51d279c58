/*
 * Draws one foldable line of the filter menu and, while it is open, the entries under it. The
 * component keeps nothing but its open state: the caller works out which entries are hidden, and a
 * press only reports back through the callbacks. The list changes once the caller renders again
 * with new entries.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { type ReactNode, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { type TextKey, useTranslation } from '../../resources/i18n';
import type { SymbolProps } from '../../resources/images/symbol';
import { DropRow } from '../centreMenu/DropList';

/** Points. */
export const ENTRY_PICTURE = 30;

/**
 * The key serves twice, as React's key and as the argument of onPress, so it must be unique within
 * the group.
 */
type Entry<Key> = { key: Key; name: string; picture: ReactNode; isHidden: boolean };

type Props<Key> = {
  icon: (props: SymbolProps) => ReactNode;
  title: TextKey;
  /** Whether nothing of the group is hidden: the icon is then lit. */
  isOn: boolean;
  /**
   * Drawn in the given order. With no entries the line for all is left out too, and the text of
   * none takes its place if there is one.
   */
  entries: Entry<Key>[];
  /**
   * Called for showing and hiding alike, so the caller must find the direction from its own state.
   */
  onPress: (key: Key) => void;
  /**
   * The label stays the same whether the press will show or hide everything.
   */
  all: TextKey;
  onPressAll: () => void;
  /** Shown in place of an empty list. */
  none?: TextKey;
};

/** A line of the filter menu that unfolds a list, whose entries are shown and hidden one by one. */
export const FilterGroup = <Key extends string | number>(props: Props<Key>) => {
  const { icon, title, isOn, entries, onPress, all, onPressAll, none } = props;
  const { t } = useTranslation();
  // Lives as long as the mounted component, so a newly mounted menu starts with its groups folded.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <DropRow
        item={{ icon: { name: icon, color: isOn ? colors.yelow : colors.grey }, text: t(title) }}
        accessibilityRole="button"
        aria-expanded={isOpen}
        onPress={() => setIsOpen(!isOpen)}
      >
        <MaterialCommunityIcons
          name={isOpen ? 'chevron-up' : 'chevron-down'}
          size={24}
          color={colors.brown}
        />
      </DropRow>
      {isOpen && (
        <View style={styles.entries}>
          {entries.length > 0 ? (
            <TouchableOpacity accessibilityRole="button" style={styles.line} onPress={onPressAll}>
              <Text style={styles.all}>{t(all)}</Text>
            </TouchableOpacity>
          ) : (
            none && <Text style={styles.none}>{t(none)}</Text>
          )}
          {entries.map(({ key, name, picture, isHidden }) => (
            <TouchableOpacity
              key={key}
              accessibilityRole="checkbox"
              accessibilityLabel={name}
              aria-checked={!isHidden}
              style={styles.line}
              onPress={() => onPress(key)}
            >
              <View style={isHidden && styles.hidden}>{picture}</View>
              <Text numberOfLines={2} style={[styles.name, isHidden && styles.hidden]}>
                {name}
              </Text>
              {isHidden && <MaterialCommunityIcons name="eye-off" size={20} color={colors.grey} />}
            </TouchableOpacity>
          ))}
        </View>
      )}
    </>
  );
};

const styles = StyleSheet.create({
  entries: {
    marginBottom: 10,
    paddingVertical: 4,
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 46,
    paddingHorizontal: 12,
  },
  all: { fontFamily: 'Roboto-Bold', fontSize: 15, color: colors.orange },
  none: { padding: 12, fontSize: 15, color: colors.brown },
  name: { flex: 1, fontSize: 15, color: colors.brown },
  hidden: { opacity: 0.5 },
});
