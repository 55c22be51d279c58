import dayjs, { type PluginFunc } from 'dayjs';
import 'dayjs/locale/da';
import 'dayjs/locale/de';
import greek from 'dayjs/locale/el';
import 'dayjs/locale/es';
import 'dayjs/locale/fi';
import 'dayjs/locale/fr';
import 'dayjs/locale/it';
import 'dayjs/locale/nb';
import 'dayjs/locale/pl';
import 'dayjs/locale/sv';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import relativeTime from 'dayjs/plugin/relativeTime';
import timezone from 'dayjs/plugin/timezone';
import utc from 'dayjs/plugin/utc';
import { languageObject } from './utils/languages';

const american = /^(\d+)\/(\d+)\/(\d+), (\d+):(\d+):(\d+)\s([AP])M$/;

/**
 * dayjs's time zone plugin writes a time as "1/31/2027, 3:04:05 PM" and reads it back, which a
 * phone's own `Date` can't do. Can go when the plugin does without that text.
 *
 * Our patch of the plugin is for iPhones, which take the "1" of "GMT+1" for one more minute. Can go with
 * https://github.com/facebook/hermes/issues/1601.
 */
const americanTimes: PluginFunc = (_options, Dayjs) => {
  const shape: { parse(config: { date?: unknown }): void } = Dayjs.prototype as never;
  const { parse } = shape;
  shape.parse = function (config) {
    const found = typeof config.date === 'string' && american.exec(config.date);
    if (!found) return parse.call(this, config);
    const [, month, day, year, hour, minute, second, half] = found;
    const hours = (Number(hour) % 12) + (half === 'P' ? 12 : 0);
    parse.call(this, { ...config, date: `${year}-${month}-${day} ${hours}:${minute}:${second}` });
  };
};

dayjs.extend(americanTimes);
dayjs.extend(utc);
dayjs.extend(timezone);
dayjs.extend(localizedFormat);
dayjs.extend(relativeTime);

// Greek clocks count to twelve, but this locale would write "AM" and "PM".
Object.assign(greek, { meridiem: (hour: number) => (hour < 12 ? 'π.μ.' : 'μ.μ.') });

/** The date library's name for a language's locale; English for a language that is not offered. */
export const requireLocale = (language: string) => {
  if (language === 'no') return 'nb';
  return languageObject.some(({ code }) => code === language) ? language : 'en';
};

export { dayjs };
