import type { battle } from '../../../build/types/messages';
import type { WindowName } from '../../framework/view/windows';
import type { BattleRecord } from '../sim/record/FightRecord';
import type { BaseFightResult } from '../result/BaseFightResult';
import type { FightView } from '../view/FightView';
import type { FightCtrl } from './FightCtrl';

export type Start = battle.S2c_start;

/** What opens a line-up screen: as it came, with what the client adds for that screen. */
export interface Display extends battle.S2c_display {
  param?: unknown;
  limitCamps?: readonly number[];
  /** What its question said besides. */
  $arg?: any;
}

/** What `openFight` is given behind the fight type. */
export type Params = readonly any[];

/** The record of a battle that is watched. */
export interface Replay extends BattleRecord {
  fid: string;
  /** The first of the parameters of its type; for some all of them. */
  extParams?: any;
  /** More sections follow. */
  unDone?: boolean;
  /** Another battle follows. */
  next?: boolean;
  /** Whose sides they are. */
  teamAExtData?: { uid: number };
  teamBExtData?: { uid: number };
  /** So many teams fight for the throne. */
  isQueenFight?: number;
}

/** A window for something that has arrived. */
export interface Shown {
  readonly view: WindowName;
  /** What it is opened with, where it is not just what has arrived. */
  readonly args?: readonly unknown[];
  /** It waits until the loading curtain has ended. */
  readonly curtain?: boolean;
  /** The window whose place it takes. */
  readonly replaces?: WindowName;
  /** What closes when it is there. */
  readonly closes?: readonly WindowName[];
}

/** The window for it, or what finds that out; nothing where somebody else has taken it. */
export type Way<T> = WindowName | Shown | ((arrived: T, fight: FightCtrl) => WindowName | Shown | undefined);

type Place = readonly [type: number, place?: number];

/** What becomes of a record that the server sends of its own. */
export interface Section {
  /** Kept for the window of a type, at a place of its list; without one behind the others. */
  readonly keep?: Place | (() => Place);
  readonly show?: Way<Replay>;
}

/** A record that was asked for: the window that lives already hears an event instead. */
export interface Fetched {
  readonly view: WindowName | (() => WindowName);
  readonly event?: string;
  readonly closes?: readonly WindowName[];
}

/** Who is to fight. */
export interface Chosen {
  readonly owarlist: readonly battle.unit[];
  readonly assist_id: number | undefined;
  readonly oelflist: readonly battle.Elf[];
  readonly otrees_grade: number;
}

/** All that the way from the tap to the result must know of a fight type. */
export interface Mode {
  // Opening
  readonly ask?: (fight: FightCtrl, params: Params, type: number) => void;
  /** Its parameters when it is fought again. */
  readonly again?: (params: Params) => Params;
  /** The line-up screen, where it is not the common one of one team or of several. */
  readonly array?: WindowName | ((display: Display) => WindowName);
  /** What that screen is opened with behind the display. */
  readonly arrayArgs?: readonly unknown[];
  readonly arrayCloses?: readonly WindowName[];
  /** Before the screen opens. */
  readonly prepare?: (display: Display, params: Params) => void;
  /** Before the server hears who fights. */
  readonly confirm?: (chosen: Chosen) => void;
  readonly towerKind?: (params: Params) => number;

  // Battles that the client fights
  readonly start?: Way<Start>;
  /** Of several teams. */
  readonly queue?: Way<readonly Start[]>;
  /** Asks for the next battle in the same window. */
  readonly next?: (fight: FightCtrl, params: Params, type: number) => void;
  /** The server did not take the result. */
  readonly refused?: (code: number) => void;

  // Battles that the server has fought
  readonly section?: Section;
  /** Where a battle that comes in one piece, by 531, is shown. */
  readonly whole?: Way<Replay>;
  readonly record?: Fetched;

  /** What the result shows or asks besides. */
  readonly onResult?: (result: BaseFightResult, view: FightView | null) => void;
  /** Back to the mode after a victory behind other screens, where its small window has no way of its own. */
  readonly home?: () => unknown;
  /** When the player has seen the result. */
  readonly after?: (won: boolean, view: FightView | null) => void;
}

export type Modes = Readonly<Record<number, Mode>>;
