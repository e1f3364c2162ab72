import { COLORS } from '@/app/constants/colors';
import { CountBadge } from '@/components/CountBadge';
import { ChatIcon } from '@/components/icons/ChatIcon';

/** The chat's icon with the number of unread messages on its corner. */
export const MessageIcon = ({ unreadCount = null }: { unreadCount?: number | null }) => (
  <>
    <ChatIcon color={COLORS.white} size={28} />
    {Number(unreadCount) > 0 && <CountBadge accessibilityLabel="view-unreadCount" count={Number(unreadCount)} />}
  </>
);
