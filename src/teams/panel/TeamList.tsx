import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../components/Button';
import { EmptyList } from '../../components/EmptyList';
import { SectionTitle } from '../../components/SectionTitle';
import { SheetPress } from '../../components/SheetPress';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { Picture } from '../../resources/images/Picture';
import { pictures } from '../../resources/images/pictures';
import { navigate } from '../../resources/navigation';
import { useAppSelector } from '../../store/hooks';
import { TeamPicture } from '../components/TeamPicture';
import { allTeams$, sharedTeams$, userTeams$ } from '../selectors';

/** A struck-through group, which stands for "no team". */
export const NoTeamSign = ({ size }: { size: number }) => (
  <View style={[styles.sign, { width: size, height: size }]}>
    <MaterialCommunityIcons name="account-group" size={size * 0.75} color={colors.grey} />
    <View style={[styles.stroke, { width: size * 0.9 }]} />
  </View>
);

type RowProps = { picture: ReactNode; name: string; onPress: () => void };

const Row = ({ picture, name, onPress }: RowProps) => (
  <SheetPress accessibilityLabel={name} style={styles.row} onPress={onPress}>
    {picture}
    <Text numberOfLines={2} style={styles.name}>
      {name}
    </Text>
  </SheetPress>
);

const sections = [
  { title: 'teams.guestOf', teams$: sharedTeams$ },
  { title: 'teams.memberOf', teams$: userTeams$ },
] as const;

type Props = { onChoose: (teamId: number | null) => void };

const Section = ({ title, teams$, onChoose }: (typeof sections)[number] & Props) => {
  const { t } = useTranslation();
  const activeTeam = useAppSelector(state => state.teamReducer.activeTeam);
  const others = useAppSelector(teams$).filter(({ id }) => id !== activeTeam);
  if (others.length === 0) return null;
  return (
    <>
      <SectionTitle style={styles.title}>{t(title)}</SectionTitle>
      {others.map(({ id, name, photo }) => (
        <Row
          key={id}
          name={name}
          picture={<TeamPicture photo={photo} size={SIZE} />}
          onPress={() => onChoose(id)}
        />
      ))}
    </>
  );
};

const NoTeams = () => {
  const { t } = useTranslation();
  return (
    <View style={styles.empty}>
      <Picture source={pictures.NoTeams} contentFit="contain" style={styles.drawing} />
      <Text accessibilityRole="header" style={styles.emptyTitle}>
        {t('teams.noTeamsTitle')}
      </Text>
      <Text style={styles.emptyText}>{t('teams.noTeamsText')}</Text>
      <Button isGestureTouchable onPress={() => navigate('TeamCreate')}>
        {t('button.createTeam')}
      </Button>
    </View>
  );
};

/** The teams to choose from for the map. */
export const TeamList = ({ onChoose }: Props) => {
  const { t } = useTranslation();
  const hasAny = useAppSelector(state => allTeams$(state).length > 0);
  const hasTeam = useAppSelector(state => state.teamReducer.activeTeam !== null);
  if (!hasAny)
    return (
      <EmptyList read="getTeams">
        <NoTeams />
      </EmptyList>
    );
  return (
    <View style={{ gap: GAP }}>
      {hasTeam && (
        <Row
          name={t('teams.selectNoTeam')}
          picture={<NoTeamSign size={SIZE} />}
          onPress={() => onChoose(null)}
        />
      )}
      {sections.map(section => (
        <Section key={section.title} onChoose={onChoose} {...section} />
      ))}
    </View>
  );
};

const SIZE = 46;
const GAP = 8;

const styles = StyleSheet.create({
  empty: { alignItems: 'center', gap: 10, paddingHorizontal: 10 },
  drawing: { width: 180, height: 130 },
  emptyTitle: { fontFamily: 'Roboto-Bold', fontSize: 20, color: colors.brown },
  emptyText: { fontSize: 16, lineHeight: 22, textAlign: 'center', color: colors.brown },
  sign: { alignItems: 'center', justifyContent: 'center' },
  stroke: {
    position: 'absolute',
    height: 3,
    borderRadius: 2,
    backgroundColor: colors.grey,
    transform: [{ rotate: '45deg' }],
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 70,
    paddingVertical: 8,
    paddingHorizontal: 18,
    borderRadius: 14,
    backgroundColor: colors.white,
  },
  name: { flex: 1, fontSize: 18, lineHeight: 22, color: colors.brown },
  title: { marginTop: 4 },
});
