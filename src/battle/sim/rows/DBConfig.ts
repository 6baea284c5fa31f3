import { FightConst } from '../FightConst';

/** When things happen in an action, in frames. */
export interface DBAction {
  readonly duration: number;
  readonly events: readonly { readonly name: string; readonly frame: number }[];
}

export type DBActions = Readonly<Record<string, DBAction>>;

/** An event of an action, and after how many milliseconds it comes at speed 1. */
export interface ActionEvent {
  readonly name: string;
  readonly at: number;
}

/** An action with its times in milliseconds at speed 1, its events in order. */
export interface ActionRow {
  readonly ms: number;
  readonly events: readonly ActionEvent[];
  /** How many of them are hits. */
  readonly hits: number;
}

let battle: Readonly<Record<string, DBActions>> = {};
let ui: Readonly<Record<string, DBActions>> = {};
const rows = new Map<DBAction, ActionRow>();

/** The actions of all skeletons. Battles go by these tables, never by a playing skeleton. */
export const DBConfig = {
  /** Takes over the contents of "dbSke.json" and "dbSke_ui.json". */
  init(battleActions: unknown, uiActions: unknown): void {
    battle = (battleActions ?? {}) as typeof battle;
    ui = (uiActions ?? {}) as typeof ui;
    rows.clear();
  },

  /** The actions of a skeleton that fights. */
  find(skeleton: string): DBActions | undefined {
    return Object.hasOwn(battle, skeleton) ? battle[skeleton] : undefined;
  },

  /** The actions of a skeleton of windows and effects. */
  findUI(skeleton: string): DBActions | undefined {
    return Object.hasOwn(ui, skeleton) ? ui[skeleton] : undefined;
  },

  /** One action with its times; null when the table lacks it. */
  timesOf(actions: DBActions | undefined, name: string): ActionRow | null {
    const action = actions && Object.hasOwn(actions, name) ? actions[name] : undefined;
    if (!action) return null;
    let row = rows.get(action);
    if (!row) rows.set(action, (row = readAction(action)));
    return row;
  },
};

function readAction({ duration, events }: DBAction): ActionRow {
  const timed = events.map(({ name, frame }) => ({ name, at: frame * FightConst.FRAME_INTERVAL }));
  timed.sort((a, b) => a.at - b.at);
  const hits = timed.filter(({ name }) => name.startsWith('hit')).length;
  return { ms: duration * FightConst.FRAME_INTERVAL, events: timed, hits };
}
