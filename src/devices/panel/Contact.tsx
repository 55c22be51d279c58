import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { followLink } from '../../components/followLink';
import { colors } from '../../resources/colors';
import { LinkRow } from './links';
import type { SectionProps } from './Sections';

/** How a fellow hunter is reached. */
export const Contact = ({ entry: { phone, email } }: SectionProps) => (
  <>
    {phone && (
      <LinkRow label={phone} onPress={() => followLink({ type: 'phone', value: phone })}>
        <MaterialCommunityIcons name="phone" size={24} color={colors.white} />
      </LinkRow>
    )}
    {email && (
      <LinkRow label={email} onPress={() => followLink({ type: 'mail', value: email })}>
        <MaterialCommunityIcons name="email" size={24} color={colors.white} />
      </LinkRow>
    )}
  </>
);
