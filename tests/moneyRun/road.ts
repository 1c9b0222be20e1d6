// One way of spending money, as the seeded run walks it. Another one joins with a `Road` of its own.
import type { Member } from '../../backend/data/members';
import type { Random } from '../../backend/random';
import type { Backend } from '../../backend/state';
import type { RunningApp } from './runningApp';

/** What is taken from a member, in cents. */
export type Cost = { balance: number; card: number; cardId?: number };

/** The page with the button, on the app's real code. */
export type MoneyPage = {
  /** What it tells the member that a press will cost. */
  shown(): Cost;
  /** Resolves when the page takes presses again. */
  press(): Promise<unknown>;
  /** Another tip or card, and a card in any case after one was refused. */
  changeMind(random: Random): void;
  /** It has led on, or has closed. */
  isGone(): boolean;
  /** It has closed, also with all other modals. */
  isClosed(): boolean;
  /** Its button takes a press. */
  isFree(): boolean;
  /** It has told the member that they weren't charged. */
  deniesCharge?(): boolean;
  close(): void;
};

/** One bill to pay, or one thing to buy. */
export type Errand = {
  name: string;
  /** Leads to its page, also after a restart. Nothing comes back when nothing is left to pay. */
  open(app: RunningApp): Promise<MoneyPage | undefined>;
  /** The member wants something else in its place, such as another amount. */
  correct?(): void;
  /** The member may want the same once more, later. */
  isRepeatable?: boolean;
  /** Where nothing is left to pay, the member sees that it is theirs. */
  showsItself?: boolean;
  /** What others do to it while the member is at it. */
  meanwhile?(): void;
  /** Others change what a press costs. */
  reprice?(): void;
};

export type Road = {
  /** The paths of its requests that move money. */
  sends: string[];
  /** What else it asks, such as what became of a request. */
  asks: RegExp;
  /** Those of its questions without whose answer the member can't hear of the end. */
  tells: RegExp;
  /** What the app calls it in its news. */
  noun: string;
  /** Prepares the backend for the next errand. */
  plan(random: Random, backend: Backend, member: Member): Errand;
};
