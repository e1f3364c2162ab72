import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { TaggableTextInput } from '@/features/tagging/public/TaggableTextInput';
import { useTranslation } from '@/i18n/i18n';
import { joinWords } from '@/i18n/joinWords';
import { Reachable } from '@/platform/reachable';
import type { OutgoingPost } from '@/services/post/outgoingPost';
import { MINIMUM_CHARACTERS } from '@/services/post/rules';

import { Errors } from '../public/Errors';
import type { Writing } from './useWriting';

interface Props {
  header: ReactNode;
  draft: OutgoingPost & { errors?: Record<string, unknown>; links?: string[] };
  writing: Writing;
  /** What is chosen rather than written. */
  children: ReactNode;
}

/** The frame in which a review is put together, with the place for its words. It rests while the review is sent. */
export function ReviewForm({ header, draft, writing, children }: Props) {
  const { t } = useTranslation();
  const { type, text, annotatedText, links, errors, loading = false } = draft;
  return (
    <SafeAreaView style={styles.screen}>
      {header}
      <Reachable when={!loading}>
        <KeyboardAvoidingView behavior="padding" pointerEvents={loading ? 'none' : 'auto'} style={styles.form}>
          {!writing.isTagging && <Errors errors={errors} />}
          {/* Somebody who is being mentioned needs the room, but the fields stay as they are. */}
          <View style={[styles.form, writing.isTagging && styles.hidden]}>{children}</View>
          <TaggableTextInput
            links={links}
            minimumCharacters={MINIMUM_CHARACTERS}
            normalText={text}
            onChange={writing.onChange}
            placeholder={`${joinWords(t('post.reviewRate.reviewYour'), t(type === 'dish' ? 'app.dish' : 'app.product').toLowerCase())}?`}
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
