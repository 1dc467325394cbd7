/*
 * Holds the recipes from which makeLot writes catalogue entries, one for a kind of object and
 * keyed by its motif. Small phrase lists come first, then two helpers that spread years over a
 * range and one that combines subjects with moments, and the table draws on them all. A phrase
 * keeps its languages in a fixed order, and makeLot uses the position in it as the language
 * number, so the order must be the same throughout. Nothing is random here: the lists are built
 * once when the module loads, and makeLot later picks one noun, one finish and one period from
 * them.
 */
import type { Motif } from '../media/motifs';
import type { Trade } from './makers';

/** English, French, traditional and simplified Chinese. */
export type Phrase = readonly [string, string, string, string];

/**
 * A kind of object that comes up for sale. A title is one of the nouns with one of the finishes in
 * the place of its "*"; a work of art ("work") has no article and names its maker first.
 */
export type Kind = {
  /**
   * Shown on the lot as it stands, and also the key by which furtherFacts looks up a country. A
   * department spelt differently from its entry there, down to the dash in "Chinese Paintings –
   * Modern", still gives a valid lot but drops the country without an error.
   */
  department: string;
  /**
   * Becomes the "type" fact of the lot's object. It is plain English text and not a Phrase, so it
   * has no translations.
   */
  objectType: string;
  /** Absent where the makers' names are lost. */
  trade?: Trade;
  /**
   * Set or left out, never false. It makes titleIn leave off "A" or "An" and only raise the first
   * letter, and it is one of the conditions for a signature fact, which also needs a maker. Books,
   * maps, manuscripts and wine carry it too, since their titles read as names: "Herbal with Gold
   * Borders", not "A herbal".
   */
  work?: true;
  /**
   * Each of the four texts needs its own "*" where the finish is to show, as word order differs by
   * language: "* bottle vase" but "Vase bouteille *". Only the first "*" is replaced, and a text
   * without one silently leaves the finish out of the title. Nouns of kinds that are not works
   * start in lower case, because an article goes before them in English.
   */
  nouns: readonly Phrase[];
  /**
   * One finish is picked for a lot and used in all its languages, so the four texts must say the
   * same thing. The English one may do double duty: with materials set to 'finish' it is
   * capitalised and becomes the material, so "walnut" gives "Walnut". There it has to make sense
   * alone as well as inside the title.
   */
  finishes: readonly Phrase[];
  /**
   * The picked period becomes the subtitle in each language. eraOf reads the English text: a
   * four-digit year in it is turned into a part of a century, and text without one is kept whole
   * and also gets its own line in the description. That is why wine can put its packing here,
   * "Original wooden case", and carry its vintage in the finishes instead.
   */
  periods: readonly Phrase[];
  /** What it is made of, which the finish may tell. */
  materials?: readonly string[] | 'finish';
  /** What else the catalogue says of it. */
  remarks?: readonly string[];
  /** Least and greatest width and height in centimetres. */
  size?: readonly [number, number, number, number];
  /** Usual low estimates, in US dollars. */
  price: readonly [number, number];
};

/**
 * Here "*" stands for the subject and not for a finish. The moment holds the mark because its
 * place changes with the language: the subject comes first in English and French and last in
 * Chinese. "The Orchard" with the first moment gives "The Orchard at Dusk", "Le verger au
 * crépuscule" and "黃昏的果園". scenes pairs each subject with each of the seven moments, so the six
 * landscape subjects make 42 nouns. The results have no "*" left, which is why the kinds that use
 * them take asIs for their finishes.
 */
const moments: readonly Phrase[] = [
  ['* at Dusk', '* au crépuscule', '黃昏的*', '黄昏的*'],
  ['* in First Snow', '* sous la première neige', '初雪中的*', '初雪中的*'],
  ['* after Rain', '* après la pluie', '雨後的*', '雨后的*'],
  ['* before the Storm', "* avant l'orage", '暴風雨前的*', '暴风雨前的*'],
  ['* in Morning Light', '* dans la lumière du matin', '晨光中的*', '晨光中的*'],
  ['* by Night', '* de nuit', '夜色中的*', '夜色中的*'],
  ['* in Fog', '* dans la brume', '霧中的*', '雾中的*'],
];

/** Puts the noun into the phrase rather than the phrase into the noun. */
const scenes = (subjects: readonly Phrase[]): readonly Phrase[] =>
  subjects.flatMap((subject) =>
    moments.map(
      (moment) =>
        moment.map((text, language) => text.replace('*', subject[language]!)) as unknown as Phrase,
    ),
  );

