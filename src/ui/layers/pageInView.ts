import { createContext } from 'react';

/** Whether the page that a component belongs to is in view. What belongs to no page always is. */
export const PageInView = createContext(true);
