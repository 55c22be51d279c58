export * from './overlays';
export * from './panels';
