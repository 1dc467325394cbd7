import type { ImageSourcePropType } from 'react-native';
import * as SettingsRows from '@/ui/settings/SettingsRows';
import { navigateToScreen } from './commands';
import { isRegistered } from './engine/registry';
import type { ArgumentsOf } from './screenArguments';
import { useComponentId } from './screenLifecycle';
import type { ScreenName } from './screens';

type PageRowProps<Name extends ScreenName> = {
  title: string;
  icon?: ImageSourcePropType;
  active?: boolean;
  page: Name;
} & (Record<never, never> extends ArgumentsOf<Name>
  ? { passProps?: ArgumentsOf<Name> }
  : { passProps: ArgumentsOf<Name> });

/** Leads on to a page of the same stack. A page that this build lacks gets no row. */
export function PageRow<Name extends ScreenName>(props: PageRowProps<Name>) {
  const { page, passProps = {}, active = true, ...row } = props;
  const componentId = useComponentId();
  return (
    <SettingsRows.Navigation
      {...row}
      active={active && isRegistered(page)}
      onPress={() => void navigateToScreen<ScreenName>(page, componentId, passProps)}
    />
  );
}
