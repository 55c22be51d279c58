import { BackgroundGeolocationListener } from '../tracking/BackgroundGeolocationListener';
import { Sockets } from '../tracking/Sockets';

/** Runs only while somebody is signed in. */
export const SignedInServices = () => (
  <>
    <Sockets />
    <BackgroundGeolocationListener />
  </>
);
