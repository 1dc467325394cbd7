import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { trackEvent } from '@/analytics/tracker';
import { success } from '@/core/result';
import { StringConstants } from '@/localisation/stringConstants';
import { logInToOnboarding } from '@/login/onboarding';
import { reactiveAuthState, reactiveTokenInfo } from '@/session/authService';
import { runOperation } from '@/session/graphqlClient';
import { refreshFollows } from './follows';
import { RecommendationSnippet } from './RecommendationSnippet';
import { splitByTopicType } from './topicRecords';
import { useRecommendationFollow } from './useRecommendationFollow';

const topics = [
  { id: 'silver', headline: 'Silver', type: 'department' },
  { id: 'teapot', headline: 'Teapot', type: 'object_type' },
];

jest.mock('@/session/graphqlClient', () => ({
  runOperation: jest.fn(),
  useOperation: () => ({
    state: 'ready',
    data: { recommendations: { topics, creators: [{ ...topics[0], type: 'creator' }] } },
  }),
}));
jest.mock('@/login/onboarding', () => ({ logInToOnboarding: jest.fn() }));
jest.mock('@/analytics/tracker', () => ({ trackEvent: jest.fn() }));

const followed = new Set(['Department silver']);

beforeEach(() => {
  reactiveAuthState.set('unauthenticated');
  jest.mocked(runOperation).mockImplementation(async ({ name }, variables) => {
    const { followableType, id } = variables as { followableType: string; id: string };
    if (name === 'Follow') followed.add(`${followableType} ${id}`);
    const edges = [...followed].map((topic) => {
      const [type, code] = topic.split(' ');
      return { node: { __typename: type, code, objectTypeId: code } };
    });
    return success({ me: { followedTopics: { edges } } }) as never;
  });
});

const Recommendations = ({ kind }: { kind: 'creator' | 'interests' }) => {
  const { data, loading, handleFollow } = useRecommendationFollow(kind, 'Home');
  return (
    <RecommendationSnippet
      title={kind}
      data={data}
      loading={loading}
      onFollow={handleFollow}
      onViewAll={() => {}}
      source="FEED"
    />
  );
};

test('what was just followed stays in sight until the follows are read again', async () => {
  render(<Recommendations kind="interests" />);
  fireEvent.press(screen.getAllByText(StringConstants.followButton())[0]!);
  expect(logInToOnboarding).toHaveBeenCalledWith({ source: 'FOLLOW', componentId: 'Home' });

  await act(async () => {
    reactiveAuthState.set('authenticated');
    const expirationDate = new Date(Date.now() + 60_000);
    reactiveTokenInfo.set({ accessToken: 'a', idToken: '', tokenType: 'Bearer', expirationDate });
  });
  await waitFor(() => expect(screen.queryByText('Silver')).toBeNull());
  fireEvent.press(screen.getByText(StringConstants.followButton()));
  await screen.findByText(StringConstants.unfollowButton());
  expect(screen.getByText('Teapot')).toBeTruthy();
  expect(jest.mocked(trackEvent).mock.lastCall![0].payload).toEqual({
    Source: 'Feed Recommendation',
    'Result Action': 'Follow',
    Publisher: 'Teapot',
    'Publisher ID': 'teapot',
    Type: 'Object type',
  });
  await act(() => refreshFollows());
  await waitFor(() => expect(screen.toJSON()).toBeNull());

  // An artist with the id of a department that is followed is another topic.
  render(<Recommendations kind="creator" />);
  expect(screen.getByText('Silver')).toBeTruthy();
});

test('topics are divided by type, in the order of their titles', () => {
  const topic = (topicType: string, title: string) => ({ topicType, title, objectID: title });
  const [silver, clocks, lamp] = [
    topic('Department', 'silver'),
    topic('Department', ' Clocks'),
    topic('ObjectType', 'Lamp'),
  ];
  const ann = topic('Creator', 'Ann');
  expect(splitByTopicType([silver, null, ann, topic('Film', 'A'), lamp, clocks])).toEqual({
    creators: [ann],
    departments: [clocks, lamp, silver],
  });
});
