import { NavigationService } from '@/navigation/NavigationService';
import { ROUTE_NAMES } from '@/navigation/routes';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

const { REVIEW_HUB } = ROUTE_NAMES;

/** Opens the form of a new review. If one is open below, returns to it, since it holds what was typed. */
export function navigateToReviewHub(): void {
  NavigationService.navigate({ name: REVIEW_HUB });
  void sendEvent({ event: EVENT_NAMES.post.reachReviewStep, data: { step: 'hub' } });
}
