/*
 * Puts a link together from the base address and the user's id and offers it for copying and
 * sharing. LinkRows handles the link; this screen adds the texts around it and records in the log
 * which of the two was used.
 */
import { StyleSheet } from 'react-native';
import { userData$ } from '../../account/selectors';
import { activity } from '../../api/activities';
import { BASE_URL } from '../../api/config';
import { logAction } from '../../api/log';
import { FormScroll } from '../../components/form/FormScroll';
import { ScreenFrame } from '../../components/ScreenFrame';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import { pictures } from '../../resources/images/pictures';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { LinkRows } from '../components/LinkRows';

/** Shows the user's own link, by which others find the app and become his contacts. */
const InviteContact = () => {
  // The callbacks given to LinkRows do nothing but log. Sharing passes on the payload that
  // LinkRows reports, while copying is logged without one.
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // The id becomes the last part of the link, so id 7 gives an address ending in invite/7. No
  // slash is inserted after BASE_URL, which has to bring its own.
  const { id } = useAppSelector(userData$);
  return (
    <ScreenFrame bgFill title={t('contacts.inviteFriend.header')}>
      <FormScroll>
        <Picture source={pictures.GiftBox} contentFit="contain" style={styles.picture} />
        <Text accessibilityRole="header" style={styles.title}>
          {t('contacts.inviteFriend.title')}
        </Text>
        <Text style={styles.text}>{t('contacts.inviteFriend.description')}</Text>
        <LinkRows
          link={`${BASE_URL}invite/${id}`}
          title={t('contacts.inviteFriend.shareTitle')}
          onCopy={() => dispatch(logAction({ activityId: activity.inviteLinkCopied }))}
          onShare={payload =>
            dispatch(logAction({ activityId: activity.inviteLinkShared, payload }))
          }
        />
      </FormScroll>
    </ScreenFrame>
  );
};

/**
 * The picture needs alignSelf to be centred, because textAlign works on the texts but does not
 * move an image.
 */
const styles = StyleSheet.create({
  picture: { width: 150, height: 150, alignSelf: 'center', marginTop: 12 },
  title: { fontFamily: 'Roboto-Bold', fontSize: 24, textAlign: 'center', color: colors.brown },
  text: {
    fontSize: 17,
    lineHeight: 24,
    textAlign: 'center',
    color: colors.brown,
    marginBottom: 12,
  },
});

export default InviteContact;
