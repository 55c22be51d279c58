/**
 * Builds the flat list of commands for the tracker models. Helpers make the entries, which are
 * grouped by model, then joined and given their model's name. Ids count up from 501 in that order,
 * so a command inserted in the middle shifts the ids of those after it.
 */
type Command = { command_type: string; value: string | number; label?: string };

const entries = (command_type: string, values: (string | number)[]): Command[] =>
  values.map(value => ({ command_type, value }));

/**
 * 30 becomes `30s` and 300 becomes `5min`; from 60 on, values should be whole minutes to read
 * well.
 */
const seconds = (value: number) => (value < 60 ? `${value}s` : `${value / 60}min`);

const intervals = (values: number[]): Command[] =>
  values.map(value => ({
    command_type: 'update_interval',
    value: String(value),
    label: seconds(value),
  }));

/**
 * The value sent is the label's position, from 0 for Off to 4 for SOS, so the order matters.
 */
const lights: Command[] = ['Off', 'On', '0.4', '0.8', 'SOS'].map((label, value) => ({
  command_type: 'flashlight_extended',
  value,
  label,
}));

const barking = [...entries('bark_detector', [0, 1]), ...entries('bark_sensitivity', [5])];
const reboot = entries('reboot', [0]);
const tracking = entries('speed_tracking', [0, 1]);

const byModel: Record<string, Command[]> = {
  'Korvalun Vinto': [
    ...lights,
    ...entries('signal_dog', [0, 1]),
    ...intervals([5, 10, 30, 60, 300]),
    ...entries('vibration', ['accent', 'heartbeat', 'alert', 'rapid', 'stacatto', 'quick']),
    ...tracking,
    ...barking,
    ...reboot,
  ],
  'Korvalun Semli Pro 4G': [...intervals([5, 10, 30, 60, 300]), ...tracking, ...barking, ...reboot],
  'Korvalun Kallo': [...intervals([10, 30, 60, 300]), ...reboot],
};

/** What each tracker model can be told to do. */
export const commands = Object.entries(byModel)
  .flatMap(([model_name, list]) => list.map(command => ({ ...command, model_name })))
  .map((command, index) => ({ id: 501 + index, ...command }));
