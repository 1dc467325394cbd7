import type {
  BoomerangInteractionType,
  LobbyInteractionType,
  NotificationPromoInteractionType,
  OnboardingInteractionType,
  OnboardingPromoInteractionType,
} from '../enums';
import { OnboardingPage } from '../enums';
import { type AnalyticsEvent, fixed, keyed, labelled, pageOf, yesNo } from './event';

export const boomerangViewedEvent = (slide: number): AnalyticsEvent => ({
  name: 'Boomerang viewed',
  payload: { 'Page number': pageOf(slide) },
});
export const boomerangInteractionEvent = (
  interactionType: BoomerangInteractionType,
  slide: number,
): AnalyticsEvent => ({
  name: 'Boomerang interaction',
  payload: { 'Interaction type': interactionType, 'Interaction page': pageOf(slide) },
});

export const lobbyInteractionEvent = keyed<LobbyInteractionType>(
  'Lobby interaction',
  'Button name',
);

export const onboardingViewedEvent = fixed('Viewed Onboarding Promo Screen');
export const onboardingPromoInteractionEvent = keyed<OnboardingPromoInteractionType>(
  'Onboarding Promo interaction',
  'Interaction type',
);

const pageLabels = {
  [OnboardingPage.TOPICS]: 'onboarding - topics',
  [OnboardingPage.ARTISTS_MAKERS]: 'onboarding - artists makers',
};

export const mainOnboardingInteractionEvent = (
  interactionType: OnboardingInteractionType,
  page: OnboardingPage,
): AnalyticsEvent => ({
  name: 'Main Onboarding Interaction',
  payload: { 'Interaction type': interactionType, Page: labelled(pageLabels, page) },
});

export const notificationPromoInteractionEvent = (
  interactionType: NotificationPromoInteractionType,
  wasEnabled: boolean,
  isEnabled: boolean,
): AnalyticsEvent => ({
  name: 'Notification promo interaction',
  payload: {
    'Interaction type': interactionType,
    'Push already enabled': yesNo(wasEnabled),
    'Push enabled': yesNo(isEnabled),
  },
});

export const viewedTrackingTransparencyModalEvent = fixed('Viewed ATT Modal');
