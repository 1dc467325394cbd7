import { useEffect, useEffectEvent, useState } from 'react';
import { list } from '@/api/codec';
import { gitBranchDecoder } from '@/api/updates';
import { fetchCodeBranches, getCurrentBranch, type CodePushBranch } from '@/core/updateMetadata';
import type { LocalPackage } from '@/platform/updateService';
import * as CodePush from '@/updates/codePush';

const fetchBranches = async () => list(gitBranchDecoder).decode(await fetchCodeBranches());

/** The branches that have releases, and the one that runs. */
export function useCodePushBranches() {
  const [branches, setBranches] = useState<CodePushBranch[]>([]);
  const [error, setError] = useState<unknown>();
  const [currentPackage, setCurrentPackage] = useState<LocalPackage>();

  // After a failure the old list stays.
  const refresh = () =>
    void fetchBranches().then((found) => {
      setBranches(found);
      setError(undefined);
    }, setError);
  const start = useEffectEvent(refresh);
  useEffect(() => {
    start();
    void CodePush.getUpdateMetadata(CodePush.updateState.RUNNING).then(setCurrentPackage);
  }, []);

  const [current] = currentPackage ? getCurrentBranch(currentPackage, branches) : [];
  const currentBranchName = current && `${current.branch} (${currentPackage?.label})`;
  return { branches, error, currentPackage, currentBranchName, refresh };
}
