/*
 * Tells the user that a tracker has been added, shows it on a card and leads back to the device
 * list. The screen and the card both read the route parameters themselves, so the screen passes
 * nothing to the card. The photo parameter has two uses: the card's picture is made with it while
 * the screen is open, and the screen hands it to forgetPhoto when it goes.
 */
import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { ChatContainer } from '../../components/ChatContainer';
import { ChatHeader } from '../../components/ChatHeader';
import { CustomSafeAreaView } from '../../components/CustomSafeAreaView';
import { column } from '../../components/column';
import { BigButton } from '../../components/form/BigButton';
import { Text } from '../../components/Text';
import { Title, titleVariant } from '../../components/Title';
import { deviceImage } from '../../devices/components/deviceImage';
import { KALLO, VINTO } from '../../devices/models';
import { useRedrawMarkers } from '../../map/useRedrawMarkers';
import { colors } from '../../resources/colors';
import { useTranslation } from '../../resources/i18n';
import { useParams } from '../../resources/navigation';
import { useAppDispatch } from '../../store/hooks';
import { PictureCard } from '../components/PictureCard';
import { forgetPhoto } from '../orders/savedOrders';

const NewDevice = () => {
  const { t } = useTranslation();
  // A missing uniqueId becomes an empty text, so the card's line ends after the label and colon
  // instead of showing "undefined".
  const { name, uniqueId = '', icon, photo, isVehicle } = useParams<'DeviceAddingSuccessfull'>();
  // Without a name there is no card, while the ring, the texts and the button stay. This return
  // has to stay below the hooks, since React needs them to run in the same order on each render.
  if (name === undefined) return null;
  return (
    <PictureCard
      isRound
      source={deviceImage({ model: isVehicle ? KALLO : VINTO, icon, photo })}
      title={name}
      lines={[`${t('deviceList.imei')}: ${uniqueId}`]}
    />
  );
};

/** The tracker is one of the user's devices. */
const DeviceAddingSuccessfull = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  // The effect below does its work in its cleanup, so the photo is forgotten when the screen
  // unmounts or gets another photo, not when it opens.
  const { photo } = useParams<'DeviceAddingSuccessfull'>();
  useRedrawMarkers();
  // While the tracker was paid, the photo was kept for it.
  useEffect(() => () => forgetPhoto(photo), [photo]);

  const leave = () => {
    // Going back to the list with popTo takes the screens above it off the stack, so the back
    // gesture does not lead into the finished registration.
    navigation.dispatch(StackActions.popTo('DevicesList'));
    dispatch(logAction({ activityId: activity.deviceAdded }));
  };

  return (
    <CustomSafeAreaView style={{ backgroundColor: colors.brown }}>
      <ChatHeader bgFill renderRight={<View style={styles.slot} />}>
        <Title variant={titleVariant.h5} textAlign="center">
          {t('deviceList.title')}
        </Title>
      </ChatHeader>
      <ChatContainer style={{ paddingBottom: 0 }}>
        <ScrollView contentContainerStyle={styles.content}>
          <View style={styles.ring}>
            <MaterialCommunityIcons name="check" size={48} color={colors.green2} />
          </View>
          <View>
            <Text style={styles.title}>{t('deviceList.deviceAdded1')}</Text>
            <Text style={styles.title}>{t('deviceList.deviceAdded2')}</Text>
          </View>
          <NewDevice />
          <BigButton onPress={leave} textStyle={{ textTransform: 'uppercase' }}>
            {t('ok')}
          </BigButton>
        </ScrollView>
      </ChatContainer>
    </CustomSafeAreaView>
  );
};

/**
 * The radius of the ring is half its side, 88 / 2 = 44, which makes it a circle. Change both
 * together.
 */
const styles = StyleSheet.create({
  content: { ...column, padding: 24, gap: 22 },
  ring: {
    width: 88,
    height: 88,
    borderRadius: 44,
    borderWidth: 4,
    borderColor: colors.green2,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
  },
  // As high as the header of the screens before and after, which have a button there.
  slot: { height: 50 },
  title: { fontFamily: 'Roboto-Bold', fontSize: 22, textAlign: 'center', color: colors.brown },
});

export default DeviceAddingSuccessfull;
