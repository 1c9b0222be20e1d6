import { type RefObject, useEffect, useRef, useState } from 'react';
import { wait } from '@/core/async';
import { useRefState } from '@/core/hooks/useRefState';
import type { Location } from '../entities';
import { type KeyPath, keySearch, prepareSearch, type SearchResult } from './keySearch';

export type SearchRecord<T> = {
  loading: boolean;
  /** Set by a search that finds nothing, cleared by the next text. */
  noResults: boolean;
  matches: KeyPath[];
  results: T[];
  query: string;
  /** The same text, to be read between two drawings. */
  queryRef: RefObject<string>;
  setQuery: (text: string) => void;
  setResults: (results: T[]) => void;
  /** Searches for the text that is set. */
  search: (onResults?: (results: T[], matches: KeyPath[]) => void) => T[];
  /** Sets the text and searches for it. Without a text there are no results. */
  searchQuery: (text: string) => T[];
  /** Put off, all calls until then share one search. */
  asyncSearch: (isPutOff?: boolean) => Promise<SearchResult<T>>;
};

/** A search of locations that gives something made of them. */
export type LocationsSearch<Results> = Omit<SearchRecord<Location>, 'results'> & {
  results: Results;
};

/** The search of a list on the device, as a screen uses it. */
export function useQuickSearch<T extends object>(
  list: T[],
  keyPaths: KeyPath[],
  filter?: (record: T) => boolean,
): SearchRecord<T> {
  const [query, setQuery, queryRef] = useRefState('');
  const [loading, setLoading] = useState(false);
  const [noResults, setNoResults] = useState(false);
  const [results, setResults] = useState<T[]>([]);
  const [matches, setMatches] = useState<KeyPath[]>([]);
  const putOff = useRef<Promise<SearchResult<T>>>(undefined);

  // biome-ignore lint/correctness/useExhaustiveDependencies: key paths are often written in place.
  useEffect(() => prepareSearch(list, keyPaths), [list]);

  const run = () => {
    const found = keySearch(list, queryRef.current, keyPaths, filter);
    setResults(found.results);
    setMatches(found.matches);
    if (found.results.length === 0) setNoResults(true);
    return found;
  };

  // A text that was typed before the list had come has found nothing yet.
  // biome-ignore lint/correctness/useExhaustiveDependencies: only other records can change the answer.
  useEffect(() => {
    if (noResults && query !== '') setNoResults(run().results.length === 0);
  }, [list.length]);

  const search: SearchRecord<T>['search'] = (onResults) => {
    const found = run();
    onResults?.(found.results, found.matches);
    return found.results;
  };

  const runPutOff = async () => {
    setLoading(true);
    await wait(0);
    putOff.current = undefined;
    setLoading(false);
    return run();
  };

  return {
    loading,
    noResults,
    matches,
    results,
    query,
    queryRef,
    setQuery,
    setResults,
    search,
    searchQuery(text) {
      setQuery(text);
      setNoResults(false);
      if (text !== '') return search();
      setResults([]);
      return [];
    },
    async asyncSearch(isPutOff = false) {
      if (!isPutOff) return run();
      putOff.current ??= runPutOff();
      return putOff.current;
    },
  };
}
