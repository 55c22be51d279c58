import { useNavigation } from '@react-navigation/native';
import { permissions } from '../../platform/permissions';
import { useAppDispatch } from '../../store/hooks';
import { setNextIntro } from '../setters';
import { IntroCard } from './IntroCard';

const Intro1 = () => {
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const askForLocation = async () => {
    await permissions.request('location');
    dispatch(setNextIntro('IntroActivity'));
    navigation.navigate('IntroActivity');
  };
  return (
    <IntroCard title="intro.1.title" message="intro.1.popupMessage" onContinue={askForLocation} />
  );
};

export default Intro1;
