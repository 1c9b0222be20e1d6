import type { ModalParams } from '@/ui/modals';
import type { Fault } from '../backend/control';
import type { Member } from '../backend/data/members';
import type { Samples } from './samples';

/** What a member does or sees. Buttons and fields go by their text or label, or a part of it. */
export type Step = { press: string } | { type: string; into: string } | { see: string };

/** What holds before the app starts. */
export type Setting = {
  /** Ana, unless it names another member of the backend. Null: nobody is signed in. */
  member?: string | null;
  /** In place of the member's own. */
  flags?: Member['flags'];
  /** Any other change to the backend's state. */
  state?: object;
  faults?: Fault[];
};

/** One way to open a route or a modal. */
export type Row<Params> = Setting & {
  /** A text, or a part of one, that shows once it is open and didn't before. */
  shows: string;
  /** It gives way to another route or modal by itself, and the text is that one's. */
  leadsOn?: true;
  /** On to its further pages. */
  steps?: Step[];
} & (NeedsNone<Params> extends true ? Partial<WithParams<Params>> : WithParams<Params>);

type NeedsNone<Params> = undefined extends Params ? true : object extends Params ? true : false;

type WithParams<Params> = { params: (sample: Samples) => Params | Promise<Params> };

/** A row for every name, or several where one name has faces that have little in common. */
export type Rows<ParamsByName> = {
  [Name in keyof ParamsByName]:
    | Row<ParamsByName[Name]>
    | [Row<ParamsByName[Name]>, ...Row<ParamsByName[Name]>[]];
};

export type ModalRows = Rows<ModalParams>;

/** A restaurant that the home tab always shows near its top. */
export const ON_HOME = 'Maison Verte';
