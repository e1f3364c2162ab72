import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { getValidLinks } from '@/app/utils/links';
import { CustomText } from '@/components/CustomText';
import { Errors } from '@/features/posting/public/Errors';
import { PostHeader } from '@/features/posting/public/PostHeader';
import { SelectedMedia } from '@/features/posting/public/SelectedMedia';
import { DraftLinkPreview } from '@/features/reviews/public/DraftLinkPreview';
import { useDraftPreview } from '@/features/reviews/public/useDraftPreview';
import { TaggableTextInput } from '@/features/tagging/public/TaggableTextInput';
import { useTranslation } from '@/i18n/i18n';
import { ROUTE_NAMES } from '@/navigation/routes';
import { device } from '@/platform/device';
import { dialogs } from '@/platform/dialogs';
import { Reachable } from '@/platform/reachable';
import { hasPendingMedia } from '@/services/media/mediaDraft';
import { handleGalleryPermissions } from '@/services/permissions/handleGalleryPermissions';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { GeneralPostDraft } from '@/state/reviews/generalPost';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { hasChanges, hasContent } from './hasChanges';
import { useLeavingForm } from './useLeavingForm';

const events = EVENT_NAMES.generalPost;

/** The form of one post, new or edited. */
export function PostEditor({ draft: post }: { draft: GeneralPostDraft }) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const token = useAppSelector((state) => state.token);
  const { _id, draftId, errors, loading, text, annotatedText } = post;
  const preview = useDraftPreview(post);
  const close = useLeavingForm(post);
  const isUploading = hasPendingMedia(post);
  const isReady = hasContent(post);
  const isFocused = useIsFocused();

  const open = useEffectEvent(() => {
    void dispatch(services.location.getPosition());
    void sendEvent(_id ? { event: events.viewEditPost, data: { post_id: _id } } : { event: events.viewCreatePost });
  });
  useEffect(() => open(), []);

  // A new post starts empty. If there is an unfinished one, a message offers to open it. The message is shown only while
  // the form is in front: above the gallery, a press would take the draft away from the photos that are being chosen, and
  // above the feed, it would seem to speak of the post that has just been sent.
  const offerUnfinished = useEffectEvent(() =>
    _id || isReady ? undefined : dispatch(services.post.offerUnsent('general')),
  );
  useEffect(() => (isFocused ? offerUnfinished() : undefined), [isFocused]);

  const submit = () => {
    if (!isReady || isUploading || loading) return;
    dialogs.dismissKeyboard();
    const member = dispatch(services.post.requireMember());
    // If `linkPreview` is undefined, the preview is fetched while the post is being sent.
    const postToSend = { ...post, linkPreview: preview.isLoading ? undefined : (preview.linkPreview ?? {}) };
    if (!member) dispatch(services.generalPost.keepVisitorsPost());
    else if (_id) void dispatch(services.post.updateReview({ review: postToSend, ...member }));
    else void dispatch(services.generalPost.post({ generalPost: postToSend, ...member }));
    const changes = { post_id: _id, has_changes: hasChanges(post) };
    void sendEvent(_id ? { event: events.editPost, data: changes } : { event: events.createPost });
  };
  const openGallery = () =>
    handleGalleryPermissions({
      screen: _id ? screens.editPost : screens.createPost,
      type: 'general',
      nextScreen: ROUTE_NAMES.GENERAL_POST,
    });
  const chooseMedia = () => {
    // The server accepts photos only from members, so visitors log in first. Their post waits meanwhile.
    dispatch(services.shared.ifLoggedIn(token, openGallery));
    dispatch(services.generalPost.keepVisitorsPost());
  };

  return (
    <>
      <PostHeader
        canProceed={isReady}
        handleBack={close}
        handleNext={submit}
        isUploadingPhotos={isUploading || loading}
        label={t(_id ? 'app.done' : 'app.post')}
        showNextButton
        title={t(_id ? 'app.editPost' : 'app.createPost')}
      />
      <Reachable when={!loading}>
        <KeyboardAvoidingView behavior="padding" pointerEvents={loading ? 'none' : 'auto'} style={styles.form}>
          <Errors errors={errors} />
          <TaggableTextInput
            // The field reads its text only once. The key replaces it when the draft gets another post or a newer text.
            key={`${draftId} ${post.originalText}`}
            links={getValidLinks(text)}
            normalText={text}
            onChange={({ plainText, keyword, ...tagged }) =>
              dispatch(services.generalPost.write(draftId, { text: plainText, ...tagged }))
            }
            placeholder={t('generalPost.placeholderTextInput')}
            style={styles.form}
            taggedText={annotatedText}
          >
            <ScrollView
              contentContainerStyle={styles.fields}
              keyboardDismissMode={device.os === 'ios' ? 'on-drag' : 'none'}
              keyboardShouldPersistTaps="handled"
            >
              <View style={styles.media}>
                <CustomText accessibilityRole="header" style={styles.heading}>
                  {t('media.title')}
                </CustomText>
                <SelectedMedia handlePress={chooseMedia} type="general" />
              </View>
              <DraftLinkPreview {...preview} />
            </ScrollView>
          </TaggableTextInput>
        </KeyboardAvoidingView>
      </Reachable>
    </>
  );
}

const styles = StyleSheet.create({
  form: { flex: 1 },
  // Moves the link preview to the bottom, next to the text field.
  fields: { flexGrow: 1, justifyContent: 'space-between', gap: 16, padding: 16 },
  media: { gap: 8 },
  heading: { fontFamily: FONTS.Montserrat[600], fontSize: 16, lineHeight: 24, color: COLORS.liquorice.p100 },
});
