import * as chat from './symbols/chat';
import * as devices from './symbols/devices';
import * as frame from './symbols/frame';
import * as logo from './symbols/logo';
import * as map from './symbols/map';
import { SplashLoader } from './symbols/SplashLoader';
import * as tags from './symbols/tags';
import * as vibration from './symbols/vibration';

/** Drawings in one colour. Pictures with colours of their own are in `pictures`. */
export const images = {
  ...frame,
  ...chat,
  ...devices,
  ...logo,
  ...map,
  ...tags,
  ...vibration,
  SplashLoader,
};
