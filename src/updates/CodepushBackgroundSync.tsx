import { useEffect } from 'react';
import { View } from 'react-native';
import * as CodePush from './codePush';
import { listenAppInForeground } from './listenAppInForeground';
import { handleBinaryMismatch } from './storeAlert';

/** Whoever has switched to a branch stays with it: its own newer releases are what they get. */
async function syncInBackground(): Promise<void> {
  const running = await CodePush.getUpdateMetadata(CodePush.updateState.RUNNING);
  await CodePush.codePushSync(
    {
      deploymentKey: running?.deploymentKey,
      installMode: CodePush.installMode.ON_NEXT_RESUME,
    },
    { onNativeVersionMismatch: handleBinaryMismatch },
  );
}

/** The next check tries again. */
const sync = () => void syncInBackground().catch(() => undefined);

/** Fetches new versions of the app's script while it is used. */
export function CodepushBackgroundSync() {
  useEffect(() => {
    sync();
    return listenAppInForeground((isBack) => {
      if (isBack) sync();
    });
  }, []);
  return <View testID="CodepushBackgroundSync" />;
}
