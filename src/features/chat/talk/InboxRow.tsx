/*
 * Draws one inbox row from the live state of a channel: avatar, title, time, a one-line preview
 * and a badge for unread messages. The row subscribes to the channel itself, so it redraws when
 * the state changes even though its props stay the same. The newest message goes to `Preview`,
 * which chooses the wording, and a press hands the channel back through `onSelect`.
 */
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { Avatar } from '@/components/Avatar';
import { CustomText } from '@/components/CustomText';
import { TimeAgo } from '@/components/TimeAgo';
import { useTranslation } from '@/i18n/i18n';
import type { ChatChannel, ChatMessage } from '@/platform/chat/chat.types';

import { otherMember } from '../otherMember';
import { PreviewTitle } from '../PreviewTitle';
import { useViewerStreamId } from '../useViewerStreamId';
import { useChannelState } from './useChannelState';

interface Props {
  channel: ChatChannel;
  /**
   * Must keep its identity between renders of the list, or `memo` cannot skip any row.
   */
  onSelect: (channel: ChatChannel) => void;
}

function Preview({ message, isUnread }: { message: ChatMessage; isUnread: boolean }) {
  const { t } = useTranslation('chat');
  const isOwn = message.author.id === useViewerStreamId();
  // Deletion wins over whatever text is left. An empty text falls through to the photo label, so a
  // message with pictures alone still gets a preview.
  const text = message.isDeleted ? t('deleted') : message.text || t('photo');
  return (
    <CustomText numberOfLines={1} style={[styles.preview, isUnread && styles.unread]}>
      {isOwn ? t('own', { text }) : text}
    </CustomText>
  );
}

/** A conversation in the inbox: the other member and the last message. */
export const InboxRow = memo(function InboxRow({ channel, onSelect }: Props) {
  const state = useChannelState(channel);
  const other = otherMember(state, useViewerStreamId());
  // Messages run from oldest to newest. An empty channel gives undefined here, and the row then
  // shows neither time nor preview.
  const last = state.messages.at(-1);
  // Drives both the bold preview and the badge, which shows 99 as it is and 100 as "99+".
  const isUnread = state.unread > 0;
  return (
    <Pressable accessibilityRole="button" onPress={() => onSelect(channel)} style={styles.row}>
      <Avatar user={{ username: other?.name, avatar: other?.image }} w={52} />
      <View style={styles.words}>
        <View style={styles.line}>
          <PreviewTitle channel={channel} />
          {last && <TimeAgo date={new Date(last.time).toISOString()} style={styles.time} />}
        </View>
        <View style={styles.line}>
          {last && <Preview isUnread={isUnread} message={last} />}
          {isUnread && (
            <View style={styles.badge}>
              <CustomText style={styles.count}>{state.unread > 99 ? '99+' : state.unread}</CustomText>
            </View>
          )}
        </View>
      </View>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 10 },
  words: { flex: 1, minWidth: 0, gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  time: { fontSize: 12, lineHeight: 16, color: COLORS.liquorice.p70 },
  preview: { flex: 1, minWidth: 0, lineHeight: 20, color: COLORS.liquorice.p80 },
  unread: { fontFamily: FONTS.Montserrat[600], color: COLORS.liquorice.p100 },
  badge: {
    minWidth: 20,
    height: 20,
    paddingHorizontal: 6,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.strawberry.p100,
  },
  count: { fontFamily: FONTS.Montserrat[600], fontSize: 11, lineHeight: 16, color: COLORS.white },
});
