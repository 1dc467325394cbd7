import type { Maker } from './exhibits';
import type { Motif } from './motifs';
import { abstract, landscape, portrait, seascape, stillLife } from './paintings/oilPaintings';
import { book } from './things/books';
import { brooch } from './things/brooches';
import { cabinet } from './things/cabinets';
import { chair } from './things/chairs';
import { clock } from './things/clocks';
import { handbag } from './things/handbags';
import { bracelet, earrings, necklace, ring } from './things/jewels';
import { lamp } from './things/lamps';
import { mirror } from './things/mirrors';
import { manuscript, map } from './things/papers';
import { plate } from './things/plates';
import { rug } from './things/rugs';
import { sculpture } from './things/sculptures';
import { candlesticks } from './things/silver';
import { sneakers } from './things/sneakers';
import { basketball, jersey } from './things/sports';
import { table } from './things/tables';
import { teapot } from './things/teapots';
import { bowl, vase } from './things/vessels';
import { violin } from './things/violins';
import { pocketWatch, watch } from './things/watches';
import { wine } from './things/wines';
import { inkScroll, photograph, print } from './things/worksOnPaper';

export const makers: Record<Motif, Maker> = {
  landscape,
  seascape,
  still_life: stillLife,
  portrait,
  abstract,
  print,
  photograph,
  ink_painting: inkScroll,
  manuscript,
  book,
  map,
  vase,
  bowl,
  teapot,
  plate,
  ring,
  necklace,
  earrings,
  brooch,
  bracelet,
  watch,
  pocket_watch: pocketWatch,
  candlesticks,
  chair,
  sculpture,
  jersey,
  basketball,
  sneakers,
  handbag,
  clock,
  mirror,
  rug,
  violin,
  wine,
  table,
  cabinet,
  lamp,
};
