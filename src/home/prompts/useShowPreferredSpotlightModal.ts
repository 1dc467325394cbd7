import { useEffect, useState } from 'react';
import { GET_PREFERRED_USER } from '@/api/activityFeed';
import { rememberSeen, wasSeen } from '@/core/seenScreens';
import { preferredSpotlightSeen } from '@/core/storageKeys';
import { persistedValue, usePersistedValue } from '@/core/stores/persistedValue';
import { usePersonalOperation } from '@/session/personalOperation';
import { useUserContext, type UserContextValue } from '@/session/user/userContext';
import { useStartupPromptChain } from './startupPromptChain';

/** Whether the spotlight was shown on this device; unknown until the device has told. */
export const preferredSpotlightSeenVar = persistedValue<boolean | undefined>({
  initial: undefined,
  load: () => wasSeen(preferredSpotlightSeen),
  save: async () => rememberSeen(preferredSpotlightSeen),
});

/** How long home waits to hear who the client is: later the spotlight would only startle them. */
const longestWait = 5000;

function legacyIdOf({ status }: UserContextValue['user']): number {
  return status && 'partyId' in status ? parseInt(status.partyId, 10) || 0 : 0;
}

/** Whether this client is a member who has yet to learn where their card is. */
export function useShowPreferredSpotlightModal(): boolean {
  const hasTurn = useStartupPromptChain();
  const isNew = usePersistedValue(preferredSpotlightSeenVar) === false;
  const { user } = useUserContext();
  const legacyId = legacyIdOf(user);
  const mayBeDue = hasTurn && isNew && user.profile.preferred;
  const answer = usePersonalOperation(
    GET_PREFERRED_USER,
    { legacyId },
    { skip: !mayBeDue || !legacyId },
  );

  const isVisitor = answer.state === 'visitor';
  const [isOver, setOver] = useState(false);
  useEffect(() => {
    if (legacyId) return;
    const timer = setTimeout(() => setOver(true), isVisitor ? 0 : longestWait);
    return () => clearTimeout(timer);
  }, [legacyId, isVisitor]);

  const isMember =
    answer.state === 'ready' && answer.data.partyByLegacyId?.preferred === 'Preferred';
  return mayBeDue && !isOver && isMember;
}
