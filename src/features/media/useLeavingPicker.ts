import { leaveScreen, type LeavableScreen } from '@/navigation/leaving';
import { NavigationService } from '@/navigation/NavigationService';
import { ROUTE_NAMES, type RouteName } from '@/navigation/routes';
import { selectPostByEntityType } from '@/services/media/mediaDraft';
import { isVideo } from '@/services/media/mediaKinds';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { UPDATE_POST_FIELD } from '@/state/reviews/actionTypes';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { removePhoto } from './draftMedia';

/** The drafts whose open form leads to the picker, which then returns to it. A new review goes on to `nextScreen`. */
const typesWithOpenForm = ['general', 'sales', 'storePhotos'];

interface Picker {
  navigation: LeavableScreen;
  entityType: string;
  screen?: string;
  nextScreen?: string;
}

/** The two ways out of the picker: `finish` goes on with what was chosen, `leave` goes back. */
export function useLeavingPicker({ navigation, entityType, screen, nextScreen }: Picker) {
  const dispatch = useAppDispatch();
  const { images = [] } = useAppSelector(selectPostByEntityType(entityType));

  const trackFinish = () => {
    const videos = images.filter(isVideo).length;
    const [image_count, video_count] = entityType === 'avatar' ? [1, 0] : [images.length - videos, videos];
    void sendEvent({
      event: EVENT_NAMES.media.finishSelecting,
      data: { screen_name: screen, image_count, video_count },
    });
  };

  const finish = () => {
    trackFinish();
    if (!nextScreen || typesWithOpenForm.includes(entityType)) leaveScreen(navigation);
    else NavigationService.navigate({ name: nextScreen as RouteName });
  };

  /** Goes back to the first step of a new review, which starts without photos again, but keeps everything else. */
  const removePhotosAndLeave = () => {
    for (const media of images) dispatch(removePhoto({ media, entityType }));
    dispatch({ type: UPDATE_POST_FIELD, category: 'imagesNodes', value: [] });
    leaveScreen(navigation);
    void sendEvent({
      event: EVENT_NAMES.post.backReviewStep,
      data: { source_step: 'media', destination_step: 'type' },
    });
  };

  const leave = () => {
    if (entityType !== 'post') {
      // All that was chosen is in the draft already, so going back counts as finishing.
      leaveScreen(navigation);
      trackFinish();
    } else if (nextScreen === ROUTE_NAMES.STEP_1_SELECT_SOURCE) removePhotosAndLeave();
    else finish();
  };

  return { finish, leave };
}
