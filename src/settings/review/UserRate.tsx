/*
 * Asks the review questions in a modal that starts out visible. Visibility is local state, while
 * the store has a flag of its own: onStore only hides the dialog, and onEnd hides it and then
 * clears the flag.
 */
import { useState } from 'react';
import { KeyboardAvoidingView } from 'react-native';
import { setShowReviewModal } from '../../account/setters';
import { AppModal } from '../../components/AppModal';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch } from '../../store/hooks';
import { ReviewCard } from './ReviewCard';
import { useReview } from './useReview';

const FADES_MS = 300;

/** The same questions as a dialog over the map. */
export const UserRate = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const [isVisible, setVisible] = useState(true);
  const hide = () => setVisible(false);
  // The flag follows 300 ms after the hiding, which leaves the dialog time to fade out. If onStore
  // has hidden it already, hiding again changes nothing.
  const close = () => {
    hide();
    setTimeout(() => dispatch(setShowReviewModal(false)), FADES_MS);
  };
  const review = useReview({ onStore: hide, onEnd: close });
  return (
    <AppModal label={t('review.enjoying')} isVisible={isVisible}>
      <KeyboardAvoidingView behavior="padding">
        <ReviewCard {...review} />
      </KeyboardAvoidingView>
    </AppModal>
  );
};
