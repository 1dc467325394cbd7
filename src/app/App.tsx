import { Navigator } from '@/navigation/engine/Navigator';
import * as UserContext from '@/session/userContext';

export const App = () => (
  <UserContext.Provider>
    <Navigator />
  </UserContext.Provider>
);
