import { ModalSteps } from '../enums';
import { reviewEngagementSkippedEvent, pushInteractionEvent } from './app';
import {
  followUnfollowEvent,
  homeScreenEvent,
  homeScreenTabSwitchEvent,
  pressAuctionFilterEvent,
  pressObjectFilterEvent,
} from './home';
import { boomerangInteractionEvent } from './onboarding';
import { actionNeededToBidModalInteractionEvent, productListViewedEventPayload } from './sales';
import { loginScreenEvent, onboardingNotificationsScreenEvent } from './screens';

it('labels what the services know by another name, and sends the rest as it is', () => {
  expect(loginScreenEvent({ source: 'AUCTION_DETAIL_PAGE' }).payload).toEqual({
    Source: 'View Results on ADP',
  });
  expect(loginScreenEvent({ source: 'COLLECTIONS_NAV' }).payload).toEqual({
    Source: 'COLLECTIONS_NAV',
  });
  expect(homeScreenTabSwitchEvent('For you').payload).toEqual({ 'Button name': 'For You' });
  expect(productListViewedEventPayload('A', '1', 'Recently Viewed').Source).toBe('Recently Viewed');
  expect(
    followUnfollowEvent('FYP Recommendation', false, 'Silver', '7', 'maker').payload,
  ).toMatchObject({ 'Result Action': 'Unfollow', Type: 'maker' });
});

it('tells filters of the collection in English', () => {
  expect(pressObjectFilterEvent('buyNow', 'Objects').payload).toEqual({
    Source: 'Objects',
    Type: 'Buy Now & Private Sale',
  });
  expect(pressAuctionFilterEvent('upcoming', 'Auctions').payload?.Type).toBe('Upcoming');
});

it('writes flags, pages, times and steps as the services expect them', () => {
  expect(homeScreenEvent(true, 'yes', false, true).payload).toEqual({
    'Has auctions': 'yes',
    'Has feed': 'yes',
    'Has bids': 'no',
    'Has recommendations': true,
    page: 'Home',
  });
  expect(onboardingNotificationsScreenEvent({ source: 'Next' }).payload).toEqual({
    'Push already enabled': 'no',
    Source: 'Next',
  });
  expect(boomerangInteractionEvent('skip', 2).payload?.['Interaction page']).toBe('page 3');
  expect(pushInteractionEvent(new Date(1500), 'Sale', '').payload).toMatchObject({
    'Timestamp of notification interaction': '1500',
  });
  expect(reviewEngagementSkippedEvent('Sad', ModalSteps.NegativeExperienceStep).payload).toEqual({
    Source: 'Sad Feedback Request Modal',
  });
  expect(reviewEngagementSkippedEvent('Sad', ModalSteps.GradeExperienceStep).payload).toEqual({
    Source: 'First Engagement Modal',
  });
});

it('sends nothing of a record but what the event names', () => {
  const record = {
    source: 'LDP',
    auctionId: '1',
    auctionName: 'Jewels',
    auctionLocation: 'Geneva',
    interactionType: 'Close',
    email: 'client@example.com',
  };
  const { payload } = actionNeededToBidModalInteractionEvent(record);
  expect(Object.keys(payload ?? {})).toEqual([
    'Source',
    'Auction ID',
    'Auction name',
    'Auction location',
    'Interaction type',
  ]);
});
