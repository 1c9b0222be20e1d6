import { element } from './elements';

/** `facts` is all that the row shows. */
type Row = { facts: unknown; draw: () => HTMLElement };

const EVERY = 700;

/**
 * A list that follows the backend. A row is drawn anew only when it has changed, so that its
 * buttons keep the focus and no press falls between two drawings.
 */
export function liveList(className: string, read: () => Promise<Row[]>) {
  const view = element('ul', { className });
  let drawn = new Map<string, HTMLElement>();
  let latest = 0;

  async function refresh() {
    const turn = ++latest;
    // The last rows stay while the backend is away: a press then tells of it.
    const rows = await read().catch(() => undefined);
    if (!rows || turn !== latest) return;
    const next = new Map(
      rows.map(({ facts, draw }) => {
        const key = JSON.stringify(facts);
        return [key, drawn.get(key) ?? draw()];
      }),
    );
    for (const [key, row] of drawn) if (!next.has(key)) row.remove();
    for (const [index, row] of [...next.values()].entries())
      if (view.children[index] !== row) view.insertBefore(row, view.children[index] ?? null);
    drawn = next;
  }

  async function follow() {
    await refresh();
    setTimeout(follow, EVERY);
  }
  follow();
  return { view, refresh };
}

export const rowsOf = <Facts>(list: Facts[], draw: (facts: Facts) => HTMLElement): Row[] =>
  list.map((facts) => ({ facts, draw: () => draw(facts) }));
