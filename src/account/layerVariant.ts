/** What stands over the film of the sign-in screen. */
export const layerVariant = { welcome: 'welcome', login: 'login' } as const;

export type LayerVariant = keyof typeof layerVariant;

export type SwitchLayer = { onSwitch: (layer: LayerVariant) => void };
