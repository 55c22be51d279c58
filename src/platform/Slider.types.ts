type SliderProps = {
  /** The thumb follows the finger, and the value whenever that changes. */
  value: number;
  from: number;
  to: number;
  step?: number;
  /** A finger takes the thumb. */
  onStart?: () => void;
  /** With each of its moves. */
  onChange: (value: number) => void;
  /** Of the thumb and of the way that it has come. */
  color: string;
  /** Points. As a rule the line is as the phone draws it. */
  thickness?: number;
  /** What is chosen with it, for screen readers. */
  label: string;
  /** What the value stands for, where the number alone says nothing. */
  valueText?: string;
};

/** Takes the whole width, and is high enough for a glove. */
export type SliderView = (props: SliderProps) => React.ReactNode;
