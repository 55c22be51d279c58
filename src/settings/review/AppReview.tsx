/*
 * Shows the review card on a shaded video and logs the answers. The useReview hook leads through
 * the questions: it reports answers through onAnswer and the end through onEnd, which sets a flag
 * that the next render hands to useWayOut.
 */
import { useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { BgVideo } from '../../components/BgVideo';
import { column } from '../../components/column';
import { useWayOut } from '../../components/useWayOut';
import { useAppDispatch } from '../../store/hooks';
import { ReviewCard } from './ReviewCard';
import { type ReviewAnswer, useReview } from './useReview';

/** Opens over the map when it is time to ask whether the user likes the app. */
const AppReview = () => {
  const dispatch = useAppDispatch();
  const [isOver, setOver] = useState(false);
  useWayOut(isOver);
  const post = (answer: ReviewAnswer) =>
    dispatch(logAction({ activityId: activity.appReviewStep, payload: JSON.stringify(answer) }));
  const review = useReview({ onAnswer: post, onEnd: () => setOver(true) });
  // One step has a text field, so the card sits in a view that makes room for the keyboard by
  // padding.
  return (
    <BgVideo>
      <KeyboardAvoidingView behavior="padding" style={styles.shade}>
        <View style={column}>
          <ReviewCard {...review} />
        </View>
      </KeyboardAvoidingView>
    </BgVideo>
  );
};

const styles = StyleSheet.create({
  shade: { flex: 1, justifyContent: 'center', padding: 20, backgroundColor: 'rgba(0,0,0,0.7)' },
});

export default AppReview;
