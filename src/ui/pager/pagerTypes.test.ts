import { expectTypeOf, test } from 'vitest';
import type { ListPageKey, PagerConfig, PagerPageProps } from './pagerTypes';

type Pages = { Review: object; AddCard: { isFirst: boolean }; Tip: { rate?: number } };
type Page<Props> = (props: Props) => null;
type ReviewPage = PagerConfig<Pages, { billId: number }>['Review']['component'];

// The compiler runs these.
test('a page is opened only with what it needs', () => {
  type Opening = Parameters<PagerPageProps<Pages>['goToPage']>;
  expectTypeOf<['AddCard', { isFirst: true }] | ['Tip']>().toExtend<Opening>();
  expectTypeOf<['AddCard']>().not.toExtend<Opening>();
  expectTypeOf<['Receipt']>().not.toExtend<Opening>();
  expectTypeOf<ListPageKey<Pages>>().toEqualTypeOf<'Review' | 'Tip'>();
});

test('a page fits a stack that has all that it asks for', () => {
  expectTypeOf<Page<PagerPageProps & { billId: number }>>().toExtend<ReviewPage>();
  expectTypeOf<Page<PagerPageProps<Pick<Pages, 'AddCard'>>>>().toExtend<ReviewPage>();
  expectTypeOf<Page<PagerPageProps<{ Receipt: object }>>>().not.toExtend<ReviewPage>();
  expectTypeOf<Page<{ tabId: number }>>().not.toExtend<ReviewPage>();
});
