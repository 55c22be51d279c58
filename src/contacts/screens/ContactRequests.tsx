/*
 * Shows the contact requests held in the store as cards that can be accepted or declined. The
 * screen supplies the list and its repeated loading, and each card gets the actions for its own
 * request. What happens on an answer is left to RequestCard.
 */
import { storedPicture } from '../../api/storedPicture';
import { RequestCard } from '../../components/RequestCard';
import { RequestList } from '../../components/RequestList';
import { useTranslation } from '../../resources/i18n';
import { pictures } from '../../resources/images/pictures';
import { INTERVALS } from '../../resources/intervals';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import {
  acceptContactRequest,
  declineContactRequest,
  getContactRequests,
  isRequestSettled,
} from '../actions';
import type { ContactRequestRecord } from '../records';

/**
 * The uc_id ties the card's three actions together: declining, accepting and telling whether the
 * request is settled. The first two are built during rendering but not dispatched here; the card
 * receives them as send. The default picture steps in when storedPicture gives null or undefined.
 */
const ContactRequest = ({ data }: { data: ContactRequestRecord }) => {
  const { uc_id, name, photo, created_at } = data;
  const { t } = useTranslation();
  return (
    <RequestCard
      imageSource={storedPicture('user/photo', photo) ?? pictures.UserDefault}
      title={name}
      subTitle={t('contacts.sentYouRequest')}
      created={created_at}
      no={{ label: t('button.decline'), send: declineContactRequest(uc_id) }}
      yes={{ label: t('button.accept'), send: acceptContactRequest(uc_id) }}
      isSettled={isRequestSettled(uc_id)}
      failure="contacts.errorMessage"
    />
  );
};

const ContactRequests = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  return (
    <RequestList
      title={t('contacts.requestsTitle')}
      data={useAppSelector(state => state.contactsReducer.contactRequests)}
      renderCard={request => <ContactRequest data={request} />}
      emptyText={t('contacts.noRequests')}
      read="getContactRequests"
      load={() => dispatch(getContactRequests())}
      every={INTERVALS.extraLong}
    />
  );
};

export default ContactRequests;
