/** Points. Every overlay of the map leaves this much free at the bottom. */
export const NAVIGATION_BOTTOM_TABS_HEIGHT = 68;

/** Kilometres an hour in a knot: trackers report their speed in knots. */
export const SPEED_COEFFICIENT = 1.852;

/** Kilometres an hour in a metre a second: the phone reports its own speed so. */
export const SPEED_COEFFICIENT_IN_M = 3.6;

/** Points that the chat's panel for photos and files takes. */
export const BOTTOM_CHAT_PANEL_HEIGHT = 310;

/** How long a dog counts as barking after the last report that names it, in milliseconds. */
export const BARKING_TIMEOUT = 12500;
