const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins');
const { mkdirSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');

const excludes = ['root', 'file', 'database', 'sharedpref', 'external']
  .map(domain => `<exclude domain="${domain}" path="."/>`)
  .join('');

const rules = `<data-extraction-rules><cloud-backup>${excludes}</cloud-backup><device-transfer>${excludes}</device-transfer></data-extraction-rules>`;

const writeRules = config =>
  withDangerousMod(config, [
    'android',
    project => {
      const folder = join(project.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      mkdirSync(folder, { recursive: true });
      writeFileSync(join(folder, 'data_extraction_rules.xml'), rules);
      return project;
    },
  ]);

/**
 * A new Android phone takes nothing over from the old one: the id by which the realtime server knows a phone,
 * and the session under which it tracks, belong to one phone only. The rest comes from the backend. Switching
 * backups off is not enough, as phones also copy from one to the other.
 */
module.exports = config =>
  withAndroidManifest(writeRules(config), project => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults);
    application.$['android:dataExtractionRules'] = '@xml/data_extraction_rules';
    return project;
  });
