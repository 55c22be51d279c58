import { type PropsWithChildren, type Ref, useImperativeHandle, useState } from 'react';
import { CenterMenuContext } from './CenterMenuContext';
import { DropList, type MenuItem } from './DropList';

export type CenterMenuHandle = { onCloseCenterMenu: () => void };

type Props = PropsWithChildren<{ data: MenuItem[]; innerRef?: Ref<CenterMenuHandle> }>;

export const CenterMenuProvider = ({ data, innerRef, children }: Props) => {
  const [menuStatus, setMenuStatus] = useState(false);
  useImperativeHandle(innerRef, () => ({ onCloseCenterMenu: () => setMenuStatus(false) }), []);
  return (
    <CenterMenuContext.Provider value={{ menuStatus, setMenuStatus }}>
      {children}
      {menuStatus && <DropList data={data} onItemPressed={() => setMenuStatus(false)} />}
    </CenterMenuContext.Provider>
  );
};
