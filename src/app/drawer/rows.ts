import { activity } from '../../api/activities';
import { images } from '../../resources/images';

export const rows = [
  {
    label: 'leftMenu.devices',
    icon: images.LogoWhite,
    screen: 'DevicesList',
    activityId: activity.drawerDevices,
  },
  {
    label: 'leftMenu.licences',
    icon: images.Licence,
    screen: 'Licences',
    activityId: activity.drawerLicences,
  },
  {
    label: 'leftMenu.subscriptions',
    icon: images.DataPlan,
    screen: 'Subscriptions',
    activityId: activity.drawerSubscriptions,
  },
  {
    label: 'leftMenu.help',
    icon: images.QuestionMark,
    screen: 'Help',
    activityId: activity.drawerHelp,
  },
] as const;

export type DrawerRowInfo = (typeof rows)[number];
