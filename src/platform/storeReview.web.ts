/** A web page is in no app store. */
export const isReviewAvailable = async (): Promise<boolean> => false;

export const requestReview = async (): Promise<void> => undefined;
