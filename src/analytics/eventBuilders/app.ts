import { ModalSteps, type ReviewEngagementInteractionType } from '../enums';
import { type AnalyticsEvent, copied, fixed, keyed } from './event';

export const pushReceivedEvent = (subject: string, body: string): AnalyticsEvent => ({
  name: 'Push Received',
  payload: { 'Push notification Subject': subject, 'Push notification Body': body },
});

export const pushInteractionEvent = (
  time: Date,
  subject: string,
  body: string,
): AnalyticsEvent => ({
  name: 'Push Interaction',
  payload: {
    'Timestamp of notification interaction': String(time.getTime()),
    'Push notification Subject': subject,
    'Push notification Body': body,
  },
});

export const deepLinkOpenedEvent = keyed<string>('Deep Link Opened', 'Deep Link Url');

export const experimentViewedEvent = copied('Experiment Viewed', {
  experiment_id: 'flag',
  experiment_name: 'flag',
  variation_id: 'variation',
  variation_name: 'variation',
});

export const reviewEngagementViewedEvent = fixed('Review Engagement Modal Viewed');
export const reviewEngagementLikedEvent = fixed('App Liked');
export const reviewEngagementDislikedEvent = keyed<ReviewEngagementInteractionType>(
  'App Disliked',
  'Interaction type',
);
export const reviewEngagementWriteReviewEvent = fixed('Write Review Pressed');
export const reviewEngagementGiveFeedbackEvent = keyed<ReviewEngagementInteractionType>(
  'Give Feedback Pressed',
  'Source',
);
export const reviewEngagementFeedbackSentEvent = copied('Feedback Sent', {
  Source: 'source',
  Subject: 'subject',
  Body: 'body',
});
export const reviewEngagementSkippedEvent = (
  grade: ReviewEngagementInteractionType | undefined,
  step: ModalSteps,
): AnalyticsEvent => ({
  name: 'Review Engagement Skipped',
  payload: { Source: step === ModalSteps.GradeExperienceStep ? step : `${grade} ${step}` },
});
