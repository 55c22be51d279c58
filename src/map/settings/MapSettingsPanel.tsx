import type { Ref } from 'react';
import { useAppDispatch } from '../../store/hooks';
import { MapSheet } from '../MapSheet';
import type { PanelHandle } from '../managers';
import { setIsMapSettingsPanelOpen } from '../setters';
import { MapSettings } from './MapSettings';
import { MapTypeSelector } from './MapTypeSelector';

/** Points: the map types alone, and with the switches that hunters use most. */
const stops = [165, 460];

export const MapSettingsPanel = ({ innerRef }: { innerRef?: Ref<PanelHandle> }) => {
  const dispatch = useAppDispatch();
  return (
    <MapSheet
      innerRef={innerRef}
      stops={stops}
      onClose={() => dispatch(setIsMapSettingsPanelOpen(false))}
    >
      <MapTypeSelector />
      <MapSettings />
    </MapSheet>
  );
};
