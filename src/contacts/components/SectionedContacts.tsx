import { SectionList, type SectionListProps, StyleSheet, View } from 'react-native';
import { SectionTitle } from '../../components/SectionTitle';
import { useTranslation } from '../../resources/i18n';
import type { ContactSection } from '../records';
import { APP_CONTACTS, type Findable, findIn } from '../selectors';

type Props<Entry> = Omit<SectionListProps<Entry, ContactSection<Entry>>, 'sections'> & {
  sections: ContactSection<Entry>[];
  /** Leaves out who doesn't fit. */
  search: string;
};

/** People under their initials. */
export const SectionedContacts = <Entry extends Findable>({
  sections,
  search,
  ...list
}: Props<Entry>) => {
  const { t } = useTranslation();
  return (
    <SectionList
      style={{ flex: 1 }}
      sections={findIn(sections, search)}
      initialNumToRender={100}
      stickySectionHeadersEnabled={false}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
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

const Gap = () => <View style={{ height: 8 }} />;

const styles = StyleSheet.create({
  list: {
    paddingHorizontal: 16,
    paddingBottom: 20,
    width: '100%',
    maxWidth: 560,
    alignSelf: 'center',
  },
  title: { marginTop: 10, marginBottom: 6 },
});
