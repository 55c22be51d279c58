/**
 * Limits the width of rows: in a wide window they stay short enough to read, with a switch near its
 * label.
 */
export const column = { width: '100%', maxWidth: 560, alignSelf: 'center' } as const;
