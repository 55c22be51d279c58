/*
 * Runs the quick commands of a tracker from a row of buttons. A press opens a list of choices,
 * starts a phone call, opens the signal dialog or tells which devices know the command. While
 * choices are open the row is drawn twice, once in the panel and once in a modal at the same
 * screen position, and both copies share the same state and press handler.
 */
import { useRef, useState } from 'react';
import { View, type ViewInstance } from 'react-native';
import { activity } from '../../api/activities';
import { logAction } from '../../api/log';
import { AppModal } from '../../components/AppModal';
import { followLink } from '../../components/followLink';
import { showFailure, ToastHost } from '../../components/toast';
import { useTranslation } from '../../resources/i18n';
import { useAppDispatch } from '../../store/hooks';
import type { Step } from '../../store/types';
import { Choices } from './Choices';
import { SendSignal, SupportedDevices } from './dialogs';
import { type MenuItem, MenuRow, menuItems } from './MenuRow';
import type { SectionProps } from './Sections';
import { type Commands, useCommands } from './useCommands';

const noPhone = 'deviceAttributes.message.noPhone';

/**
 * The details go into the log as JSON text.
 */
const logCommand = (details: object) =>
  logAction({ activityId: activity.panelCommand, payload: JSON.stringify(details) });

/** Calls the collar by phone, so that the dog's surroundings can be heard. */
const call =
  (phone?: string): Step =>
  dispatch => {
    if (phone) followLink({ type: 'phone', value: phone });
    else showFailure(`${noPhone}.message`, { title: `${noPhone}.title`, lasts: 2500 });
    // Logged with or without a number. `JSON.stringify` leaves out an undefined value, so a
    // missing phone gives only the setting.
    dispatch(logCommand({ setting: 'call', value: phone }));
  };

/** What the menu shows below its buttons: the interval and the light that are set now. */
const useStates = ({ optionsOf, flashLight, updateInterval }: Commands, hours?: number) => {
  const { t } = useTranslation();
  // The position in this list is the tracker's flashlight number: 0 shows nothing, 1 the word for
  // on, 4 "SOS".
  const lights = ['', t('deviceAttributes.attr.on'), '0.4', '0.8', 'SOS'];
  const interval = optionsOf('update_interval').find(
    ({ value }) => Number(value) === updateInterval,
  );
  // The hours are added only to intervals below 11: with 12 hours, an interval of 10 gets ", 12"
  // and the hour sign, an interval of 11 gets nothing. Missing or zero hours add nothing either.
  const lasts = hours && Number(updateInterval) < 11 ? `, ${hours}${t('hourShort')}` : '';
  return {
    update_interval: interval?.label && interval.label + lasts,
    flashlight: lights[flashLight],
  };
};

/** The commands that a hunter needs while his dog is out. */
export const HunterQuickMenu = ({ entry }: SectionProps) => {
  const { model, phone, data } = entry;
  const dispatch = useAppDispatch();
  const { t } = useTranslation();
  const commands = useCommands(entry);
  const states = useStates(commands, data?.duration);
  const [open, setOpen] = useState<MenuItem>();
  const [isSignalling, setSignalling] = useState(false);
  const [missing, setMissing] = useState<MenuItem>();

  /**
   * Where the menu is on the screen. The choices open in a layer of their own, which shows the menu
   * at the same place.
   */
  const row = useRef<ViewInstance>(null);
  const [place, setPlace] = useState({ left: 0, top: 0, width: 0 });
  // The choices open only after the row has been measured; opened earlier, the copy in the modal
  // would first appear at the old place.
  const show = (item: MenuItem) =>
    row.current?.measureInWindow((left, top, width) => {
      setPlace({ left, top, width });
      setOpen(item);
    });

  // An item with choices opens at its first press, whatever the model, and pressing another such
  // item switches to it. Only a press on the open item, or on one without choices, gets past the
  // first return: it closes the layer, and then the model is checked. The signal also needs its
  // option of value 1, or the same dialog appears.
  const press = (item: MenuItem) => {
    const { models } = menuItems[item];
    const canDoIt = models.includes(model ?? '');
    const hasChoices = 'hasChoices' in menuItems[item];
    if (hasChoices && item !== open) return show(item);
    setOpen(undefined);
    if (!canDoIt || (item === 'signal' && !soundOn)) return setMissing(item);
    if (item === 'call') dispatch(call(phone));
    if (item === 'signal') setSignalling(true);
  };
  // Declared after `press`, which may use it because it runs only once the render is complete.
  const soundOn = commands.optionsOf('signal_dog').find(({ value }) => Number(value) === 1);
  const sendSignal = () => {
    // The press is logged here, the command that comes of it by `send`.
    dispatch(logCommand({ setting: 'signal_dog' }));
    return commands.send('signal_dog', 1, soundOn);
  };
  const menu = { model, states, onPress: press };

  return (
    <View ref={row}>
      <MenuRow {...menu} />
      <AppModal
        label={open ? t(menuItems[open].label) : ''}
        isVisible={open !== undefined}
        onClose={() => setOpen(undefined)}
      >
        <View style={[{ position: 'absolute' }, place]}>
          <MenuRow {...menu} open={open} choices={<Choices of={open} commands={commands} />} />
        </View>
        <ToastHost />
      </AppModal>
      {isSignalling && (
        <SendSignal
          isSending={commands.isSending('signal_dog')}
          onSendSignal={sendSignal}
          onClosePress={() => setSignalling(false)}
        />
      )}
      {missing && (
        <SupportedDevices
          whatDevices={menuItems[missing].models.length === 1 ? 'Vinto' : 'VintoSemli'}
          onClosePress={() => setMissing(undefined)}
        />
      )}
    </View>
  );
};
