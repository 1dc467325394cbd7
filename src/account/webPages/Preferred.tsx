import * as AppEnvironment from '@/core/settings/environment';
import type { ScreenProps } from '@/navigation/screenArguments';
import { ProgrammePage } from './ProgrammePage';

/** What the house's programme for its best clients is. */
export const Preferred = ({ componentId }: ScreenProps<'Preferred'>) => (
  <ProgrammePage componentId={componentId} url={AppEnvironment.getBrightspotPreferredUrl()} />
);
