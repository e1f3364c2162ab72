import { NavigationService } from '@/navigation/NavigationService';
import { ROUTE_NAMES } from '@/navigation/routes';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

const { REVIEW_HUB } = ROUTE_NAMES;

/** Opens the review hub, or returns to the one that is open below, since that holds what was typed. */
export function navigateToReviewHub(): void {
  NavigationService.navigate({ name: REVIEW_HUB });
  void sendEvent({ event: EVENT_NAMES.post.reachReviewStep, data: { step: 'hub' } });
}
