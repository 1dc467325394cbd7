import type { Kind } from './kinds';

const general = [
  'In very good condition for its age.',
  'In excellent condition. Please contact the department for further images.',
];

const onPaper = [
  'The sheet is fresh. There is slight toning towards the edges, and a few spots of foxing.',
  'In good condition. One small repaired tear in the margin, visible from the reverse.',
];
const fired = [
  'No chips and no restoration. There is light wear to the foot, consistent with use.',
  'A small firing flaw near the rim, and one hairline that does not go through.',
];
const jewel = [
  'The stones are lively and well matched, the mount shows minor surface scratches. Clasps and settings are secure.',
  'In good condition. One setting was tightened recently, and the mark is slightly rubbed.',
];
const movement = [
  'The movement runs at the time of cataloguing; we cannot guarantee for how long. It may need a service.',
  'The case shows light scratches and has not been polished recently. The dial is original, with slight spotting.',
];
const joinery = [
  'Generally good condition. There are scattered minor losses to the edges, and one old repair that is visible from the reverse.',
  'Structurally sound. The surface has old scratches and marks.',
];
const woven = [
  'The colours are strong. There is even wear, and a few small areas were mended.',
  'Clean and complete, with slight fading on one side and minor loose threads.',
];

/** By type of object; those that stand nowhere here have the general reports alone. */
const reports: Record<string, readonly string[]> = {
  Painting: [
    'Inspection under ultraviolet light reveals no restoration. The frame has small losses.',
    'In good condition. Some fine craquelure, stable. A few spots of inpainting along the lower edge fluoresce.',
  ],
  Print: onPaper,
  Photograph: onPaper,
  Map: onPaper,
  Manuscript: onPaper,
  Book: [
    'The binding is firm, with rubbed corners. Scattered foxing, mainly to the first and last leaves.',
    'Complete. The spine is slightly faded, and one joint has been strengthened.',
  ],
  'Hanging scroll': onPaper,
  Vase: fired,
  Bowl: fired,
  Dish: fired,
  Teapot: fired,
  Ring: jewel,
  Necklace: jewel,
  Earrings: jewel,
  Brooch: jewel,
  Bracelet: jewel,
  Wristwatch: movement,
  'Pocket watch': movement,
  Clock: movement,
  Chair: joinery,
  Table: joinery,
  Cabinet: joinery,
  Mirror: joinery,
  Violin: [
    'The varnish shows honest wear. One old crack in the table is well repaired; the set-up is recent.',
    'Ready to be played. The scroll is original, the pegs were replaced.',
  ],
  Lamp: [
    'The shade is sound. The lamp was rewired and should be checked by an electrician before use.',
    'The base has a few scratches; the switch was replaced.',
  ],
  Candlesticks: [
    'The marks are clear. There are a few small dents to the bases.',
    'In good condition, with fine scratches from cleaning. No repairs were found.',
  ],
  Sculpture: [
    'The surface has mellowed evenly. There are a few small knocks to the base.',
    'In good condition, with old dirt in the recesses. No repairs were found.',
  ],
  Carpet: woven,
  Jersey: woven,
  Wine: [
    'Levels are into the neck. The labels are slightly scuffed, the capsules are sound.',
    'Lying in a temperature-controlled cellar since its release. One label is torn.',
  ],
};

/** Reports on the condition that a thing of this kind can be in. */
export const conditionsOf = ({ objectType }: Kind): readonly string[] => [
  ...general,
  ...(reports[objectType] ?? []),
];
