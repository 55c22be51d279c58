/*
 * Shows the people of the active hunt under three tabs: pending, accepted and declined. The hunt
 * comes from the store's `activeHunt` and not from the route, so that has to be set before this
 * screen is opened. One record, `lists`, feeds both the tabs and the list below them, and the
 * chosen tab is the key into it.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { BASE_URL } from '../../api/config';
import { storedPicture } from '../../api/storedPicture';
import { getImageSource } from '../../components/avatars';
import { FittedText } from '../../components/FittedText';
import { List } from '../../components/List';
import { PersonRow } from '../../components/PersonRow';
import { ScreenFrame } from '../../components/ScreenFrame';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useAppSelector } from '../../store/hooks';
import type { PeopleKind } from '../details/HuntMembersModal';
import { type HuntInviteeRecord, keyOf } from '../records';
import { rawHunts$ } from '../selectors';
import { useHuntPeople } from '../shownHunt';

type TabsProps<Value> = {
  value: Value;
  onValueChange: (value: Value) => void;
  data: { value: Value; title: string }[];
};

/**
 * The tabs keep no state: the parent holds `value` and changes it in `onValueChange`. The `extends
 * string` gives React a usable key, and also keeps the type parameter from being read as a tag in
 * a TSX file.
 */
const Tabs = <Value extends string>({ value, onValueChange, data }: TabsProps<Value>) => (
  <View role="tablist" style={styles.tabs}>
    {data.map((tab, place) => {
      // Tells the chosen tab by value, while the rounded outer edges go by place: with three tabs,
      // places 0 and 2 get them. A single tab would get both.
      const isActive = tab.value === value;
      return (
        <Pressable
          key={tab.value}
          role="tab"
          aria-selected={isActive}
          style={[
            styles.tab,
            place === 0 && styles.first,
            place === data.length - 1 && styles.last,
            isActive && { borderColor: colors.yelow },
          ]}
          onPress={() => onValueChange(tab.value)}
        >
          <FittedText style={[styles.title, isActive && { color: colors.yelow }]}>
            {tab.title}
          </FittedText>
        </Pressable>
      );
    })}
  </View>
);

/** Who is in the hunt that was opened last, and who was invited to it. */
const HuntParticipants = () => {
  const { t } = useTranslation();
  const activeHunt = useAppSelector(state => state.huntReducer.activeHunt);
  // Undefined until the hunt is in the list. The title is then empty, and the filter below drops
  // no member with a `user_id`.
  const hunt = useAppSelector(state => rawHunts$(state).find(({ id }) => id === activeHunt));
  const { members, pending, declined } = useHuntPeople(activeHunt);
  const [shown, setShown] = useState<PeopleKind>('pending');
  // The order of these keys is the order of the tabs. The leader is a member without having
  // accepted an invitation, so he is taken out: members 5, 8 and 9 in a hunt led by 5 leave 8 and
  // 9.
  const lists: Record<PeopleKind, HuntInviteeRecord[]> = {
    pending,
    accepted: members.filter(({ user_id }) => user_id !== hunt?.user_id),
    declined,
  };
  return (
    <ScreenFrame bgFill title={hunt?.name ?? ''}>
      <Tabs
        value={shown}
        onValueChange={setShown}
        data={(Object.keys(lists) as PeopleKind[]).map(value => ({ value, title: t(value) }))}
      />
      <List
        data={lists[shown]}
        keyExtractor={keyOf}
        renderItem={({ item }) => (
          <PersonRow
            name={item.name}
            imageSource={
              storedPicture('user/photo/thumbs', item.photo, BASE_URL) ?? getImageSource(item)
            }
          />
        )}
      />
    </ScreenFrame>
  );
};

/**
 * A tab has its top line even when it isn't chosen, only transparent, so choosing it changes a
 * colour and doesn't move the title.
 */
const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', backgroundColor: colors.white },
  tab: {
    flex: 1,
    minHeight: 48,
    justifyContent: 'center',
    borderTopWidth: 2,
    borderColor: colors.transparent,
  },
  // The line of an outer tab goes on around the corner of the screen's body.
  first: { borderLeftWidth: 2, borderTopLeftRadius: 30 },
  last: { borderRightWidth: 2, borderTopRightRadius: 30 },
  title: {
    fontFamily: 'Roboto-Bold',
    fontSize: 14,
    textAlign: 'center',
    textTransform: 'uppercase',
    color: colors['light-brown'],
  },
});

export default HuntParticipants;
