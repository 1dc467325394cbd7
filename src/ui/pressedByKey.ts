import { Platform } from 'react-native';

/** In a browser the toolkit lets Enter press no links, and the space bar nothing but buttons. */
export const pressedByKey = (role: string | undefined, press?: ((event: never) => void) | null) =>
  Platform.OS === 'web' &&
  role !== 'button' && {
    onKeyDownCapture: (event: KeyboardEvent) => {
      const key = role === 'link' ? 'Enter' : ' ';
      if (event.key !== key || event.target !== event.currentTarget) return;
      event.preventDefault();
      press?.(event as never);
    },
  };
