import { logException, Section, Severity } from './errors/errorReporting';
import { fetchJson } from './fetchJson';
import { isObject } from './records';
import { isRelease } from './settings/environment';
import { featureFlagBucketUrl } from './settings/environmentTable';
import { observable } from './stores/observable';

export type FeatureFlag = { id: string; featureFlag: boolean };

/** Flags that the code knows by name. */
export const FeatureFlagId = {
  falseFlag: 'some_false_flag',
  trueFlag: 'some_true_flag',
  missingFlag: 'random_text',
} as const;

/** Empty until the first answer of this run. */
export const FeatureFlagStore = observable<FeatureFlag[]>([]);

const isFlag = (value: unknown): value is FeatureFlag =>
  isObject(value) && typeof value.id === 'string' && typeof value.featureFlag === 'boolean';

/** Fetches the flags of the current environment; after a failure the old ones stay. */
export async function updateFeatureFlags(): Promise<void> {
  const { prod, staging } = featureFlagBucketUrl;
  const headers = { 'Cache-Control': 'no-cache' };
  try {
    const answer = await fetchJson(isRelease() ? prod : staging, { headers });
    if (!Array.isArray(answer) || !answer.every(isFlag))
      throw new Error('This is no list of flags');
    FeatureFlagStore.set(answer);
  } catch (error) {
    logException({
      error,
      errorMessage: 'Failed to get featureFlags.json file',
      metadata: { level: Severity.Error, tags: { section: Section.FeatureFlags } },
    });
  }
}

export const getAllFeatureFlags = (): FeatureFlag[] => FeatureFlagStore.get();

export const getFeatureFlagEnabled = (id: string): boolean =>
  getAllFeatureFlags().find((flag) => flag.id === id)?.featureFlag ?? false;
