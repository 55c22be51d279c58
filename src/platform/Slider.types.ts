type SliderProps = {
  /** Where the thumb stands. A finger moves the thumb without waiting for a new value. */
  value: number;
  from: number;
  to: number;
  step?: number;
  /** Called when a finger takes the thumb. */
  onStart?: () => void;
  /** Called with each move of the thumb. */
  onChange: (value: number) => void;
  /** The colour of the thumb and of the line behind it. */
  color: string;
  /** The line's thickness in points. Without it the phone draws its usual line. */
  thickness?: number;
  /** The name of the setting, for screen readers. */
  label: string;
  /** What the value stands for, where the number alone says nothing. */
  valueText?: string;
};

/** Takes the whole width, and is high enough for a glove. */
export type SliderView = (props: SliderProps) => React.ReactNode;
