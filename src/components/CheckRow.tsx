import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';
import { colors } from '../resources/colors';
import { band, LabelWithHint } from './SettingBand';
import { ShadowWrapper } from './ShadowWrapper';
import { Switcher } from './Switcher';

type Props = ComponentProps<typeof LabelWithHint> & {
  label: string;
  isDone: boolean;
  /** The state of the switch. A finished item has no switch. */
  isOn?: boolean;
  /** True until the backend has answered. */
  isSent?: boolean;
  onSwitch: () => Promise<unknown>;
};

/** One item of a check list: a green mark when it is done, else the switch that does it. */
export const CheckRow = ({ label, isDone, isOn, isSent, onSwitch, ...hint }: Props) => (
  <ShadowWrapper viewStyle={band.row}>
    <LabelWithHint label={label} {...hint} />
    {isDone ? (
      <View role="img" aria-label={`${label} ✓`} style={isSent && { opacity: 0.4 }}>
        <MaterialCommunityIcons name="check-circle" size={30} color={colors.green2} />
      </View>
    ) : (
      <Switcher
        accessibilityLabel={label}
        status={isOn}
        onSwitch={async () => {
          await onSwitch();
          return false;
        }}
        activeColor={colors.green2}
        width={45}
        height={27}
      />
    )}
  </ShadowWrapper>
);

type SentProps = Pick<Props, 'label' | 'isDone'> & {
  /** Gives false when the backend has refused. */
  send: () => Promise<boolean>;
};

/** Shows the mark at once, paler until the backend has accepted, and the switch again if it refuses. */
export const SentRow = ({ label, isDone, send }: SentProps) => {
  const [stage, setStage] = useState<'sent' | 'taken'>();
  const press = async () => {
    setStage('sent');
    setStage((await send()) ? 'taken' : undefined);
  };
  return (
    <CheckRow
      label={label}
      isDone={isDone || stage !== undefined}
      isSent={stage === 'sent'}
      onSwitch={press}
    />
  );
};
