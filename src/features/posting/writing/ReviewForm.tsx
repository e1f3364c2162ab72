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
import { useAutosave } from '../public/useAutosave';

interface Props {
  header: ReactNode;
  draft: OutgoingPost & { links?: string[] };
  /** The draft's entity type. */
  type: 'post' | 'edit';
  /** All fields except the text. */
  children: ReactNode;
}

/** The form of a review, with the field for its text. It is disabled while the review is being sent. */
export function ReviewForm({ header, draft, type, children }: Props) {
  const { t, i18n } = useTranslation();
  const dispatch = useAppDispatch();
  const [isTagging, setIsTagging] = useState(false);
  // An edit has no `draftId`, and is identified by the `_id` of its review.
  const { _id, draftId = _id, text, annotatedText, originalText, links, errors, loading = false } = draft;
  useAutosave(draft);

  const write = ({ plainText, keyword, ...tagged }: TextReport) => {
    setIsTagging(Boolean(keyword));
    dispatch(services.post.write(type)(draftId, { text: plainText, ...tagged }));
  };
  const subject = t(draft.type === 'dish' ? 'app.dish' : 'app.product').toLowerCase();
  return (
    <SafeAreaView style={styles.screen}>
      {header}
      <Reachable when={!loading}>
        <KeyboardAvoidingView behavior="padding" pointerEvents={loading ? 'none' : 'auto'} style={styles.form}>
          {!isTagging && <Errors errors={errors} />}
          {/* Hidden while somebody is being mentioned: the suggestions need the room. The fields stay mounted. */}
          <View style={[styles.form, isTagging && styles.hidden]}>{children}</View>
          <TaggableTextInput
            // The field reads `normalText` only once. If a newer text of an edited review arrives, the key makes a new
            // field.
            key={originalText}
            links={links}
            minimumCharacters={MINIMUM_CHARACTERS}
            normalText={text}
            onChange={write}
            placeholder={joinWords(t('post.reviewRate.reviewYour'), subject) + markIn(i18n.language, '?')}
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
