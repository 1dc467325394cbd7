import { getDeploymentKey, type CodePushBranch } from '@/core/updateMetadata';
import { getAppVersion } from '@/utils';

/** Compares versions number by number: 7.10.0 comes after 7.9.0. */
export const sortSemver = (one: string, other: string): number =>
  one.localeCompare(other, 'en', { numeric: true });

/** Whether this build can't run a branch: it is for another native version, or for another system. */
export const isDisabled = (branch: CodePushBranch): boolean =>
  branch.version !== getAppVersion || getDeploymentKey(branch) === undefined;

const isMain = ({ branch }: CodePushBranch) => branch === 'master';

const mainFirst = (one: CodePushBranch, other: CodePushBranch) =>
  isMain(one) || isMain(other)
    ? Number(isMain(other)) - Number(isMain(one))
    : other.date - one.date;

/** The newest version first; in each the main branch, then what was released last. */
export function groupByVersion(
  branches: CodePushBranch[],
): { title: string; data: CodePushBranch[] }[] {
  const versions = [...new Set(branches.map(({ version }) => version))];
  return versions
    .sort((one, other) => sortSemver(other, one))
    .map((title) => ({
      title,
      data: branches.filter(({ version }) => version === title).sort(mainFirst),
    }));
}
