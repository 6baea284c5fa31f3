import type { Windows } from '../../../build/types/windows';
import type { GameWindow } from './GameWindow';
import type { View, ViewClass } from './View';

/** Named already, and still to be built: opening one says so. */
type Coming = Exclude<GameWindow, keyof Windows>;

/** The windows that can be opened by name, those to come among them. */
export type WindowName = keyof Windows | Coming;

/** A window, said by its name, its class or itself. */
export type WindowRef = WindowName | ViewClass | View;

/** Could it be any window? Then nobody need look at all of them. */
type IsAnyOne<W> = [WindowName] extends [W] ? true : false;

export type WindowOf<W> = IsAnyOne<W> extends true
  ? View
  : W extends keyof Windows ? Windows[W] : W extends ViewClass<infer V> ? V : W extends View ? W : View;

type IsAny<T> = 0 extends 1 & T ? true : false;
type ArgsOf<V> = V extends { open(...args: infer A): void } ? (IsAny<A[number]> extends true ? [] : A) : [];

/** What a window is opened with: what its `open` takes, nothing when it has none of its own. Inferred for that window alone. */
export type OpenArgs<W> = IsAnyOne<W> extends true
  ? unknown[]
  : [W] extends [Coming] ? unknown[] : [ArgsOf<WindowOf<W>>] extends [infer A extends unknown[]] ? A : never;
