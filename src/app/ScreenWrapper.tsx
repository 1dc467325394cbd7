import { createElement } from 'react';
import { StyleSheet } from 'react-native';
import type { AnyComponent } from '@/navigation/engine/registry';
import type { ScreenName } from '@/navigation/screens';
import { GestureRoot } from '@/ui/layers/GestureRoot';
import { MainView } from './MainView';
import { ScreenBoundary } from './ScreenBoundary';

type OpenedWith = Record<string, unknown> & { useSafeProvider?: boolean };

/** What surrounds every registered screen; the providers around them all are in `App`. */
export const inScreen = (component: AnyComponent, componentName: ScreenName): AnyComponent =>
  function Screen(props: OpenedWith) {
    return (
      <GestureRoot style={styles.fill}>
        <MainView componentName={componentName} useSafeProvider={props.useSafeProvider}>
          <ScreenBoundary>{createElement(component, { ...props, componentName })}</ScreenBoundary>
        </MainView>
      </GestureRoot>
    );
  };

/** The same for what top bars hold beside texts and icons. */
export const inBar = (component: AnyComponent): AnyComponent =>
  function PartOfBar(props: object) {
    return <ScreenBoundary isInBar>{createElement(component, props)}</ScreenBoundary>;
  };

const styles = StyleSheet.create({ fill: { flex: 1 } });
