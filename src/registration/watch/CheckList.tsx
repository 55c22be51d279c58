import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';

type CheckStep = { title: string; complete: boolean; hint?: ReactNode };

type Props = {
  data: CheckStep[];
  /** Below the list once all steps are done. */
  successComponent?: ReactNode;
};

/** Steps that are done one after the other: each shows once the one before is complete. */
export const CheckList = ({ data, successComponent }: Props) => {
  const next = data.findIndex(({ complete }) => !complete);
  const isDone = next < 0;
  return (
    <View style={styles.steps}>
      {data.slice(0, isDone ? undefined : next + 1).map(({ title, complete, hint }, index) => (
        <View key={title} style={styles.step}>
          <View style={styles.line}>
            {complete ? (
              <MaterialCommunityIcons name="check" size={24} color={colors.green2} />
            ) : (
              <Text style={styles.title}>{`${index + 1}.`}</Text>
            )}
            <Text style={[styles.title, { flex: 1 }]}>{title}</Text>
          </View>
          {!complete && hint}
        </View>
      ))}
      {isDone && successComponent}
    </View>
  );
};

const styles = StyleSheet.create({
  steps: { gap: 35 },
  step: { gap: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { fontFamily: 'Roboto-Medium', fontSize: 17, color: colors.brown },
});
