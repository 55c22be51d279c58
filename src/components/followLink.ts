import { Linking } from 'react-native';
import { showAlert } from '../platform/alert';
import { share } from '../platform/share';
import { i18n } from '../resources/i18n';
import { navigate } from '../resources/navigation';
import { showFailure, showToast, toastConfigs } from './toast';

export type LinkType = 'screen' | 'url' | 'mail' | 'phone' | 'share';

type Link = {
  type: LinkType;
  value: string;
  title?: string;
  onShare?: (activityType: string) => void;
};

/** Spaces and brackets between the digits end the call on some phones. */
const phoneAddress = (number: string) =>
  `tel:${/^\D*\+/.test(number) ? '+' : ''}${number.replace(/\D/g, '')}`;

/** An address may hold "?" or "&", which would begin a subject or a text of its own. */
const mailAddress = (address: string) =>
  `mailto:${encodeURIComponent(address).replace('%40', '@')}`;

const open = (address: string) => Linking.openURL(address).catch(() => undefined);

/** Tried, not asked about: Android tells nobody beforehand which apps could write it. */
const writeMail = (address: string) =>
  Linking.openURL(mailAddress(address)).catch(() =>
    showFailure('contacts.cantMail', { title: 'contacts.error', lasts: 2500 }),
  );

const shareText = async ({ value, title = '', onShare }: Link) => {
  try {
    const { isShared, activityType } = await share({ title, message: value });
    if (activityType === 'clipboard')
      showToast({ ...toastConfigs.success, title: i18n.t('copied'), textBody: value });
    if (isShared) onShare?.(activityType);
  } catch (error) {
    showAlert((error as Error).message);
  }
};

export const followLink = (link: Link) => {
  if (link.type === 'url') return open(link.value);
  if (link.type === 'mail') return writeMail(link.value);
  if (link.type === 'phone') return open(phoneAddress(link.value));
  if (link.type === 'share') return shareText(link);
  navigate(link.value as never);
};
