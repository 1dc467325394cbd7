import { useEffect } from 'react';
import { mergeOptions } from '@/navigation/commands';
import { isAndroid } from '@/utils';

/** Half of the time that Android takes to bring a screen into view. */
const halfWay = 150;

/** On Android the status bar changes its style as the screen comes, not before. */
export function useAnimatedStatusBar(componentId: string, style: 'light' | 'dark'): void {
  useEffect(() => {
    if (!isAndroid) return;
    const timer = setTimeout(
      () => mergeOptions(componentId, { statusBar: { style, animate: true } }),
      halfWay,
    );
    return () => clearTimeout(timer);
  }, [componentId, style]);
}
