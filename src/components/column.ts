/** On a wide window rows stay short enough to read, and a switch near its label. */
export const column = { width: '100%', maxWidth: 560, alignSelf: 'center' } as const;
