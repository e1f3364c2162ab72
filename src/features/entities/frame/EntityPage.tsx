import { useEffect, useEffectEvent, type ReactNode } from 'react';

import { FetchingData } from '@/components/FetchingData';
import type { PageReading } from '@/components/longList/PageList';
import { Retry } from '@/components/Retry';
import { useTranslation } from '@/i18n/i18n';
import { useAppDispatch } from '@/state/hooks';
import { sendEvent } from '@/tracking/analytics';

import { EntityActions } from './EntityActions';
import type { EntityKind, EntityRecord, RouteRecord } from './entityKind';
import { PageFrame } from './PageFrame';
import { reportEntity } from './reportEntity';
import { useEntity } from './useEntity';
import { usePageView } from './usePageView';

export interface OpenPage extends PageReading {
  /** Whether the whole record has arrived from the server. Until then, the page shows what the pressed card knew. */
  isWhole: boolean;
  /** Opens the screen on which members report a mistake in the record. */
  report: () => void;
}

interface Props<Entity extends EntityRecord> {
  /** What differs between the kinds of pages. Must be a constant. */
  kind: EntityKind<Entity>;
  routeRecord: RouteRecord<Entity>;
  previousScreen?: string;
  /** Draws something over the page, even before there is a record. */
  renderFloating?: (record: Entity | undefined) => ReactNode;
  /** Draws the body of the page. The record has an `_id` and a name, but any other field may be missing. */
  children: (record: Entity, page: OpenPage) => ReactNode;
}

/** The page of one place, dish, product or brand. */
export function EntityPage<Entity extends EntityRecord>(props: Props<Entity>) {
  const { kind, routeRecord, previousScreen, renderFloating, children } = props;
  const { type, texts, events, canAct } = kind;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { id, status, record: known, isWhole, reload, startOver } = useEntity({ kind, routeRecord, previousScreen });
  const record = status === 'missing' ? undefined : known;
  usePageView(type, isWhole ? record?._id : undefined);

  const sendViewEvent = useEffectEvent((seen: string) => {
    if (events.view) void sendEvent(events.view(seen, routeRecord));
  });
  useEffect(() => {
    if (id !== undefined) sendViewEvent(id);
  }, [id]);

  const page = (shown: Entity): OpenPage => ({
    isWhole,
    isLoading: status === 'waiting',
    hasFailed: status === 'failed',
    reload,
    report: () => dispatch(reportEntity(kind, shown)),
  });
  const canPress = record !== undefined && (canAct?.(record) ?? true);

  return (
    <PageFrame
      actions={canPress && <EntityActions kind={kind} previousScreen={previousScreen} record={record} />}
      previousScreen={previousScreen}
      screen={type}
      startOver={startOver}
    >
      {status === 'failed' && <Retry retry={reload} />}
      {status === 'missing' && <FetchingData hideLoading text={t(texts.notFound)} />}
      {status === 'waiting' && !record && <FetchingData text={t(texts.fetching)} />}
      {record && children(record, page(record))}
      {renderFloating?.(record)}
    </PageFrame>
  );
}
