import { Image, SectionList, StyleSheet, View } from 'react-native';
import type { ReactElement } from 'react';
import { ColorPalette } from '@/core/colors';
import { getDeploymentKey, type CodePushBranch } from '@/core/updateMetadata';
import { RefreshControl } from '@/platform/RefreshControl';
import type { LocalPackage } from '@/platform/updateService';
import { AppText } from '@/ui/AppText';
import { images } from '@/ui/images';
import { Touchable } from '@/ui/Touchable';
import { HeadlineMedium18 } from '@/ui/typography';
import { horizontalMarginSize } from '@/utils';
import { groupByVersion, isDisabled } from './branchGroups';

type RowProps = {
  currentPackage?: LocalPackage;
  onPress: (branch: CodePushBranch) => void;
  onPressInfo: (branch: CodePushBranch) => void;
};

type BranchListProps = RowProps & {
  branches: CodePushBranch[];
  fetchBranches: () => void;
  header: ReactElement;
  empty: ReactElement | null;
};

export const BranchList = ({ branches, fetchBranches, header, empty, ...row }: BranchListProps) => (
  <SectionList
    sections={groupByVersion(branches)}
    keyExtractor={({ branch, version }) => `${branch} ${version}`}
    ListHeaderComponent={header}
    ListEmptyComponent={empty}
    renderSectionHeader={({ section }) => (
      <HeadlineMedium18 role="heading" style={styles.version}>
        {section.title}
      </HeadlineMedium18>
    )}
    renderItem={({ item }) => <BranchRow branch={item} {...row} />}
    refreshControl={<RefreshControl refreshing={false} onRefresh={fetchBranches} />}
  />
);

/** A branch without releases for this system has no row. */
function BranchRow({
  branch,
  currentPackage,
  onPress,
  onPressInfo,
}: RowProps & { branch: CodePushBranch }) {
  const key = getDeploymentKey(branch);
  if (!key) return null;
  const isRunning = currentPackage?.deploymentKey === key;
  const disabled = isDisabled(branch);
  return (
    <View style={styles.row}>
      <Touchable
        accessibilityRole="radio"
        accessibilityState={{ checked: isRunning, disabled }}
        touchLabel={branch.branch}
        disabled={disabled}
        onPress={() => onPress(branch)}
        style={styles.choice}
      >
        <Image source={isRunning ? images.checkedRadioButton : images.emptyRadioButton} />
        <AppText
          size={16}
          numberOfLines={1}
          color={disabled ? ColorPalette.grey60 : undefined}
          style={styles.name}
        >
          {branch.branch}
        </AppText>
      </Touchable>
      <Touchable
        accessibilityLabel={`About ${branch.branch}`}
        hitSlop={12}
        onPress={() => onPressInfo(branch)}
      >
        <Image source={images.infoIcon} />
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  version: {
    paddingVertical: 8,
    paddingHorizontal: horizontalMarginSize,
    backgroundColor: ColorPalette.white90,
  },
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: horizontalMarginSize },
  choice: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48 },
  name: { flexShrink: 1 },
});
