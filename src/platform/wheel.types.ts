/** A turn of the mouse wheel, or a pinch on a touch pad, over a point measured from the view's centre. */
export type WheelTurn = { x: number; y: number; growth: number };

/** Returns what ends the listening. */
export type OnWheel = (view: unknown, listener: (turn: WheelTurn) => void) => () => void;
