import * as AppEnvironment from '@/core/settings/environment';
import type { ScreenProps } from '@/navigation/screenArguments';
import { isAndroid } from '@/utils';
import { ProgrammePage } from './ProgrammePage';

/** What a member of the programme is entitled to. */
export const Benefits = ({ componentId }: ScreenProps<'Benefits'>) => (
  <ProgrammePage
    componentId={componentId}
    url={AppEnvironment.getBenefitsUrl() ?? AppEnvironment.getBrightspotPreferredUrl()}
    extraStyle={isAndroid && { marginTop: 16 }}
    isIncognito
    isCacheEnabled={false}
  />
);
