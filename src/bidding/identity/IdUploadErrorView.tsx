import { StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { SpinnerIcon } from '@/ui/loading/SpinnerIcon';
import { color } from '@/ui/theme';
import { Touchable } from '@/ui/Touchable';
import { BodyRegular15, NavigationMedium15 } from '@/ui/typography';
import { ContactView } from '../dialogs/ContactView';
import { DialogTitle } from '../dialogs/DialogTitle';

type Props = { queryLoading: boolean; onClose: () => void; onRetry: () => void };

/** The upload page could not be had: try again, or ask for help. */
export const IdUploadErrorView = ({ queryLoading, onClose, onRetry }: Props) => (
  <View style={styles.view}>
    <DialogTitle>{StringConstants.idUploadErrorTitle()}</DialogTitle>
    <BodyRegular15 style={styles.message}>{StringConstants.idUploadErrorMessage()}</BodyRegular15>
    <View style={styles.contacts}>
      {['US', 'UK', 'FR', 'HK', 'SG', undefined].map((country) => (
        <ContactView key={country ?? 'email'} country={country} />
      ))}
    </View>
    <Touchable
      accessibilityLabel={StringConstants.retry()}
      accessibilityState={{ busy: queryLoading }}
      disabled={queryLoading}
      onPress={onRetry}
      style={[styles.button, styles.retry]}
    >
      {queryLoading ? (
        <SpinnerIcon color={color.white} />
      ) : (
        <NavigationMedium15 style={{ color: color.white }}>
          {StringConstants.retry()}
        </NavigationMedium15>
      )}
    </Touchable>
    <Touchable onPress={onClose} style={styles.button}>
      <NavigationMedium15>{StringConstants.close()}</NavigationMedium15>
    </Touchable>
  </View>
);

const styles = StyleSheet.create({
  view: { flex: 1, justifyContent: 'flex-end', paddingHorizontal: 24, paddingBottom: 24 },
  message: { textAlign: 'center' },
  contacts: { alignSelf: 'center', paddingVertical: 24 },
  button: {
    height: 48,
    marginTop: 12,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: color.black,
    alignItems: 'center',
    justifyContent: 'center',
  },
  retry: { backgroundColor: color.black },
});
