import { modals } from './modals';
import { routes } from './routes';
import type { Row, Rows } from './row';

/** One row of the table, with its place. */
export type Stop = Row<object | undefined> & {
  /** "Pay (modal)", "History (tabs)"; a second row of that name is "Pay (modal 2)". */
  title: string;
  name: string;
  /** Of a route: its name, after those of the routes that lead to it. */
  path?: string[];
};

const stopsOf = (
  place: string,
  rows: Rows<Record<string, object | undefined>>,
  within?: string[],
): Stop[] =>
  Object.entries(rows).flatMap(([name, own]) =>
    [own].flat().map((row, index) => ({
      ...row,
      title: index ? `${name} (${place} ${index + 1})` : `${name} (${place})`,
      name,
      path: within && [...within, name],
    })),
  );

/** Every route and every modal. */
export const stops = [
  ...Object.entries(routes).flatMap(([navigator, { rows, within }]) =>
    stopsOf(navigator, rows, within),
  ),
  ...stopsOf('modal', modals),
];
