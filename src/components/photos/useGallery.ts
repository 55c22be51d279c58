import { navigate, useTaker } from '../../resources/navigation';

/** Opens the phone's photos, to pick one for this screen. */
export const useGallery = () => {
  const linkScreen = useTaker('photo');
  return () => navigate('GalleryCropper', { linkScreen });
};
