/*
 * Shows one licence as a row with two separate press targets: the name opens the picture through
 * `onView`, the trash button runs the deletion. A deletion goes from the question to the backend
 * call and then to `onDeleted`. The row doesn't take itself off the screen, so the parent has to
 * drop the licence in `onDeleted`. While the call runs, `isDeleting` locks the trash button and
 * turns its icon into a spinner; the name stays pressable.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { ActivityIndicator, Pressable, StyleSheet } from 'react-native';
import { ask } from '../../components/ConfirmationModalNew';
import { ShadowWrapper } from '../../components/ShadowWrapper';
import { Text } from '../../components/Text';
import { showFailure, showSuccess } from '../../components/toast';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useBusy } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { deleteLicense, type LicenceRecord } from './actions';

type Props = { licence: LicenceRecord; onView: () => void; onDeleted: () => void };

export const LicenseRow = ({ licence, onView, onDeleted }: Props) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const [isDeleting, whileDeleting] = useBusy();

  const remove = async () => {
    const isSure = await ask({
      label: t('licences.deleteLicense'),
      confirmText: t('button.delete'),
      cancelText: t('button.cancel'),
    });
    if (!isSure) return;
    // The busy flag spans the backend call alone, so no spinner shows while the question is open.
    // `deleteLicense` also answers true for a 404, so a licence that is already gone leaves the
    // list like one deleted just now.
    const isDeleted = await whileDeleting(dispatch(deleteLicense(licence)));
    // Without `onDeleted` the row stays where it is, and the trash button can be pressed again.
    if (!isDeleted) return showFailure('licences.deleteStatus.fail');
    onDeleted();
    showSuccess('licences.deleteStatus.success');
  };

  return (
    <ShadowWrapper viewStyle={styles.row}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={licence.name}
        style={styles.name}
        onPress={onView}
      >
        <MaterialCommunityIcons name="image-outline" size={28} color={colors.yelow} />
        <Text numberOfLines={2} style={styles.text}>
          {licence.name}
        </Text>
      </Pressable>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${t('button.delete')}: ${licence.name}`}
        disabled={isDeleting}
        style={styles.trash}
        onPress={remove}
      >
        {isDeleting ? (
          <ActivityIndicator color={colors.grey} />
        ) : (
          <MaterialCommunityIcons name="trash-can-outline" size={26} color={colors.grey} />
        )}
      </Pressable>
    </ShadowWrapper>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', borderRadius: 14, backgroundColor: colors.white },
  name: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    minHeight: 64,
    paddingVertical: 12,
    paddingLeft: 18,
  },
  text: { flex: 1, fontFamily: 'Roboto-Bold', fontSize: 17, color: colors.brown },
  trash: { width: 60, alignItems: 'center', justifyContent: 'center' },
});
