/*
 * Draws the panel's body below the header. `sectionsOf` decides from the entry which section names
 * apply and in what order, and a lookup table turns each name into the component that draws it,
 * which gets the entry as its only prop.
 */
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import type { HunterData } from '../../tracking/records';
import { Climate } from './Climate';
import { DeviceButtons } from './DeviceButtons';
import { type SectionName, sectionsOf } from './entry';
import { HunterQuickMenu } from './HunterQuickMenu';
import { ContactLinks, ProfileLink, SettingsLink } from './links';
import { SharingSwitch } from './SharingSwitch';
import { TrailSettings } from './TrailSettings';

export type SectionProps = { entry: HunterData };

/**
 * The record type makes the compiler demand a component for every name in entry.ts. The order here
 * has no effect, since `sectionsOf` sets it.
 */
const contents: Record<SectionName, ComponentType<SectionProps>> = {
  contact: ContactLinks,
  buttons: DeviceButtons,
  sharing: SharingSwitch,
  climate: Climate,
  commands: HunterQuickMenu,
  profile: ProfileLink,
  settings: SettingsLink,
  trail: TrailSettings,
};

/** What can be seen and done below the header. */
export const Sections = ({ entry }: SectionProps) => (
  <View style={styles.list}>
    {sectionsOf(entry).map(name => {
      const Content = contents[name];
      return <Content key={name} entry={entry} />;
    })}
  </View>
);

const styles = StyleSheet.create({ list: { gap: 12, paddingTop: 22, paddingHorizontal: 14 } });
