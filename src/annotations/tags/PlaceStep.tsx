/*
 * Lets the user set the tag's place by typing coordinates, as an alternative to moving the map.
 * Typed text is kept apart from the draft until it is valid and typing pauses, the field loses
 * focus or "Next" is pressed. Only then does it go to the store, and the map is asked to follow. A
 * change of the draft's place that didn't come from typing throws the typed text away.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../components/Button';
import { FieldError } from '../../components/form/FormField';
import { BottomPanelNewTagManager } from '../../map/managers';
import { platformName } from '../../platform/platformName';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import type { Point } from '../../resources/utils';
import { useFn, useOnChange } from '../../resources/utils/hooks';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { changeNewTag, setAnimateToNewTagPosition } from '../setters';
import { isSamePlace, settlePlace } from './draft';
import { SheetField } from './SheetField';

/** Six digits behind the point: a tenth of a metre. */
const asText = (degrees?: number | '') => (degrees ? String(Number(degrees.toFixed(6))) : '');

/**
 * `Number('')` is 0, which would turn an emptied field into a valid place. As NaN it is marked
 * wrong instead.
 */
const read = (text: string) => (text.trim() ? Number(text) : Number.NaN);

/**
 * Degrees to either side of zero; the limits themselves are allowed.
 */
const limits = { latitude: 90, longitude: 180 };

/** The map moves to the typed place when no key was pressed for this long. */
const TYPING_PAUSE_MS = 500;

/**
 * The tag's place as text that can be edited. Typing moves the map, and a map that is moved by hand
 * replaces the typed text.
 */
const useTypedPlace = () => {
  const dispatch = useAppDispatch();
  const { latitude, longitude } = useAppSelector(state => state.tagReducer.newTag) ?? {};
  // `undefined` means that a field wasn't touched and shows the draft's value. An empty string
  // means that the user emptied it.
  const [typed, setTyped] = useState<{ latitude?: string; longitude?: string }>({});
  // The last place that typing put into the draft, by which its return from the store is
  // recognised.
  const shownByMap = useRef<Point>(undefined);

  const now = { latitude: Number(latitude), longitude: Number(longitude) };
  const place = {
    latitude: typed.latitude === undefined ? now.latitude : read(typed.latitude),
    longitude: typed.longitude === undefined ? now.longitude : read(typed.longitude),
  };
  const isTyped = typed.latitude !== undefined || typed.longitude !== undefined;
  // Written as a negation because comparisons with NaN are false: text such as "abc" is thus
  // wrong, just like a latitude of 95.
  const isWrong = (name: keyof Point) => !(Math.abs(place[name]) <= limits[name]);
  const isValid = !isWrong('latitude') && !isWrong('longitude');

  // The place is noted before the dispatch, so that the change it causes is already known as our
  // own. `now` still holds the place before it, and the map is moved only if the two differ.
  const goThere = useFn(() => {
    if (!isTyped || !isValid) return;
    shownByMap.current = place;
    dispatch(changeNewTag(place));
    if (!isSamePlace(place, now)) dispatch(setAnimateToNewTagPosition(true));
  });
  // Each key press makes a new `typed`, which clears the running timer and starts another.
  useEffect(() => {
    if (typed.latitude === undefined && typed.longitude === undefined) return;
    const timer = setTimeout(goThere, TYPING_PAUSE_MS);
    return () => clearTimeout(timer);
  }, [typed, goThere]);

  // When the change is our own, the text stays as typed: "59.30" would otherwise turn into "59.3"
  // while the user is still writing.
  useOnChange(`${latitude} ${longitude}`, () => {
    if (!shownByMap.current || !isSamePlace(shownByMap.current, now)) setTyped({});
  });

  return {
    texts: {
      latitude: typed.latitude ?? asText(latitude),
      longitude: typed.longitude ?? asText(longitude),
    },
    type: (change: typeof typed) => setTyped({ ...typed, ...change }),
    isWrong,
    isValid,
    goThere,
  };
};

/** An iPhone's keyboard for numbers knows neither a minus nor, in some languages, a point. */
const keyboardType = platformName() === 'ios' ? 'numbers-and-punctuation' : 'numeric';

/** The first step of a new tag: the tag gets the place in the middle of the map. */
export const PlaceStep = () => {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { texts, type, isWrong, isValid, goThere } = useTypedPlace();
  // Doesn't wait for the typing pause: a place typed just before the press must be in the draft
  // before it is settled.
  const next = () => {
    goThere();
    dispatch(settlePlace());
  };
  return (
    <>
      <View>
        <View style={styles.row}>
          {(['latitude', 'longitude'] as const).map(name => (
            <SheetField
              key={name}
              boxStyle={{ flex: 1 }}
              placeholder={t(`newTag.${name}`)}
              keyboardType={keyboardType}
              value={texts[name]}
              isWrong={isWrong(name)}
              onChangeText={text => type({ [name]: text })}
              onBlur={goThere}
            />
          ))}
        </View>
        <FieldError>{isValid ? undefined : t('newTag.enterValidCoordinates')}</FieldError>
      </View>
      <View style={styles.row}>
        <View style={{ flex: 1 }}>
          <Button
            isGestureTouchable
            style={{ backgroundColor: colors.white }}
            textStyle={{ color: colors.brown }}
            onPress={BottomPanelNewTagManager.close}
          >
            {t('button.cancel')}
          </Button>
        </View>
        <View style={{ flex: 1 }}>
          <Button isGestureTouchable disabled={!isValid} onPress={next}>
            {t('button.next')}
          </Button>
        </View>
      </View>
    </>
  );
};

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 10 } });
