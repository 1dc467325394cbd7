/**
 * How many rows a FlatList is to draw at first, if it begins empty and loads by pages: it notices that
 * its end is in sight only as it draws further rows, so a page must have more.
 */
export const firstRows = 4;
