import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { BackButton } from '../components/BackButton';
import { ChatContainer } from '../components/ChatContainer';
import { ChatHeader } from '../components/ChatHeader';
import { CustomSafeAreaView } from '../components/CustomSafeAreaView';
import { Text } from '../components/Text';
import { colors } from '../resources/colors';

/** Stands where a screen is still to come; it always leads on to the map or back. */
export const NotHereYet = () => {
  const navigation = useNavigation();
  const leave = () => {
    if (navigation.canGoBack()) navigation.goBack();
    else navigation.reset({ index: 0, routes: [{ name: 'RootNavigator' }] });
  };
  return (
    <CustomSafeAreaView style={{ backgroundColor: colors.brown }}>
      <ChatHeader renderLeft={<BackButton onPress={leave} />} />
      <ChatContainer>
        <View style={styles.centre}>
          <Text style={styles.text}>This page is not here yet.</Text>
        </View>
      </ChatContainer>
    </CustomSafeAreaView>
  );
};

const styles = StyleSheet.create({
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 18, color: colors.brown },
});
