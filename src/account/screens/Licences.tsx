/*
 * Shows the user's licences and lets him view, delete and add them. The list is loaded when the
 * screen opens, and refresh is the one way to fetch it again, whether after pulling, storing or
 * deleting. Adding runs from the button through ask to a photo, and the photo opens the dialog for
 * its name. That dialog gets the ids known so far, so the list has to be loaded first.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BigButton } from '../../components/form/BigButton';
import { List } from '../../components/List';
import { PermissionModal } from '../../components/PermissionModal';
import { ScreenFrame } from '../../components/ScreenFrame';
import { showSomethingWrong } from '../../components/toast';
import { useRedrawMarkers } from '../../map/useRedrawMarkers';
import { useTranslation } from '../../resources/i18n';
import { useFn, useMounted } from '../../resources/utils/hooks';
import { useAppDispatch } from '../../store/hooks';
import { fetchLicenses, type LicenceRecord, pictureOf } from '../licences/actions';
import { LicenceViewer } from '../licences/LicenceViewer';
import { LicenseRow } from '../licences/LicenseRow';
import { NameDialog } from '../licences/NameDialog';
import { useLicencePhoto } from '../licences/useLicencePhoto';

const Licences = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const isMounted = useMounted();
  // Undefined until the first load succeeds, which is not the same as an empty list: a user
  // without licences has [].
  const [licences, setLicences] = useState<LicenceRecord[]>();
  const [viewed, setViewed] = useState<LicenceRecord>();
  useRedrawMarkers();

  const refresh = useFn(async () => {
    const list = await dispatch(fetchLicenses());
    // The screen may have been left during the request. Returning nothing also keeps add from
    // asking for a photo afterwards.
    if (!isMounted()) return;
    // A failed load leaves the old list on the screen and just shows the toast.
    if (list) setLicences(list);
    else showSomethingWrong();
    return list;
  });
  useEffect(() => {
    refresh();
  }, [refresh]);

  const { photo, ask, dropPhoto, permissionModal } = useLicencePhoto();
  /**
   * Begins a new licence once the others are known: only they tell whether the new one has arrived.
   */
  const add = async () => {
    // An empty array is truthy, so a user with no licences goes straight on to ask. Only an
    // unloaded list is fetched first, and if that fails too, nothing is asked.
    if (licences || (await refresh())) ask();
  };

  const forget = ({ id }: LicenceRecord) => {
    // Takes the row away at once, without waiting for the reload. It filters the newest state, not
    // the list of this render, so two quick deletions don't bring each other's row back.
    setLicences(now => now?.filter(other => other.id !== id));
    refresh();
  };

  return (
    <ScreenFrame title={t('licences.title')} bgFill>
      <List
        data={licences}
        contentContainerStyle={styles.list}
        load={refresh}
        ListHeaderComponent={
          <View style={styles.add}>
            <BigButton onPress={add}>{t('licences.createButton')}</BigButton>
          </View>
        }
        renderItem={({ item }) => (
          <LicenseRow
            licence={item}
            onView={() => setViewed(item)}
            onDeleted={() => forget(item)}
          />
        )}
      />
      {viewed && <LicenceViewer uri={pictureOf(viewed)} onClose={() => setViewed(undefined)} />}
      {photo && licences && (
        <NameDialog
          photo={photo}
          known={licences.map(({ id }) => id)}
          onStored={refresh}
          onClose={dropPhoto}
        />
      )}
      <PermissionModal {...permissionModal} />
    </ScreenFrame>
  );
};

const styles = StyleSheet.create({
  list: { padding: 24, gap: 12 },
  add: { marginBottom: 8 },
});

export default Licences;
