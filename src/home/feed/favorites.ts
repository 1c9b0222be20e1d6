import { useEffect } from 'react';
import { apiPath } from '@/core/api/apiPath';
import { SavoraAPI } from '@/core/api/SavoraAPI';
import { inTurn } from '@/core/async';
import { keepEqualParts } from '@/core/equality';
import { observable, useObserved } from '@/core/observable';
import { persistedQuery, queryClient } from '@/core/queryCache';
import { memberWipe, sessionGuard } from '@/core/session';
import { listOf, textOf } from '@/core/wire';

/** GET /api/v5/current_user/brands/favorites/, and PATCH of the same with `<slug>?favorite=true` */
export type FavoritesReply = { favorite_brands?: string[] | null };

const KEY = 'favorites';

export async function fetchFavorites(): Promise<string[]> {
  const { data } = await SavoraAPI().get<FavoritesReply>('/api/v5/current_user/brands/favorites/');
  return listOf(data.favorite_brands, textOf);
}

/** The slugs that the server has confirmed. Only these are cached and saved. */
const confirmed = () => queryClient.getQueryData<string[]>([KEY]) ?? [];

const favoritesQuery = {
  ...persistedQuery(KEY, () => fetchFavorites().catch(confirmed)),
  // A change waits for this read, which must not wait for the network to return.
  networkMode: 'always' as const,
};

type Change = { slug: string; isFavorite: boolean };

/** Changes on their way, oldest first. They show at once; one that fails is simply left out. */
const pending = new Set<Change>();

function withChange(slugs: string[], { slug, isFavorite }: Change): string[] {
  if (!isFavorite) return slugs.filter((other) => other !== slug);
  return slugs.includes(slug) ? slugs : [...slugs, slug];
}

// Every card of a long list follows the favorites: they share this one subscription to the cache.
const shown = observable(confirmed());
const showLatest = () =>
  shown.set(keepEqualParts(shown.get(), [...pending].reduce(withChange, confirmed())));

queryClient.getQueryCache().subscribe(({ query }) => {
  if (query.queryKey[0] === KEY) showLatest();
});

/** The slugs of the member's favorite brands: the same list for as long as they are the same. */
export function useFavoriteSlugs(): string[] {
  useEffect(() => void queryClient.prefetchQuery(favoritesQuery), []);
  return useObserved(shown);
}

/** The changes of one brand are sent one after the other, so that the server keeps the last. */
const queues = new Map<string, ReturnType<typeof inTurn>>();

memberWipe.on(() => {
  pending.clear();
  queues.clear();
  showLatest();
});

type ChangeOutcome =
  { status: 'saved'; count?: number } | { status: 'failed' } | { status: 'signedOut' };

const signedOut: ChangeOutcome = { status: 'signedOut' };

/** Never rejects. `count` tells how many favorites the member has now, if the server says so. */
export async function changeFavorite(slug: string, isFavorite: boolean): Promise<ChangeOutcome> {
  const isCurrent = sessionGuard();
  const change = { slug, isFavorite };
  pending.add(change);
  showLatest();

  const queue = queues.get(slug) ?? inTurn();
  queues.set(slug, queue);
  const outcome = await queue(async () => {
    if (!isCurrent()) return signedOut;
    const answer = await send(change);
    if (!isCurrent()) return signedOut;
    if (answer.status === 'saved') confirm(change);
    pending.delete(change);
    showLatest();
    return answer;
  });

  if (outcome.status === 'saved')
    await queryClient.prefetchQuery({ ...favoritesQuery, staleTime: 0 });
  return isCurrent() ? outcome : signedOut;
}

async function send({ slug, isFavorite }: Change): Promise<ChangeOutcome> {
  try {
    const { data } = await SavoraAPI().patch<FavoritesReply | undefined>(
      apiPath`/api/v5/current_user/brands/favorites/${slug}`,
      undefined,
      { params: { favorite: isFavorite } },
    );
    return { status: 'saved', count: data?.favorite_brands?.length };
  } catch {
    return { status: 'failed' };
  }
}

function confirm(change: Change) {
  // A read that began before the change would bring the list without it.
  queryClient.cancelQueries({ queryKey: [KEY] });
  queryClient.setQueryData([KEY], withChange(confirmed(), change));
}
