import MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { type ComponentProps, useState } from 'react';
import { View } from 'react-native';
import { band, LabelWithHint } from '../../components/SettingBand';
import { ShadowWrapper } from '../../components/ShadowWrapper';
import { Switcher } from '../../components/Switcher';
import { colors } from '../../resources/colors';

type Props = ComponentProps<typeof LabelWithHint> & {
  label: string;
  isDone: boolean;
  /** As the switch shows it; what is done has none. */
  isOn?: boolean;
  /** Still on its way to the backend. */
  isSent?: boolean;
  onSwitch: () => Promise<unknown>;
};

/** Something to have ready for a hunt: a green mark, or the switch that gets it ready. */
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

/** Gets its mark at once, and the switch again when nothing came of it. */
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
