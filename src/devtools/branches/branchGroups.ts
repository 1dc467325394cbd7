import type { GitBranch } from '@/api/updates';
import { getDeploymentKey } from '@/core/updateMetadata';
import { getAppVersion } from '@/utils';

/** Compares versions number by number: 7.10.0 comes after 7.9.0. */
export const sortSemver = (one: string, other: string): number =>
  one.localeCompare(other, 'en', { numeric: true });

/** Whether this build can't run a branch: it is for another native version, or for another system. */
export const isDisabled = (branch: GitBranch): boolean =>
  branch.version !== getAppVersion || getDeploymentKey(branch) === undefined;

const isMain = ({ branch }: GitBranch) => branch === 'master';

const mainFirst = (one: GitBranch, other: GitBranch) =>
  isMain(one) || isMain(other)
    ? Number(isMain(other)) - Number(isMain(one))
    : other.date - one.date;

/** The newest version first; in each the main branch, then what was released last. */
export function groupByVersion(branches: GitBranch[]): { title: string; data: GitBranch[] }[] {
  const versions = [...new Set(branches.map(({ version }) => version))];
  return versions
    .sort((one, other) => sortSemver(other, one))
    .map((title) => ({
      title,
      data: branches.filter(({ version }) => version === title).sort(mainFirst),
    }));
}
