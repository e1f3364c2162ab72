import { createContext, useContext } from 'react';

/** True while a screen that has crashed is drawn a second time. */
export const SecondTry = createContext(false);

/** Whether to show the stored record. It may have caused the crash, so a second try waits for the server. */
export const useMayShow = (isAnswered: boolean): boolean => !useContext(SecondTry) || isAnswered;
