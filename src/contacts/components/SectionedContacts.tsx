/*
 * Lists people in sections, narrowed by a search text. The filter runs on each render, so a caller
 * with many entries should pass a deferred text.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { SectionedList } from '../../components/List';
import { SectionTitle } from '../../components/SectionTitle';
import { useTranslation } from '../../resources/i18n';
import type { ContactSection } from '../records';
import { APP_CONTACTS, type Findable, findIn } from '../selectors';

type Props<Entry> = Omit<
  ComponentProps<typeof SectionedList<Entry, ContactSection<Entry>>>,
  'sections'
> & {
  sections: ContactSection<Entry>[];
  /** Only people whose name, number or address contains this text are listed. */
  search: string;
};

/** People under their initials. */
export const SectionedContacts = <Entry extends Findable>({
  sections,
  search,
  ...list
}: Props<Entry>) => {
  const { t } = useTranslation();
  // The title `APP_CONTACTS` is itself a text key and gets translated; other titles show as they
  // are. `list` is spread last, so a caller may replace the defaults above it.
  return (
    <SectionedList
      style={{ flex: 1 }}
      sections={findIn(sections, search)}
      contentContainerStyle={styles.list}
      renderSectionHeader={({ section: { title } }) => (
        <SectionTitle style={styles.title}>
          {title === APP_CONTACTS ? t(APP_CONTACTS) : title}
        </SectionTitle>
      )}
      ItemSeparatorComponent={Gap}
      {...list}
    />
  );
};

/**
 * Kept outside the component, since a new function on each render would remount every separator.
 */
const Gap = () => <View style={{ height: 8 }} />;

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingBottom: 20 },
  title: { marginTop: 10, marginBottom: 6 },
});
