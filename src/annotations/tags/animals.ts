/*
 * Groups animals into titled sections for a list, with each animal's name replaced by the one
 * `nameOf` gives.
 */
import type { AnimalTypeRecord } from '../records';

type Section = { title: string; animals: AnimalTypeRecord[] };

/** Under the first letters of their names, which `nameOf` gives for a key. */
export const byFirstLetter = (animals: AnimalTypeRecord[], nameOf: (key: string) => string) => {
  const sections = new Map<string, Section>();
  for (const animal of animals) {
    if (!animal.name) continue;
    const name = nameOf(animal.key);
    const title = name.charAt(0).toUpperCase();
    const section = sections.get(title) ?? { title, animals: [] };
    section.animals.push({ ...animal, name });
    sections.set(title, section);
  }
  // Titles are unique, so no tie arises; letters compare by character code, which puts 'Ä' after
  // 'Z'.
  return [...sections.values()].sort((one, other) => (one.title < other.title ? -1 : 1));
};
