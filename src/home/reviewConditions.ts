import { logException, Section, Severity } from '@/core/errors/errorReporting';
import { moment, type Moment } from '@/core/moment';
import { isStaging } from '@/core/settings/environment';
import {
  appInstallDateKey,
  reviewModalShowAgain,
  viewsTimestampsForReviewModal,
} from '@/core/storageKeys';
import { getItem, setItem } from '@/platform/keyValueStore';
import { reactivePushOpened } from './pushes/feedPushes';

/** By these facts home decides whether to ask the client for a review. */

const countedViews = 5;

/** Whole days count; in test builds minutes stand for them. */
function isOverTwoWeeksAgo(time: Moment): boolean {
  const [unit, limit] = isStaging() ? (['minutes', 6] as const) : (['days', 14] as const);
  return Math.abs(moment().diff(time, unit)) > limit;
}

const report = (error: unknown, errorMessage: string) =>
  logException({
    error,
    errorMessage,
    metadata: { level: Severity.Error, tags: { section: Section.Review_Engagment } },
  });

/** The latest views, oldest first. */
async function readViews(): Promise<string[]> {
  const stored = await getItem(viewsTimestampsForReviewModal);
  return stored === null ? [] : (JSON.parse(stored) as string[]);
}

async function countView(): Promise<void> {
  let views: string[];
  try {
    views = [...(await readViews()), new Date().toISOString()].slice(-countedViews);
  } catch (error) {
    return report(error, 'Failed to retrieve data from async storage');
  }
  await setItem(viewsTimestampsForReviewModal, JSON.stringify(views)).catch((error: unknown) =>
    report(error, 'Failed to save views for review engagement'),
  );
}

let counting = Promise.resolve();

/** The client opens something that the feed shows. Counted in the background, one after another. */
export function incrementEngagementViews(): void {
  counting = counting.then(countView);
}

/** Whether the client has opened enough of late. */
export async function checkViewsForReviewEngagemtDisplay(): Promise<boolean> {
  const oldest = (await readViews()).at(-countedViews);
  return oldest !== undefined && !isOverTwoWeeksAgo(moment(oldest));
}

/** The first answer of an installation is the day from which it counts. */
export async function getIsAppInstalledLongerThenTwoWeeks(): Promise<boolean> {
  const stored = await getItem(appInstallDateKey);
  if (stored === null) await setItem(appInstallDateKey, String(Date.now()));
  return stored !== null && isOverTwoWeeksAgo(moment(Number(stored)));
}

/**
 * Whether the client may be asked for a review. Who has put it off is asked again at its time, and
 * who came because of a push is not asked in this run.
 */
export async function mayAskForReview(): Promise<boolean> {
  try {
    // All are asked each time: the first answer tells since when the app is installed.
    const [showAgain, ...conditions] = await Promise.all([
      getItem(reviewModalShowAgain),
      checkViewsForReviewEngagemtDisplay(),
      getIsAppInstalledLongerThenTwoWeeks(),
    ]);
    if (reactivePushOpened.get()) return false;
    return showAgain === null ? conditions.every(Boolean) : Date.now() > Number(showAgain);
  } catch (error) {
    logException({
      error,
      errorMessage: 'Error while checking review modal condition',
      metadata: { level: Severity.Info, tags: { section: Section.Review_Engagment } },
    });
    return false;
  }
}

const never = 'false';

/** The client has said what they think of the app. */
export const neverAskForReviewAgain = (): void =>
  void setItem(reviewModalShowAgain, never).catch(() => undefined);

/** The client would not say now: they are asked once more, half a year later. */
export async function setReviewModalShowAgain(): Promise<void> {
  const later = isStaging() ? moment().add(10, 'minutes') : moment().add(6, 'months');
  const isSecondTime = (await getItem(reviewModalShowAgain)) !== null;
  await setItem(reviewModalShowAgain, isSecondTime ? never : String(later.valueOf()));
}
