import type { battle, Messages } from '../../../build/types/messages';
import { feature } from '../../framework/event/features';
import { Vmgr } from '../../framework/view/ViewMgr';
import type { WindowName } from '../../framework/view/windows';
import type { Mode, Modes, Params, Shown } from './Mode';

// What the rows of fight types are made of.

/** The questions that are answered so. */
type Asked<R> = { [K in keyof Messages]: Messages[K]['reply'] extends R ? K : never }[keyof Messages];
type Body<K extends keyof Messages> = (params: Params) => Messages[K]['request'];
type Ask = NonNullable<Mode['ask']>;

const nothing = () => ({}) as never;

/** Asks with a question whose answer opens the line-up screen; what `arg` makes goes there too. */
export const display = <K extends Asked<battle.S2c_display>>(
  id: K, body: Body<K> = nothing, arg?: (params: Params) => unknown,
): Ask => (fight, params) => {
  fight.send(id, body(params), (reply: battle.S2c_display) => fight.onRequestDisplay(reply, arg?.(params)));
};

/** The same for several teams. */
export const displays = <K extends Asked<Partial<battle.S2c_display_queue>>>(id: K, body: Body<K>): Ask => (fight, params) => {
  fight.send(id, body(params), (reply: Partial<battle.S2c_display_queue>) => fight.onReqQueueDisplay(reply));
};

/** Asks for the record of a battle that is over. */
export const record = (fidOf: (params: Params) => string = ([{ fid }]) => fid): Ask =>
  (fight, params, type) => fight.requestPveRecord(fidOf(params), type);

/** Asks for the battle that follows in the same window. */
export const following = <K extends Asked<battle.S2c_start>>(id: K, body: Body<K> = nothing): Ask =>
  (fight, params, type) => fight.askNext(id, body(params), type);

/** A row for each of several fight types. */
export const each = (types: readonly number[], row: Mode | ((type: number) => Mode)): Modes =>
  Object.fromEntries(types.map((type) => [type, typeof row === 'function' ? row(type) : row]));

/** Gives values to a feature that may still be to come. */
export const tell = (name: string, values: object) => void Object.assign(feature(name) ?? {}, values);

/** The parameters go to the line-up screen. */
export const withParams: Mode['prepare'] = (display, params) => void (display.param = params);

/** So does what the question said. */
export const withArg: Mode['prepare'] = (display) => void (display.param = display.$arg);

/** Is that battle open, and another one in front of it? */
export const isCutOut = (view: WindowName) => !!(Vmgr.getView(view) as { isCutOut?: boolean } | undefined)?.isCutOut;

export const behindCurtain = (view: WindowName, ...closes: WindowName[]): Shown => ({ view, curtain: true, closes });
