import { useRef, useState } from 'react';
import { LoginScreenSource } from '@/analytics/enums';
import { itemType, type FollowOrigin } from '@/analytics/labels';
import { itemFollowed, itemUnfollowed } from '@/analytics/screenAnalytics';
import { SaveMutation, UnsaveMutation } from '@/api/myAccount';
import {
  SavableAuctionQuery,
  SavableLotQuery,
  SavableRetailItemQuery,
  type SavableQuery,
} from '@/api/saves';
import { logException, Severity } from '@/core/errors/errorReporting';
import type { SaveableTypes } from '@/core/vocabulary/apiEnums';
import { loginScreenArgs } from '@/login/loginScreenArgs';
import { navigateToModal } from '@/navigation/commands';
import { useIsLoggedIn } from '@/session/auth';
import {
  clientApiContext,
  runOperation,
  updateCached,
  useOperation,
} from '@/session/graphqlClient';

const queries: Record<SaveableTypes, SavableQuery> = {
  Auction: SavableAuctionQuery,
  Lot: SavableLotQuery,
  RetailItem: SavableRetailItemQuery,
};

type QuickSave = { id: string; saveableType: SaveableTypes; origin: FollowOrigin | undefined };

/** Sends the change. Every heart and page that reads whether the item is saved follows. */
async function change({ id, saveableType, origin }: QuickSave, save: boolean): Promise<void> {
  const variables = { id, saveableType };
  const options = { context: clientApiContext };
  const answer = save
    ? await runOperation(SaveMutation, variables, options)
    : await runOperation(UnsaveMutation, variables, options);
  if (!answer.ok) {
    const contexts = { info: { retailItemId: id } };
    logException({ error: answer.error, metadata: { level: Severity.Info, contexts } });
    return;
  }
  updateCached(queries[saveableType], { id, lotId: id }, ({ item }) => ({
    item: item && { ...item, isSaved: save },
  }));
  const tell = save ? itemFollowed : itemUnfollowed;
  tell({
    itemType: itemType[saveableType],
    followOrigin: origin,
    productId: id,
    action: 'Quick Save',
  });
}

/** Whether an item is saved, and a way to change that; visitors are asked to sign in first. */
export function useQuickSave(item: QuickSave) {
  const { id, saveableType } = item;
  const answer = useOperation(
    queries[saveableType],
    { id, lotId: id },
    { context: clientApiContext, fetchPolicy: 'cache-and-network' },
  );
  const known = answer.state === 'ready' ? answer.data.item : undefined;
  const isSaved = known && 'isSaved' in known ? known.isSaved : undefined;

  const isLoggedIn = useIsLoggedIn();
  const [pressed, setPressed] = useState<{ id: string; save: boolean }>();
  const isUnderWay = useRef(false);

  const toggle = async () => {
    isUnderWay.current = true;
    setPressed({ id, save: !isSaved });
    await change(item, !isSaved);
    isUnderWay.current = false;
    setPressed(undefined);
  };
  return {
    /** Nothing until it has been read. */
    isSaved,
    /** What was asked for by a press that the house has yet to answer. */
    pressed: pressed?.id === id ? pressed.save : undefined,
    toggleSave: (): void => {
      if (isLoggedIn) {
        if (!isUnderWay.current) void toggle();
        return;
      }
      const { PRODUCT_DETAIL_PAGE } = LoginScreenSource;
      void navigateToModal(
        'Login',
        loginScreenArgs(PRODUCT_DETAIL_PAGE, () => void toggle()),
      );
    },
  };
}
