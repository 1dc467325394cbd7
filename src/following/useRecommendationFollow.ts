import {
  LoginScreenSource,
  type ManageInterestScreenTab,
  type ManageInterestsScreenSource,
} from '@/analytics/enums';
import { GetRecommendationsDocument, type RecommendationItem } from '@/api/follows';
import { Section } from '@/core/errors/errorReporting';
import { logInToOnboarding } from '@/login/onboarding';
import { navigateToScreen } from '@/navigation/commands';
import { useOnResume } from '@/navigation/useVisit';
import { useIsLoggedIn } from '@/session/auth';
import { clientApiContext, useOperation } from '@/session/graphqlClient';
import { failureOf } from '@/session/useFailure';
import { refreshFollows, setFollowing, useFollowedTopics } from './follows';
import { navigateToManageInterestScreenTab } from './navigateToManageInterests';

/** A proposed topic, and whether the client has followed it since it was proposed. */
export type Recommendation = RecommendationItem & { following: boolean };

/**
 * Topics, or artists and makers, that the client may want to follow. One that was just followed stays
 * until the follows are read again.
 */
export function useRecommendationFollow(
  kind: 'creator' | 'department' | 'interests',
  componentId: string,
) {
  const isLoggedIn = useIsLoggedIn();
  const { isKnown, isReading, wasFollowing, isFollowing } = useFollowedTopics();
  const options = { context: clientApiContext, autoRetry: true };
  const answer = useOperation(GetRecommendationsDocument, {}, options);
  useOnResume(() => {
    if (answer.state === 'failed') void answer.reload();
  });
  const recommendations = answer.state === 'ready' ? answer.data.recommendations : undefined;
  const proposed = recommendations?.[kind === 'creator' ? 'creators' : 'topics'] ?? [];
  const data: Recommendation[] = proposed
    .filter((item) => !wasFollowing(item))
    .map((item) => ({ ...item, following: isFollowing(item) }));

  const asClient = (source: LoginScreenSource, goOn: () => void) =>
    isLoggedIn ? goOn() : logInToOnboarding({ source, componentId, goOn });

  return {
    data,
    loading: answer.state === 'loading' || (isReading && !isKnown),
    refetching: isReading && isKnown,
    error: failureOf(answer),
    refetch: async (): Promise<void> => {
      await Promise.all([refreshFollows(), answer.state === 'failed' && answer.reload()]);
    },
    handleFollow: (following: boolean, type: string, id: string): void => {
      if (isLoggedIn) void setFollowing({ type, id }, !following, Section.Recommendation);
      else logInToOnboarding({ source: LoginScreenSource.FOLLOW, componentId });
    },
    handleViewAll: (
      tab: ManageInterestScreenTab,
      source: ManageInterestsScreenSource,
      loginSource: LoginScreenSource,
    ): void =>
      asClient(loginSource, () => navigateToManageInterestScreenTab(tab, componentId, source)),
    /** For visitors: signs them in on the way. */
    handleNavigateToManage: (): void =>
      asClient(
        LoginScreenSource.COLLECTIONS_EMPTY_STATE,
        () => void navigateToScreen('ManageInterests', componentId),
      ),
  };
}
