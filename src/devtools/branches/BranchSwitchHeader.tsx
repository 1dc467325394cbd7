import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { StringConstants } from '@/localisation/stringConstants';
import { AppText } from '@/ui/AppText';
import { images } from '@/ui/images';
import { Touchable } from '@/ui/Touchable';
import { horizontalMarginSize } from '@/utils';

/** Which branch runs, and how to read the list below. */
export function BranchSwitchHeader({ currentBranchName }: { currentBranchName?: string }) {
  const [isExpanded, setExpanded] = useState(false);
  return (
    <View style={styles.header}>
      <AppText style={styles.current}>
        {`${StringConstants.branchSwitchCurrentBranchText()} `}
        {currentBranchName ? (
          <AppText font="BentonSansBold" size={20}>
            {currentBranchName}
          </AppText>
        ) : (
          StringConstants.noBranchText()
        )}
      </AppText>
      <Touchable
        accessibilityState={{ expanded: isExpanded }}
        touchLabel={StringConstants.showMore()}
        onPress={() => setExpanded(!isExpanded)}
        style={styles.info}
      >
        <AppText smallText numberOfLines={isExpanded ? undefined : 1}>
          {StringConstants.branchSwitchInfoText()}
        </AppText>
        <View style={styles.toggle}>
          <AppText smallText font="BentonSansMedium">
            {isExpanded ? StringConstants.showLess() : StringConstants.showMore()}
          </AppText>
          <Image source={isExpanded ? images.chevronUp : images.chevronDown} />
        </View>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: 12, paddingVertical: 16, paddingHorizontal: horizontalMarginSize },
  // Browsers have the button that refreshes the list beside it.
  current: { marginRight: 40 },
  info: { gap: 8 },
  toggle: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
