/*
 * Draws the step in which a new tag gets its name, comment and photos. What the user types goes
 * straight into the draft in the store and is read back from there, so the only local state is
 * whether the lower part is unfolded. Saving is left to the parent through `onSave`, and the
 * parent says by `isSending` when the fields must rest. Going back sets the step to 1 and asks the
 * map to return to the tag's place.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import SimpleLineIcons from '@expo/vector-icons/SimpleLineIcons';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../components/Button';
import { SheetPress } from '../../components/SheetPress';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { navigate } from '../../resources/navigation';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { TagPhoto } from '../records';
import { changeNewTag, setAnimateToNewTagPosition, setTagCreationStep } from '../setters';
import { forgetPhotos } from './draft';
import { PhotoStrip, usePhotoSide } from './PhotoStrip';
import { SheetField } from './SheetField';

/** A place as text. The last digits are cut off instead of rounded. */
export const placeText = (latitude?: number | '', longitude?: number | '') =>
  latitude && longitude
    ? [latitude, longitude].map(degrees => String(degrees).slice(0, 7)).join(', ')
    : '';

/**
 * The tile for adding a photo is passed as a child of the strip, so it stands before the photos
 * and scrolls along with them.
 */
const Photos = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const images = useAppSelector(state => state.tagReducer.newTag?.images) ?? [];
  // The same side as the photos get in the strip, which keeps the tile in line with them.
  const side = usePhotoSide();
  // Photos are compared by identity, so `photo` must be the very object from the draft. The strip
  // hands back the objects it was given, which is why no id is needed.
  const remove = (photo: TagPhoto) => {
    forgetPhotos([photo]);
    dispatch(changeNewTag({ images: images.filter(other => other !== photo) }));
  };
  return (
    <PhotoStrip photos={images} onDelete={remove}>
      <SheetPress
        accessibilityLabel={t('licences.choosePhoto.title')}
        style={[styles.add, { width: side, height: side }]}
        onPress={() => navigate('PhotoGallery')}
      >
        <MaterialCommunityIcons name="camera-plus" size={40} color={colors.yelow} />
      </SheetPress>
    </PhotoStrip>
  );
};

/**
 * The part that is folded away at first. The place can't be edited here: `placeText` shows it with
 * at most seven characters per number, so 59.329323 reads 59.3293, and a minus takes one of the
 * seven.
 */
const More = ({ isSending }: { isSending: boolean }) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  // The fallback to an empty object lets this draw without a draft.
  const { latitude, longitude, description } =
    useAppSelector(state => state.tagReducer.newTag) ?? {};
  return (
    <>
      <View style={styles.place}>
        <MaterialCommunityIcons name="map-marker" size={26} color={colors.grey} />
        <Text style={styles.text}>{placeText(latitude, longitude)}</Text>
      </View>
      <SheetField
        placeholder={t('newTag.tagComment')}
        value={description ?? ''}
        editable={!isSending}
        autoCorrect
        onChangeText={text => dispatch(changeNewTag({ description: text }))}
      />
      <Photos />
    </>
  );
};

type Props = { isSending: boolean; onSave: () => void };

/** The second step of a new tag: its name, comment and photos. The place is settled by now. */
export const DetailsStep = ({ isSending, onSave }: Props) => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const name = useAppSelector(state => state.tagReducer.newTag?.name);
  const hasPhotos = useAppSelector(state => Boolean(state.tagReducer.newTag?.images?.length));
  // The photos count only for the first draw: a draft that already has some starts unfolded, so
  // that they are seen. Later it is the button alone that folds and unfolds, and deleting the last
  // photo doesn't close the part under the user's finger.
  const [isExpanded, setExpanded] = useState(hasPhotos);
  const more = t(isExpanded ? 'button.showLess' : 'button.showMore');
  const back = () => {
    dispatch(setTagCreationStep(1));
    // In the first step the tag's place is the middle of the map, which may have been moved since.
    dispatch(setAnimateToNewTagPosition(true));
  };
  // `waiting` stops presses on the fields, but a field that already has the focus could still take
  // keys. That is why `editable` is switched off too.
  return (
    <>
      <View style={[styles.fields, isSending && styles.waiting]}>
        <SheetField
          placeholder={t('newTag.tagLabel')}
          value={name ?? ''}
          maxLength={14}
          editable={!isSending}
          autoCapitalize="sentences"
          onChangeText={text => dispatch(changeNewTag({ name: text }))}
        />
        <SheetPress
          accessibilityLabel={more}
          aria-expanded={isExpanded}
          style={styles.more}
          onPress={() => setExpanded(!isExpanded)}
        >
          <Text style={styles.text}>{more}</Text>
          <SimpleLineIcons
            name={isExpanded ? 'arrow-up' : 'arrow-down'}
            size={18}
            color={colors.grey}
          />
        </SheetPress>
        {isExpanded && <More isSending={isSending} />}
      </View>
      <Button isGestureTouchable loading={isSending} onPress={onSave}>
        {t('button.save')}
      </Button>
      <Button
        isGestureTouchable
        disabled={isSending}
        style={{ backgroundColor: colors.white }}
        textStyle={{ color: colors.brown }}
        onPress={back}
      >
        {t('button.back')}
      </Button>
    </>
  );
};

const styles = StyleSheet.create({
  fields: { gap: 10 },
  waiting: { opacity: 0.6, pointerEvents: 'none' },
  more: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: 16,
  },
  place: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 48,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: colors.white,
  },
  text: { fontSize: 17, color: colors.brown },
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: colors.white,
  },
});
