export type DateWheelProps = {
  /** Whether the date or the time is chosen. The other part of `value` stays. */
  mode: 'date' | 'time';
  value: Date;
  onChange: (value: Date) => void;
  minimumDate?: Date;
  maximumDate?: Date;
  /** Gives the names of the months, and a clock of 12 or 24 hours. */
  locale: string;
};

/** Turns to a day or a time; a browser has a field of its own for it. */
export type DateWheelView = (props: DateWheelProps) => React.ReactNode;
