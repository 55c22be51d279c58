import type { useTranslation } from '../../resources/i18n';
import { type GuideCode, type GuideKey, guideTypes } from '../records';
import { type Hotspot, hotspots } from './hotspots';

export type StepText = {
  label: string;
  /** A text, or the two parts that stand before and after a picture of the centre menu's button. */
  description: string | [before: string, after: string];
};

/** A step as the translations hold it. */
type Entry = { label: string; description: string } | SplitEntry;
type SplitEntry = { label: string; description1: string; description2: string };

const keys = Object.keys(guideTypes) as GuideKey[];

/** The name under which a guide's texts and pictures are kept. */
export const guideKeyOf = (code: GuideCode) => keys.find(key => guideTypes[key] === code);

const read = (entry: Entry): StepText =>
  'description' in entry
    ? entry
    : { label: entry.label, description: [entry.description1.trim(), entry.description2.trim()] };

/** What each step of a guide shows: the place to press, and the card below the picture. */
export const guideSteps = (
  code: GuideCode,
  texts: ReturnType<typeof useTranslation>['texts'],
): { pulse: Hotspot[]; text: StepText[] } => {
  const key = guideKeyOf(code);
  if (!key) return { pulse: [], text: [] };
  const entries: Entry[] = Object.values(texts(`guides.step.${key}`));
  return { pulse: hotspots[key], text: entries.map(read) };
};
