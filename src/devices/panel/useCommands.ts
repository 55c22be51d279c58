import { useEffect, useRef, useState } from 'react';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import type { HunterData } from '../../tracking/records';
import { getAllCommands, getDevicesCombined } from '../actions';
import { commandDevice, type DeviceCommand } from '../commands';
import type { DeviceCommandRecord } from '../records';

type Setting = DeviceCommand['setting'];
type Values = Partial<Record<Setting, number>>;

/** The commands that a tracker's model offers, and how the tracker is set. */
export const useCommands = ({ id = 0, commands, data }: HunterData) => {
  const dispatch = useAppDispatch();
  const underWay = useRef(new Set<Setting>());
  // The chosen values, shown until the tracker has answered.
  const [chosen, setChosen] = useState<Values>({});

  const isListMissing = useAppSelector(
    ({ hunterInfoReducer }) => hunterInfoReducer.allCommands.length === 0,
  );
  useEffect(() => {
    if (isListMissing) dispatch(getAllCommands());
  }, [dispatch, isListMissing]);

  const optionsOf = (type: string) => commands.filter(({ command_type }) => command_type === type);

  /**
   * Sends a command. True when the tracker has taken it. While the last command for the same
   * setting is under way nothing is sent, except for vibrations: they change nothing, and each
   * press is meant.
   */
  const send = async (setting: Setting, value: number, option?: DeviceCommandRecord) => {
    if (setting !== 'vibration' && underWay.current.has(setting)) return false;
    underWay.current.add(setting);
    setChosen(others => ({ ...others, [setting]: value }));
    const sent = setting === 'vibration' && option ? option : value;
    const command = { id, setting, value: sent, command_id: option?.id };
    const isTaken = await dispatch(commandDevice(command));
    dispatch(
      logAction({
        activityId: activity.panelCommand,
        payload: JSON.stringify({ setting, value: sent }),
      }),
    );
    if (isTaken) dispatch(getDevicesCombined());
    underWay.current.delete(setting);
    setChosen(({ [setting]: _, ...others }) => others);
    return isTaken;
  };

  return {
    optionsOf,
    send,
    isSending: (setting: Setting) => setting in chosen,
    flashLight: chosen.flashlight ?? data?.flashlight ?? 0,
    updateInterval: chosen.update_interval ?? data?.update_interval,
  };
};

export type Commands = ReturnType<typeof useCommands>;
