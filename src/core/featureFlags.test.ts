import {
  FeatureFlagId,
  getAllFeatureFlags,
  getFeatureFlagEnabled,
  updateFeatureFlags,
} from './featureFlags';
import { setEnvironment } from './settings/environment';
import { featureFlagBucketUrl } from './settings/environmentTable';

const { trueFlag, falseFlag, missingFlag } = FeatureFlagId;
const flags = [
  { id: trueFlag, featureFlag: true },
  { id: trueFlag, featureFlag: false },
  { id: falseFlag, featureFlag: false },
];

test('the flags of the environment replace the old ones, whatever else comes leaves them', async () => {
  const answers: unknown[] = [flags, { message: 'Gone' }, [{ id: trueFlag }], flags.slice(2)];
  const ask = jest.fn(async (_address: string) => Response.json(answers.shift()));
  global.fetch = ask as unknown as typeof fetch;
  expect(getFeatureFlagEnabled(trueFlag)).toBe(false);

  setEnvironment('develop');
  await updateFeatureFlags();
  expect(ask).toHaveBeenLastCalledWith(featureFlagBucketUrl.staging, expect.anything());
  expect([trueFlag, falseFlag, missingFlag].map(getFeatureFlagEnabled)).toEqual([
    true,
    false,
    false,
  ]);

  await updateFeatureFlags();
  await updateFeatureFlags();
  expect(getAllFeatureFlags()).toEqual(flags);

  setEnvironment('release');
  await updateFeatureFlags();
  expect(ask).toHaveBeenLastCalledWith(featureFlagBucketUrl.prod, expect.anything());
  expect(getAllFeatureFlags()).toEqual(flags.slice(2));
});
