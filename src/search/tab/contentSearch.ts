import * as AppEnvironment from '@/core/settings/environment';
import { makeClient, type SearchClientProvider } from '../algolia';
import { Attributes } from '../facets';
import {
  DefaultHitsPerPage,
  DefaultRefinement,
  VirtualRefinementList,
  VirtualSearch,
  VirtualTimeframe,
} from '../widgets';

/** The key to the web site's index comes with the app and never runs out. */
export const getContentClient: SearchClientProvider = async () => {
  const { appId, apiKey } = AppEnvironment.getAlgoliaBspSearchKeys();
  return makeClient(appId, apiKey);
};

/** By names of artists searches are narrowed from outside; the filters offer makers instead. */
const ARTISTS = 'artists';

/** What takes part in every search of the web site. */
export const contentWidgets = (comparedTime: number) => [
  VirtualSearch(),
  DefaultHitsPerPage(50),
  VirtualTimeframe(comparedTime),
  DefaultRefinement('unrestricted', 'true'),
  VirtualRefinementList(Attributes.TYPE),
  VirtualRefinementList(Attributes.BRANDS),
  VirtualRefinementList(Attributes.DEPARTMENT),
  VirtualRefinementList(Attributes.LOCATIONS),
  VirtualRefinementList(ARTISTS),
];
