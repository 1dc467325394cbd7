import type { LoginScreenSource } from '@/analytics/enums';
import type { ArgumentsOf } from '@/navigation/screenArguments';

export const loginScreenArgs = (
  source: LoginScreenSource,
  nextStep?: () => void,
  signup?: boolean,
): ArgumentsOf<'Login'> => ({ source, nextStep, signup });
