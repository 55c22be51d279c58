import { memo } from 'react';
import { pressTag } from '../../map/presses';
import { useFn } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { TagRecord } from '../records';
import { filteredTags$ } from '../selectors';
import { TagMarker } from './TagMarker';

/**
 * The place among the markers that cover each other: a stored tag lies above the user himself, but
 * below all others.
 */
const ORDER = { stored: 19, new: 21 };

type Props = { tag: TagRecord; onPress: (tag: TagRecord) => void };

/** Memoised by hand, so that a changed tag doesn't draw all others anew. */
const StoredTag = memo(({ tag, onPress }: Props) => {
  const { latitude, longitude, type, name } = tag;
  return (
    <TagMarker
      coordinate={{ latitude, longitude }}
      zIndex={ORDER.stored}
      {...{ type, name }}
      onPress={event => {
        event.stopPropagation();
        onPress(tag);
      }}
    />
  );
});

/** What the hunters have marked on their land. */
export const IndexTag = () => {
  const dispatch = useAppDispatch();
  const press = useFn((tag: TagRecord) => {
    dispatch(pressTag(tag));
  });
  return useAppSelector(filteredTags$).map(tag => (
    <StoredTag key={tag.id} tag={tag} onPress={press} />
  ));
};

/** The tag in the making, once its place is chosen. */
export const NewTagMarker = () => {
  const { latitude, longitude, type, name } =
    useAppSelector(state => state.tagReducer.newTag) ?? {};
  if (!latitude && !longitude) return null;
  return (
    <TagMarker
      coordinate={{ latitude: latitude || 0, longitude: longitude || 0 }}
      zIndex={ORDER.new}
      {...{ type, name }}
    />
  );
};
