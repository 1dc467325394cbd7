import { useEffect } from 'react';
import { observable, useObservable } from '@/core/stores/observable';
import { Navigator } from '@/navigation/engine/Navigator';
import * as UserContext from '@/session/user/userContext';

const closedWindows = observable(0);

/**
 * iOS may take the window of an app that rests, and gives it a new one when the client returns. The
 * screens of the old one may leave later than that, and then take along what the same screens have
 * opened in the new one. So these begin anew.
 */
export function App() {
  useEffect(() => () => closedWindows.set(closedWindows.get() + 1), []);
  return (
    <UserContext.Provider key={useObservable(closedWindows)}>
      <Navigator />
    </UserContext.Provider>
  );
}
