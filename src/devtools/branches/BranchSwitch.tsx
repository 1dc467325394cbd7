import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getDeploymentKey, type CodePushBranch } from '@/core/updateMetadata';
import { FailedToLoad } from '@/ui/loading/FailedToLoad';
import { color } from '@/ui/theme';
import * as CodePush from '@/updates/codePush';
import type { DownloadProgress } from '@/updates/downloadUpdate';
import { BranchInfoSheet } from './BranchInfoSheet';
import { BranchList } from './BranchList';
import { BranchSwitchHeader } from './BranchSwitchHeader';
import { BranchSyncProgressSheet } from './BranchSyncProgressSheet';
import { useCodePushBranches } from './useCodePushBranches';

/** Has a test build run the script of another branch. */
export function BranchSwitch() {
  const { branches, error, currentPackage, currentBranchName, refresh } = useCodePushBranches();
  const [selected, setSelected] = useState<CodePushBranch>();
  const [openSheet, setOpenSheet] = useState<'progress' | 'info'>();
  const [status, setStatus] = useState<CodePush.SyncStatus>();
  const [progress, setProgress] = useState<DownloadProgress>();

  const open = (sheet: 'progress' | 'info') => (branch: CodePushBranch) => {
    setSelected(branch);
    setOpenSheet(sheet);
  };
  const switchTo = (branch: CodePushBranch) => {
    open('progress')(branch);
    CodePush.codePushSync(
      {
        deploymentKey: getDeploymentKey(branch),
        installMode: CodePush.installMode.IMMEDIATE,
      },
      { onStatus: setStatus, onProgress: setProgress },
      // The last step tells of a failure.
    ).catch(() => undefined);
  };

  const close = () => setOpenSheet(undefined);
  return (
    <View style={styles.screen}>
      <BranchList
        branches={branches}
        currentPackage={currentPackage}
        fetchBranches={refresh}
        onPress={switchTo}
        onPressInfo={open('info')}
        header={<BranchSwitchHeader currentBranchName={currentBranchName} />}
        empty={error ? <FailedToLoad error={error} onRetry={refresh} /> : null}
      />
      {selected && (
        <>
          <BranchSyncProgressSheet
            visible={openSheet === 'progress'}
            onModalClose={close}
            branchName={selected.branch}
            progress={progress}
            status={status}
          />
          <BranchInfoSheet visible={openSheet === 'info'} onModalClose={close} branch={selected} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: color.white } });
