import { Linking } from 'react-native';
import { showAlert } from '../platform/alert';
import { share } from '../platform/share';
import { i18n, type TextKey } from '../resources/i18n';
import { type MainParams, navigate } from '../resources/navigation';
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

/**
 * One address, or several with commas between. They may hold "?" or "&", which would begin a subject or
 * a text of its own.
 */
const mailAddress = (addresses: string) => {
  const encoded = addresses
    .split(/,\s*/)
    .map(address => encodeURIComponent(address).replace('%40', '@'));
  return `mailto:${encoded.join(',')}`;
};

/** Tried, not asked about: Android tells nobody beforehand which apps could take it. */
const openOrTell = (address: string, missing: TextKey) =>
  Linking.openURL(address).catch(() =>
    showFailure(missing, { title: 'contacts.error', lasts: 2500 }),
  );

const open = (address: string) => Linking.openURL(address).catch(() => undefined);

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
  // The address may have come in a chat: others lead into the phone's apps and files.
  if (link.type === 'url') return /^https?:\/\//i.test(link.value) && open(link.value);
  if (link.type === 'mail') return openOrTell(mailAddress(link.value), 'contacts.cantMail');
  if (link.type === 'phone') return openOrTell(phoneAddress(link.value), 'contacts.cantCall');
  if (link.type === 'share') return shareText(link);
  navigate(link.value as keyof MainParams);
};
