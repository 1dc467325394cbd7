import { createContext, useContext } from 'react';

/** Whether the page that a component belongs to is in view. What belongs to no page always is. */
export const PageInView = createContext(true);

export const useIsInView = (): boolean => useContext(PageInView);
