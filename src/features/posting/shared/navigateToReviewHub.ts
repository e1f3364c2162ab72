import { NavigationService } from '@/navigation/NavigationService';
import { ROUTE_NAMES } from '@/navigation/routes';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

const { REVIEW_HUB } = ROUTE_NAMES;

/** Goes on to the hub, or back to the one that is open below, whoever has opened it: it holds what was typed. */
export function navigateToReviewHub(): void {
  NavigationService.navigate({ name: REVIEW_HUB });
  void sendEvent({ event: EVENT_NAMES.post.reachReviewStep, data: { step: 'hub' } });
}
