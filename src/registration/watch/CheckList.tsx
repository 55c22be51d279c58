import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';

type CheckStep = {
  title: string;
  complete: boolean;
  hintComponent?: ReactNode;
  /** Whether the hint goes once the step is complete. It does unless this is false. */
  hideHintOnComplete?: boolean;
};

type Props = {
  data: CheckStep[];
  /** Without it the steps share the height that there is. */
  spaceBetweenItems?: number;
  /** Below the list once all steps are done. */
  successComponent?: ReactNode;
};

/** Steps that are done one after the other: each shows once the one before is complete. */
export const CheckList = ({ data, spaceBetweenItems, successComponent }: Props) => {
  const next = data.findIndex(({ complete }) => !complete);
  const isDone = next < 0;
  const fill = spaceBetweenItems === undefined && { flex: 1 };
  return (
    <>
      <View style={[{ gap: spaceBetweenItems }, fill]}>
        {data
          .slice(0, isDone ? undefined : next + 1)
          .map(({ title, complete, hintComponent, hideHintOnComplete = true }, index) => (
            <View key={title} style={[styles.step, fill]}>
              <View style={styles.line}>
                {complete ? (
                  <MaterialCommunityIcons name="check" size={24} color={colors.green2} />
                ) : (
                  <Text style={styles.title}>{`${index + 1}.`}</Text>
                )}
                <Text style={[styles.title, { flex: 1 }]}>{title}</Text>
              </View>
              {!(complete && hideHintOnComplete) && hintComponent}
            </View>
          ))}
      </View>
      {isDone && successComponent}
    </>
  );
};

const styles = StyleSheet.create({
  step: { gap: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  title: { fontFamily: 'Roboto-Medium', fontSize: 17, color: colors.brown },
});
