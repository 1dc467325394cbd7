import type { Session } from '@/api/auction';
import * as SessionUtils from '@/auction/sessionUtils';
import { formatZonedDate, getTimezoneAbbreviation } from '@/core/dates';
import { textsOf } from '@/localisation/translations';
import { toCapitals } from '@/utils';

const texts = textsOf('AuctionRoomSessionClosing');

export type NextSession = Pick<Session, 'id' | 'sessionTitle' | 'sessionDate' | 'lotNrRange'>;

/** A session whose date nobody has told is taken to follow soon. */
export function getNextSessionTimeFormat(
  sessionDate: string | undefined,
  now: number,
): 'Shortly' | 'SameDay' | 'OtherDay' {
  if (!sessionDate || now > new Date(sessionDate).getTime()) return 'Shortly';
  const day = 'YYYY-MM-DD';
  return formatZonedDate(sessionDate, day) === formatZonedDate(now, day) ? 'SameDay' : 'OtherDay';
}

const patterns = { SameDay: 'h:mm a', OtherDay: 'MMMM D, h:mm a' };

/** When the next session begins, and with which lot. */
export function nextSessionString(session: NextSession, now: number): string {
  const format = getNextSessionTimeFormat(session.sessionDate, now);
  const values = {
    nextSessionTitle: SessionUtils.getSessionTitle(session),
    nextSessionLotNr: SessionUtils.getFirstLotNrInSession(session.lotNrRange) ?? '',
  };
  if (format === 'Shortly') return texts.nextSessionInfoBeginShortly_string(values);
  const { sessionDate } = session;
  const time = toCapitals(formatZonedDate(sessionDate, patterns[format]));
  return texts.nextSessionInfo_string({
    ...values,
    nextSessionTime: `${time} ${getTimezoneAbbreviation(sessionDate)}`,
  });
}
