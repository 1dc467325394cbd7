import type { ReactElement } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { ColorPalette } from '@/core/colors';
import { Button } from './buttons/Button';
import { BodyRegular15, NavigationBold15 } from './typography';

type ScreenEmptyTabProps = {
  image?: ReactElement;
  title?: string;
  description: string;
  buttonProps?: { onPress: () => void; buttonText: string };
  additionalContainerStyles?: StyleProp<ViewStyle>;
};

/** Stands in the middle of a list or a page that has nothing to show. */
export const ScreenEmptyTab = (props: ScreenEmptyTabProps) => (
  <View testID="ScreenEmptyTab" style={[styles.block, props.additionalContainerStyles]}>
    {props.image && <View style={styles.disc}>{props.image}</View>}
    {props.title ? (
      <NavigationBold15 role="heading" style={styles.title}>
        {props.title}
      </NavigationBold15>
    ) : null}
    <BodyRegular15 style={styles.description}>{props.description}</BodyRegular15>
    {props.buttonProps && (
      <Button
        title={props.buttonProps.buttonText}
        onPress={props.buttonProps.onPress}
        style={styles.button}
      />
    )}
  </View>
);

const styles = StyleSheet.create({
  block: { alignItems: 'center', justifyContent: 'center' },
  disc: {
    width: 80,
    height: 80,
    marginBottom: 16,
    borderRadius: 40,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: ColorPalette.grey20,
  },
  title: { marginBottom: 12, textAlign: 'center' },
  description: {
    width: '80%',
    marginBottom: 24,
    textAlign: 'center',
    color: ColorPalette.grey80,
  },
  button: { height: 40, paddingHorizontal: 32 },
});
