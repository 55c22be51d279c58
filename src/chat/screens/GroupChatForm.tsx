/*
 * Creates a group chat from a name and chosen people, in steps that survive a failed try. The
 * form's values also hold how far earlier tries have come, and the sending step notes each advance
 * there before it goes on. A new press therefore resumes instead of starting over, and the screen
 * goes back only when group and members are both in place.
 */
import { useNavigation } from '@react-navigation/native';
import type { Attempts } from '../../api/lostAnswers';
import { useSearch } from '../../components/AddPeople';
import type { Note } from '../../components/form/keptForm';
import { isFilled } from '../../components/form/rules';
import { useForm } from '../../components/form/useForm';
import { NewGroup } from '../../components/NewGroup';
import { showFailure } from '../../components/toast';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch } from '../../store/hooks';
import type { Step } from '../../store/types';
import { findUsers } from '../actions';
import { addChatGroupUsers, createGroupOnce, lookBefore } from '../groupActions';
import type { ChatUserRecord } from '../records';

/**
 * `progress` holds either the attempts or the group's id, as each note replaces it whole. Once the
 * id is known, the attempts are no longer needed.
 */
type Values = {
  name: string;
  chosen: ChatUserRecord[];
  /**
   * How far the earlier tries have come. The next try goes on from there, so that only one group is created.
   */
  progress: { attempts?: Attempts<{ name: string }>; groupId?: number };
};

const start: Values = { name: '', chosen: [], progress: {} };

/** Gives true once the group exists and has all chosen members. */
const create =
  ({ name, chosen, progress }: Values, note: Note<Values>): Step<Promise<boolean>> =>
  async dispatch => {
    let { groupId } = progress;
    // If the group was created with id 12 but adding people failed, the next try finds 12 here and
    // goes straight to the members.
    if (!groupId) {
      const earlier = progress.attempts ?? (await dispatch(lookBefore()));
      if (!earlier) return false;
      const attempts = { ...earlier, sent: [...earlier.sent, { name }] };
      // Noted before the request goes out. If the answer is lost, the next try still knows that
      // this name was sent.
      note({ progress: { attempts } });
      groupId = await dispatch(createGroupOnce(attempts));
      if (!groupId) return false;
      note({ progress: { groupId } });
    }
    const ids = chosen.map(({ id }) => id);
    // A group without chosen people is complete as it is, so no request is made.
    return ids.length === 0 || dispatch(addChatGroupUsers(groupId, ids));
  };

const GroupChatForm = () => {
  const { t } = useTranslation();
  const { goBack } = useNavigation();
  const dispatch = useAppDispatch();
  const { found, isLoading, load } = useSearch(pattern => dispatch(findUsers(pattern)));
  const form = useForm({
    start,
    rules: { name: [[isFilled, 'groupChat.error.titleRequired']] },
    shows: ({ isTried }) => isTried,
    keptAs: ['GroupChatForm'],
    send: (values, note) => dispatch(create(values, note)),
    onAnswer: isDone => {
      if (isDone) goBack();
      else showFailure('groupChat.error.create', { lasts: 2500 });
    },
  });

  return (
    <NewGroup
      title={t('groupChat.newGroup')}
      nameLabel={t('groupChat.input.name')}
      usersTitle={t('members')}
      createLabel={t('button.createGroupChat')}
      form={form}
      isMade={Boolean(form.values.progress.groupId)}
      users={found}
      disabled={isLoading}
      refreshing={isLoading}
      load={load}
    />
  );
};

export default GroupChatForm;
