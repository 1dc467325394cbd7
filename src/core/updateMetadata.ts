import { getUpdateMetadata, updateState, type LocalPackage } from '@/platform/updateService';
import { isAndroid } from './devices';
import { fetchJson } from './fetchJson';
import { codePushCurrentBranchDeploymentsUrl } from './vocabulary/constants';

/** The entry of one branch in the list of over-the-air updates. */
export type CodePushBranch = {
  branch: string;
  /** The native app version that the branch's updates are for. */
  version: string;
  /** In milliseconds since 1970. */
  date: number;
  ios?: string;
  android?: string;
};

/** The running update; nothing when the app runs the script that it was installed with. */
export const getCodePushMetaData = (): Promise<LocalPackage | undefined> =>
  getUpdateMetadata(updateState.RUNNING);

export const extractBundleVersion = (metadata?: LocalPackage): string =>
  metadata?.label || 'unknown';

/** The description carries the commit's 40 characters behind a prefix of 7. */
export const extractDescriptionCommitHash = (metadata?: LocalPackage): string =>
  metadata?.description ? metadata.description.slice(7, 47) : 'unknown';

export const getSentryScopeTag = (metadata?: LocalPackage): string =>
  metadata ? `${metadata.appVersion}-codepush${metadata.label}` : 'unknown';

export const getDeploymentKey = (branch: CodePushBranch): string | undefined =>
  isAndroid ? branch.android : branch.ios;

export const getCurrentBranch = (
  metadata: LocalPackage,
  branches: CodePushBranch[],
): CodePushBranch[] =>
  branches.filter((branch) => getDeploymentKey(branch) === metadata.deploymentKey);

export const fetchCodeBranches = async (): Promise<CodePushBranch[]> =>
  (await fetchJson(codePushCurrentBranchDeploymentsUrl)) as CodePushBranch[];
