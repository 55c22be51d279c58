/*
 * Lists the releases in a strip that scrolls sideways and turns a press into a new span for
 * `onChange`. Which one is chosen isn't stored here but follows from the `releaseId` of the span,
 * so a span without one leaves all of them unmarked. The numbers come from the order of the array
 * and not from the ids.
 */
import { useBottomSheet } from '@gorhom/bottom-sheet';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { Text } from '../../components/Text';
import type { ReleaseRecord } from '../../devices/releases';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { releaseClock, releaseSpan, type Span, wholeDay } from './span';

type Props = { releases: ReleaseRecord[]; span: Span; onChange: (span: Span) => void };

/**
 * The dog's releases on that day. A press on one shows its time alone, the next press the whole day
 * again.
 */
export const Releases = ({ releases, span, onChange }: Props) => {
  const { t } = useTranslation();
  const { snapToIndex } = useBottomSheet();
  const press = (release: ReleaseRecord) => {
    // Stops count from 0, so this is the middle one, which has room for the releases.
    snapToIndex(1);
    // The span is worked out against the day on show. With release 5 chosen, a press on 6 passes
    // on the hours of 6, while another press on 5 passes on the whole day on which its hours
    // begin.
    const its = releaseSpan(release, span.from);
    onChange(release.id === span.releaseId ? wholeDay(its.from) : its);
  };
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.strip}
    >
      {releases.map((release, index) => {
        const isChosen = release.id === span.releaseId;
        return (
          <Pressable
            key={release.id}
            accessibilityRole="button"
            // Browsers tell screen readers the first of these two, phones the second.
            aria-pressed={isChosen}
            aria-selected={isChosen}
            style={[styles.release, isChosen && styles.chosen]}
            onPress={() => press(release)}
          >
            <Text style={[styles.name, isChosen && styles.chosenText]}>
              {`${t('button.release')} #${index + 1}`}
            </Text>
            <Text style={[styles.time, isChosen && styles.chosenText]}>
              {`${releaseClock(release.started_at)}-${releaseClock(release.ended_at)}`}
            </Text>
          </Pressable>
        );
      })}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  strip: { gap: 10 },
  release: {
    minWidth: 120,
    minHeight: 56,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 12,
    backgroundColor: colors.white,
  },
  chosen: { backgroundColor: colors.yelow },
  name: { fontFamily: 'Roboto-Medium', fontSize: 16, color: colors.brown },
  time: { fontSize: 15, color: colors.textLight },
  chosenText: { color: colors.white },
});
