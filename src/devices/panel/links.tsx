/*
 * Draws the panel's rows that lead elsewhere: to a phone call or mail for a fellow hunter, and to
 * the profile and settings screens for a tracker. All of them share one row, which shows its label
 * as text and also gives it to screen readers. The two screens get no navigation parameters; the
 * entry is put into the store just before they open.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { FittedText } from '../../components/FittedText';
import { followLink } from '../../components/followLink';
import { ShadowWrapper } from '../../components/ShadowWrapper';
import { SheetPress } from '../../components/SheetPress';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { images } from '../../resources/images';
import { navigate } from '../../resources/navigation';
import { useAppDispatch } from '../../store/hooks';
import { setDeviceInfo } from '../../tracking/setters';
import { isVehicle } from '../models';
import type { DeviceRecord } from '../records';
import { setActiveDevice } from '../setters';
import type { SectionProps } from './Sections';

/**
 * The children are the symbol, drawn inside the coloured disc at the left end of the row.
 */
type RowProps = PropsWithChildren<{ label: string; onPress: () => void }>;

/** A white bar with a symbol that leads somewhere. */
const LinkRow = ({ label, onPress, children }: RowProps) => (
  <ShadowWrapper viewStyle={styles.shadow}>
    <SheetPress accessibilityLabel={label} style={styles.row} onPress={onPress}>
      <View style={styles.disc}>{children}</View>
      <FittedText style={styles.label}>{label}</FittedText>
    </SheetPress>
  </ShadowWrapper>
);

/** How a fellow hunter is reached. */
export const ContactLinks = ({ entry: { phone, email } }: SectionProps) => (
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

/**
 * Shown for entries without a `user_id`, so the symbol has to tell only vehicles from dogs. The
 * colour of the image is fixed by the file chosen, unlike the icons in the other rows.
 */
export const ProfileLink = ({ entry }: SectionProps) => {
  const dispatch = useAppDispatch();
  const { t } = useTranslation();
  const Face = isVehicle(entry) ? images.CarWhite : images.DogWhite;
  const open = () => {
    // The order matters: were the screen opened first, it could draw once with the entry that was
    // stored before.
    dispatch(setDeviceInfo(entry));
    navigate('DeviceInfo');
  };
  return (
    <>
      <Text style={styles.heading}>{t('profileMenu')}</Text>
      <LinkRow label={t('viewProfile')} onPress={open}>
        <Face />
      </LinkRow>
    </>
  );
};

/**
 * The section list offers this row only for trackers that the user may change and whose model
 * isn't `DOVRA`. The row itself doesn't check this.
 */
export const SettingsLink = ({ entry }: SectionProps) => {
  const dispatch = useAppDispatch();
  const { t } = useTranslation();
  const open = () => {
    // The cast bridges the wider type that all sections share. The entry is stored twice, as the
    // active device and as the device info, and both must be set, or the two places would speak of
    // different trackers.
    dispatch(setActiveDevice(entry as DeviceRecord));
    dispatch(setDeviceInfo(entry));
    navigate('DeviceAttributes');
  };
  return (
    <LinkRow label={t('settings')} onPress={open}>
      <MaterialCommunityIcons name="cog" size={24} color={colors.white} />
    </LinkRow>
  );
};

/**
 * The radius of 28 is half the row's height of 56, which gives round ends, and the shadow repeats
 * it to follow the same outline. The disc of 41 leaves 7.5 above and below, close to the 8 at its
 * side. Whoever changes one of these numbers should change the others with it.
 */
const styles = StyleSheet.create({
  shadow: { borderRadius: 28 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    height: 56,
    paddingHorizontal: 8,
    borderRadius: 28,
    backgroundColor: colors.white,
  },
  disc: {
    width: 41,
    height: 41,
    borderRadius: 21,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.yelow,
  },
  label: {
    flex: 1,
    fontFamily: 'Roboto-Medium',
    fontSize: 17,
    textAlign: 'left',
    color: colors.brown,
  },
  heading: { fontFamily: 'Roboto-Medium', fontSize: 16, color: colors.brown },
});
