import type { ClientCareCountry } from '@/core/vocabulary/constants';
import { textsOf } from '@/localisation/translations';

const texts = textsOf('ContactView');

/** The countries whose clients have a telephone number of their own, by their names in contacts. */
export const clientCareCountries: Record<ClientCareCountry, () => string> = {
  UK: texts.uk_string,
  US: texts.us_string,
  HK: texts.hongKong_string,
  SG: texts.sg_string,
  FR: texts.fr_string,
  DE: texts.de_string,
  CH: texts.ch_string,
  IT: texts.it_string,
};

export const isClientCareCountry = (code: string): code is ClientCareCountry =>
  Object.hasOwn(clientCareCountries, code);
