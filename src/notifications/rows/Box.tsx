/*
 * Builds the white cards that notification rows put into their open part: a plain one, one with a
 * team's details and one with a person. The latter two are the plain card with other content in
 * it. What a team looks like is worked out in a hook, so that a row can also spread the result
 * into a component other than the team card.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { storedPicture } from '../../api/storedPicture';
import { getImageSource } from '../../components/avatars/icons';
import { NotificationDetails } from '../../components/NotificationDetails';
import { Participant } from '../../components/Participant';
import { ShadowWrapper } from '../../components/ShadowWrapper';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { pictures } from '../../resources/images/pictures';

/** A white card, under a small heading if it has a `label`. */
export const Box = ({ label, children }: { label?: string; children: ReactNode }) => (
  <View>
    {label ? <Text style={styles.label}>{label}</Text> : null}
    <ShadowWrapper viewStyle={styles.card}>
      {typeof children === 'string' ? <Text style={styles.text}>{children}</Text> : children}
    </ShadowWrapper>
  </View>
);

type Team = { teamName?: string; teamPhoto?: string; teamMembers?: string[] };

/** What `NotificationDetails` shows of a team. */
export const useTeamDetails = ({ teamName, teamPhoto, teamMembers = [] }: Team) => {
  // The default keeps `join` from failing when a notification has no members; the text then ends
  // after the colon. With the members 'Anna' and 'Bo' it is the translated word followed by ':
  // Anna, Bo'.
  const { t } = useTranslation();
  return {
    imageSource: storedPicture('team/photo', teamPhoto) ?? pictures.HuntingTeam,
    title: teamName,
    bodyText: `${t('members')}: ${teamMembers.join(', ')}`,
  };
};

type TeamProps = ComponentProps<typeof NotificationDetails> & { team: Team; label?: string };

/**
 * `rest` is spread after the team's details, so a `title` or `bodyText` from the caller replaces
 * the one made from the team. Turning the two around would lose the sentences that rows pass as
 * `title`.
 */
export const TeamBox = ({ team, label, ...rest }: TeamProps) => (
  <Box label={label}>
    <NotificationDetails {...useTeamDetails(team)} {...rest} />
  </Box>
);

type PersonProps = { user: Parameters<typeof getImageSource>[0]; did: string };

/**
 * Rows pass the notification's body as `did`. It goes in as the name of the `Participant`, so that
 * it stands beside the person's picture.
 */
export const PersonBox = ({ user, did }: PersonProps) => (
  <Box>
    <Participant showName name={did} imageSource={getImageSource(user)} nameStyle={styles.text} />
  </Box>
);

const styles = StyleSheet.create({
  label: { marginLeft: 15, marginBottom: 5, fontSize: 14, color: colors.black },
  card: { padding: 15, borderRadius: 10, backgroundColor: colors.white },
  text: { fontSize: 15, lineHeight: 21, color: colors.brown },
});
