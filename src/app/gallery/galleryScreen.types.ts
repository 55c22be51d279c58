import type { ComponentType } from 'react';
import type { MainParams } from '../../resources/navigation';

/** The page that shows every shared widget, where it is asked for. */
export type GalleryScreen = { name: keyof MainParams; screen: ComponentType } | undefined;
