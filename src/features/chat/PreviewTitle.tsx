import { StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { CustomText } from '@/components/CustomText';
import type { ChatChannel } from '@/platform/chat/chat.types';

import { otherMember } from './otherMember';
import { useViewerStreamId } from './useViewerStreamId';

/** The other member's name: the conversation's own name means nothing to people. */
export function PreviewTitle({ channel }: { channel: ChatChannel }) {
  const other = otherMember(channel.getState(), useViewerStreamId());
  return (
    <CustomText numberOfLines={1} style={styles.title}>
      {other?.name ?? ''}
    </CustomText>
  );
}

const styles = StyleSheet.create({
  title: { flex: 1, minWidth: 0, fontFamily: FONTS.Montserrat[600], lineHeight: 20, color: COLORS.liquorice.p100 },
});
