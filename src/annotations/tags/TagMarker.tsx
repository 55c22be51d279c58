import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { Marker, type MarkerProps, useMarkerPicture } from '../../platform/map';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { isNumeric } from '../../resources/utils/numbers';
import { useAppSelector } from '../../store/hooks';
import { textOfType } from '../tagTypes';
import { PinHead, pinHeight, TIP } from './PinHead';

/** A tag's picture is copied into the map soon, for nothing in a tag moves once it is laid out. */
const SETTLING_MS = 100;

/** Points above a pin: room for two lines. */
const LABEL_HEIGHT = 32;

type Props = Pick<MarkerProps, 'coordinate' | 'zIndex' | 'onPress'> & {
  type?: string;
  name?: string;
};

/**
 * A pin whose tip stands on the tag's place. Above the pin stands the tag's name, if the user wants
 * names.
 */
export const TagMarker = ({ type, name = '', ...marker }: Props) => {
  const { t } = useTranslation();
  const size = useAppSelector(({ settingsReducer }) => settingsReducer.markersSize.tag);
  const isLabelled = useAppSelector(({ settingsReducer }) => settingsReducer.markerLabel.tag);
  const label = isLabelled && !isNumeric(name) ? name : '';
  const above = label ? LABEL_HEIGHT : 0;
  const height = above + pinHeight(size);
  const tip = above + size * TIP;
  const { onLoad, ...picture } = useMarkerPicture(
    [type, name, size, label].join(),
    false,
    SETTLING_MS,
  );
  return (
    <Marker
      anchor={{ x: 0.5, y: tip / height }}
      centerOffset={{ x: 0, y: height / 2 - tip }}
      accessibilityLabel={name || t(textOfType(type))}
      {...marker}
      {...picture}
    >
      <View style={{ alignItems: 'center' }} onLayout={onLoad}>
        {label !== '' && (
          <View style={styles.space}>
            <Text numberOfLines={2} style={styles.label}>
              {label}
            </Text>
          </View>
        )}
        <PinHead type={type} name={name} size={size} />
      </View>
    </Marker>
  );
};

const styles = StyleSheet.create({
  space: { height: LABEL_HEIGHT, justifyContent: 'flex-end' },
  label: {
    maxWidth: 78,
    paddingHorizontal: 4,
    paddingVertical: 1,
    marginBottom: 2,
    borderRadius: 5,
    overflow: 'hidden',
    textAlign: 'center',
    fontFamily: 'Roboto-Medium',
    fontSize: 11,
    lineHeight: 13,
    color: colors.black,
    backgroundColor: colors.white,
  },
});
