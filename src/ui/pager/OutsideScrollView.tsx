import type { Context, ReactNode } from 'react';
import { ScrollView } from 'react-native';

/** How a phone's scroll view makes itself known to the lists in it. Its types leave it out. */
const Enclosing: Context<unknown> | undefined = Reflect.get(ScrollView, 'Context');

/**
 * A list complains of a scroll view around it that goes its own way, as it could grow without end
 * there. A page has a fixed width, so its lists needn't know of the pager.
 */
export const OutsideScrollView = ({ children }: { children: ReactNode }) =>
  Enclosing ? <Enclosing value={null}>{children}</Enclosing> : children;
