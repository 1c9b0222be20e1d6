import { expect, test } from 'vitest';
import { createBackend } from '../server';

const backend = createBackend();

test('a tile of the West Village bears its name and streets', async () => {
  const tile = await (await backend.request('/tiles/dark/14/4823/6158')).text();
  expect(tile).toContain('WEST VILLAGE');
  expect(tile).not.toContain('NaN');
});

test.each(['sepia/3/1/1', 'light/3/8/1', 'light/99999/0/0'])(
  'there is no tile %s',
  async (path) => {
    expect((await backend.request(`/tiles/${path}`)).status).toBe(404);
  },
);
