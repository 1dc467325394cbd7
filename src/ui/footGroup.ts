import { Platform } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';

/**
 * For the foot of a page, where a client answers bids. What they can do there changes by itself; in a
 * browser the foot as a whole then keeps the place of a button that has gone (`keepFocus`).
 */
export const footGroup = (): object =>
  Platform.OS === 'web'
    ? {
        role: 'group',
        'aria-label': StringConstants.bids(),
        tabIndex: -1,
        style: { outlineWidth: 0 },
      }
    : {};
