import { type PropsWithChildren, useEffect } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { getUser } from '../../account/actions';
import { userData$ } from '../../account/selectors';
import { getImageSource } from '../../components/avatars';
import { ShadowWrapper } from '../../components/ShadowWrapper';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { type TextKey, useTranslation } from '../../resources/i18n';
import type { images } from '../../resources/images';
import { Picture } from '../../resources/images/Picture';
import { useAppDispatch, useAppSelector } from '../../store/hooks';

type BarProps = PropsWithChildren<{ onPress: () => void; style?: StyleProp<ViewStyle> }>;

/** A bar that reaches in from the left edge and leads to a screen. */
const DrawerBar = ({ onPress, style, children }: BarProps) => (
  <ShadowWrapper containerViewStyle={styles.place} viewStyle={styles.corners}>
    <TouchableOpacity
      accessibilityRole="button"
      style={[styles.bar, styles.corners, style]}
      onPress={onPress}
    >
      {children}
    </TouchableOpacity>
  </ShadowWrapper>
);

type RowProps = { label: TextKey; icon: typeof images.Menu; onPress: () => void };

export const DrawerRow = ({ label, icon: Icon, onPress }: RowProps) => {
  const { t } = useTranslation();
  return (
    <DrawerBar onPress={onPress}>
      <View style={styles.badge}>
        <Icon width={18} height={18} color={colors.white} />
      </View>
      <Text style={styles.label}>{t(label)}</Text>
    </DrawerBar>
  );
};

/** Reads the user's record anew. Without a connection the stored one goes on showing. */
const useFreshUser = () => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(getUser());
  }, [dispatch]);
  return useAppSelector(userData$);
};

export const DrawerHeader = ({ onPress }: { onPress: () => void }) => {
  const user = useFreshUser();
  return (
    <DrawerBar style={styles.header} onPress={onPress}>
      <View style={styles.face}>
        <Picture
          source={getImageSource(user)}
          style={[styles.picture, { borderRadius: user.photo ? 30 : 0 }]}
        />
      </View>
      <Text numberOfLines={2} style={styles.name}>
        {user.name}
      </Text>
    </DrawerBar>
  );
};

const styles = StyleSheet.create({
  place: { marginBottom: 10, paddingRight: 20 },
  corners: { borderTopRightRadius: 10, borderBottomRightRadius: 10 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 15,
    minHeight: 52,
    paddingHorizontal: 20,
    backgroundColor: colors.white,
  },
  badge: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.yelow,
  },
  label: { flex: 1, fontSize: 16, color: colors.brown },
  header: { minHeight: 80 },
  face: {
    width: 55,
    height: 55,
    borderRadius: 30,
    backgroundColor: colors.white,
    boxShadow: '0 1.5px 6px rgba(64,61,57,0.2)',
  },
  picture: { width: '100%', height: '100%' },
  name: { flex: 1, fontFamily: 'Roboto-Medium', fontSize: 16, color: colors.brown },
});
