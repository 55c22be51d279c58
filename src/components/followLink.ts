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
  /** Subject of a mail, which the user may still change. */
  subject?: string;
  text?: string;
  /** The text to show when the page can't be opened; mostly there is none. */
  missing?: TextKey;
  onShare?: (activityType: string) => void;
};

/** A phone number as a link, without spaces and brackets: they end the number on some phones. */
const phoneAddress = (number: string) =>
  `tel:${/^\D*\+/.test(number) ? '+' : ''}${number.replace(/\D/g, '')}`;

/**
 * One or more mail addresses as a link. They are encoded, as "?" or "&" would begin a subject or a
 * text. "+" stays: it needs no encoding, and some mail apps show "%2B" as it is written.
 */
const mailAddress = (addresses: string) => {
  const encoded = addresses
    .split(/,\s*/)
    .map(address => encodeURIComponent(address).replace('%40', '@').replaceAll('%2B', '+'));
  return `mailto:${encoded.join(',')}`;
};

/** Opens an address without asking first whether an app can: Android doesn't tell. */
const openOrTell = (address: string, missing: TextKey) =>
  Linking.openURL(address).catch(() =>
    showFailure(missing, { title: 'contacts.error', lasts: 2500 }),
  );

const mail = ({ value, subject, text }: Link) => {
  const parts = { subject, body: text };
  const query = Object.entries(parts)
    .flatMap(([name, part]) => (part ? `${name}=${encodeURIComponent(part)}` : []))
    .join('&');
  return openOrTell(mailAddress(value) + (query && `?${query}`), 'contacts.cantMail');
};

/**
 * Opens only web pages: the address may have come in a chat, and other schemes lead into the
 * phone's apps and files.
 */
const openPage = async ({ value, missing }: Link) => {
  const isOpened =
    /^https?:\/\//i.test(value) &&
    (await Linking.openURL(value).then(
      () => true,
      () => false,
    ));
  if (!isOpened && missing) showFailure(missing, { title: 'contacts.error', lasts: 2500 });
};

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
  if (link.type === 'url') return openPage(link);
  if (link.type === 'mail') return mail(link);
  if (link.type === 'phone') return openOrTell(phoneAddress(link.value), 'contacts.cantCall');
  if (link.type === 'share') return shareText(link);
  navigate(link.value as keyof MainParams);
};
