import type { Ref } from 'react';
import { useAppDispatch } from '../../store/hooks';
import { MapSheet } from '../MapSheet';
import type { PanelHandle } from '../managers';
import { setIsMapSettingsPanelOpen } from '../setters';
import { MapSettings } from './MapSettings';
import { MapTypeSelector } from './MapTypeSelector';

/**
 * Heights of the panel in points: the map types alone, with the most used switches, and everything.
 */
const stops = [165, 460, 640];

const MapSettingsPanel = ({ innerRef }: { innerRef?: Ref<PanelHandle> }) => {
  const dispatch = useAppDispatch();
  return (
    <MapSheet
      innerRef={innerRef}
      stops={stops}
      isPulledByHandle
      onClose={() => dispatch(setIsMapSettingsPanelOpen(false))}
    >
      <MapTypeSelector />
      <MapSettings />
    </MapSheet>
  );
};

export default MapSettingsPanel;
