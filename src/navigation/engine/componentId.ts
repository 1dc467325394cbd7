import { createContext } from 'react';

/** The id of the screen that a component is drawn in. */
export const ComponentIdContext = createContext('');
