import { createContext, useContext } from 'react';

export const ComponentIdContext = createContext('');

/** The id of the screen that the caller is drawn in. */
export const useComponentId = (): string => useContext(ComponentIdContext);
