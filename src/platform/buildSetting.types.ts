import type { SettingName } from '../../app.config';

export type BuildSettingReader = {
  /** The value that the build was given, or "". */
  buildSetting: (name: SettingName) => string;
  /** Where the app itself is served from, ending with "/"; "" on a phone. */
  ownAddress: () => string;
};
