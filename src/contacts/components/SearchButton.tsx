/*
 * Draws the round button that starts a search, with a spinner in place of the magnifier while one
 * runs.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { ActivityIndicator } from 'react-native';
import { RoundButton } from '../../components/RoundButton';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';

type Props = {
  /** True when enough has been typed to search for. */
  isReady: boolean;
  isBusy: boolean;
  onPress: () => void;
};

/**
 * Both a short text and a running search disable the button, but only the short text turns it
 * grey, so the white spinner keeps its usual background.
 */
export const SearchButton = ({ isReady, isBusy, onPress }: Props) => {
  const { t } = useTranslation();
  return (
    <RoundButton
      label={t('contacts.contactSearch')}
      size={48}
      disabled={!isReady || isBusy}
      style={!isReady && { backgroundColor: colors.grey }}
      onPress={onPress}
    >
      {isBusy ? (
        <ActivityIndicator size="small" color={colors.white} />
      ) : (
        <MaterialCommunityIcons name="magnify" size={26} color={colors.white} />
      )}
    </RoundButton>
  );
};
