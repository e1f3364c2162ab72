import { createContext, useContext } from 'react';

/** True within a screen that is drawn again after it has crashed. */
export const AfterCrash = createContext(false);

/** Whether a screen may show the stored record. After a crash, it waits for the server: the record may be the cause. */
export const useMayShowStored = (hasServerAnswered: boolean): boolean => !useContext(AfterCrash) || hasServerAnswered;
