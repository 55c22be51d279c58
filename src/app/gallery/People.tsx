/*
 * Shows the widgets for people and groups with fixed data. `users` feeds both the list and the
 * preview, but each goes its own way from there: the list reports its selection into `ticked`,
 * which is printed below it, and the preview takes people out of `picked`. Removing somebody from
 * the preview therefore changes nothing in the list.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { getImageSource } from '../../components/avatars';
import { Group } from '../../components/Group';
import { Participant } from '../../components/Participant';
import { SelectionPreview } from '../../components/SelectionPreview';
import { Text } from '../../components/Text';
import { type UserEntry, UserList } from '../../components/UserList';
import { Row, Sample, Section } from './Section';

/**
 * The third entry has neither `icon` nor `checked`, so the widgets are also seen without these
 * optional fields.
 */
const users: UserEntry[] = [
  { id: 1, name: 'Karin Berg', icon: 'woman', checked: true },
  { id: 2, name: 'Olle Lind', icon: 'beard_rifle', checked: true },
  { id: 3, name: 'Ylva Ek' },
];

/** Stands for a photo from the backend. */
const photo = {
  uri:
    'data:image/svg+xml,' +
    encodeURIComponent(
      '<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 8 8"><path fill="#9db8a4" d="M0 0h8v8H0z"/><path fill="#39543f" d="m0 8 3-6 2 4 1-2 2 4z"/></svg>',
    ),
};

export const People = () => {
  // The dash stands until the list first calls `onChange`. An empty selection is joined to an
  // empty text, so "nothing reported yet" and "nobody ticked" look different.
  const [ticked, setTicked] = useState(['–']);
  // Starts with all three users, whatever their `checked` says. The filter in `onRemove` compares
  // the objects themselves and not their ids, so a removal works only with the very entry that was
  // handed in; a copy of it would leave the list as it was.
  const [picked, setPicked] = useState(users);
  return (
    <Section title="People and groups">
      <Sample name="Participant: icon, photo, letter, guest, leader">
        <Row>
          <Participant name="Karin" imageSource={getImageSource({ icon: 'woman' })} />
          <Participant name="Karin" imageSource={photo} />
          <Participant name="anna" />
          <Participant name="+46 70 000 00 00" />
          <Participant name="Olle" imageSource={getImageSource({ icon: 'male' })} isLeader />
        </Row>
        <Participant
          showName
          isSharing
          name="Karin Berg, who leads the hunt on the northern grounds"
          imageSource={getImageSource({ icon: 'woman_brown' })}
        />
      </Sample>
      <Sample name="Group: with members, empty">
        <Group name="Northern team" data={['Karin', 'Olle', 'Ylva', 'Sven', 'Anna-Lena']} />
        <Group name="New team" emptyText="Nobody has joined yet" />
      </Sample>
      <Sample name="UserList">
        <View style={{ marginHorizontal: -5 }}>
          <UserList
            data={users}
            scrollEnabled={false}
            onChange={selection => setTicked(selection.map(({ name }) => String(name)))}
          />
        </View>
        <Text testID="ticked">{`Reported: ${ticked.join(', ')}`}</Text>
      </Sample>
      <Sample name="SelectionPreview">
        <SelectionPreview
          data={picked}
          onRemove={user => setPicked(picked.filter(other => other !== user))}
        />
      </Sample>
    </Section>
  );
};
