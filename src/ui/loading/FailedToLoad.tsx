import { useEffectEvent, useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { onResume } from '@/core/onResume';
import { PrimaryButton } from '../buttons/PressableButton';
import { LiveRegion } from '../LiveRegion';
import { BodyRegular15 } from '../typography';
import { retryMessage } from './retryMessage';

type FailedToLoadProps = { error: unknown; onRetry: () => void };

/** Stands where a list or a page could not be had. It tries again with the connection, or when asked to. */
export function FailedToLoad({ error, onRetry }: FailedToLoadProps) {
  const tryAgain = useEffectEvent(onRetry);
  // Before anybody can see it: the connection may be back in the next moment.
  useLayoutEffect(() => onResume(() => tryAgain()), []);
  const message = retryMessage(error);
  return (
    <LiveRegion role="alert" text={message} style={styles.box}>
      <BodyRegular15 style={styles.message}>{message}</BodyRegular15>
      <PrimaryButton size="large" label={StringConstants.retry()} onPress={onRetry} />
    </LiveRegion>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', paddingTop: 48, paddingHorizontal: 32, gap: 24 },
  message: { textAlign: 'center', maxWidth: 300 },
});
