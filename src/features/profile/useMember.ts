import { useState } from 'react';

import { hasFoundNothing } from '@/api/httpBaseQuery';
import { IDENTITIES } from '@/features/account/public/identities';
import { unreadProfileFields, useGetUserQuery } from '@/services/queries';
import { useAppSelector } from '@/state/hooks';
import { isMember } from '@/state/isMember';
import type { UserEntry } from '@/state/users/all';
import { selectUserByUsername, selectViewer, selectViewerUsername } from '@/state/users/selectors';

/**
 * Whose page it is. The viewer's own stays theirs, whoever that is: under a new name, after a log-out, and when
 * somebody else has logged in.
 */
function useShownUsername(named: string | undefined): { username: string | undefined; isOwn: boolean } {
  const own = useAppSelector(selectViewerUsername);
  const [isOwn, setIsOwn] = useState(!named);
  if (!isOwn && named === own) setIsOwn(true);
  return { username: isOwn ? own : named, isOwn };
}

interface Member {
  /** As much as is known of them by now. */
  user: UserEntry;
  /** "nobody" is a visitor on the page that would be theirs. */
  status: 'waiting' | 'there' | 'failed' | 'missing' | 'nobody';
  isLoading: boolean;
  reload: () => void;
}

/** The member of a profile, as the server knows them now. */
export function useMember(named: string | undefined, selectedIdentity: string | undefined): Member {
  const { username, isOwn } = useShownUsername(named);
  const token = useAppSelector((state) => state.token);
  const query = useGetUserQuery(
    {
      id: username ?? '',
      // Links can name one too, for anybody.
      selectedIdentity: isOwn ? IDENTITIES.find((identity) => identity === selectedIdentity) : undefined,
      excludeFields: unreadProfileFields,
    },
    { skip: !username },
  );
  const user = useAppSelector((state) => (isOwn ? selectViewer(state) : selectUserByUsername(state, username ?? '')));

  const { isFetching, error } = query;
  const reload = () => {
    if (!query.isUninitialized) void query.refetch();
  };

  function status(): Member['status'] {
    if (!username) return isMember(token) ? 'waiting' : 'nobody';
    if (!isOwn && !isFetching && hasFoundNothing(error)) return 'missing';
    if (user.username) return 'there';
    return error && !isFetching ? 'failed' : 'waiting';
  }
  return { user, status: status(), isLoading: isFetching, reload };
}
