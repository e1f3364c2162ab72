import { type ReactNode, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import type { TextReport } from '@/features/tagging/public/taggedText';
import { TaggableTextInput } from '@/features/tagging/public/TaggableTextInput';
import { useTranslation } from '@/i18n/i18n';
import { joinWords, markIn } from '@/i18n/joinWords';
import { Reachable } from '@/platform/reachable';
import type { OutgoingPost } from '@/services/post/outgoingPost';
import { MINIMUM_CHARACTERS } from '@/services/post/rules';
import { services } from '@/services/services';
import { useAppDispatch } from '@/state/hooks';

import { Errors } from '../public/Errors';
import { useKeptDraft } from '../public/useKeptDraft';

interface Props {
  header: ReactNode;
  draft: OutgoingPost & { links?: string[] };
  /** The draft's entity type. */
  type: 'post' | 'edit';
  /** What is chosen rather than written. */
  children: ReactNode;
}

/** The frame in which a review is put together, with the place for its words. It rests while the review is sent. */
export function ReviewForm({ header, draft, type, children }: Props) {
  const { t, i18n } = useTranslation();
  const dispatch = useAppDispatch();
  const [isTagging, setIsTagging] = useState(false);
  const { _id, draftId = _id, text, annotatedText, originalText, links, errors, loading = false } = draft;
  useKeptDraft(draft);

  const write = ({ plainText, keyword, ...tagged }: TextReport) => {
    setIsTagging(Boolean(keyword));
    dispatch(services.post.write(type)(draftId, { text: plainText, ...tagged }));
  };
  const question = t(draft.type === 'dish' ? 'app.dish' : 'app.product').toLowerCase();
  return (
    <SafeAreaView style={styles.screen}>
      {header}
      <Reachable when={!loading}>
        <KeyboardAvoidingView behavior="padding" pointerEvents={loading ? 'none' : 'auto'} style={styles.form}>
          {!isTagging && <Errors errors={errors} />}
          {/* Somebody who is being mentioned needs the room, but the fields stay as they are. */}
          <View style={[styles.form, isTagging && styles.hidden]}>{children}</View>
          <TaggableTextInput
            // It reads its text once. That of an edited review may turn out to be an older one.
            key={originalText}
            links={links}
            minimumCharacters={MINIMUM_CHARACTERS}
            normalText={text}
            onChange={write}
            placeholder={joinWords(t('post.reviewRate.reviewYour'), question) + markIn(i18n.language, '?')}
            taggedText={annotatedText}
          />
        </KeyboardAvoidingView>
      </Reachable>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  form: { flex: 1 },
  hidden: { display: 'none' },
});
