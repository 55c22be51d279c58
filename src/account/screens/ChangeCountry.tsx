/*
 * Lets the user pick a country and hands it back to the screen that asked for one. It opens with a
 * short list of preferred countries, whose last row switches to the full list with its search
 * field. Both lists reach the same component as sections, and `showsAll` decides which one is
 * drawn. A choice travels as the `country` parameter of `previousScreen`, so that screen has to
 * pick it up from there.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomSafeAreaView } from '../../components/CustomSafeAreaView';
import { Header } from '../../components/Header';
import { SectionedList } from '../../components/List';
import { SearchInput } from '../../components/SearchInput';
import { Text } from '../../components/Text';
import { useBackKey } from '../../components/useBackKey';
import { colors } from '../../resources/colors';
import {
  findCountries,
  type ListedCountry,
  preferredCountries,
  type Section,
} from '../../resources/countries';
import { useTranslation } from '../../resources/i18n';
import { navigate, useParams } from '../../resources/navigation';
import { CommandRow, CountryRow } from '../components/CountryRow';

/** How many rows are drawn at once: as many as the short list holds. */
const FIRST_ROWS = 29;

const ChangeCountry = () => {
  const { t } = useTranslation();
  const { previousScreen, detectedCountryCode } = useParams<'ChangeCountry'>();
  const [showsAll, setShowsAll] = useState(false);
  const [search, setSearch] = useState('');

  // Coming from the sign-up, the back key is given its target by name; for another
  // `previousScreen` no handler is passed.
  useBackKey(previousScreen === 'RegisterScreen' ? () => navigate(previousScreen) : undefined);

  const choose = ({ name, code }: ListedCountry) =>
    navigate(previousScreen, { country: { name, code } });

  // Empties the search as well, or the full list would open next time still narrowed to the old
  // words.
  const showPreferred = () => {
    setShowsAll(false);
    setSearch('');
  };

  // One section with an empty title, so the short list fits the same component and
  // `renderSectionHeader` draws no heading for it.
  const short: Section[] = [{ title: '', data: preferredCountries(detectedCountryCode) }];
  const sections = showsAll ? findCountries(search) : short;

  // The list's `key` changes with `showsAll`, so React builds a new list at the switch, which
  // starts at the top and applies `initialNumToRender` afresh. Typing must not change the key: the
  // search field sits in the list's header and would be rebuilt, losing its focus. `isFirst` goes
  // to the first country of the short list; in the full one the row that leads back has that
  // place.
  return (
    <CustomSafeAreaView style={styles.screen}>
      <Header title={t('selectCountry')} />
      <View style={styles.area}>
        <SectionedList
          key={String(showsAll)}
          sections={sections}
          keyExtractor={({ code }) => code}
          initialNumToRender={FIRST_ROWS}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.list}
          ItemSeparatorComponent={Gap}
          renderItem={({ item, index }) => (
            <CountryRow
              country={item}
              isFirst={!showsAll && index === 0}
              onPress={() => choose(item)}
            />
          )}
          renderSectionHeader={({ section }) =>
            section.title ? <Text style={styles.continent}>{section.title}</Text> : null
          }
          ListHeaderComponent={
            showsAll ? (
              <>
                <CommandRow
                  isFirst
                  icon="return-up-back"
                  label={t('backToPreferCountries')}
                  onPress={showPreferred}
                />
                <SearchInput
                  placeholder={t('searchCountry')}
                  value={search}
                  onChangeText={setSearch}
                  containerStyle={styles.search}
                />
              </>
            ) : undefined
          }
          ListFooterComponent={
            showsAll ? undefined : (
              <View style={styles.more}>
                <CommandRow
                  icon="ellipsis-vertical"
                  label={t('allCountries')}
                  onPress={() => setShowsAll(true)}
                />
              </View>
            )
          }
        />
      </View>
    </CustomSafeAreaView>
  );
};

/**
 * Also used in the styles below for the headings and the last row, because separators stand just
 * between the rows of a section.
 */
const GAP = 7;
/**
 * Kept outside the component, as one made during rendering would be a new type each time and have
 * the separators mounted again.
 */
const Gap = () => <View style={{ height: GAP }} />;

const styles = StyleSheet.create({
  // Not by `flex`: a browser would let the whole page scroll instead of the list.
  screen: { ...StyleSheet.absoluteFill, backgroundColor: colors.black },
  area: {
    flex: 1,
    marginTop: -30,
    paddingHorizontal: 15,
    borderTopLeftRadius: 30,
    borderTopRightRadius: 30,
    backgroundColor: colors['light-grey2'],
    overflow: 'hidden',
  },
  list: { paddingVertical: 15 },
  continent: { fontSize: 12, color: colors.textLight, marginTop: 5, marginBottom: GAP },
  search: { marginVertical: 15 },
  more: { marginTop: GAP },
});

export default ChangeCountry;
