import { useRef, useState } from 'react';
import { type ReviewResult, sendFeedbackMessage, updateUserReview } from '../../account/actions';
import { keeperOf } from '../../components/form/keptForm';
import { showFailure, showSuccess } from '../../components/toast';
import { deviceInfo } from '../../platform/deviceInfo';
import { rateInStore } from '../../platform/rateInStore';
import { useConstant } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import type { Step } from '../../store/types';

/** Which step follows each answer. An answer that is missing here ends the questions. */
const ways = {
  LIKE_APP: { yes: 'LEAVE_REVIEW', no: 'ASK_FEEDBACK' },
  LEAVE_REVIEW: { quit: 'quit before review' },
  ASK_FEEDBACK: { yes: 'SEND_FEEDBACK', quit: 'quit without feedback' },
  SEND_FEEDBACK: { quit: 'quit without feedback submit' },
} as const;

type ReviewStep = keyof typeof ways;

type Way = { yes?: ReviewStep; no?: ReviewStep; quit?: string };

export type ReviewAnswer = { step: ReviewStep } & ({ status: 0 | 1 } | { message: string });

const TOAST_LASTS_MS = 3500;

/** Keeps what the user wrote for the next time, until the backend has it. */
const draftKeeper = keeperOf<{ message: string }, boolean>(['AppReview']);

const sendFeedback =
  (message: string, draft: ReturnType<typeof draftKeeper>): Step<Promise<void>> =>
  async dispatch => {
    await draft.setAside({ message });
    if (await dispatch(sendFeedbackMessage(message))) {
      draft.forget();
      showSuccess('review.receivedFeedback', { lasts: TOAST_LASTS_MS });
    } else {
      showFailure('review.failedFeedback', { lasts: TOAST_LASTS_MS });
    }
  };

const record = ({ result, extra }: Pick<ReviewResult, 'result' | 'extra'>) =>
  updateUserReview({ version: deviceInfo.appVersion(), date: new Date(), result, extra });

type Options = {
  onAnswer?: (answer: ReviewAnswer) => void;
  /** Called when the phone's store asks for the rating. */
  onStore?: () => void;
  /**
   * Called when the last question is answered. Requests still under way, and their toast, need no
   * open question.
   */
  onEnd: () => void;
};

/** Asks step by step whether the user likes the app, and leads to the store or to a written answer. */
export const useReview = ({ onAnswer, onStore, onEnd }: Options) => {
  const dispatch = useAppDispatch();
  const draft = useConstant(() => dispatch(draftKeeper));
  const [step, setStep] = useState<ReviewStep>('LIKE_APP');
  const [message, setMessage] = useState(draft.changes?.message ?? '');
  const isOver = useRef(false);
  const [isBusy, setBusy] = useState(false);

  const end = (result: boolean, extra: string) => {
    dispatch(record({ result, extra }));
    onEnd();
  };
  const rate = async () => {
    onStore?.();
    const result = await rateInStore().catch(() => false);
    onAnswer?.({ step, status: 1 });
    end(result, '');
  };
  const send = () => {
    dispatch(sendFeedback(message, draft));
    onAnswer?.({ step, message });
    end(false, message);
  };
  const quit = (reason: string) => {
    if (step === 'SEND_FEEDBACK') draft.forget();
    onAnswer?.({ step, status: 0 });
    end(false, reason);
  };

  const answer = (isYes: boolean) => {
    if (isOver.current) return;
    const way: Way = ways[step];
    const next = isYes ? way.yes : way.no;
    if (next) {
      onAnswer?.({ step, status: isYes ? 1 : 0 });
      setStep(next);
      return;
    }
    isOver.current = true;
    setBusy(true);
    if (!isYes) quit(way.quit ?? '');
    else if (step === 'SEND_FEEDBACK') send();
    else rate();
  };

  return { step, message, setMessage, isBusy, answer };
};
