import { Pressable, StyleSheet } from 'react-native';
import { userData$ } from '../../account/selectors';
import { getImageSource } from '../../components/avatars';
import { ask, ConfirmationModalNew } from '../../components/ConfirmationModalNew';
import { Participant } from '../../components/Participant';
import { RoundButton } from '../../components/RoundButton';
import { ShadowWrapper } from '../../components/ShadowWrapper';
import { SwipeRow } from '../../components/SwipeRow';
import { showFailure } from '../../components/toast';
import { colors } from '../../resources/colors';
import { i18n, useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Step } from '../../store/types';
import { deleteGroupContact } from '../groupActions';
import { openChatWith, openContact } from '../open';
import type { ContactGroupMemberRecord } from '../records';

const removeMember =
  (groupId: number, { id, name }: ContactGroupMemberRecord): Step<Promise<void>> =>
  async dispatch => {
    const isSure = await ask({
      label: i18n.t('groups.removeContactTitle', { name }),
      confirmText: i18n.t('button.remove'),
      cancelText: i18n.t('button.cancel'),
    });
    if (isSure && !(await dispatch(deleteGroupContact(groupId, id))))
      showFailure('contacts.errorMessage');
  };

const tellUnknown = () =>
  ConfirmationModalNew.show({
    label: i18n.t('groups.notInContacts'),
    confirmText: i18n.t('button.ok'),
    onConfirm: () => undefined,
  });

type Props = {
  data: ContactGroupMemberRecord;
  /** Of the group from which the member can be removed. */
  groupId?: number;
};

export const GroupContact = ({ data, groupId }: Props) => {
  const { id, contact_user_id = id, name } = data;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isMe = useAppSelector(userData$).id === id;
  const isKnown = useAppSelector(({ contactsReducer }) =>
    contactsReducer.contactsIds.includes(contact_user_id),
  );
  return (
    <SwipeRow
      title={t('button.remove')}
      disabled={groupId === undefined}
      onPress={() => groupId !== undefined && dispatch(removeMember(groupId, data))}
    >
      <ShadowWrapper viewStyle={styles.card}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={name}
          disabled={isMe}
          style={{ flex: 1 }}
          onPress={() => (isKnown ? dispatch(openContact(data)) : tellUnknown())}
        >
          <Participant showName name={name} imageSource={getImageSource(data)} />
        </Pressable>
        {!isMe && (
          <RoundButton
            label={`${t('contacts.chat')}: ${name}`}
            size={40}
            style={{ backgroundColor: colors['light-grey'] }}
            onPress={() => dispatch(openChatWith(id, name))}
          >
            <images.ChatOrange width={22} height={22} />
          </RoundButton>
        )}
      </ShadowWrapper>
    </SwipeRow>
  );
};

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 58,
    paddingLeft: 6,
    paddingRight: 12,
    borderRadius: 10,
    backgroundColor: colors.white,
  },
});
