import { Navigator } from '@/navigation/engine/Navigator';
import * as UserContext from '@/session/user/userContext';

export const App = () => (
  <UserContext.Provider>
    <Navigator />
  </UserContext.Provider>
);
