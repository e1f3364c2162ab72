import { useEffect, useEffectEvent, useState } from 'react';

import { isDenied } from '@/api/doubt';
import { useRecordState } from '@/components/longList/useRecordState';
import { IDENTITIES } from '@/features/account/public/identities';
import { omittedInProfiles, useGetUserQuery } from '@/services/queries';
import { users } from '@/services/users';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { isMemberToken } from '@/state/isMemberToken';
import type { UserEntry } from '@/state/users/all';
import { selectIsViewerFetched, selectUser, selectUserByUsername, selectViewer } from '@/state/users/selectors';

interface MemberReference {
  username?: string;
  /** Links do not know it. */
  userId?: string;
}

/**
 * The id of the member whose page this is, or their user name if the id is not known. The viewer's own page remains the
 * viewer's own, even after a rename, a log-out, or the log-in of another member.
 */
function useShownId({ username, userId }: MemberReference): { id: string | undefined; isOwn: boolean } {
  const viewer = useAppSelector(selectViewer);
  const [isOwn, setIsOwn] = useState(!username);
  if (!isOwn && (userId ? userId === viewer._id : username === viewer.username)) setIsOwn(true);
  return { id: isOwn ? viewer._id : (userId ?? username), isOwn };
}

/** Names that would change the path of the request. Links can contain anything. */
const invalidName = /^\.+$|[\\/?#%]/;

interface Member {
  /** Whether it is the page of the member who is logged in. */
  isOwn: boolean;
  /** As much as is known of them by now. */
  user: UserEntry;
  /** "loggedOut": a visitor has opened the page that would be their own. */
  status: 'waiting' | 'found' | 'failed' | 'missing' | 'loggedOut';
  isLoading: boolean;
  /** The last request has failed, so what is shown may be old. */
  hasFailed: boolean;
  reload: () => void;
}

/** The member of a profile, as the server knows them now. */
export function useMember(reference: MemberReference, selectedIdentity: string | undefined): Member {
  const { id = '', isOwn } = useShownId(reference);
  const isValidId = id !== '' && !invalidName.test(id);
  const token = useAppSelector((state) => state.token);
  const isViewerFetched = useAppSelector(selectIsViewerFetched);
  const dispatch = useAppDispatch();
  const query = useGetUserQuery(
    {
      id,
      // A link can name an identity for any member, but only the viewer has one to choose.
      selectedIdentity: isOwn ? IDENTITIES.find((identity) => identity === selectedIdentity) : undefined,
      excludeFields: omittedInProfiles,
    },
    { skip: !isValidId },
  );
  const { currentData: answer, isFetching, error } = query;
  // An error from before this page opened. The query cache would keep it, and not ask again by itself.
  const [formerError] = useRecordState(id, error);
  const isLoading = isFetching || (Boolean(error) && error === formerError);
  const user = useAppSelector((state) => {
    if (isOwn) return selectViewer(state);
    // By id where possible, since the member who is stored under a user name may have changed it.
    return answer || reference.userId ? selectUser(state, answer?._id ?? id) : selectUserByUsername(state, id);
  });

  const reload = () => {
    if (!query.isUninitialized) void query.refetch();
    else void dispatch(users.retryFetchViewer());
  };
  const retryFormerError = useEffectEvent(() => {
    if (formerError) reload();
  });
  useEffect(() => retryFormerError(), [id]);

  function status(): Member['status'] {
    if (!id && !isMemberToken(token)) return 'loggedOut';
    if (!id) return isViewerFetched ? 'failed' : 'waiting';
    if (!isValidId || (!isOwn && !isLoading && isDenied(error))) return 'missing';
    if (user.username) return 'found';
    return error && !isLoading ? 'failed' : 'waiting';
  }
  return { isOwn, user, status: status(), isLoading, hasFailed: !isLoading && Boolean(error), reload };
}
