import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Group } from './Group';
import { ShadowWrapper } from './ShadowWrapper';
import { SwipeRow } from './SwipeRow';

type Props = Omit<ComponentProps<typeof Group>, 'style'> & {
  /** Text of the action behind the row. */
  endLabel: string;
  onEnd: () => unknown;
};

/** A row for a group of people. A swipe uncovers the action that ends the group. */
export const GroupRow = ({ endLabel, onEnd, ...group }: Props) => (
  <SwipeRow title={endLabel} name={group.name} onPress={onEnd}>
    <ShadowWrapper viewStyle={styles.card}>
      <Group {...group} style={styles.card} />
    </ShadowWrapper>
  </SwipeRow>
);

const styles = StyleSheet.create({ card: { borderRadius: 10 } });
