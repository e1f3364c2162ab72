import { PagedList } from '@/components/longList/PagedList';
import type { ChatChannel } from '@/platform/chat/chat.types';

import { useStreamChat } from '../public/useStreamChat';
import { EmptyInbox } from './EmptyInbox';
import { InboxRow } from './InboxRow';
import { useInbox } from './useInbox';

/** The viewer's conversations. */
export function Inbox({ onSelect }: { onSelect: (channel: ChatChannel) => void }) {
  const { client } = useStreamChat();
  const list = useInbox(client);
  return (
    <PagedList
      empty={<EmptyInbox />}
      list={list}
      renderRow={(channel) => <InboxRow channel={channel} onSelect={onSelect} />}
      rowName="Conversation"
    />
  );
}
