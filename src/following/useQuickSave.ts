import { useState } from 'react';
import { LoginScreenSource } from '@/analytics/enums';
import type { FollowOrigin } from '@/analytics/labels';
import { loginScreenArgs } from '@/login/loginScreenArgs';
import { navigateToModal } from '@/navigation/commands';
import { useComponentId } from '@/navigation/screenLifecycle';
import { useIsLoggedIn } from '@/session/auth';
import { isSaveUnderWay, setSaved, useIsSaved, type SavableItem } from './saves';

/** Whether an item is saved, and a way to change that; visitors are asked to sign in first. */
export function useQuickSave({ origin, ...item }: SavableItem & { origin?: FollowOrigin }) {
  const isSaved = useIsSaved(item);
  const isLoggedIn = useIsLoggedIn();
  const [changing, setChanging] = useState<string>();
  const componentId = useComponentId();

  const toggle = async () => {
    setChanging(item.id);
    await setSaved(item, !isSaved, origin, componentId);
    setChanging(undefined);
  };
  return {
    /** Nothing until it is known. */
    isSaved,
    /** A press here is on its way to the house. */
    isChanging: changing === item.id,
    toggleSave: (): void => {
      if (!isLoggedIn) {
        const { PRODUCT_DETAIL_PAGE } = LoginScreenSource;
        void navigateToModal(
          'Login',
          loginScreenArgs(PRODUCT_DETAIL_PAGE, () => void toggle()),
        );
      } else if (!isSaveUnderWay(item)) void toggle();
    },
  };
}
