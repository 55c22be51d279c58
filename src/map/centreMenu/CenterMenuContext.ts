import { createContext, useContext } from 'react';

export type CenterMenu = { menuStatus: boolean; setMenuStatus: (open: boolean) => void };

export const CenterMenuContext = createContext<CenterMenu>({
  menuStatus: false,
  setMenuStatus: () => {},
});

/** Whether the menu over the tab bar's centre button is open, and the way to change it. */
export const useCenterMenu = () => useContext(CenterMenuContext);
