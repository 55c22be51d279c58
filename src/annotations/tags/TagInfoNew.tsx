/*
 * Shows a stored tag in a sheet: its type and title, place, label, comment and photos, with
 * buttons to edit or delete it for those who may. The tag comes from `tagData` in the store, and
 * without one nothing is drawn. Closing the sheet, editing and deleting are dispatched to the
 * store. Photos appear first as a strip of thumbnails, and a press on one opens the viewer at that
 * photo.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { type PropsWithChildren, type Ref, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { storedPicture } from '../../api/storedPicture';
import { Button } from '../../components/Button';
import { ask } from '../../components/ConfirmationModalNew';
import { FittedText } from '../../components/FittedText';
import { PhotoViewer } from '../../components/photos/PhotoViewer';
import { Text } from '../../components/Text';
import { MapSheet } from '../../map/MapSheet';
import type { PanelHandle } from '../../map/managers';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useBusy } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { TagRecord } from '../records';
import { placeText } from './DetailsStep';
import { PhotoStrip } from './PhotoStrip';
import { closeTag, deleteTag, mayChange, openForEdit } from './storedTag';
import { TypeSign, useTagTitle } from './TypeChoice';

/** Points: the lowest height shows the header, which says what the tag is about. */
const stops = [105];

/**
 * Plain text gets a white box of its own, while other children are drawn as they are and bring
 * their own frame. Text must therefore be passed as a single string: several pieces would arrive
 * as an array and miss the box and its `Text`.
 */
const Group = ({ caption, children }: PropsWithChildren<{ caption: string }>) => (
  <View style={styles.group}>
    <Text style={styles.caption}>{caption}</Text>
    {typeof children === 'string' ? (
      <View style={styles.box}>
        <Text style={styles.text}>{children}</Text>
      </View>
    ) : (
      children
    )}
  </View>
);

/**
 * The strip shows thumbnails, the viewer the pictures under `poi`. Both lists are built from
 * `images` in the same order, and a photo without an address keeps its slot, so the pressed index
 * fits the viewer too.
 */
const Photos = ({ images = [] }: Pick<TagRecord, 'images'>) => {
  const { t } = useTranslation();
  // The index of the opened photo, or `undefined` while the viewer is closed. The first photo has
  // index 0, so this must be compared with `undefined` and not tested for truth.
  const [shown, setShown] = useState<number>();
  return (
    <Group caption={t('newTag.tagPhoto')}>
      <PhotoStrip photos={images} onPress={setShown} />
      {shown !== undefined && (
        <PhotoViewer
          label={t('newTag.tagPhoto')}
          photos={images.map(({ file }) => storedPicture('poi', file)?.uri)}
          first={shown}
          onClose={() => setShown(undefined)}
        />
      )}
    </Group>
  );
};

/**
 * Drawn only for a user who may change the tag; the check is made in `Panel`, not here.
 */
const TagButtons = ({ tag }: { tag: TagRecord }) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const [isLoading, whileLoading] = useBusy();
  // While the tag is being opened for editing, the first button shows that it is loading and the
  // second is disabled, so a deletion can't be started in between.
  const edit = () => whileLoading(dispatch(openForEdit(tag.id)));
  // Nothing is deleted before the user has confirmed it.
  const remove = async () => {
    const isSure = await ask({
      label: t('newTag.deleteTag.title'),
      messages: [{ message: t('newTag.deleteTag.message') }],
      confirmText: t('button.delete'),
      cancelText: t('button.cancel'),
    });
    if (isSure) dispatch(deleteTag(tag.id));
  };
  return (
    <>
      <Button isGestureTouchable loading={isLoading} onPress={edit}>
        {t('button.edit')}
      </Button>
      <Button
        isGestureTouchable
        disabled={isLoading}
        style={{ backgroundColor: colors.white }}
        textStyle={{ color: colors.red2 }}
        onPress={remove}
      >
        {t('button.delete')}
      </Button>
    </>
  );
};

const Panel = ({ tag, innerRef }: { tag: TagRecord; innerRef?: Ref<PanelHandle> }) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // Asked inside the selector, so the buttons come and go when the state that decides it changes.
  const isMine = useAppSelector(state => mayChange(tag, state));
  const title = useTagTitle(tag);
  const { id, type, latitude, longitude, name, description, images } = tag;
  // With the key, another tag mounts the content anew, so an open photo viewer or a loading button
  // isn't carried over to it. A comment of blanks alone is left out. The choices end in `null`
  // because a bare 0 or empty string must not end up in a `View` outside a `Text`.
  return (
    <MapSheet innerRef={innerRef} stops={stops} onClose={() => dispatch(closeTag())}>
      <View key={id} style={styles.content}>
        <View style={styles.header}>
          <TypeSign type={type} />
          <FittedText accessibilityRole="header" lines={1} style={styles.title}>
            {title}
          </FittedText>
        </View>
        <Group caption={t('newTag.tagPlace')}>
          <View style={[styles.box, styles.place]}>
            <MaterialCommunityIcons name="map-marker" size={26} color={colors.grey} />
            <Text style={[styles.text, { fontFamily: 'Roboto-Bold' }]}>
              {placeText(latitude, longitude)}
            </Text>
          </View>
        </Group>
        <Group caption={t('newTag.tagLabel')}>{name}</Group>
        {description?.trim() ? <Group caption={t('newTag.tagComment')}>{description}</Group> : null}
        {images?.length ? <Photos images={images} /> : null}
        {isMine && <TagButtons tag={tag} />}
      </View>
    </MapSheet>
  );
};

/** The sheet about the tag that was pressed on the map. */
const TagInfoNew = ({ innerRef }: { innerRef?: Ref<PanelHandle> }) => {
  // Split from `Panel` so that the hooks there can rely on having a tag.
  const tag = useAppSelector(state => state.tagReducer.tagData);
  return tag && <Panel tag={tag} innerRef={innerRef} />;
};

/**
 * `flex: 1` gives the title the width that the sign leaves, and `minHeight` lets boxes grow with
 * longer text.
 */
const styles = StyleSheet.create({
  content: { gap: 12, paddingHorizontal: 14, paddingTop: 6 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 72,
    paddingHorizontal: 14,
    borderRadius: 14,
    backgroundColor: colors.white,
  },
  title: {
    flex: 1,
    textAlign: 'left',
    fontFamily: 'Roboto-Medium',
    fontSize: 20,
    color: colors.brown,
  },
  group: { gap: 4 },
  caption: { marginLeft: 4, fontSize: 13, color: colors.textLight },
  box: {
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 12,
    backgroundColor: colors.white,
  },
  place: { flexDirection: 'row', justifyContent: 'flex-start', alignItems: 'center', gap: 8 },
  text: { fontSize: 17, lineHeight: 23, color: colors.brown },
});

export default TagInfoNew;
