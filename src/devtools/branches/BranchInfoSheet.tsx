import { StyleSheet, View } from 'react-native';
import type { CodePushBranch } from '@/core/updateMetadata';
import { AppText } from '@/ui/AppText';
import { formatDate } from '@/utils';
import { BranchSheet } from './BranchSheet';

type BranchInfoSheetProps = { visible: boolean; onModalClose: () => void; branch: CodePushBranch };

export function BranchInfoSheet({ branch, ...sheet }: BranchInfoSheetProps) {
  const facts = {
    'Native version': branch.version,
    Date: formatDate(branch.date, 'MMM D YYYY HH:mm'),
    Timestamp: String(branch.date),
  };
  const keys = { 'iOS Hash': branch.ios, 'Android Hash': branch.android };
  return (
    <BranchSheet {...sheet} branchName={branch.branch} snapPoint={320}>
      <View style={styles.facts}>
        {Object.entries(facts).map(([name, value]) => (
          <View key={name} style={styles.row}>
            <AppText font="BentonSansBold">{name}</AppText>
            <AppText>{value}</AppText>
          </View>
        ))}
        {Object.entries(keys).map(
          ([name, key]) =>
            key && (
              <View key={name}>
                <AppText font="BentonSansBold">{name}</AppText>
                <AppText selectable>{key}</AppText>
              </View>
            ),
        )}
      </View>
    </BranchSheet>
  );
}

const styles = StyleSheet.create({
  facts: { gap: 8 },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
});
