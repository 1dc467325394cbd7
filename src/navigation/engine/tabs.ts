import type { ImageSourcePropType } from 'react-native';
import { observable } from '@/core/stores/observable';

type BottomTab = {
  tab: number;
  icon?: ImageSourcePropType;
  selectedIcon?: ImageSourcePropType;
};

/** The tabs of the bottom bar as it stands: those whose screens exist. */
export const bottomTabs = observable<BottomTab[]>([]);

export const setTabs = bottomTabs.set;
