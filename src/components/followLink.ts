import { Linking, Share } from 'react-native';
import { showAlert } from '../platform/alert';
import { i18n } from '../resources/i18n';
import { navigate } from '../resources/navigation';
import { showToast, toastConfigs } from './toast';

export type LinkType = 'screen' | 'url' | 'mail' | 'phone' | 'share';

type Link = {
  type: LinkType;
  value: string;
  title?: string;
  onShare?: (activityType: string) => void;
};

const open = (address: string) => Linking.openURL(address).catch(() => undefined);

const writeMail = async (address: string) => {
  const canWrite = await Linking.canOpenURL(`mailto:${address}`).catch(() => false);
  if (canWrite) return open(`mailto:${address}`);
  showToast({
    ...toastConfigs.error,
    title: i18n.t('contacts.error'),
    textBody: i18n.t('contacts.cantMail'),
  });
};

const share = async ({ value, title = '', onShare }: Link) => {
  try {
    const result = await Share.share({ title, message: value });
    // A browser tells no more than that it is done.
    if (result?.action !== Share.dismissedAction) onShare?.(result?.activityType ?? '');
  } catch (error) {
    const { name, message } = error as Error;
    // This is how a browser says that the sheet was dismissed.
    if (name !== 'AbortError') showAlert(message);
  }
};

export const followLink = (link: Link) => {
  if (link.type === 'url') return open(link.value);
  if (link.type === 'mail') return writeMail(link.value);
  if (link.type === 'phone') return open(`tel:${link.value}`);
  if (link.type === 'share') return share(link);
  navigate(link.value as never);
};
