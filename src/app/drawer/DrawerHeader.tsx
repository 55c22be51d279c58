import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { getUser } from '../../account/profileActions';
import { userData$ } from '../../account/selectors';
import { getImageSource } from '../../components/avatars';
import { Text } from '../../components/Text';
import { colors } from '../../resources/colors';
import { Picture } from '../../resources/images/Picture';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { DrawerBar } from './DrawerBar';

/** Without a connection the stored record goes on showing. */
const useFreshUser = () => {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(getUser()).catch(() => undefined);
  }, [dispatch]);
  return useAppSelector(userData$);
};

export const DrawerHeader = ({ onPress }: { onPress: () => void }) => {
  const user = useFreshUser();
  return (
    <DrawerBar style={styles.bar} onPress={onPress}>
      <View style={styles.circle}>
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
  bar: { minHeight: 80 },
  circle: {
    width: 55,
    height: 55,
    borderRadius: 30,
    backgroundColor: colors.white,
    boxShadow: '0 1.5px 6px rgba(64,61,57,0.2)',
  },
  picture: { width: '100%', height: '100%' },
  name: { flex: 1, fontFamily: 'Roboto-Medium', fontSize: 16, color: colors.brown },
});
