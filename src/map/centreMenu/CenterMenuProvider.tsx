/*
 * Holds whether the centre menu is open and shares that with everything inside it. The menu is
 * drawn after the children, so it lies above them, and exists only while open. An item press, the
 * back handling and the handle given through innerRef all close it by setting the same state.
 */
import {
  createContext,
  type PropsWithChildren,
  type Ref,
  useContext,
  useImperativeHandle,
  useState,
} from 'react';
import type { CenterMenuHandle } from '../managers';
import { useBackToClose } from '../useBackToClose';
import { DropList, type MenuItem } from './DropList';

type CenterMenu = { menuStatus: boolean; setMenuStatus: (open: boolean) => void };

export const CenterMenuContext = createContext<CenterMenu>({
  menuStatus: false,
  setMenuStatus: () => {},
});

/** Whether the menu over the tab bar's centre button is open, and the way to change it. */
export const useCenterMenu = () => useContext(CenterMenuContext);

type Props = PropsWithChildren<{ data: MenuItem[]; innerRef?: Ref<CenterMenuHandle> }>;

export const CenterMenuProvider = ({ data, innerRef, children }: Props) => {
  const [menuStatus, setMenuStatus] = useState(false);
  // The state setter never changes, so the handle can be made once, without dependencies.
  useImperativeHandle(innerRef, () => ({ onCloseCenterMenu: () => setMenuStatus(false) }), []);
  useBackToClose(() => setMenuStatus(false), menuStatus);
  return (
    <CenterMenuContext.Provider value={{ menuStatus, setMenuStatus }}>
      {children}
      {menuStatus && <DropList data={data} onItemPressed={() => setMenuStatus(false)} />}
    </CenterMenuContext.Provider>
  );
};
