import { useEffect, useState } from 'react';

import { recordIdOf } from '@/app/utils/slugs';
import { useMayShow } from '@/components/errors/secondTry';
import type { ScreenParams } from '@/navigation/screenParams';
import { articles } from '@/services/articles';
import { failureOutcome } from '@/services/read';
import type { ArticleEntry } from '@/state/articles/reducer';
import { selectArticle } from '@/state/articles/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';

type Named = NonNullable<ScreenParams['Article']>['article'];

/** An article that has been read, and so has an id. */
export type ShownArticle = ArticleEntry & { _id: string };

/** The article that a route names, from the store. One that is not there is fetched once. */
export function useArticle(named: Named) {
  const dispatch = useAppDispatch();
  const slug = recordIdOf('article', { slug: named?.slug });
  const _id = recordIdOf('article', { _id: named?._id });
  const [status, setStatus] = useState<'wanted' | 'missing' | 'failed'>('wanted');
  /** The id from the answer: the slug of a link may not be the one that the server gives. */
  const [answeredId, setAnsweredId] = useState<string>();
  const name = answeredId ?? slug ?? _id;
  const stored = useAppSelector((state) => (name === undefined ? undefined : selectArticle(state, name)));
  const mayShow = useMayShow(answeredId !== undefined);
  const article = stored?._id && mayShow ? (stored as ShownArticle) : undefined;
  const isWanted = name !== undefined && !article && status === 'wanted';

  useEffect(() => {
    if (!isWanted) return;
    let isWaiting = true;
    void dispatch(articles.fetchOne(slug ? { slug } : { _id })).then(([error, answer]) => {
      if (!isWaiting) return;
      if (answer?._id) setAnsweredId(answer._id);
      else setStatus(failureOutcome(error));
    });
    return () => {
      isWaiting = false;
    };
  }, [dispatch, isWanted, slug, _id]);

  return { article, status: name === undefined ? 'missing' : status, retry: () => setStatus('wanted') } as const;
}
