import FontAwesome from '@expo/vector-icons/FontAwesome';
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { Loading } from '@/components/Loading';
import { useOnePress } from '@/components/useOnePress';
import type { CommentRecord } from '@/state/records/review';

import { Identities, type Identity, IdentityToggle } from '../Identities';
import { colouredPieces } from '../pieces';
import { ReplyBanner } from '../ReplyBanner';
import { Suggestions } from '../Suggestions';
import { TaggedField } from '../TaggedField';
import { useTagging } from '../useTagging';
import type { TextForms, TextReport } from './taggedText';

interface Props<One extends Identity> {
  placeholder: string;
  /** The member, then the business in whose name they may write too. */
  identities?: readonly One[];
  /** The identity in whose name the comment is written. By default, it is the member. */
  identity?: One;
  onIdentityChange?: (identity: One) => void;
  /** The comment that is being answered. */
  replyingTo?: Partial<CommentRecord>;
  onReplyCancel?: () => void;
  /** Called on every change. While there is a keyword, the screen has to make room for the suggestions. */
  onChange?: (report: TextReport) => void;
  /**
   * Returns whether the comment was accepted. The field is locked until then. If the comment was accepted, its text is
   * removed, otherwise it stays.
   */
  onSubmit: (comment: TextForms) => boolean | Promise<boolean>;
  /** The initial text with its markup. Later changes have no effect. */
  taggedText?: string;
  /** The initial text if there is no other: the name of the member who is answered. */
  greeting?: string;
}

const PAUSE = 150;

/**
 * The row in which a comment or a reply is written. Its screen has to place it below the comments and above the
 * keyboard.
 */
export function TaggableCommentTextInput<One extends Identity>({
  placeholder,
  identities = [],
  identity = identities[0],
  onIdentityChange,
  replyingTo = {},
  onReplyCancel,
  onChange,
  onSubmit,
  taggedText,
  greeting,
}: Props<One>) {
  const [isChoosing, setIsChoosing] = useState(false);
  const {
    field,
    lookup,
    parts,
    plainText,
    annotatedText,
    taggedEntities,
    select,
    suggestions,
    stopLookup,
    removeSent,
  } = useTagging({ taggedText, greeting, pause: PAUSE, onChange });
  const { keyword } = lookup;
  const hasChoice = identities.length > 1;
  const isEmpty = annotatedText === '';

  const { handle } = field;
  const answeredId = replyingTo._id;
  useEffect(() => {
    if (answeredId) handle.current?.focus();
  }, [answeredId, handle]);

  const [submit, isSending] = useOnePress(async () => {
    stopLookup();
    const isAccepted = await onSubmit({ plainText, annotatedText, taggedEntities });
    if (isAccepted) removeSent(annotatedText);
  });

  const choose = (next: One) => {
    setIsChoosing(false);
    onIdentityChange?.(next);
  };

  return (
    <View style={keyword ? styles.room : undefined}>
      {keyword !== '' && (
        <Suggestions id={field.suggestionsId} keyword={keyword} onSelect={select} suggestions={suggestions} />
      )}
      <View pointerEvents={isSending ? 'none' : 'auto'} style={styles.area}>
        {Object.keys(replyingTo).length > 0 && <ReplyBanner onReplyCancel={onReplyCancel} replyingTo={replyingTo} />}
        {hasChoice && isChoosing && <Identities identities={identities} onSelect={choose} />}
        <View style={styles.row}>
          {hasChoice && identity && (
            <IdentityToggle identity={identity} isOpen={isChoosing} onPress={() => setIsChoosing(!isChoosing)} />
          )}
          <View style={[styles.bubble, isSending && styles.sending]}>
            <TaggedField
              {...field}
              accessibilityLabel={placeholder}
              autoFocus
              editable={!isSending}
              maxHeight={120}
              minHeight={36}
              pieces={colouredPieces(parts)}
              placeholder={placeholder}
              testID="taggable-comment-input"
            />
          </View>
          <Pressable
            accessibilityLabel="create comment"
            accessibilityRole="button"
            disabled={isEmpty}
            hitSlop={6}
            onPress={submit}
            style={[styles.send, isEmpty && styles.idle]}
            testID="taggable-create-comment"
          >
            {isSending ? (
              <Loading size={16} />
            ) : (
              <FontAwesome color={isEmpty ? COLORS.liquorice.p50 : COLORS.white} name="arrow-right" size={16} />
            )}
          </Pressable>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  room: { flex: 1 },
  area: { backgroundColor: COLORS.white },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 8, margin: 8 },
  bubble: { flex: 1, borderRadius: 12, overflow: 'hidden', backgroundColor: COLORS.liquorice.p30 },
  sending: { opacity: 0.5 },
  send: {
    width: 32,
    height: 32,
    marginBottom: 2,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.tangerine.p100,
  },
  idle: { backgroundColor: COLORS.liquorice.p40 },
});
