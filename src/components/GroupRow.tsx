import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Group } from './Group';
import { ShadowWrapper } from './ShadowWrapper';
import { SwipeRow } from './SwipeRow';

type Props = Omit<ComponentProps<typeof Group>, 'style'> & {
  /** What the button behind the row does. */
  endLabel: string;
  onEnd: () => unknown;
};

/** A group of people in a list; a swipe uncovers the way to end it. */
export const GroupRow = ({ endLabel, onEnd, ...group }: Props) => (
  <SwipeRow title={endLabel} name={group.name} onPress={onEnd}>
    <ShadowWrapper viewStyle={styles.card}>
      <Group {...group} style={styles.card} />
    </ShadowWrapper>
  </SwipeRow>
);

const styles = StyleSheet.create({ card: { borderRadius: 10 } });