/**
 * Gives eight years spread evenly from the first to the last, both included. year(1878, 1931)
 * yields 1878, 1886, 1893, 1901, 1908, 1916, 1923 and 1931. A range of fewer than seven years
 * would repeat some of them. The result is an ordinary phrase list, so it can serve as periods or,
 * as for wine, as finishes.
 */
const year = (from: number, to: number): readonly Phrase[] =>
  Array.from({ length: 8 }, (_, index) => {
    // Eight points have seven gaps between them, so dividing by 7 makes the last index land
    // exactly on the end year; dividing by 8 would stop short of it. Rounding keeps the text to
    // whole years: index 1 of 1878 to 1931 is 1885.57 and becomes "1886". With the fraction left
    // in, the title or subtitle would show it.
    const text = String(Math.round(from + ((to - from) * index) / 7));
    return [text, text, `${text}年`, `${text}年`] as const;
  });
/**
 * Takes the same eight years as year and writes them as approximate dates. It reads only the
 * English text, which is the bare number; starting from the Chinese text would double the "年".
 * circa(1910, 1985) has 1921 as its second year, giving "Circa 1921", "Vers 1921" and "約1921年".
 * The number stays a separate four-digit word in English, which eraOf needs to find it.
 */
const circa = (from: number, to: number): readonly Phrase[] =>
  year(from, to).map(([text]) => [`Circa ${text}`, `Vers ${text}`, `約${text}年`, `约${text}年`]);

/**
 * For kinds whose nouns are already whole titles. Those nouns have no "*", so there is no place
 * for a finish and the title is the noun itself. The list still holds one phrase, because makeLot
 * picks a finish for whatever kind it is given.
 */
const asIs: readonly Phrase[] = [['', '', '', '']];

/**
 * Shared by the vases, bowls and dishes through the chinese fields below. None of these names a
 * four-digit year, so eraOf hands the English text back unchanged, and the description shows the
 * period on a line of its own. Adding a year to one of them would change both.
 */
const dynasties: readonly Phrase[] = [
  ['Qing dynasty, 18th century', 'Dynastie Qing, XVIIIe siècle', '清十八世紀', '清十八世纪'],
  ['Qing dynasty, 19th century', 'Dynastie Qing, XIXe siècle', '清十九世紀', '清十九世纪'],
  ['Ming dynasty, 16th century', 'Dynastie Ming, XVIe siècle', '明十六世紀', '明十六世纪'],
  ['Republic period', 'Époque République', '民國', '民国'],
];
/**
 * Written to stand before the object in English and Chinese and after it in French: "A
 * celadon-glazed bottle vase", "Vase bouteille à glaçure céladon", "青釉長頸瓶". The French texts
 * therefore bring their own preposition where they need one. The glaze tells only the look; the
 * kinds that use this list name their material separately, as porcelain.
 */
const glazes: readonly Phrase[] = [
  ['celadon-glazed', 'à glaçure céladon', '青釉', '青釉'],
  ['blue and white', 'bleu et blanc', '青花', '青花'],
  ['copper-red glazed', 'à glaçure rouge de cuivre', '紅釉', '红釉'],
  ['flambé-glazed', 'à glaçure flammée', '窯變釉', '窑变釉'],
  ['famille-rose', 'famille rose', '粉彩', '粉彩'],
];
/**
 * The jewels use these both in the title and as the material, so "ruby and diamond" makes "A ruby
 * and diamond ring" and the material "Ruby and diamond". The article follows the first letter of
 * the finished title, hence "An emerald and diamond ring". Most name no setting metal, which the
 * kinds' remarks supply.
 */
const stones: readonly Phrase[] = [
  ['sapphire and diamond', 'saphirs et diamants', '藍寶石配鑽石', '蓝宝石配钻石'],
  ['ruby and diamond', 'rubis et diamants', '紅寶石配鑽石', '红宝石配钻石'],
  ['emerald and diamond', 'émeraudes et diamants', '祖母綠配鑽石', '祖母绿配钻石'],
  ['diamond', 'diamants', '鑽石', '钻石'],
  ['aquamarine and gold', 'aigues-marines et or', '海藍寶石配黃金', '海蓝宝石配黄金'],
  ['spinel and pearl', 'spinelles et perles', '尖晶石配珍珠', '尖晶石配珍珠'],
];
/**
 * Used by wristwatches and pocket watches, where the finish is the case metal and the material at
 * once. The French texts include "en", since they follow the noun: "Montre-bracelet chronographe
 * en or jaune". A new entry needs the same form, or the French title would read as two loose
 * nouns.
 */
