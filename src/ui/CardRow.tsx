import { FlatList, StyleSheet, type FlatListProps } from 'react-native';
import type { Ref } from 'react';
import { endsAtEdges } from './swiping';

type CardRowProps<Item> = FlatListProps<Item> & { ref?: Ref<FlatList<Item>> };

/** Cards beside each other, which scroll sideways. */
export const CardRow = <Item,>({ style, contentContainerStyle, ...props }: CardRowProps<Item>) => (
  <FlatList
    horizontal
    // Android would leave every drag to a pager around the row.
    nestedScrollEnabled
    showsHorizontalScrollIndicator={false}
    // Every list needs it, even inside another, or a first tap only puts the keyboard away.
    keyboardShouldPersistTaps="handled"
    style={[endsAtEdges, style]}
    contentContainerStyle={[styles.row, contentContainerStyle]}
    {...props}
  />
);

const styles = StyleSheet.create({ row: { gap: 16, paddingHorizontal: 16 } });
