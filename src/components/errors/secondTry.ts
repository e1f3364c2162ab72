import { createContext, useContext } from 'react';

/** Whether a screen is drawn once more after it broke. */
export const SecondTry = createContext(false);

/** What is stored of a record may be what broke the screen: a second try waits for the server's answer. */
export const useMayShow = (isAnswered: boolean): boolean => !useContext(SecondTry) || isAnswered;
