import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { RoundButton } from '../../components/RoundButton';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { INTERVALS, useInterval } from '../../resources/intervals';
import { useAppDispatch } from '../../store/hooks';
import { getContactRequests } from '../actions';
import type { ContactRequestRecord } from '../records';

type Props = { requests: ContactRequestRecord[] };

/** Says how many wait for an answer, and keeps the number fresh while it is to be seen. */
export const ContactRequestsButton = ({ requests: { length } }: Props) => {
  const { t } = useTranslation();
  const { navigate, isFocused } = useNavigation();
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(getContactRequests());
  }, [dispatch]);
  useInterval(() => {
    if (isFocused()) dispatch(getContactRequests());
  }, INTERVALS.extraLong);

  return (
    <View>
      <RoundButton
        label={[t('contacts.requestsTitle'), length || ''].join(' ').trim()}
        size={45}
        onPress={() => navigate('ContactRequests')}
      >
        <MaterialCommunityIcons name="email-outline" size={24} color={colors.white} />
      </RoundButton>
      {length > 0 && (
        <View aria-hidden style={styles.badge}>
          <Text style={styles.count}>{length}</Text>
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -5,
    right: 0,
    minWidth: 20,
    height: 20,
    paddingHorizontal: 4,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.red,
    pointerEvents: 'none',
  },
  count: { fontFamily: 'Roboto-Bold', fontSize: 12, color: colors.white },
});
