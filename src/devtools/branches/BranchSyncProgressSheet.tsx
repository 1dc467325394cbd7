import { StyleSheet } from 'react-native';
import { AppText } from '@/ui/AppText';
import { CircularProgressView, ratioOf } from '@/updates/CircularProgressView';
import type { SyncStatus } from '@/updates/codePush';
import type { DownloadProgress } from '@/updates/downloadUpdate';
import { getSyncStatusString, progressText } from '@/updates/syncStatusText';
import { BranchSheet } from './BranchSheet';

const nothingYet = { receivedBytes: 0, totalBytes: 0 };

type BranchSyncProgressSheetProps = {
  visible: boolean;
  onModalClose: () => void;
  branchName: string;
  progress?: DownloadProgress;
  status?: SyncStatus;
};

export const BranchSyncProgressSheet = ({
  progress,
  status,
  ...sheet
}: BranchSyncProgressSheetProps) => (
  <BranchSheet {...sheet} snapPoint={360}>
    <CircularProgressView progress={ratioOf(progress)} componentStyle={styles.ring} />
    <AppText smallText style={styles.line}>
      {progressText(progress ?? nothingYet)}
    </AppText>
    <AppText font="BentonSansMedium" style={styles.line}>
      {status === undefined ? '...' : getSyncStatusString(status)}
    </AppText>
    <AppText smallText style={styles.line}>
      Closing this window will not stop the download, it will continue in the background and restart
      the app when finished
    </AppText>
  </BranchSheet>
);

const styles = StyleSheet.create({
  ring: { alignSelf: 'center' },
  line: { textAlign: 'center' },
});
