import { expect, test } from 'vitest';
import { renderHook } from './renderHook';
import { useDebounce } from './useDebounce';

test('it runs the action of the latest render, and a render doesn’t end its wait', () => {
  const left: string[] = [];
  const { latest, render } = renderHook<string, () => void>(
    (basket) => useDebounce(() => left.push(basket), 60_000),
    'empty',
  );
  render('one pizza');
  latest()();
  render('two pizzas');
  latest()();
  expect(left).toEqual(['one pizza']);
});
