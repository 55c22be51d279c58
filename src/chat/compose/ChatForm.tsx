import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { StyleSheet, View } from 'react-native';
import { RoundButton } from '../../components/RoundButton';
import { TextInput } from '../../components/TextInput';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { type Conversation, keyOf } from '../records';
import { sendText } from '../sending/outbox';
import { setDraft } from '../setters';

export const ChatForm = ({ to }: { to: Conversation }) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const text = useAppSelector(({ chatReducer }) => chatReducer.drafts[keyOf(to)] ?? '');
  const handleSendPress = () => {
    dispatch(setDraft(to, ''));
    dispatch(sendText(to, text));
  };
  return (
    <View style={styles.row}>
      <TextInput
        multiline
        placeholder={t('message')}
        accessibilityLabel={t('message')}
        autoCapitalize="sentences"
        value={text}
        onChangeText={typed => dispatch(setDraft(to, typed))}
        style={styles.field}
      />
      <RoundButton label={t('button.send')} size={45} onPress={handleSendPress}>
        <MaterialCommunityIcons name="send" size={24} color={colors.white} />
      </RoundButton>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 8, padding: 10 },
  field: { flex: 1, minHeight: 45, borderRadius: 22, padding: 12, backgroundColor: colors.white },
});
