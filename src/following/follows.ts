import { useEffect } from 'react';
import {
  FOLLOW_ACTION,
  GetFollowedTopicsDocument,
  UNFOLLOW_ACTION,
  type FollowedTopic,
} from '@/api/follows';
import { logException, Section, Severity } from '@/core/errors/errorReporting';
import { connectionLost } from '@/core/connectionLost';
import { failure, success, type Result } from '@/core/result';
import { observable, useObservable } from '@/core/stores/observable';
import { useStore } from '@/core/stores/useStore';
import { convertToGraphQlTypes, FEED_TYPE, feedTypeOf } from '@/core/vocabulary/topicTypes';
import { onResume } from '@/core/onResume';
import { lastAppearedComponentId } from '@/navigation/screenLifecycle';
import { getStreamStore } from '@/session/activityFeed';
import { hasToken, retryTokenRefresh, useClientState, useToken } from '@/session/auth';
import { signedOut } from '@/session/events';
import { clientApiContext, runOperation } from '@/session/graphqlClient';
import { runOrder } from '@/session/orders';
import { reportOnce } from '@/session/reportOnce';
import { sessionGuard } from '@/session/sessionCounter';
import { useAutoRetry } from '@/ui/useAutoRetry';
import { readFollowedTopicIds } from './followedFeeds';
import { createMarks, markOf, marksTaken } from './marks';

/** A topic by its id and by any of the names that search, recommendations or the feed have for its type. */
type Topic = { type: string; id: string };

/** As the activity feed names a topic: "creator:2001". */
const keyOf = ({ type, id }: Topic) => `${feedTypeOf(type) ?? type}:${id}`;

const marks = createMarks();

type Reading = {
  /** The house has told what this client follows. */
  isKnown: boolean;
  isReading: boolean;
  /** Why the latest reading came to nothing. */
  error?: Error;
};
const withoutToken = connectionLost();
const nothingRead: Reading = { isKnown: false, isReading: false };
const reading = observable(nothingRead);

signedOut.subscribe(() => reading.set(nothingRead));

// Reading

const mostTopics = 1000;

function keyOfFollowed(topic: FollowedTopic): string[] {
  switch (topic.__typename) {
    case 'LibraryCreator':
      return [keyOf({ type: FEED_TYPE.CREATOR, id: topic.libraryCreatorId })];
    case 'Department':
      return [keyOf({ type: FEED_TYPE.DEPARTMENT, id: topic.code })];
    case 'ObjectType':
      return [keyOf({ type: FEED_TYPE.OBJECT_TYPE, id: topic.objectTypeId })];
    default:
      return [];
  }
}

async function askHouse(): Promise<Result<string[]>> {
  const answer = await runOperation(
    GetFollowedTopicsDocument,
    { take: mostTopics },
    { context: clientApiContext, fetchPolicy: 'no-cache' },
  );
  if (!answer.ok) return answer;
  const { edges } = answer.value.me.followedTopics;
  return success(edges.flatMap(({ node }) => keyOfFollowed(node)));
}

/** Follows are written to the client API; the activity feed hears of them a little later. */
async function readKeys(): Promise<Result<string[]>> {
  const answer = await askHouse();
  if (answer.ok) return answer;
  const user = getStreamStore.get();
  return user ? readFollowedTopicIds(user).then(success, () => answer) : answer;
}

const asked = reportOnce((error) =>
  logException({
    error,
    errorMessage: 'Failed to fetch followed topics',
    metadata: { level: Severity.Info, tags: { section: Section.Feeds } },
  }),
);

let readings = 0;

async function readFollows(isAutoRetry = false): Promise<void> {
  // With the next token they are read by themselves.
  if (!hasToken()) return void (await retryTokenRefresh());
  const number = ++readings;
  const sameSession = sessionGuard();
  if (!isAutoRetry) reading.set({ ...reading.get(), isReading: true });
  await marksTaken();
  const take = marks.startReading();
  const answer = await asked(readKeys());
  if (!sameSession() || number !== readings) return;
  if (answer.ok) {
    take(new Map(answer.value.map((key) => [key, true])), true);
    reading.set({ isKnown: true, isReading: false });
    return;
  }
  reading.set({ ...reading.get(), isReading: false, error: answer.error });
}

let shared: Promise<void> | undefined;

/**
 * Asks the house what the client follows. It never fails: what was known before stays. Blocks of a
 * page that are refreshed together share one answer.
 */
export function refreshFollows(): Promise<void> {
  if (!shared) {
    shared = readFollows();
    queueMicrotask(() => (shared = undefined));
  }
  return shared;
}

let retrying: Promise<void> | undefined;

/** After a failure, for everything in sight that shows follows. */
function autoRetry(): void {
  retrying ??= readFollows(true).finally(() => (retrying = undefined));
}

function readUnlessKnown(): void {
  const { isKnown, isReading } = reading.get();
  if (!isKnown && !isReading) void refreshFollows();
}

// Clients follow on other devices, too, and answers get lost.
onResume(() => {
  const { isKnown, error } = reading.get();
  if (isKnown || error) void refreshFollows();
});

// Following

/** Follows a topic or no longer does; every screen shows it at once, and takes it back if it fails. */
export function setFollowing(topic: Topic, isFollowing: boolean, section: Section): Promise<void> {
  const followableType = convertToGraphQlTypes(topic.type);
  const componentId = lastAppearedComponentId.get();
  return marks.press(keyOf(topic), isFollowing, componentId, async (follow) => {
    const answer: Result<unknown> = followableType
      ? await runOrder(
          follow ? FOLLOW_ACTION : UNFOLLOW_ACTION,
          { id: topic.id, followableType },
          async () => {
            const now = await askHouse();
            return now.ok && now.value.includes(keyOf(topic)) === follow;
          },
        )
      : failure(new Error(`Topics of type "${topic.type}" cannot be followed`));
    if (!answer.ok) {
      logException({
        error: answer.error,
        errorMessage: follow ? 'Failed to follow item' : 'Failed to unfollow item',
        metadata: { level: Severity.Info, tags: { section } },
      });
    }
    return answer;
  });
}

// For screens

const topicOf = (key: string): Topic => {
  const colon = key.indexOf(':');
  return { type: key.slice(0, colon), id: key.slice(colon + 1) };
};

/** What the client follows. It is read once for each client; whoever shows it hears of every press. */
export function useFollowedTopics() {
  const token = useToken();
  const client = useClientState();
  useEffect(() => {
    if (token) readUnlessKnown();
  }, [token]);
  const read = useObservable(reading);
  useAutoRetry(token ? read.error : undefined, autoRetry);
  const known = useStore(marks.store, (state) => state);
  const keys = [...new Set([...known.told.keys(), ...known.presses.keys()])];
  return {
    ...read,
    error: read.error ?? (client === 'without token' ? withoutToken : undefined),
    isFollowing: (topic: Topic): boolean => markOf(known, keyOf(topic)) ?? false,
    /** As it was at the latest reading: lists that leave out what is followed keep what was just pressed. */
    wasFollowing: (topic: Topic): boolean => known.told.has(keyOf(topic)),
    hasFollows: keys.some((key) => markOf(known, key)),
    hadFollows: known.told.size > 0,
    /** Those followed at the latest reading or since, also when they no longer are. */
    topics: keys.map(topicOf),
  };
}
