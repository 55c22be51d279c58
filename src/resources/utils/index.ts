export * from './geometry';
export * from './hooks';
export * from './languages';
export * from './numbers';
