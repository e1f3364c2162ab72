import { FlashList, type FlashListRef } from '@shopify/flash-list';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { ErrorBoundary } from '@/components/errors/ErrorBoundary';
import { FetchingData } from '@/components/FetchingData';
import { idOf } from '@/components/longList/pages';
import { type CardContext, CardContextProvider } from '@/features/reviews/public/cardContext';
import type { CommentTarget } from '@/services/comments/unsent';
import type { CommentRecord } from '@/state/records/review';
import type { ReviewEntry } from '@/state/reviews/all';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { entities, screens } from '@/tracking/vocabulary';

import { Comment } from './Comment';
import { CommentField } from './CommentField';
import { ReviewText } from './ReviewText';
import { threadsOf } from './threads';
import { useDraft } from './useDraft';

interface Props {
  target: CommentTarget;
  /** The post or article. Only its comments are used, and the text of a post. */
  item: ReviewEntry & { _id: string };
  feedType?: string;
  sourceScreen?: string;
  /** The comment that the viewer has come to answer. They can choose another one on the page. */
  responseTo?: CommentRecord;
}

const noComments: CommentRecord[] = [];

/** All comments, and the field for a new one. */
export function Discussion({ target, item, feedType, sourceScreen, responseTo: initialResponseTo }: Props) {
  const { draft, ...draftActions } = useDraft(target, initialResponseTo);
  /** The React key of the field. It is new for each draft, but not for each letter: `draft` keeps its initial text. */
  const fieldKey = draft && `${draft.key} ${draft.annotatedText}`;
  /** The key of the field in which a mention is being typed. */
  const [mentioningField, setMentioningField] = useState<string>();
  const isMentioning = mentioningField !== undefined && mentioningField === fieldKey;
  const { comments = noComments, type } = item;
  const answeredId = draft?.responseTo?._id;
  const rows = threadsOf(comments).flatMap(({ comment, replies }) => [comment, ...replies]);

  const trackView = useEffectEvent(() => {
    const entity_type = type === 'general' ? entities.post : target.type;
    void sendEvent({ event: EVENT_NAMES.comment.viewComments, data: { entity_type, entity_id: item._id } });
  });
  useEffect(() => trackView(), []);

  const list = useRef<FlashListRef<CommentRecord>>(null);
  const [postedCount, setPostedCount] = useState(0);
  const showNewest = useEffectEvent(() => {
    const index = rows.findIndex(({ _id }) => _id === comments.at(-1)?._id);
    if (index > -1) void list.current?.scrollToIndex({ index, animated: true, viewPosition: 0.5 });
  });
  useEffect(() => {
    if (postedCount > 0) showNewest();
  }, [postedCount]);

  return (
    <KeyboardAvoidingView behavior="padding" style={styles.screen}>
      {/*
       * While a mention is being typed, its suggestions cover the list. The list keeps its height below them, and so its
       * scroll position.
       */}
      <View aria-hidden={isMentioning} style={isMentioning ? styles.covered : styles.comments}>
        <FlashList
          ListHeaderComponent={target.type === 'review' ? <ReviewText review={item} /> : null}
          data={rows}
          extraData={answeredId}
          keyExtractor={idOf}
          keyboardShouldPersistTaps="always"
          ref={list}
          renderItem={({ item: comment, index }) => (
            <ErrorBoundary resetKey={comment._id} source="Comment">
              <CardContextProvider
                feedType={feedType as CardContext['feedType']}
                index={index}
                screen={screens.comments}
              >
                <Comment
                  startReply={(responseTo) => draftActions.changeDraft({ responseTo })}
                  comment={comment}
                  isBeingAnswered={comment._id === answeredId}
                  sourceScreen={sourceScreen}
                  target={target}
                />
              </CardContextProvider>
            </ErrorBoundary>
          )}
          showsVerticalScrollIndicator={false}
        />
      </View>
      {draft ? (
        <CommentField
          {...draftActions}
          draft={draft}
          item={item}
          key={fieldKey}
          onMention={(isOn) => setMentioningField(isOn ? fieldKey : undefined)}
          onPosted={() => setPostedCount((count) => count + 1)}
        />
      ) : (
        <FetchingData />
      )}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  comments: { flex: 1 },
  covered: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0 },
});
