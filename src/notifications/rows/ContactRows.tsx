/*
 * Shows the notifications about contacts: a request as an invitation to answer with yes or no, and
 * an update as a card with a picture and the body. Both take their details out of the notification
 * with a function from `contents` and leave folding, time and dismissal to the shared row card.
 */
import { storedPicture } from '../../api/storedPicture';
import { getImageSource } from '../../components/avatars/icons';
import { NotificationDetails } from '../../components/NotificationDetails';
import {
  acceptContactRequest,
  declineContactRequest,
  isRequestSettled,
} from '../../contacts/actions';
import { useTranslation } from '../../resources/i18n';
import { pictures } from '../../resources/images/pictures';
import { contactRequestIn, contactUpdateIn } from '../contents';
import type { RowProps } from '../list/row';
import { Box } from './Box';
import { Invitation } from './Invitation';
import { RowCard } from './RowCard';

export const NotificationContactRequest = (row: RowProps) => {
  // Without a `requestId` there is nothing to answer, so `choices` stays undefined. `Invitation`
  // then passes no answer buttons on, but still offers the way to the screen with all requests.
  // The steps in `choices` are only made here; they are dispatched once the user chooses.
  const { requestId, photo } = contactRequestIn(row.data);
  return (
    <Invitation
      row={row}
      subject="notification.contacts.contactRequest"
      imageSource={getImageSource({ photo })}
      bodyText={row.data.body}
      choices={
        requestId
          ? {
              no: { send: declineContactRequest(requestId), action: 'Contact request declined' },
              yes: { send: acceptContactRequest(requestId), action: 'Contact request accepted' },
              isSettled: isRequestSettled(requestId),
            }
          : undefined
      }
      more={{ screen: 'ContactRequests', action: 'To contact requests' }}
    />
  );
};

/** News of one of the user's contacts or contact groups. */
export const NotificationContactUpdate = (row: RowProps) => {
  const { t, fromBackend } = useTranslation();
  // `isUser` decides how the picture is found: a person's from photo or icon, a group's from its
  // stored photo, with the team picture as the last resort.
  const { isUser, title = '', photo, icon } = contactUpdateIn(row.data);
  const picture = isUser
    ? getImageSource({ photo, icon })
    : (storedPicture('group/photo', photo) ?? pictures.HuntingTeam);
  // The notification's own title comes first. Only if it is null or undefined does the title from
  // the contents go through `fromBackend`; an empty string counts as a title here.
  return (
    <RowCard row={row} title={row.data.title ?? fromBackend(title)}>
      <Box label={t('details')}>
        <NotificationDetails imageSource={picture} bodyText={row.data.body} />
      </Box>
    </RowCard>
  );
};
