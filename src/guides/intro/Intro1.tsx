import { IntroCard } from './IntroCard';
import { useLocationStep } from './useLocationStep';

const Intro1 = () => (
  <IntroCard title="intro.1.title" message="intro.1.popupMessage" onContinue={useLocationStep()} />
);

export default Intro1;
