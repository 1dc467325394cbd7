import * as StoreReview from 'expo-store-review';

export const isReviewAvailable = (): Promise<boolean> => StoreReview.isAvailableAsync();

/** Asks the system to offer a review; the system decides whether it does. */
export const requestReview = (): Promise<void> => StoreReview.requestReview();