const metals: readonly Phrase[] = [
  ['yellow gold', 'en or jaune', '黃金', '黄金'],
  ['pink gold', 'en or rose', '玫瑰金', '玫瑰金'],
  ['platinum', 'en platine', '鉑金', '铂金'],
  ['stainless steel', 'en acier', '精鋼', '精钢'],
];
/**
 * Shared by the clocks, tables, cabinets and mirrors, so an entry added here reaches all four. The
 * mirrors also come in giltwood, and for that they spread this list into a new one, which leaves
 * the other three kinds without it. Something that suits a single kind should be added in the same
 * way.
 */
const woods: readonly Phrase[] = [
  ['mahogany', 'en acajou', '桃花心木', '桃花心木'],
  ['walnut', 'en noyer', '胡桃木', '胡桃木'],
  ['satinwood', 'en bois satiné', '緞木', '缎木'],
  ['oak', 'en chêne', '橡木', '橡木'],
];
/**
 * Shared by the chairs and lamps. A finish may name two materials, and the pair is kept together
 * as one material: "Oak and cane". In a noun such as "set of six * dining chairs" it lands in the
 * middle, giving "A set of six oak and cane dining chairs", where the article goes with "set" and
 * not with "oak".
 */
const modern: readonly Phrase[] = [
  ['oak and cane', 'en chêne et cannage', '橡木配藤', '橡木配藤'],
  ['patinated bronze', 'en bronze patiné', '做舊青銅', '做旧青铜'],
  ['brass and leather', 'en laiton et cuir', '黃銅配皮革', '黄铜配皮革'],
  ['lacquered steel', 'en acier laqué', '漆鋼', '漆钢'],
];

/**
 * Common fields of the five jewellery kinds, which spread them first and then add their own, so a
 * kind could still replace one by naming it after the spread. "as const" keeps the trade as the
 * literal 'jewellers'; without it the type would widen to string. Neither these fields nor the
 * jewels themselves give a size, so their entries show no dimensions.
 */
const jewel = { department: 'Jewellery', trade: 'jewellers', periods: circa(1910, 1985) } as const;
/**
 * Common fields of the vases, bowls and dishes. There is no trade here, so makeLot picks no maker:
 * the list of creators stays empty, the description starts with the title, and no signature is
 * added. The one material in the list means the pick can only give "Porcelain". The department is
 * one of those that furtherFacts matches to a country, here China.
 */
const chinese = {
  department: 'Chinese Works of Art',
  periods: dynasties,
  materials: ['Porcelain'],
} as const;

/**
 * A motif may be absent, as the type says, but makeLot does not check for that, so it must only be
 * given motifs listed here. Sizes run least width, greatest width, least height, greatest height:
 * a bowl's [11, 26, 6, 14] means 11 to 26 cm wide and 6 to 14 cm high. Prices put the lower figure
 * first, and it must be above zero because makeLot divides by it. Where a year belongs in the
 * title it goes among the finishes, so wine can read "Grand Vin 1961 (12 bottles)".
 */
