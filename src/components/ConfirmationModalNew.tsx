import {
  Component,
  type ComponentProps,
  createRef,
  Fragment,
  type PropsWithChildren,
  type ReactNode,
} from 'react';
import { View } from 'react-native';
import { followsFormerUser } from '../api/formerUser';
import { ClosingShade } from './ClosingShade';
import { ConfirmationModal } from './ConfirmationModal';

export type ConfirmationOptions = Omit<
  ComponentProps<typeof ConfirmationModal>,
  'isVisible' | 'children' | 'onConfirm'
> & {
  content?: ReactNode;
  /** Called at a yes; missing where the dialog only tells something. */
  onConfirm?: () => void;
  /**
   * Called when the dialog closes without an answer: by the backdrop, the back key or another
   * dialog.
   */
  onDismissed?: () => void;
};

type State = { visible: boolean; options?: ConfirmationOptions; turn: number };

/** The app's one confirmation dialog, opened from anywhere. */
export class ConfirmationModalNew extends Component<object, State> {
  static instance = createRef<ConfirmationModalNew>();

  static show = (options: ConfirmationOptions) =>
    followsFormerUser()
      ? options.onDismissed?.()
      : ConfirmationModalNew.instance.current?.open(options);

  static hide = () => ConfirmationModalNew.instance.current?.close();

  state: State = { visible: false, turn: 0 };

  open = (options: ConfirmationOptions) => {
    this.state.options?.onDismissed?.();
    this.setState(({ turn }) => ({ visible: true, options, turn: turn + 1 }));
  };

  close = () => this.setState({ visible: false, options: undefined });

  dismiss = () => {
    const { options } = this.state;
    this.close();
    options?.onDismissed?.();
  };

  /**
   * Runs `onConfirm` and closes the dialog, unless `onConfirm` has opened another one in its place.
   */
  confirm = () => {
    const { options, turn } = this.state;
    options?.onConfirm?.();
    this.setState(now =>
      now.turn === turn ? { ...now, visible: false, options: undefined } : now,
    );
  };

  render() {
    const { visible, options, turn } = this.state;
    if (!visible || !options) return turn > 0 && <ClosingShade key={turn} />;
    const { content, onDismissed: _, ...rest } = options;
    return (
      <ConfirmationModal
        onBackButtonPress={this.dismiss}
        onBackdropPress={this.dismiss}
        {...rest}
        isVisible
        onConfirm={this.confirm}
      >
        <Fragment key={turn}>{content}</Fragment>
      </ConfirmationModal>
    );
  }
}

type Question = Omit<ConfirmationOptions, 'onConfirm' | 'onCancel' | 'onDismissed'>;

/** Asks the user a question. Gives true for a yes; closing the dialog without an answer is a no. */
export const ask = (question: Question) =>
  new Promise<boolean>(resolve => {
    const onDismissed = () => resolve(false);
    const onCancel = () => {
      ConfirmationModalNew.hide();
      resolve(false);
    };
    ConfirmationModalNew.show({
      ...question,
      onConfirm: () => resolve(true),
      onCancel,
      onDismissed,
    });
  });

/** Holds the confirmation dialog. Mounted once, around all of the app's content. */
export const ConfirmationModalRoot = ({ children }: PropsWithChildren) => (
  <View style={{ flex: 1 }}>
    {children}
    <ConfirmationModalNew ref={ConfirmationModalNew.instance} />
  </View>
);
