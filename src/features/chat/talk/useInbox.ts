import { useEffect, useState } from 'react';

import { bySkip, type Pages } from '@/components/longList/pages';
import { usePages } from '@/components/longList/usePages';
import type { ChatChannel, ChatClient } from '@/platform/chat/chat.types';

import { otherMember } from '../otherMember';

const lastTime = (channel: ChatChannel) => channel.getState().messages.at(-1)?.time ?? 0;

/** The viewer's conversations. The one with the latest message is always the first, even as new messages come in. */
export function useInbox(client: ChatClient): Pages<ChatChannel> {
  const list = usePages(bySkip((skip) => client.findChannels('inbox', skip)));
  const [newest, setNewest] = useState<readonly ChatChannel[]>([]);

  useEffect(() => {
    let requestCount = 0;
    return client.onInboxChange(() => {
      requestCount += 1;
      const request = requestCount;
      client.findChannels('inbox', 0).then(
        (channels) => {
          // Only the answer to the last request counts: an earlier one may be stale.
          if (request === requestCount) setNewest(channels);
        },
        () => {},
      );
    });
  }, [client]);

  const isWanted = (channel: ChatChannel) => {
    const other = otherMember(channel.getState(), client.userId);
    // Hides conversations with blocked members, who can still begin one.
    return !other || !client.isUserMuted(other.id);
  };
  const rows = [...new Set([...newest, ...list.rows])].filter(isWanted).sort((a, b) => lastTime(b) - lastTime(a));
  return { ...list, rows };
}
