import { useLoginGate } from '@/components/useLoginGate';
import { useOnePress } from '@/components/useOnePress';
import { share } from '@/platform/share';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { AppThunk } from '@/state/types';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent, trackMoE } from '@/tracking/analytics';
import { MARKETING_EVENT_NAMES } from '@/tracking/eventNames';

import { PageActions } from '../public/PageActions';
import type { EntityKind, EntityRecord } from './entityKind';
import { useSaveToList } from './useSaveToList';

const marketingEvents = MARKETING_EVENT_NAMES.moEngage;

/** Follows or unfollows a restaurant or brand, depending on the store at the moment of the press. */
const toggleFollow =
  <Entity extends EntityRecord>({ type, follow }: EntityKind<Entity>, { _id: id, name }: Entity): AppThunk =>
  (dispatch, getState) => {
    if (!follow || (type !== 'brand' && type !== 'restaurant')) return;
    const viewer = selectViewer(getState());
    const isFollowing = Boolean(viewer[follow.list]?.includes(id));
    void dispatch(follow.toggle(id, { viewerID: viewer._id, isFollowing }));
    void sendEvent(follow.event(id, !isFollowing));
    if (!isFollowing) trackMoE(marketingEvents.follow[type], { id, name });
  };

interface Props<Entity extends EntityRecord> {
  kind: EntityKind<Entity>;
  record: Entity;
  previousScreen?: string;
}

/** The buttons in a page's header: follow, save and share. */
export function EntityActions<Entity extends EntityRecord>({ kind, record, previousScreen }: Props<Entity>) {
  const { type, follow, engagement, events, sharing } = kind;
  const { _id: id, name } = record;
  const dispatch = useAppDispatch();
  const isFollowing = useAppSelector((state) => Boolean(follow && selectViewer(state)[follow.list]?.includes(id)));
  const { isSaved, choice, save } = useSaveToList({ type, record, screen: type, previousScreen });

  const [pressFollow] = useLoginGate(type, follow?.engagement ?? '', () => dispatch(toggleFollow(kind, record)));
  const [pressSave] = useLoginGate(type, engagement.save, () => {
    save();
    void sendEvent(events.save(id, isSaved));
  });
  const [pressShare] = useOnePress(() => {
    const { content, options } = sharing(record);
    void sendEvent(events.share(id));
    trackMoE(marketingEvents.share[type], { id, name });
    return share(content, options).catch(() => {});
  });

  return (
    <>
      <PageActions
        follow={() => void pressFollow()}
        isFollowing={isFollowing}
        isSaved={isSaved}
        save={() => void pressSave()}
        share={pressShare}
        type={type}
      />
      {choice}
    </>
  );
}
