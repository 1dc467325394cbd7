import { Platform } from 'react-native';
import { capitalizeOnlyFirstLetter } from '@/core/textTools';
import { isFeedCampaign, type RawNotification } from '@/platform/rawNotification';

type FeedNotification<Kind extends string, Field extends string> = Record<Field, string> & {
  feedNotificationType: Kind;
  campaign: string;
};

/** What a notification of the house's feed is about. */
export type FeedNotificationPayload =
  | FeedNotification<'auction', 'externalId' | 'auctionType'>
  | FeedNotification<'retail_item', 'title' | 'externalId' | 'slug'>
  | FeedNotification<'lot', 'title' | 'externalId' | 'auctionId' | 'auctionType'>
  | FeedNotification<'multi', 'navigateToScreen'>;

export type ParsedPushNotification = {
  title: string;
  message: string;
  userInteraction: boolean;
  foreground: boolean;
  payload?: FeedNotificationPayload;
};

type Fields = Record<string, unknown>;

/** Some senders pack the data into a JSON text. */
export function unpacked(data: RawNotification['data']): Fields | string | undefined {
  if (typeof data !== 'string') return data;
  try {
    return JSON.parse(data) as Fields;
  } catch {
    return data;
  }
}

export function dataOf({ data }: RawNotification): Fields {
  const fields = unpacked(data);
  return typeof fields === 'object' && fields !== null ? fields : {};
}

const textOf = (value: unknown) => (typeof value === 'string' ? value : '');
const fieldOf = (fields: Fields, name: string) =>
  name === 'auctionType' ? capitalizeOnlyFirstLetter(textOf(fields[name])) : textOf(fields[name]);
const member = (record: unknown, name: string) => (record as Fields | undefined)?.[name];

const kinds = {
  auction: ['externalId', 'auctionType'],
  retail_item: ['title', 'externalId', 'slug'],
  lot: ['title', 'externalId', 'auctionId', 'auctionType'],
  multi: ['navigateToScreen'],
} as const;

function payloadOf(raw: RawNotification): FeedNotificationPayload | undefined {
  const fields = Platform.OS === 'ios' ? dataOf(raw) : { ...raw, ...dataOf(raw) };
  const { campaign } = fields;
  if (!isFeedCampaign(campaign)) return undefined;
  const type = textOf(fields.feedNotificationType);
  const kind = Object.hasOwn(kinds, type) ? (type as keyof typeof kinds) : 'multi';
  return {
    feedNotificationType: kind,
    campaign,
    ...Object.fromEntries(kinds[kind].map((name) => [name, fieldOf(fields, name)])),
  } as FeedNotificationPayload;
}

export function parsePushNotification(raw: RawNotification): ParsedPushNotification {
  const data = dataOf(raw);
  const titles = [
    raw.title,
    // On iOS the title can also stand in the payload of the system's own push service.
    ...(Platform.OS === 'ios'
      ? [member(member(data.aps, 'alert'), 'title'), data.title, member(raw.alert, 'title')]
      : []),
  ];
  return {
    title: textOf(titles.find(Boolean)),
    message: raw.message ?? '',
    userInteraction: Boolean(raw.userInteraction || data.userInteraction),
    foreground: raw.foreground ?? false,
    payload: payloadOf(raw),
  };
}
