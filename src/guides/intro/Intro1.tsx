/*
 * Shows the card that asks for the location and shares its action as a hook, so that another
 * screen can take the same step.
 */
import { useNavigation } from '@react-navigation/native';
import { permissions } from '../../platform/permissions';
import { useAppDispatch } from '../../store/hooks';
import { setNextIntro } from '../setters';
import { IntroCard } from './IntroCard';

/** Asks for the location; whatever the answer, the introduction goes on. */
export const useLocationStep = () => {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  return async () => {
    await permissions.request('location');
    // Neither this nor the navigation runs if the request rejects; the caller has to catch that.
    dispatch(setNextIntro('IntroActivity'));
    navigation.navigate('IntroActivity');
  };
};

const Intro1 = () => (
  <IntroCard title="intro.1.title" message="intro.1.popupMessage" onContinue={useLocationStep()} />
);

export default Intro1;