export const kinds: Partial<Record<Motif, Kind>> = {
  landscape: {
    department: 'Impressionist & Modern Art',
    objectType: 'Painting',
    trade: 'painters',
    work: true,
    nouns: scenes([
      ['The Orchard', 'Le verger', '果園', '果园'],
      ['The Quarry Road', 'Le chemin de la carrière', '採石場之路', '采石场之路'],
      ['The River Bend', 'Le méandre', '河灣', '河湾'],
      ['Birches', 'Les bouleaux', '白樺林', '白桦林'],
      ['The Upper Terrace', 'La haute terrasse', '高處露台', '高处露台'],
      ['Rooftops', 'Les toits', '屋頂', '屋顶'],
    ]),
    finishes: asIs,
    periods: year(1878, 1931),
    materials: ['Oil on canvas', 'Oil on panel', 'Gouache on paper'],
    size: [38, 120, 30, 92],
    price: [8_000, 900_000],
  },
  seascape: {
    department: 'Scandinavian Paintings',
    objectType: 'Painting',
    trade: 'painters',
    work: true,
    nouns: scenes([
      ['The Harbour', 'Le port', '港口', '港口'],
      ['The Skerries', 'Les récifs', '群礁', '群礁'],
      ['Two Sails', 'Deux voiles', '雙帆', '双帆'],
      ['The Estuary', "L'estuaire", '河口', '河口'],
    ]),
    finishes: asIs,
    periods: year(1869, 1924),
    materials: ['Oil on canvas', 'Oil on board'],
    size: [40, 140, 28, 95],
    price: [4_000, 220_000],
  },
  still_life: {
    department: 'Old Master Paintings',
    objectType: 'Painting',
    trade: 'painters',
    work: true,
    nouns: [
      ['Pears and a Pewter Jug', "Poires et pichet d'étain", '梨與錫壺', '梨与锡壶'],
      ['Lemons on a White Cloth', 'Citrons sur nappe blanche', '白布上的檸檬', '白布上的柠檬'],
      [
        'Tulips in a Glass Vase',
        'Tulipes dans un vase de verre',
        '玻璃瓶中的鬱金香',
        '玻璃瓶中的郁金香',
      ],
      [
        'Oysters, Bread and a Knife',
        'Huîtres, pain et couteau',
        '牡蠣、麵包與刀',
        '牡蛎、面包与刀',
      ],
      ['Quinces on a Ledge', 'Coings sur une corniche', '壁架上的榲桲', '壁架上的榅桲'],
    ],
    finishes: asIs,
    periods: [
      ['17th century', 'XVIIe siècle', '十七世紀', '十七世纪'],
      ['18th century', 'XVIIIe siècle', '十八世紀', '十八世纪'],
    ],
    materials: ['Oil on panel', 'Oil on canvas', 'Oil on copper'],
    size: [30, 90, 24, 75],
    price: [10_000, 650_000],
  },
  portrait: {
    department: 'Old Master Paintings',
    objectType: 'Painting',
    trade: 'painters',
    work: true,
    nouns: [
      ['A Woman in a Grey Cloak', 'Femme au manteau gris', '灰袍女子', '灰袍女子'],
      ['The Engraver', 'Le graveur', '版畫家', '版画家'],
      ['A Boy with a Goldfinch', 'Garçon au chardonneret', '男孩與金翅雀', '男孩与金翅雀'],
      ['The Beekeeper', "L'apiculteur", '養蜂人', '养蜂人'],
      ['A Cellist Resting', 'Violoncelliste au repos', '休息的大提琴手', '休息的大提琴手'],
      ['Woman Reading by a Window', 'Liseuse à la fenêtre', '窗邊閱讀的女子', '窗边阅读的女子'],
    ],
    finishes: asIs,
    periods: [
      ['17th century', 'XVIIe siècle', '十七世紀', '十七世纪'],
      ['Early 18th century', 'Début du XVIIIe siècle', '十八世紀初', '十八世纪初'],
      ['Circa 1790', 'Vers 1790', '約1790年', '约1790年'],
    ],
    materials: ['Oil on canvas', 'Oil on panel'],
    size: [42, 100, 52, 128],
    price: [15_000, 1_200_000],
  },
  abstract: {
    department: 'Contemporary Art',
    objectType: 'Painting',
    trade: 'contemporary',
    work: true,
    nouns: [
      ['Interval *', 'Intervalle *', '間隔 *', '间隔 *'],
      ['Sediment *', 'Sédiment *', '沉積 *', '沉积 *'],
      ['Open Field *', 'Champ ouvert *', '空曠之地 *', '空旷之地 *'],
      ['Chord *', 'Accord *', '和弦 *', '和弦 *'],
      ['Threshold *', 'Seuil *', '門檻 *', '门槛 *'],
      ['Slow Signal *', 'Signal lent *', '緩慢的信號 *', '缓慢的信号 *'],
    ],
    finishes: [
      ['(Red)', '(Rouge)', '（紅）', '（红）'],
      ['(Blue-Black)', '(Bleu-noir)', '（藍黑）', '（蓝黑）'],
      ['No. 4', 'n° 4', '第4號', '第4号'],
      ['No. 11', 'n° 11', '第11號', '第11号'],
      ['in Two Parts', 'en deux parties', '雙聯', '双联'],
      ['(Ochre)', '(Ocre)', '（赭）', '（赭）'],
    ],
    periods: year(1961, 2022),
    materials: ['Acrylic on canvas', 'Oil and wax on linen', 'Mixed media on panel'],
    size: [60, 240, 60, 210],
    price: [12_000, 2_800_000],
  },
  print: {
    department: 'Prints',
    objectType: 'Print',
    trade: 'contemporary',
    work: true,
    nouns: [
      ['Stair *', 'Escalier *', '階梯 *', '阶梯 *'],
      ['Swimmers *', 'Nageurs *', '泳者 *', '泳者 *'],
      ['Six Birds *', 'Six oiseaux *', '六鳥 *', '六鸟 *'],
      ['Paper Moon *', 'Lune de papier *', '紙月亮 *', '纸月亮 *'],
    ],
    finishes: [
      ['I', 'I', '一', '一'],
      ['II', 'II', '二', '二'],
      ['III', 'III', '三', '三'],
      ['(Second State)', '(Deuxième état)', '（第二版次）', '（第二版次）'],
    ],
    periods: year(1958, 2015),
    materials: ['Screenprint in colours', 'Etching with aquatint', 'Lithograph on wove paper'],
    size: [28, 90, 28, 110],
    price: [800, 38_000],
  },
  photograph: {
    department: 'Photographs',
    objectType: 'Photograph',
    trade: 'photographers',
    work: true,
    nouns: scenes([
      ['Platform 3', 'Quai n° 3', '三號月台', '三号站台'],
      ['The Ferry Landing', "L'embarcadère", '渡輪碼頭', '渡轮码头'],
      ['Market Street', 'Rue du Marché', '市場街', '市场街'],
      ['The Diving Tower', 'Le plongeoir', '跳水塔', '跳水塔'],
    ]),
    finishes: asIs,
    periods: year(1931, 1988),
    materials: ['Gelatin silver print', 'Chromogenic print', 'Platinum print'],
    size: [20, 60, 20, 60],
    price: [1_500, 60_000],
  },
  ink_painting: {
    department: 'Chinese Paintings – Modern',
    objectType: 'Hanging scroll',
    trade: 'inkPainters',
    work: true,
    nouns: [
      ['Mist over Nine Peaks', 'Brume sur neuf sommets', '九峰煙雲', '九峰烟云'],
      ['Bamboo after Snow', 'Bambous après la neige', '雪後修竹', '雪后修竹'],
      ['Scholar Crossing a Bridge', 'Lettré franchissant un pont', '高士過橋', '高士过桥'],
      [
        'Autumn River, Returning Boat',
        "Rivière d'automne, barque au retour",
        '秋江歸舟',
        '秋江归舟',
      ],
      ['Two Cranes and an Old Pine', 'Deux grues et vieux pin', '松鶴圖', '松鹤图'],
    ],
    finishes: asIs,
    periods: year(1921, 1979),
    materials: ['Ink and colour on paper', 'Ink on silk'],
    size: [32, 68, 90, 180],
    price: [10_000, 900_000],
  },
  vase: {
    ...chinese,
    objectType: 'Vase',
    nouns: [
      ['* bottle vase', 'Vase bouteille *', '*長頸瓶', '*长颈瓶'],
      ['* baluster vase', 'Vase balustre *', '*觀音瓶', '*观音瓶'],
      ['* garlic-mouth vase', "Vase à col en tête d'ail *", '*蒜頭瓶', '*蒜头瓶'],
      ['* moonflask', 'Gourde *', '*抱月瓶', '*抱月瓶'],
    ],
    finishes: glazes,
    size: [14, 28, 22, 48],
    price: [12_000, 1_500_000],
  },
  bowl: {
    ...chinese,
    objectType: 'Bowl',
    nouns: [
      ['* lotus bowl', 'Bol lotus *', '*蓮花碗', '*莲花碗'],
      ['* stem bowl', 'Bol sur pied *', '*高足碗', '*高足碗'],
    ],
    finishes: glazes,
    size: [11, 26, 6, 14],
    price: [5_000, 400_000],
  },
  plate: {
    ...chinese,
    objectType: 'Dish',
    nouns: [
      ['* dragon dish', 'Plat au dragon *', '*龍紋盤', '*龙纹盘'],
      ['* saucer dish', 'Coupelle *', '*小盤', '*小盘'],
    ],
    finishes: glazes,
    size: [16, 42, 3, 7],
    price: [4_000, 260_000],
  },
  teapot: {
    department: 'European Ceramics',
    objectType: 'Teapot',
    trade: 'potters',
    nouns: [
      ['* teapot and cover', 'Théière couverte *', '*茶壺連蓋', '*茶壶连盖'],
      ['* chocolate pot', 'Chocolatière *', '*巧克力壺', '*巧克力壶'],
    ],
    finishes: [
      ['gilt-ground porcelain', 'en porcelaine à fond or', '金地瓷', '金地瓷'],
      ['lustre-glazed', 'à glaçure lustrée', '虹彩釉', '虹彩釉'],
      ['chinoiserie', 'à chinoiseries', '中國風', '中国风'],
    ],
    periods: circa(1725, 1810),
    materials: ['Hard-paste porcelain', 'Soft-paste porcelain'],
    size: [14, 22, 10, 18],
    price: [900, 45_000],
  },
  sculpture: {
    department: 'European Sculpture & Works of Art',
    objectType: 'Sculpture',
    trade: 'sculptors',
    nouns: [
      ['* figure of a heron', 'Héron *', '*蒼鷺', '*苍鹭'],
      ['* head of a youth', "Tête d'adolescent *", '*少年頭像', '*少年头像'],
      ['* group of dancers', 'Groupe de danseurs *', '*舞者群像', '*舞者群像'],
    ],
    finishes: [
      ['bronze', 'en bronze', '銅', '铜'],
      ['marble', 'en marbre', '大理石', '大理石'],
      ['limewood', 'en tilleul', '椴木', '椴木'],
    ],
    periods: circa(1690, 1905),
    materials: 'finish',
    remarks: ['On an ebonised base', 'On a veined marble socle'],
    size: [16, 60, 30, 95],
    price: [6_000, 700_000],
  },
  ring: {
    ...jewel,
    objectType: 'Ring',
    nouns: [
      ['* ring', 'Bague *', '*戒指', '*戒指'],
      ['* cluster ring', 'Bague pompadour *', '*簇鑲戒指', '*簇镶戒指'],
    ],
    finishes: stones,
    materials: 'finish',
    remarks: ['Mounted in platinum', 'Mounted in 18 karat gold'],
    price: [3_000, 1_100_000],
  },
  necklace: {
    ...jewel,
    objectType: 'Necklace',
    nouns: [
      ['* necklace', 'Collier *', '*項鏈', '*项链'],
      ['* rivière', 'Rivière *', '*長項鏈', '*长项链'],
    ],
    finishes: stones,
    materials: 'finish',
    remarks: ['Mounted in platinum', 'Mounted in 18 karat white gold'],
    price: [9_000, 2_400_000],
  },
  earrings: {
    ...jewel,
    objectType: 'Earrings',
    nouns: [['pair of * earrings', "Paire de boucles d'oreilles *", '*耳環一對', '*耳环一对']],
    finishes: stones,
    materials: 'finish',
    remarks: ['Mounted in 18 karat gold'],
    price: [2_500, 600_000],
  },
  brooch: {
    ...jewel,
    objectType: 'Brooch',
    nouns: [
      ['* swallow brooch', 'Broche hirondelle *', '*燕形胸針', '*燕形胸针'],
      ['* spray brooch', 'Broche gerbe *', '*花束胸針', '*花束胸针'],
    ],
    finishes: stones,
    materials: 'finish',
    remarks: ['Mounted in platinum and gold'],
    price: [2_000, 180_000],
  },
  bracelet: {
    ...jewel,
    objectType: 'Bracelet',
    nouns: [['* bracelet', 'Bracelet *', '*手鏈', '*手链']],
    finishes: stones,
    materials: 'finish',
    remarks: ['Mounted in platinum', 'Mounted in 18 karat gold'],
    price: [4_000, 350_000],
  },
  watch: {
    department: 'Watches',
    objectType: 'Wristwatch',
    trade: 'watchmakers',
    nouns: [
      ['* chronograph wristwatch', 'Montre-bracelet chronographe *', '*計時腕錶', '*计时腕表'],
      [
        '* perpetual calendar wristwatch',
        'Montre-bracelet quantième perpétuel *',
        '*萬年曆腕錶',
        '*万年历腕表',
      ],
      [
        '* dual-time wristwatch',
        'Montre-bracelet double fuseau *',
        '*兩地時間腕錶',
        '*两地时间腕表',
      ],
      ['* diver’s wristwatch', 'Montre-bracelet de plongée *', '*潛水腕錶', '*潜水腕表'],
    ],
    finishes: metals,
    periods: circa(1948, 2019),
    materials: 'finish',
    remarks: ['Manual winding', 'Automatic'],
    price: [2_500, 480_000],
  },
  pocket_watch: {
    department: 'Watches',
    objectType: 'Pocket watch',
    trade: 'watchmakers',
    nouns: [
      [
        '* minute-repeating pocket watch',
        'Montre de poche à répétition minutes *',
        '*三問懷錶',
        '*三问怀表',
      ],
    ],
    finishes: metals,
    periods: circa(1820, 1925),
    materials: 'finish',
    remarks: ['Keyless lever movement'],
    price: [1_500, 90_000],
  },
  clock: {
    department: 'Clocks & Barometers',
    objectType: 'Clock',
    trade: 'clockmakers',
    nouns: [
      ['* bracket clock', 'Pendule de bureau *', '*座鐘', '*座钟'],
      ['* longcase clock', 'Horloge de parquet *', '*落地鐘', '*落地钟'],
    ],
    finishes: woods,
    periods: circa(1690, 1840),
    materials: 'finish',
    remarks: ['Eight-day movement', 'Quarter-striking movement'],
    size: [24, 52, 38, 215],
    price: [3_000, 140_000],
  },
  chair: {
    department: '20th Century Design',
    objectType: 'Chair',
    trade: 'designers',
    nouns: [
      ['pair of * armchairs', 'Paire de fauteuils *', '*扶手椅一對', '*扶手椅一对'],
      ['* lounge chair', 'Fauteuil de repos *', '*休閒椅', '*休闲椅'],
      ['set of six * dining chairs', 'Suite de six chaises *', '*餐椅六張', '*餐椅六张'],
    ],
    finishes: modern,
    periods: circa(1934, 1978),
    materials: 'finish',
    remarks: ['Original upholstery', 'Reupholstered in wool'],
    size: [55, 80, 72, 104],
    price: [2_000, 160_000],
  },
  lamp: {
    department: '20th Century Design',
    objectType: 'Lamp',
    trade: 'designers',
    nouns: [
      ['* floor lamp', 'Lampadaire *', '*落地燈', '*落地灯'],
      ['* table lamp', 'Lampe de table *', '*檯燈', '*台灯'],
    ],
    finishes: modern,
    periods: circa(1929, 1975),
    materials: 'finish',
    remarks: ['Rewired'],
    size: [24, 50, 40, 175],
    price: [1_200, 85_000],
  },
  table: {
    department: 'English Furniture',
    objectType: 'Table',
    trade: 'cabinetmakers',
    nouns: [
      ['* console table', 'Console *', '*案桌', '*案桌'],
      ['* writing table', 'Table à écrire *', '*書桌', '*书桌'],
      ['* Pembroke table', 'Table à volets *', '*折疊桌', '*折叠桌'],
    ],
    finishes: woods,
    periods: circa(1735, 1825),
    materials: 'finish',
    remarks: ['With brass mounts', 'Crossbanded overall'],
    size: [80, 190, 70, 82],
    price: [2_500, 220_000],
  },
  cabinet: {
    department: 'English Furniture',
    objectType: 'Cabinet',
    trade: 'cabinetmakers',
    nouns: [
      ['* chest of drawers', 'Commode *', '*抽屜櫃', '*抽屉柜'],
      ['* breakfront bookcase', 'Bibliothèque *', '*書櫃', '*书柜'],
    ],
    finishes: woods,
    periods: circa(1730, 1820),
    materials: 'finish',
    remarks: ['With replaced handles', 'With original handles'],
    size: [85, 240, 80, 245],
    price: [3_000, 190_000],
  },
  mirror: {
    department: 'English Furniture',
    objectType: 'Mirror',
    trade: 'cabinetmakers',
    nouns: [['* pier glass', 'Trumeau *', '*壁鏡', '*壁镜']],
    finishes: [...woods, ['giltwood', 'en bois doré', '木鎏金', '木鎏金']],
    periods: circa(1720, 1815),
    materials: 'finish',
    remarks: ['The plate later'],
    size: [60, 120, 110, 220],
    price: [2_000, 75_000],
  },
  candlesticks: {
    department: 'Silver',
    objectType: 'Candlesticks',
    trade: 'silversmiths',
    nouns: [
      ['pair of * candlesticks', 'Paire de flambeaux *', '*燭台一對', '*烛台一对'],
      ['set of four * candlesticks', 'Suite de quatre flambeaux *', '*燭台四件', '*烛台四件'],
    ],
    finishes: [
      ['silver', 'en argent', '銀', '银'],
      ['silver-gilt', 'en vermeil', '銀鎏金', '银鎏金'],
      ['cast silver', 'en argent fondu', '鑄銀', '铸银'],
    ],
    periods: circa(1715, 1835),
    materials: 'finish',
    remarks: ['Fully marked', 'Engraved with a crest'],
    size: [10, 16, 17, 32],
    price: [1_500, 70_000],
  },
  rug: {
    department: 'Rugs & Carpets',
    objectType: 'Carpet',
    nouns: [
      ['* carpet', 'Tapis *', '*地毯', '*地毯'],
      ['* runner', 'Galerie *', '*長條地毯', '*长条地毯'],
    ],
    finishes: [
      ['Heriz', 'Heriz', '赫里茲', '赫里兹'],
      ['Kashan', 'Kashan', '卡尚', '卡尚'],
      ['Ushak', 'Ouchak', '烏沙克', '乌沙克'],
    ],
    periods: circa(1870, 1935),
    materials: ['Wool', 'Silk'],
    size: [90, 420, 180, 620],
    price: [1_800, 120_000],
  },
  violin: {
    department: 'Musical Instruments',
    objectType: 'Violin',
    trade: 'luthiers',
    nouns: [['* violin', 'Violon *', '*小提琴', '*小提琴']],
    finishes: [
      ['Cremonese', 'de Crémone', '克雷莫納', '克雷莫纳'],
      ['Venetian', 'de Venise', '威尼斯', '威尼斯'],
      ['Parisian', 'de Paris', '巴黎', '巴黎'],
    ],
    periods: circa(1710, 1885),
    materials: ['Spruce and maple'],
    remarks: ['Labelled; with a dendrochronology report'],
    size: [20, 21, 35, 36],
    price: [15_000, 900_000],
  },
  book: {
    department: 'Books & Manuscripts',
    objectType: 'Book',
    trade: 'publishers',
    nouns: [
      [
        'Voyage to the Northern Isles, *',
        'Voyage aux îles du Nord, *',
        '北島遊記，*',
        '北岛游记，*',
      ],
      ['A Treatise on Orchards, *', 'Traité des vergers, *', '果園論，*', '果园论，*'],
      ['The Birds of the Estuary, *', "Les oiseaux de l'estuaire, *", '河口鳥類，*', '河口鸟类，*'],
    ],
    work: true,
    finishes: [
      ['first edition', 'édition originale', '初版', '初版'],
      ['large paper copy', 'grand papier', '大紙本', '大纸本'],
      ['in contemporary calf', "en veau d'époque", '當時小牛皮裝訂', '当时小牛皮装订'],
    ],
    periods: year(1688, 1867),
    materials: ['Calf'],
    remarks: ['With hand-coloured plates', 'With engraved frontispiece'],
    size: [14, 30, 20, 44],
    price: [700, 95_000],
  },
  map: {
    department: 'Books & Manuscripts',
    objectType: 'Map',
    trade: 'publishers',
    work: true,
    nouns: [
      ['Chart of the Southern Ocean *', "Carte de l'océan Austral *", '南洋海圖 *', '南洋海图 *'],
      [
        'Plan of a Walled City *',
        "Plan d'une ville fortifiée *",
        '城牆之城平面圖 *',
        '城墙之城平面图 *',
      ],
    ],
    finishes: [
      ['in Two Sheets', 'en deux feuilles', '兩幅', '两幅'],
      ['with Full Colour', 'entièrement coloriée', '全彩', '全彩'],
    ],
    periods: year(1598, 1794),
    materials: ['Copper engraving'],
    remarks: ['With contemporary colour'],
    size: [42, 98, 34, 70],
    price: [900, 40_000],
  },
  manuscript: {
    department: 'Medieval & Renaissance Manuscripts',
    objectType: 'Manuscript',
    trade: 'publishers',
    work: true,
    nouns: [
      [
        'Leaf from a Book of Hours *',
        "Feuillet d'un livre d'heures *",
        '時禱書散頁 *',
        '时祷书散页 *',
      ],
      ['Herbal *', 'Herbier *', '本草圖譜 *', '本草图谱 *'],
    ],
    finishes: [
      ['with a Historiated Initial', 'à initiale historiée', '附敘事首字母', '附叙事首字母'],
      ['with Gold Borders', "à bordures d'or", '附金邊', '附金边'],
    ],
    periods: circa(1380, 1520),
    materials: ['Vellum'],
    size: [11, 24, 16, 34],
    price: [3_000, 320_000],
  },
  wine: {
    department: 'Wine: Auction & Retail',
    objectType: 'Wine',
    trade: 'estates',
    work: true,
    nouns: [
      [
        'Grand Vin * (12 bottles)',
        'Grand Vin * (12 bouteilles)',
        '正牌酒 *（12瓶）',
        '正牌酒 *（12瓶）',
      ],
      [
        'Vieilles Vignes * (6 magnums)',
        'Vieilles Vignes * (6 magnums)',
        '老藤 *（6瓶1.5升）',
        '老藤 *（6瓶1.5升）',
      ],
    ],
    finishes: year(1961, 2016),
    periods: [['Original wooden case', "Caisse bois d'origine", '原裝木箱', '原装木箱']],
    remarks: ['Fills at base of neck', 'Fills into neck; labels slightly bin-soiled'],
    price: [600, 28_000],
  },
  jersey: {
    department: 'Special Projects',
    objectType: 'Jersey',
    trade: 'teams',
    nouns: [['* jersey', 'Maillot *', '*球衣', '*球衣']],
    finishes: [
      ['game-worn home', 'porté à domicile', '主場比賽', '主场比赛'],
      ['game-worn away', "porté à l'extérieur", '客場比賽', '客场比赛'],
      ['game-worn playoff', 'porté en phase finale', '季後賽', '季后赛'],
    ],
    periods: year(1986, 2021),
    materials: ['Mesh'],
    remarks: ['Photo-matched', 'With a letter from the team'],
    price: [1_500, 120_000],
  },
  basketball: {
    department: 'Special Projects',
    objectType: 'Basketball',
    trade: 'teams',
    nouns: [['* basketball', 'Ballon *', '*籃球', '*篮球']],
    finishes: [
      ['game-used', 'de match', '比賽用', '比赛用'],
      ['championship', 'de championnat', '冠軍賽', '冠军赛'],
    ],
    periods: year(1989, 2020),
    materials: ['Leather'],
    remarks: ['Signed by the team'],
    price: [800, 35_000],
  },
};
