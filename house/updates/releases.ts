import { readFileSync } from 'node:fs';
import { projectFile } from '../files';

/** A version of the app's script, for the builds that hold its deployment's key. */
type Release = { label: string; appVersion: string };

type Branch = {
  branch: string;
  /** The native version that its releases are made for. */
  version: string;
  /** How many days ago it was released last. */
  age: number;
  ios?: string;
  android?: string;
};

const { expo } = JSON.parse(readFileSync(projectFile('app.json'), 'utf8')) as {
  expo: { version: string };
};

const branches: Branch[] = [
  {
    branch: 'condition-reports',
    version: expo.version,
    age: 1,
    ios: 'ConditionReportsForIos',
    android: 'ConditionReportsForAndroid',
  },
  { branch: 'home-screen-widgets', version: expo.version, age: 2, android: 'WidgetsForAndroid' },
  { branch: 'evening-room', version: expo.version, age: 5, ios: 'EveningRoomForIos' },
  {
    branch: 'master',
    version: expo.version,
    age: 6,
    ios: 'MasterForIos',
    android: 'MasterForAndroid',
  },
  {
    branch: 'before-the-timed-sales',
    version: '0.9.0',
    age: 90,
    ios: 'BeforeTimedForIos',
    android: 'BeforeTimedForAndroid',
  },
];

/** The deployment of the app's own builds, as their configuration names it. */
const ownDeployment = 'QuorlensAppOwnDeployment00000001';

const day = 86_400_000;

export function createReleases() {
  const latest = new Map<string, Release>();
  /** The highest number of each deployment. */
  const numbers = new Map<string, number>();

  function release(deploymentKey: string, appVersion: string) {
    const number = (numbers.get(deploymentKey) ?? 0) + 1;
    const next = { label: `v${number}`, appVersion };
    numbers.set(deploymentKey, number);
    latest.set(deploymentKey, next);
    return next;
  }

  for (const { ios, android, version } of branches) {
    for (const key of [ios, android]) if (key) release(key, version);
  }

  return {
    latest: (deploymentKey: string) => latest.get(deploymentKey),
    /** Apps may run releases from before the house last opened: new ones are numbered on from there. */
    noteRunning(deploymentKey: string, label: string) {
      const number = Number(label.slice(1));
      if (number > (numbers.get(deploymentKey) ?? 0)) numbers.set(deploymentKey, number);
    },
    /** The app's own builds have nothing new until the desk says so. */
    offer: (appVersion = expo.version) => release(ownDeployment, appVersion),
    /** The list that the developers' switch reads. */
    branches: (now: number) =>
      branches.map(({ age, ...branch }) => ({ ...branch, date: now - age * day })),
  };
}
