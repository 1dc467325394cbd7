// No screen uses these. What today's lists are narrowed by stands in `search/facets.ts`.

import { configuration } from '../settings/configuration';
import { REFINE_TYPES, type RefineType } from './appConstants';

/** What the older lists can be refined by: the site's name of it, and the English label. */
type RefineOption = { value: string; label: string };

const option = (value: string, label: string): RefineOption => ({ value, label });

const locations = [
  option('dubai-1', 'Dubai'),
  option('geneva', 'Geneva'),
  option('hong-kong', 'Hong Kong'),
  option('london', 'London'),
  option('milan', 'Milan'),
  option('new-york', 'New York'),
  option('online', 'Online'),
  option('paris', 'Paris'),
  option('zurich', 'Zurich'),
];

const departments = [
  option('19th-century-european-paintings', '19th Century European Paintings'),
  option('19th-century-european-furniture', '19th Century Furniture & Sculpture'),
  option('20th-century-design', '20th Century Design'),
  option('aboriginal-art', 'Aboriginal Art'),
  option('african-oceanic-art', 'African & Oceanic Art'),
  option('african-modern-contemporary-art', 'African Modern & Contemporary Art'),
  option('american-paintings-drawings-sculptures', 'American Art'),
  option(
    'american-furniture-decorative-art-folk-art',
    'American Furniture, Decorative Art & Folk Art',
  ),
  option('antiquities', 'Ancient Sculpture and Works of Art'),
  option('automobiles', `Automobiles | ${configuration.automobilesAffiliate}`),
  option('books-manuscripts', 'Books & Manuscripts'),
  option('british-pictures-1550-1850', 'British Paintings 1550-1850'),
  option('british-watercolours-drawings', 'British Watercolours & Drawings 1550-1850'),
  option('canadian-art', 'Canadian Art'),
  option('classical-chinese-paintings', 'Chinese Paintings – Classical'),
  option('chinese-paintings', 'Chinese Paintings – Modern'),
  option('chinese-ceramics-and-works-of-art', 'Chinese Works of Art'),
  option('clocks-barometers', 'Clocks & Barometers'),
  option('coins', 'Coins and Medals'),
  option('contemporary-arab-iranian-art', 'Contemporary Arab, Iranian & Turkish Art'),
  option('contemporary-art', 'Contemporary Art'),
  option('contemporary-asian-art', 'Contemporary Asian Art'),
  option('contemporary-ink-art', 'Contemporary Ink Art'),
  option('czech-art', 'Czech Art'),
  option('dutch-belgian-paintings', 'Dutch & Belgian Paintings'),
  option('english-furniture', 'English Furniture'),
  option('ceramics', 'European Ceramics'),
  option('european-sculpture', 'European Sculpture & Works of Art'),
  option('french-continental-furniture', 'French & Continental Furniture'),
  option(
    'german-austrian-central-european-paintings',
    'German, Austrian & Central European Paintings',
  ),
  option('greek-art', 'Greek Art'),
  option('house-sales-private-collections', 'House Sales & Private Collections'),
  option('impressionist-modern-art', 'Impressionist & Modern Art'),
  option('modern-contemporary-south-asian-art', 'Indian & South Asian Modern & Contemporary Art'),
  option('indian-southeast-asian-art', 'Indian, Himalayan & Southeast Asian Art'),
  option('irish-art', 'Irish Art'),
  option('islamic-middle-eastern-art', 'Islamic Art'),
  option('israeli-art', 'Israeli & International Art'),
  option('italian-paintings', 'Italian Paintings'),
  option('jewellery', 'Jewellery'),
  option('judaica', 'Judaica'),
  option('latin-american-art', 'Latin American Art'),
  option('western-medieval-manuscripts', 'Medieval & Renaissance Manuscripts'),
  option('southeast-asian-paintings', 'Modern & Contemporary Southeast Asian Art'),
  option('20th-century-british-art', 'Modern & Post-War British Art'),
  option('20th-century-chinese-art', 'Modern Asian Art'),
  option('musical-instruments', 'Musical Instruments'),
  option('objects-of-vertu', 'Objects of Vertu'),
  option('old-master-drawings', 'Old Master Drawings'),
  option('old-master-paintings', 'Old Master Paintings'),
  option('orientalist-paintings', 'Orientalist Paintings'),
  option('photographs', 'Photographs'),
  option('pre-columbian-art', 'Pre-Columbian Art'),
  option('prints', 'Prints'),
  option('rugs-carpets', 'Rugs & Carpets'),
  option('russian-art', 'Russian Art'),
  option('scandinavian-paintings', 'Scandinavian Paintings'),
  option('scottish-art', 'Scottish Art'),
  option('silver', 'Silver'),
  option('spanish-paintings', 'Spanish Paintings'),
  option('special-projects', 'Special Projects'),
  option('postage-stamps', 'Stamps'),
  option('swiss-art', 'Swiss Art'),
  option('topographical-paintings-and-drawings', 'Topographical Paintings & Drawings'),
  option('toys', 'Toys'),
  option('victorian-and-edwardian-art', 'Victorian, Pre-Raphaelite & British Impressionist Art'),
  option('watches', 'Watches'),
  option('wine', 'Wine: Auction & Retail'),
];

const lists: Partial<Record<RefineType, RefineOption[]>> = {
  [REFINE_TYPES.location]: locations,
  [REFINE_TYPES.department]: departments,
};

export const getQuorlensConstants = (refineType: RefineType): RefineOption[] =>
  lists[refineType] ?? [];
