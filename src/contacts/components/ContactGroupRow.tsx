import { userData$ } from '../../account/selectors';
import { storedPicture } from '../../api/storedPicture';
import { GroupRow } from '../../components/GroupRow';
import { useTranslation } from '../../resources/i18n';
import { navigate } from '../../resources/navigation';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { endGroup } from '../endGroup';
import { getActiveGroupAdminDevices } from '../groupActions';
import type { ContactGroupRecord } from '../records';
import { setActiveGroup } from '../setters';

export const ContactGroupRow = ({ data }: { data: ContactGroupRecord }) => {
  const { name, photo, contacts, owner, user_id } = data;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { id: userId } = useAppSelector(userData$);
  const others = [...contacts, ...(owner ? [owner] : [])].filter(
    ({ id, accepted }) => accepted && id !== userId,
  );
  const open = () => {
    dispatch(setActiveGroup(data));
    dispatch(getActiveGroupAdminDevices());
    navigate('ContactGroup');
  };
  return (
    <GroupRow
      name={name}
      data={others.map(other => other.name)}
      emptyText={t('groups.noContactsInGroup')}
      imageSource={storedPicture('group/photo/thumbs', photo)}
      onPress={open}
      endLabel={t(user_id === userId ? 'delete' : 'leave')}
      onEnd={() => dispatch(endGroup(data))}
    />
  );
};
