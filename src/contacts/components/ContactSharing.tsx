import { ScrollView, StyleSheet, View } from 'react-native';
import { userData$ } from '../../account/selectors';
import { AppModal, type AppModalProps } from '../../components/AppModal';
import { Button } from '../../components/Button';
import { ShadowWrapper } from '../../components/ShadowWrapper';
import { Switcher } from '../../components/Switcher';
import { Text } from '../../components/Text';
import { ToastHost } from '../../components/toast';
import { getDevicesCombined } from '../../devices/actions';
import { showRefusal } from '../../devices/commands';
import type { DeviceRecord } from '../../devices/records';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useOnChange } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { Step } from '../../store/types';
import { type SharingTarget, sharePosition } from '../../tracking/sharing';

const share =
  (target: SharingTarget): Step<Promise<boolean>> =>
  async dispatch => {
    const isDone = await dispatch(sharePosition(target, true));
    if (!isDone) showRefusal();
    // The backend may have done its work although the answer got lost.
    if (target.id) dispatch(getDevicesCombined());
    return isDone;
  };

type RowProps = { label?: string; isShared?: boolean; target: SharingTarget };

/** A switch that can only be switched on: the dialog is for those who want to be seen. */
const Row = ({ label, isShared, target }: RowProps) => {
  const dispatch = useAppDispatch();
  return (
    <ShadowWrapper viewStyle={styles.row}>
      <Text style={styles.label}>{label}</Text>
      <Switcher
        accessibilityLabel={label}
        status={isShared}
        disabled={isShared}
        activeColor={colors.green2}
        width={48}
        height={26}
        onSwitch={() => dispatch(share(target))}
      />
    </ShadowWrapper>
  );
};

type Props = Omit<AppModalProps, 'label'> & {
  /** The user's own trackers whose positions are not shared. */
  devices?: DeviceRecord[];
  sharingType: 'user' | 'dogs' | 'both';
  onClose: () => void;
};

/**
 * Asks the user to share his position, or that of his dogs, when a contact or a group may see it
 * but sharing is switched off. Closes by itself when nothing is left to switch on.
 */
export const ContactSharing = ({ devices, sharingType, onClose, ...modal }: Props) => {
  const { t } = useTranslation();
  const { id, sharingPosition } = useAppSelector(userData$);
  const [asksForMe, asksForDogs] = [sharingType !== 'dogs', sharingType !== 'user'];
  const isDone = (!asksForMe || sharingPosition) && (!asksForDogs || devices?.length === 0);
  useOnChange(modal.isVisible && isDone, isOver => {
    if (isOver) onClose();
  });

  return (
    <AppModal label={t('hunt.sharingOff')} onClose={onClose} {...modal}>
      <View style={styles.card}>
        <Text style={styles.title}>{t('hunt.sharingOff')}</Text>
        <ScrollView contentContainerStyle={styles.offers} bounces={false}>
          {asksForMe && (
            <>
              <Text style={styles.text}>{t('hunt.enableYourSharing')}</Text>
              <Row
                label={t('shareYourPosition')}
                isShared={sharingPosition}
                target={{ user_id: id }}
              />
            </>
          )}
          {asksForDogs && (
            <>
              <Text style={styles.text}>{t('hunt.enableDogsSharing')}</Text>
              {devices?.map(device => (
                <Row
                  key={device.id}
                  label={device.name}
                  isShared={device.sharingPosition}
                  target={{ id: device.id }}
                />
              ))}
            </>
          )}
        </ScrollView>
        <Button onPress={onClose}>{t('ok')}</Button>
      </View>
      <ToastHost />
    </AppModal>
  );
};

const styles = StyleSheet.create({
  card: {
    maxHeight: '90%',
    padding: 24,
    gap: 14,
    borderRadius: 14,
    backgroundColor: colors['light-grey2'],
  },
  offers: { gap: 12, padding: 2 },
  title: { fontFamily: 'Roboto-Bold', fontSize: 18, textAlign: 'center', color: colors.brown },
  text: { fontSize: 16, textAlign: 'center', color: colors.brown },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    paddingHorizontal: 16,
    borderRadius: 10,
    backgroundColor: colors.white,
  },
  label: { flex: 1, fontSize: 16, color: colors.brown },
});
