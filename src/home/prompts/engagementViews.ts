import { logException, Section, Severity } from '@/core/errors/errorReporting';
import { viewsTimestampsForReviewModal } from '@/core/storageKeys';
import { getItem, setItem } from '@/platform/keyValueStore';

/** How many views are kept: the review request asks for that many in a short time. */
const mostViews = 5;

const report = (errorMessage: string) => (error: unknown) =>
  logException({
    error,
    errorMessage,
    metadata: { level: Severity.Error, tags: { section: Section.Review_Engagment } },
  });

async function count(now: Date): Promise<void> {
  const views: unknown = JSON.parse((await getItem(viewsTimestampsForReviewModal)) ?? '[]');
  if (!Array.isArray(views)) throw new Error('The views that were kept are no list');
  const latest = JSON.stringify([...views.slice(1 - mostViews), now]);
  await setItem(viewsTimestampsForReviewModal, latest).catch(
    report('Failed to save views for review engagement'),
  );
}

let lastCount = Promise.resolve();

/** The client opens something of their feed: who does so often is asked for a review. */
export function incrementEngagementViews(): void {
  const now = new Date();
  // One after the other, since each adds to what the one before has stored.
  lastCount = lastCount
    .then(() => count(now))
    .catch(report('Failed to retrieve data from async storage'));
}
