export { CenterMenuContext, useCenterMenu } from './CenterMenuContext';
export { type CenterMenuHandle, CenterMenuProvider } from './CenterMenuProvider';
export { DropList, type MenuItem } from './DropList';
