import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { PrimaryButton } from '@/ui/buttons/PressableButton';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { DragHandle } from '@/ui/layers/DragHandle';
import { color } from '@/ui/theme';

type BranchSheetProps = {
  branchName: string;
  visible: boolean;
  onModalClose: () => void;
  snapPoint: number;
  children: ReactNode;
};

/** What is told of one branch, over the list. */
export const BranchSheet = (props: BranchSheetProps) => (
  <BottomSheet
    isModalOpen={props.visible}
    onClose={props.onModalClose}
    snapPoint={props.snapPoint}
    renderContent={() => (
      <View style={styles.content}>
        <DragHandle />
        <AppText size={16} font="BentonSansBold" role="heading" style={styles.name}>
          {props.branchName}
        </AppText>
        {props.children}
        <PrimaryButton
          label={StringConstants.close()}
          size="large"
          testID="CTA_Button"
          onPress={props.onModalClose}
        />
      </View>
    )}
  />
);

const styles = StyleSheet.create({
  content: {
    gap: 16,
    padding: 16,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: color.white,
  },
  name: { textAlign: 'center' },
});
