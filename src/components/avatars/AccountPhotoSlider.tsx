/*
 * Offers the pictures of `accountIcons` and hands the chosen one's name to `onPress`.
 */
import { IconSlider } from './IconSlider';
import { accountIcons } from './icons';

type Props = { onPress: (icon: string) => void };

export const AccountPhotoSlider = ({ onPress }: Props) => (
  <IconSlider icons={accountIcons} onPress={onPress} />
);
