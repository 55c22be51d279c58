import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { BgVideo } from '../../components/BgVideo';
import type { AuthParams } from '../../resources/navigation';
import { Login } from '../components/Login';
import { PasswordUpdated } from '../components/PasswordUpdated';
import { SignInUpHeader } from '../components/SignInUpHeader';
import { Welcome } from '../components/Welcome';
import { type LayerVariant, layerVariant } from '../layerVariant';

const LoginScreen = () => {
  const { params } = useRoute<RouteProp<AuthParams, 'LoginScreen'>>();
  const [layer, setLayer] = useState<LayerVariant>(layerVariant.welcome);
  const [isUpdatedVisible, setUpdatedVisible] = useState(false);

  useEffect(() => {
    if (params?.login) setLayer(layerVariant.login);
    if (params?.passwordWasReset) setUpdatedVisible(true);
  }, [params]);

  const signIn = () => {
    setUpdatedVisible(false);
    setLayer(layerVariant.login);
  };

  const Layer = layer === layerVariant.login ? Login : Welcome;
  return (
    <BgVideo>
      <SignInUpHeader />
      <PasswordUpdated isVisible={isUpdatedVisible} onSignIn={signIn} />
      <Layer onSwitch={setLayer} />
    </BgVideo>
  );
};

export default LoginScreen;
