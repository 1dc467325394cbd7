import { ScrollView, StyleSheet, View } from 'react-native';
import { useObservable } from '@/core/stores/observable';
import { shareText } from '@/platform/share';
import {
  reactivePushToken,
  reactiveReceivedPushNotification,
  reactiveTappedPushNotification,
} from '@/session/pushNotifications';
import { AppText } from '@/ui/AppText';
import { Button } from '@/ui/buttons/Button';
import { color } from '@/ui/theme';
import { horizontalMarginSize } from '@/utils';

const asJson = (value: object) => JSON.stringify(value, undefined, 4);

/** How this device is reached by push notifications, and what came last. */
export function DebugPushNotificationsScreen() {
  const token = useObservable(reactivePushToken);
  const received = asJson(useObservable(reactiveReceivedPushNotification));
  const opened = asJson(useObservable(reactiveTappedPushNotification));

  const share = () => {
    const message = [
      ...['Token', token],
      ...['Last push notification', received],
      ...['Last opened push notification', opened],
    ].join('\n\n');
    shareText({ title: 'Push notifications info', message }).catch(() => undefined);
  };

  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <Button title="Share" onPress={share} />
      <Entry title="Token" text={token} />
      <Entry title="Last received push notification" text={received} />
      <Entry title="Last opened push notification" text={opened} />
    </ScrollView>
  );
}

const Entry = ({ title, text }: { title: string; text: string }) => (
  <View style={styles.entry}>
    <AppText font="BentonSansBold">{title}</AppText>
    <AppText smallText selectable>
      {text}
    </AppText>
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: color.white },
  content: { gap: 24, paddingVertical: 16, paddingHorizontal: horizontalMarginSize },
  entry: { gap: 8 },
});
