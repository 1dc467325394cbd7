import { known } from '@/core/enumeration';
import { houseNow } from '@/core/houseTime';
import { leftPad } from '@/core/utilities';
import { getCustomerId, getPreferred, getUserId } from '@/session/user/analyticsUser';
import type { Traits } from './client';
import * as labels from './labels';

/** What events tell of the signed-in client. */
export const userTraits = (): Traits => ({
  customer_id: getCustomerId(),
  auth0_id: getUserId(),
  preferred_member_flag: getPreferred(),
});

/** The sale's number and the lot's number, as the house's books join them. */
export const getProductId = (saleNumber = '', lotNr: number | string = 0): string =>
  saleNumber + leftPad(lotNr);

/** Sessions count from 1, and only sales of the type "live" tell theirs. */
export const getLotSessionId = (sessionIndex?: number, saleType?: string): number | undefined =>
  sessionIndex !== undefined && saleType === 'live' ? sessionIndex + 1 : undefined;

export const departmentNamesToCategory = (names: readonly string[]): string =>
  names.length > 0 ? names.join(' | ') : 'No Department';

export const getParticipantType = (paddleId?: number): labels.ParticipantType =>
  paddleId ? labels.participantType.Bidder : labels.participantType.Watcher;

export type Restriction = {
  /** Whether only invited or enrolled clients may bid, and until when. */
  auctionRestriction: boolean | undefined;
  restrictedDate: string | undefined;
  enrollmentStatus: string | undefined;
  dateNow?: Date;
};

/** The status counts only once the period of the restriction has passed. */
export function restrictedSaleProperties({
  auctionRestriction = false,
  restrictedDate,
  enrollmentStatus = '',
  dateNow = new Date(houseNow()),
}: Restriction) {
  const hasPassed = restrictedDate ? dateNow > new Date(restrictedDate) : undefined;
  return {
    restricted_sale: auctionRestriction,
    restricted_enrollment_period: auctionRestriction ? hasPassed : undefined,
    enrollment_status: hasPassed
      ? known(labels.enrollmentStatus, enrollmentStatus.toLowerCase())
      : undefined,
  };
}

const spokenLanguages: Partial<Record<string, labels.Language>> = {
  de: labels.language.German,
  es: labels.language.Spanish,
  fr: labels.language.French,
  is: labels.language.Icelandic,
  it: labels.language.Italian,
  jp: labels.language.Japanese,
  ru: labels.language.Russian,
  'zh-Cn': labels.language.SimplifiedChinese,
  'zh-Hant': labels.language.TraditionalChinese,
};

export const languageType = (code: string): labels.Language =>
  spokenLanguages[code] ?? labels.language.English;
