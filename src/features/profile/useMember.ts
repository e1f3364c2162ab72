import { useState } from 'react';

import { hasFoundNothing } from '@/api/httpBaseQuery';
import { IDENTITIES } from '@/features/account/public/identities';
import { unreadProfileFields, useGetUserQuery } from '@/services/queries';
import { users } from '@/services/users';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { isMember } from '@/state/isMember';
import type { UserEntry } from '@/state/users/all';
import {
  selectIsViewerFetched,
  selectUser,
  selectUserByUsername,
  selectViewer,
  selectViewerUsername,
} from '@/state/users/selectors';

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

/** Whatever a link says, these would lead the request elsewhere. */
const noName = /^\.+$|[\\/?#%]/;

interface Member {
  /** Whether it is the page of whoever is logged in. */
  isOwn: boolean;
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
  const isName = Boolean(username) && !noName.test(username ?? '');
  const token = useAppSelector((state) => state.token);
  const isViewerFetched = useAppSelector(selectIsViewerFetched);
  const dispatch = useAppDispatch();
  const query = useGetUserQuery(
    {
      id: username ?? '',
      // Links can name one too, for anybody.
      selectedIdentity: isOwn ? IDENTITIES.find((identity) => identity === selectedIdentity) : undefined,
      excludeFields: unreadProfileFields,
    },
    { skip: !isName },
  );
  const { currentData: answer, isFetching, error } = query;
  const user = useAppSelector((state) => {
    if (isOwn) return selectViewer(state);
    // The server also knows members by an older name, and by their id. Whom the app knows by it may have given it up.
    return answer ? selectUser(state, answer._id) : selectUserByUsername(state, username ?? '');
  });

  const reload = () => {
    if (!query.isUninitialized) void query.refetch();
    else void dispatch(users.retryFetchViewer());
  };

  function status(): Member['status'] {
    if (!username && !isMember(token)) return 'nobody';
    if (!username) return isViewerFetched ? 'failed' : 'waiting';
    if (!isName || (!isOwn && !isFetching && hasFoundNothing(error))) return 'missing';
    if (user.username) return 'there';
    return error && !isFetching ? 'failed' : 'waiting';
  }
  return { isOwn, user, status: status(), isLoading: isFetching, reload };
}
