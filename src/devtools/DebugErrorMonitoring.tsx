import { ScrollView, StyleSheet } from 'react-native';
import {
  callJSCrash,
  callNativeCrash,
  captureException,
  captureExceptionWithErrorMessage,
  capturePromiseException,
  codeLocation,
  createTags,
} from '@/core/errors/errorReporting';
import * as SettingsRows from '@/ui/settings/SettingsRows';
import { color } from '@/ui/theme';
import { horizontalMarginSize } from '@/utils';

class TestException extends Error {
  override name = 'TestException';
}

export function testCaptureException(): void {
  const sentence = 'This is a test of a captured exception';
  captureException(sentence, sentence, 'warning', createTags(undefined, 'auth'));
}

export const testCaptureExceptionWithMessage = (): void =>
  captureExceptionWithErrorMessage(
    'This is a test of an exception made from a message',
    'error',
    createTags(undefined, 'auth'),
  );

export const testCapturePromiseException = (): Promise<string> =>
  Promise.reject(new TestException('This is a test of a promise that fails')).catch(
    (error: unknown) => {
      capturePromiseException(
        error,
        'A promise has failed as it should',
        'error',
        undefined,
        codeLocation('DebugErrorMonitoring-Calvoro', 'testCapturePromiseException'),
      );
      return 'Resolve test promise exception capture';
    },
  );

const tests: [title: string, run: () => unknown][] = [
  ['Throw native crash', callNativeCrash],
  ['Throw js crash', callJSCrash],
  ['Capture an exception', testCaptureException],
  ['Capture an exception with a message', testCaptureExceptionWithMessage],
  ['Capture a failed promise', testCapturePromiseException],
];

/** Tries out whether the reports of errors arrive. */
export const DebugErrorMonitoring = () => (
  <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
    {tests.map(([title, run]) => (
      <SettingsRows.Navigation key={title} title={title} onPress={() => void run()} />
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.white },
  content: { marginHorizontal: horizontalMarginSize, paddingBottom: 32 },
});
