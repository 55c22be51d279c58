import { Pressable, StyleSheet, View } from 'react-native';
import { getImageSource } from '../../components/avatars';
import { Participant } from '../../components/Participant';
import { ShadowWrapper } from '../../components/ShadowWrapper';
import { SwipeRow } from '../../components/SwipeRow';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch } from '../../store/hooks';
import { openContact } from '../open';
import type { ContactRecord } from '../records';
import { removeContact } from '../removeContact';

export const ContactRow = ({ data }: { data: ContactRecord }) => {
  const { name, guest, accepted } = data;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  return (
    <SwipeRow title={t('delete')} onPress={() => dispatch(removeContact(data, 'data'))}>
      <ShadowWrapper viewStyle={styles.card}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={name}
          style={styles.row}
          onPress={() => dispatch(openContact(data))}
        >
          <Participant
            showName
            name={name}
            imageSource={guest ? undefined : getImageSource(data)}
            containerStyle={{ flex: 1 }}
          />
          {!accepted && <View style={styles.pending} />}
        </Pressable>
      </ShadowWrapper>
    </SwipeRow>
  );
};

const styles = StyleSheet.create({
  card: { borderRadius: 10, backgroundColor: colors.white },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 58, paddingHorizontal: 6 },
  pending: { width: 12, height: 12, margin: 12, borderRadius: 6, backgroundColor: colors.grey },
});
