/*
 * Asks for the motion permission on an introduction card, then starts the background location for
 * the current user and moves on to Intro3.
 */
import { useNavigation } from '@react-navigation/native';
import { permissions } from '../../platform/permissions';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { startBackgroundLocation } from '../../tracking/backgroundLocation';
import { setNextIntro } from '../setters';
import { IntroCard } from './IntroCard';

const IntroActivity = () => {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const user = useAppSelector(({ userReducer }) => userReducer.data);
  const askForMotion = async () => {
    await permissions.request('motion');
    // The answer is not read, so a refusal that resolves leads on as well; a rejection stops here,
    // before anything is started or stored.
    dispatch(startBackgroundLocation({ user }));
    dispatch(setNextIntro('Intro3'));
    navigation.navigate('Intro3');
  };
  return (
    <IntroCard
      title="intro.activity.title"
      message="intro.activity.popupMessage"
      onContinue={askForMotion}
    />
  );
};

export default IntroActivity;
