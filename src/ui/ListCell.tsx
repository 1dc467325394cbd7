import { useFlashListContext } from '@shopify/flash-list';
import { View, type ViewProps } from 'react-native';

/**
 * The frame of a row in a FlashList that gets shorter while it is shown. A row may tell of its size when
 * it has left already; the list would look for its place in vain and throw, which ends the app on phones.
 */
export function ListCell({ onLayout, ...frame }: ViewProps & { index: number }) {
  const list = useFlashListContext();
  return (
    <View
      {...frame}
      onLayout={(event) => {
        if (list?.getRef()?.getLayout(frame.index)) onLayout?.(event);
      }}
    />
  );
}
