import { ActivityIndicator, StyleSheet, View } from 'react-native';

export type QuorlensActivityIndicatorProps = { size?: 'small' | 'large'; color?: string };

export function QuorlensActivityIndicator({
  size = 'large',
  color,
}: QuorlensActivityIndicatorProps) {
  return (
    <View style={styles.container}>
      <ActivityIndicator size={size} color={color} />
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
