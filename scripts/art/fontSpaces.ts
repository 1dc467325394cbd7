import { parse } from 'opentype.js';

/** Where a table of tables tells that a part of it begins. */
const follow = (view: DataView, table: number, at: number) => table + view.getUint16(table + at);
const list = (view: DataView, table: number, at: number) =>
  Array.from({ length: view.getUint16(table + at) }, (_, index) =>
    follow(view, table, at + 2 + index * 2),
  );

/**
 * Some faces pull "A", "v" and "w" so far over the space before them that two words read as one.
 * Takes the pairs that begin with a space out of the font's kerning.
 */
export function withFullSpaces(file: Buffer): Buffer {
  const font = Buffer.from(file);
  const view = new DataView(font.buffer, font.byteOffset, font.length);
  const space = parse(new Uint8Array(font).buffer).charToGlyphIndex(' ');
  const records = Array.from({ length: view.getUint16(4) }, (_, index) => 12 + index * 16);
  const record = records.find((at) => font.toString('latin1', at, at + 4) === 'GPOS');
  if (record === undefined) return font;

  const lookups = list(view, follow(view, view.getUint32(record + 8), 8), 0);
  for (const lookup of lookups)
    for (let table of list(view, lookup, 4)) {
      let type = view.getUint16(lookup);
      // An extension only tells where the table itself stands.
      if (type === 9)
        [type, table] = [view.getUint16(table + 2), table + view.getUint32(table + 4)];
      const isPairs = type === 2 && view.getUint16(table) === 1;
      const coverage = follow(view, table, 2);
      if (!isPairs || view.getUint16(coverage) !== 1) continue;
      list(view, table, 8).forEach((pairs, index) => {
        if (view.getUint16(coverage + 4 + index * 2) === space) view.setUint16(pairs, 0);
      });
    }
  return font;
}
