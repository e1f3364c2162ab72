import { memo, useRef } from 'react';

import { detectMediaProvider, videoPoster } from '@/app/utils/mediaSources';
import { useAppSelector } from '@/state/hooks';
import type { ImageRecord } from '@/state/records/image';
import { selectViewerId } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { VideoPlayer } from './VideoPlayer';

/** An uploaded video, or one from this phone's library. */
type VideoMedia = Partial<ImageRecord> & { uri?: string; thumbnail?: string; playableDuration?: number };

interface Props {
  media?: VideoMedia;
  fullscreenOnStart?: boolean;
  onDismissFullscreen?: (event: { endTime: number }) => void;
  /** The index of the video's card in its list. */
  reviewIndex?: number;
  feedType?: string;
  screenName?: string;
  /** The record that the video belongs to. Without its id, analytics gets no events. */
  entityType?: string;
  entityId?: string;
}

const noMedia: VideoMedia = {};

const posterOf = (media: VideoMedia) =>
  videoPoster(media) ?? { uri: media.thumbnail ?? media.uri, provider: 'library' as const };

/** Plays a video and records how much of it was watched. */
function TrackedVideo({
  media = noMedia,
  fullscreenOnStart = false,
  onDismissFullscreen,
  reviewIndex = -1,
  feedType = '',
  screenName,
  entityType,
  entityId,
}: Props) {
  const userId = useAppSelector(selectViewerId);
  /** All in seconds. `entryPosition` and `watchTime` start again whenever the video opens in full screen. */
  const times = useRef({ position: 0, entryPosition: 0, watchTime: 0 });
  const duration = media.video?.duration || media.playableDuration;

  const record = (event: string, data: Record<string, number>) => {
    if (!entityId) return;
    void sendEvent({
      event,
      data: {
        user_id: userId,
        entity_type: entityType,
        entity_id: entityId,
        video_id: media._id,
        video_duration: duration,
        screen_name: screenName,
        ...data,
        ...(reviewIndex > -1 && { list_index: reviewIndex }),
        ...(feedType && { feed_type: feedType }),
      },
    });
  };

  const moveTo = (time: number, isWatched: boolean) => {
    const { position } = times.current;
    if (isWatched && time > position) times.current.watchTime += time - position;
    times.current.position = time;
  };
  const present = () => {
    const { position } = times.current;
    times.current = { position, entryPosition: position, watchTime: 0 };
    record(EVENT_NAMES.media.playVideo, { start_time: position });
  };
  const dismiss = () => {
    const { position, entryPosition, watchTime } = times.current;
    record(EVENT_NAMES.media.dismissVideo, {
      start_time: entryPosition,
      end_time: position,
      watch_time: watchTime,
    });
    onDismissFullscreen?.({ endTime: position });
  };

  return (
    <VideoPlayer
      duration={duration}
      fullscreenOnStart={fullscreenOnStart}
      onDismissFullscreen={dismiss}
      onPresentFullscreen={present}
      onProgress={({ currentTime }) => moveTo(currentTime, true)}
      onSeek={({ currentTime }) => moveTo(currentTime, false)}
      previewSource={posterOf(media)}
      source={detectMediaProvider(media)}
    />
  );
}

/** Whether the same video is shown as before, even if its record has been read again. */
const isSameVideo = (before: Props, after: Props): boolean =>
  before.onDismissFullscreen === after.onDismissFullscreen &&
  before.fullscreenOnStart === after.fullscreenOnStart &&
  before.reviewIndex === after.reviewIndex &&
  before.feedType === after.feedType &&
  (before.media === after.media || JSON.stringify(before.media) === JSON.stringify(after.media));

export const VideoContainer = memo(TrackedVideo, isSameVideo);
