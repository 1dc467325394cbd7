/*
 * Finds sessions and lots within a sale, and words session titles and lot ranges. The title by id
 * and the checks of a session's state share one lookup, which gives undefined for a missing or
 * unknown id. The functions change nothing they are given.
 */
import type { Auction, Lot, Session } from '@/api/auction';
import { textsOf } from '@/localisation/translations';

/** The sessions of a live sale: `import * as SessionUtils from './sessionUtils'`. */

type Titled = Pick<Session, 'id' | 'sessionTitle'>;
type LotNrRange = Session['lotNrRange'];

const texts = textsOf('SessionUtils');

export const lotRange_string = texts.lotRange_string;
export const lotRangeSingular_string = (lotNr: string) => texts.lotRangeSingular_string({ lotNr });
export const session_string = (sessionNo: string) => texts.session_string({ sessionNo });

export const hasMultipleSessions = (sessions: readonly unknown[]): boolean => sessions.length > 1;

/** Sessions count from 0, and their clients from 1. */
export const getSessionTitle = ({ id, sessionTitle }: Titled): string =>
  sessionTitle || session_string(String(id + 1));

/**
 * Compares with undefined because 0 is a valid id. It matches by id, not by position, so the order
 * of the list does not matter.
 */
export const getSessionFromId = <Each extends Pick<Session, 'id'>>(
  sessions: readonly Each[],
  sessionId: number | undefined,
): Each | undefined =>
  sessionId === undefined ? undefined : sessions.find(({ id }) => id === sessionId);

export function getSessionTitleFromId(
  sessions: readonly Titled[],
  sessionId: number | undefined,
): string | undefined {
  const session = getSessionFromId(sessions, sessionId);
  return session && getSessionTitle(session);
}

export function getLotRangeString(range: LotNrRange): string | undefined {
  if (range.__typename !== 'LotsInSession') return undefined;
  const { fromLotNr, toLotNr } = range;
  // From 12 to 12 gives "Lot 12", while 1 to 40 gives "Lots 1 - 40".
  return fromLotNr === toLotNr
    ? lotRangeSingular_string(String(fromLotNr))
    : `${lotRange_string()} ${fromLotNr} - ${toLotNr}`;
}

export const getFirstLotNrInSession = (range: LotNrRange): string | undefined =>
  range.__typename === 'LotsInSession' ? String(range.fromLotNr) : undefined;

export const getLotFromSession = (
  lotId: string,
  { lots }: Pick<Session, 'lots'>,
): Lot | undefined => lots.find((lot) => lot.lotId === lotId);

export function getLotFromSessions(
  sessions: readonly Pick<Session, 'lots'>[],
  lotId: string,
): Lot | undefined {
  // Stops at the first hit, so a lot id present in two sessions gives the lot of the earlier one.
  for (const session of sessions) {
    const lot = getLotFromSession(lotId, session);
    if (lot) return lot;
  }
  return undefined;
}

/**
 * Takes the state first and returns the check for it. Without a matching session the left side is
 * undefined, which equals no state string, so the answer is false and not an error.
 */
const isInSession =
  (state: string) =>
  (
    { sessions }: { sessions: readonly Pick<Session, 'id' | 'state'>[] },
    { sessionId }: Pick<Lot, 'sessionId'>,
  ): boolean =>
    getSessionFromId(sessions, sessionId)?.state === state;

export const isLotInUpcomingSession = isInSession('PreOpen');
export const isLotInLiveSession = isInSession('Open');

/** Whether bids on a lot are made in the sale room now, rather than ahead of it. */
export const isSoldInRoom = (
  {
    auctionType,
    state,
    sessionStatus,
    currentSession,
  }: Pick<Auction, 'auctionType' | 'state' | 'sessionStatus' | 'currentSession'>,
  { sessionId }: Pick<Lot, 'sessionId'>,
): boolean =>
  state === 'Live' &&
  (auctionType === 'Timed' || (sessionStatus === 'InSession' && currentSession?.id === sessionId));
