import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import type { HunterData } from '../../tracking/records';
import { DOVRA, isVehicle } from '../models';
import { Climate } from './Climate';
import { Contact } from './Contact';
import { Deeds } from './Deeds';
import { isPerson, mayChange } from './entry';
import { HunterQuickMenu } from './HunterQuickMenu';
import { ProfileLink, SettingsLink } from './links';
import { SharingSwitch } from './SharingSwitch';
import { TrailSettings } from './TrailSettings';

export type SectionProps = { entry: HunterData };

type Section = {
  Content: ComponentType<SectionProps>;
  isFor: (entry: HunterData) => boolean;
};

const hasSettings = (entry: HunterData) => mayChange(entry) && entry.model !== DOVRA;

/** From top to bottom. */
export const sections: Record<string, Section> = {
  contact: { Content: Contact, isFor: ({ user_id, isMy }) => Boolean(user_id && !isMy) },
  deeds: { Content: Deeds, isFor: entry => mayChange(entry) || Boolean(entry.isMy) },
  sharing: { Content: SharingSwitch, isFor: ({ isMy }) => Boolean(isMy) },
  climate: { Content: Climate, isFor: isVehicle },
  commands: { Content: HunterQuickMenu, isFor: entry => hasSettings(entry) && !isVehicle(entry) },
  profile: { Content: ProfileLink, isFor: ({ user_id }) => !user_id },
  settings: { Content: SettingsLink, isFor: hasSettings },
  trail: { Content: TrailSettings, isFor: entry => isPerson(entry) || !mayChange(entry) },
};

/** What can be seen and done below the header. */
export const Sections = ({ entry }: SectionProps) => (
  <View style={styles.list}>
    {Object.entries(sections).map(
      ([name, { Content, isFor }]) => isFor(entry) && <Content key={name} entry={entry} />,
    )}
  </View>
);

const styles = StyleSheet.create({ list: { gap: 12, paddingTop: 22, paddingHorizontal: 14 } });
