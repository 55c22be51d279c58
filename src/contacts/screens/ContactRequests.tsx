import { useState } from 'react';
import { FlatList, RefreshControl, StyleSheet } from 'react-native';
import { AWS_S3 } from '../../api/config';
import { NotificationDetails } from '../../components/NotificationDetails';
import { ScreenFrame } from '../../components/ScreenFrame';
import { ShadowWrapper } from '../../components/ShadowWrapper';
import { Text } from '../../components/Text';
import { showFailure } from '../../components/toast';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { pictures } from '../../resources/images/pictures';
import { INTERVALS, useInterval } from '../../resources/intervals';
import { useTimezoneServer } from '../../resources/timezones';
import { useMounted } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { acceptContactRequest, declineContactRequest, getContactRequests } from '../actions';
import type { ContactRequestRecord } from '../records';

const ContactRequest = ({ data }: { data: ContactRequestRecord }) => {
  const { uc_id, name, photo, created_at } = data;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const [isBusy, setBusy] = useState(false);

  const answer = async (send: typeof acceptContactRequest) => {
    if (isBusy) return;
    setBusy(true);
    const isDone = await dispatch(send(uc_id));
    await dispatch(getContactRequests());
    // The card has gone with its request, also when only the answer was lost.
    if (!isMounted()) return;
    setBusy(false);
    if (!isDone) showFailure('contacts.errorMessage');
  };

  return (
    <ShadowWrapper viewStyle={styles.card}>
      <NotificationDetails
        imageSource={photo ? { uri: `${AWS_S3}uploads/user/photo/${photo}` } : pictures.UserDefault}
        title={name}
        subTitle={t('contacts.sentYouRequest')}
        bodyText={useTimezoneServer(created_at, 'lll') ?? ''}
        buttons={[
          { label: t('button.decline'), callback: () => answer(declineContactRequest) },
          {
            label: t('button.accept'),
            callback: () => answer(acceptContactRequest),
            isLoading: isBusy,
          },
        ]}
      />
    </ShadowWrapper>
  );
};

const ContactRequests = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  const requests = useAppSelector(state => state.contactsReducer.contactRequests);
  const [refreshing, setRefreshing] = useState(false);
  useInterval(() => dispatch(getContactRequests()), INTERVALS.extraLong);

  const refresh = async () => {
    setRefreshing(true);
    await dispatch(getContactRequests());
    if (isMounted()) setRefreshing(false);
  };

  return (
    <ScreenFrame bgFill title={t('contacts.requestsTitle')}>
      <FlatList
        data={requests}
        keyExtractor={({ id }) => String(id)}
        contentContainerStyle={styles.list}
        refreshControl={<RefreshControl refreshing={refreshing} onRefresh={refresh} />}
        renderItem={({ item }) => <ContactRequest data={item} />}
        ListEmptyComponent={<Text style={styles.empty}>{t('contacts.noRequests')}</Text>}
      />
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  list: { padding: 16, paddingTop: 24, gap: 10, width: '100%', maxWidth: 560, alignSelf: 'center' },
  card: { padding: 16, borderRadius: 14, backgroundColor: colors.white },
  empty: { marginTop: 40, fontSize: 17, textAlign: 'center', color: colors.brown },
});

export default ContactRequests;
