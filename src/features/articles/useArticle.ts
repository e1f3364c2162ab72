import { useEffect, useState } from 'react';

import { recordIdOf } from '@/app/utils/slugs';
import { useMayShowStored } from '@/components/errors/afterCrash';
import type { ScreenParams } from '@/navigation/screenParams';
import { articles } from '@/services/articles';
import { failureOutcome } from '@/services/read';
import type { ArticleEntry } from '@/state/articles/reducer';
import { selectArticle } from '@/state/articles/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';

type RouteArticle = NonNullable<ScreenParams['Article']>['article'];

/** An article that has been fetched, and so has an id. */
export type ShownArticle = ArticleEntry & { _id: string };

/** The article of a route, from the store. If it is not there, it is fetched once. */
export function useArticle(routeArticle: RouteArticle) {
  const dispatch = useAppDispatch();
  const slug = recordIdOf('article', { slug: routeArticle?.slug });
  const _id = recordIdOf('article', { _id: routeArticle?._id });
  /** `wanted` unless a request has failed. */
  const [status, setStatus] = useState<'wanted' | 'missing' | 'failed'>('wanted');
  /** The id from the answer: the slug in a link may differ from the article's present one. */
  const [answeredId, setAnsweredId] = useState<string>();
  const articleKey = answeredId ?? slug ?? _id;
  const stored = useAppSelector((state) => (articleKey === undefined ? undefined : selectArticle(state, articleKey)));
  const mayShow = useMayShowStored(answeredId !== undefined);
  const article = stored?._id && mayShow ? (stored as ShownArticle) : undefined;
  const mustFetch = articleKey !== undefined && !article && status === 'wanted';

  useEffect(() => {
    if (!mustFetch) return;
    let isWaiting = true;
    void dispatch(articles.fetchOne(slug ? { slug } : { _id })).then(([error, answer]) => {
      if (!isWaiting) return;
      if (answer?._id) setAnsweredId(answer._id);
      else setStatus(failureOutcome(error));
    });
    return () => {
      isWaiting = false;
    };
  }, [dispatch, mustFetch, slug, _id]);

  return { article, status: articleKey === undefined ? 'missing' : status, retry: () => setStatus('wanted') } as const;
}
