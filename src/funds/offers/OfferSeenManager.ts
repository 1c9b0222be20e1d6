import { defaultMMKVInstance, useStoredString } from '@/core/keyValueStores';
import { either, flag, list, number, readSaved, record, type TypeOf, text } from '@/core/shapes';
import { store } from '@/store/store';

const mark = record({ id: either(number, text), seen: flag });

type Mark = TypeOf<typeof mark>;
type Id = Mark['id'];

const KEY = 'offer-seen-state';
const STORAGE = defaultMMKVInstance;

const toMarks = (saved?: string) => readSaved(saved, list(mark)) ?? [];

const read = () => toMarks(STORAGE.getString(KEY));

function write(marks: Mark[]) {
  // A screen that goes at a sign-out would put the member's marks back after the wipe.
  if (store.getState().user.token) STORAGE.set(KEY, JSON.stringify(marks));
}

function withUnseen(marks: Mark[], ids: Id[]): Mark[] {
  const added = [...new Set(ids)].filter((id) => !marks.some((mark) => mark.id === id));
  return [...marks, ...added.map((id) => ({ id, seen: false }))];
}

/** Which of the available offers the member has looked at. */
export const OfferSeenManager = {
  KEY,
  STORAGE,

  get state() {
    return read();
  },
  set state(marks: Mark[]) {
    write(marks);
  },

  isSeen: (id: Id) => read().some((mark) => mark.id === id && mark.seen),

  markAs(ids: Id | Id[], seen = true) {
    const marked = [ids].flat();
    const marks = withUnseen(read(), marked);
    write(marks.map((mark) => (marked.includes(mark.id) ? { ...mark, seen } : mark)));
  },

  append(ids: Id | Id[]) {
    const marks = read();
    const longer = withUnseen(marks, [ids].flat());
    if (longer.length > marks.length) write(longer);
  },

  /** These are the available offers now: the others lose their marks. */
  sync(ids: Id[]) {
    const kept = read().filter(({ id }) => ids.includes(id));
    write(withUnseen(kept, ids));
  },

  remove: (id: Id) => write(read().filter((mark) => mark.id !== id)),

  clear: () => STORAGE.delete(KEY),
};

export function useUnseenOffers() {
  const [text] = useStoredString(STORAGE, KEY);
  const unseenOffers = toMarks(text).flatMap(({ id, seen }) => (seen ? [] : id));
  return { unseenOffers, hasUnseenOffers: unseenOffers.length > 0 };
}
