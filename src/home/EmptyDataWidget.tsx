import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { BigSnippetTitle } from '@/ui/BigSnippetTitle';
import { Button } from '@/ui/buttons/Button';
import { BodyRegular14 } from '@/ui/typography';

type EmptyDataWidgetProps = {
  title: string;
  subtitle?: string;
  renderIcon: () => ReactNode;
  /** Why there is nothing. */
  description: string;
  buttonText: string;
  onCTAPress: () => void;
  testID: string;
  style?: StyleProp<ViewStyle>;
};

/** A block of home that has nothing to show yet, and a way to change that. */
export const EmptyDataWidget = (props: EmptyDataWidgetProps) => (
  <View style={props.style}>
    <BigSnippetTitle title={props.title} description={props.subtitle} style={styles.title} />
    <View testID={props.testID} style={styles.card}>
      <View style={styles.icon}>{props.renderIcon()}</View>
      <BodyRegular14 numberOfLines={2} style={styles.description}>
        {props.description}
      </BodyRegular14>
      <Button title={props.buttonText} size="large" onPress={props.onCTAPress} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  title: { margin: 16 },
  card: {
    alignItems: 'center',
    gap: 20,
    padding: 24,
    borderRadius: 10,
    backgroundColor: ColorPalette.white,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.1)',
  },
  icon: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 80,
    height: 80,
    borderRadius: 40,
    backgroundColor: ColorPalette.grey20,
  },
  description: { lineHeight: 20, color: ColorPalette.grey80, textAlign: 'center' },
});
