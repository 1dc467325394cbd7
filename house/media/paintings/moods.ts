/** The hour and the weather of a picture: every colour in it follows from them. */
export type Mood = {
  /** From above down to the horizon. */
  sky: readonly [string, string, string];
  /** Touches of the clouds. */
  clouds: readonly string[];
  /** Ground from far to near. */
  land: readonly [string, string, string];
  /**
   * The order counts: tree takes the first two for the body of the crown and the next two for the
   * touches on its lit side, or for all the touches on a bare tree in snow. A missing entry
   * becomes an empty string there.
   */
  leaves: readonly string[];
  /** Water, and the light on it. */
  water: readonly [string, string];
  /**
   * Colour of the window panes in house when isDark is set.
   */
  light: string;
  /**
   * Trunks, shadows and the line under the eaves, and the window panes while isDark is left out.
   */
  dark: string;
  wall: string;
  roof: string;
  /** Sun or moon: its colour and its height above the horizon, from 0 to 1. */
  disc?: readonly [string, number];
  /** Lamps are lit. */
  isDark?: true;
  /** What veils the distance, and how thickly. */
  haze?: readonly [string, number];
  /**
   * Trees larger than 12 show bare branches with a few touches; smaller ones keep a full crown.
   */
  snow?: true;
};

/**
 * Any string is accepted as a key, so a mistyped name gives undefined at run time. Leaving a field
 * out switches something off: without disc there is no sun or moon and no trail of it on the
 * water, and without haze the veil is an empty string. The height of a disc counts upwards from
 * the horizon: with the horizon at 60, the 0.66 of night puts the moon at 60 * (1 - 0.66) = 20.4.
 */
export const moods: Record<string, Mood> = {
  dusk: {
    sky: ['#4a5f86', '#c98a7c', '#f3c27c'],
    clouds: ['#e79a6a', '#f6c98a', '#8c7a9c', '#d9776a'],
    land: ['#7d7f96', '#6b6a52', '#4a4a34'],
    leaves: ['#4f5a3a', '#3a4632', '#8c6a3c', '#a8763c'],
    water: ['#5f6f92', '#f2b878'],
    light: '#ffe3a8',
    dark: '#2c2c3a',
    wall: '#d9a888',
    roof: '#8c4a3a',
    disc: ['#fff0c4', 0.16],
  },
  snow: {
    sky: ['#a9b6c2', '#c6cdd2', '#e3dfd6'],
    clouds: ['#d5d9dc', '#b5bfc8', '#efe9df'],
    land: ['#c5ced8', '#dfe4e8', '#f2f3f2'],
    leaves: ['#6b6358', '#8c8478', '#e9ecec', '#f6f7f6'],
    water: ['#8496a5', '#dfe6ea'],
    light: '#ffffff',
    dark: '#4a4846',
    wall: '#c9a27c',
    roof: '#eef0f0',
    haze: ['#e6e9ea', 0.25],
    snow: true,
  },
  rain: {
    sky: ['#6f8494', '#9fb0b8', '#dfe3d6'],
    clouds: ['#8496a3', '#c6cfd0', '#5f7486', '#eef0e6'],
    land: ['#7f9a94', '#6f8f54', '#4f7038'],
    leaves: ['#3f6b3c', '#5a8a44', '#2f5438', '#8cab58'],
    water: ['#748c98', '#e6ebe2'],
    light: '#f6f5e4',
    dark: '#2f3f40',
    wall: '#d6c6a6',
    roof: '#9c5540',
  },
  storm: {
    sky: ['#2f3a4a', '#55626c', '#c9b97c'],
    clouds: ['#3b4756', '#6b7680', '#252e3c', '#8a8c7c'],
    land: ['#5f7068', '#a59a4a', '#6f6f34'],
    leaves: ['#3a4c34', '#55683a', '#2a3a2e', '#8f8c44'],
    water: ['#3f5460', '#c5c6a4'],
    light: '#efe0a4',
    dark: '#222a30',
    wall: '#e0cf9c',
    roof: '#7c4436',
  },
  morning: {
    sky: ['#8fb4d0', '#c9dbe0', '#f8e6c6'],
    clouds: ['#f9e9d6', '#f3d0b4', '#b3cbdb', '#ffffff'],
    land: ['#a3b9ba', '#a9b56a', '#7c9648'],
    leaves: ['#6f9448', '#93b05a', '#4f7a48', '#c6c870'],
    water: ['#8fb3c6', '#fbeed0'],
    light: '#fff3cc',
    dark: '#44554c',
    wall: '#f0dcb8',
    roof: '#c4704c',
    disc: ['#fffbe6', 0.3],
  },
  night: {
    sky: ['#0f1c3a', '#1f3560', '#3f5a84'],
    clouds: ['#2a406c', '#18284c', '#4a6590', '#34507e'],
    land: ['#2a3f62', '#1f3346', '#142430'],
    leaves: ['#1c3440', '#122530', '#2f4c54', '#0f1d28'],
    water: ['#1c3258', '#c9d4c8'],
    light: '#f6d986',
    dark: '#0b1420',
    wall: '#4a5570',
    roof: '#28304a',
    disc: ['#f4efcf', 0.66],
    isDark: true,
  },
  fog: {
    sky: ['#b9bfc0', '#c9ccca', '#d9d8d0'],
    clouds: ['#c4c9c8', '#d6d6d0', '#b3babc'],
    land: ['#bfc4c2', '#a5aca2', '#858c7c'],
    leaves: ['#7c857a', '#959c8e', '#6a746c', '#a9ada0'],
    water: ['#a9b3b5', '#dfdfd8'],
    light: '#eceae0',
    dark: '#565e5e',
    wall: '#bdb4a4',
    roof: '#8f7c70',
    haze: ['#d3d4cf', 0.62],
  },
};
