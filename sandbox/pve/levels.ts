import type { CampaignData } from '../../build/types/tables';
import { tables } from '../data';
import type { Player } from '../Player';

type Row = CampaignData['PassId'][number];

export interface Level extends Row {
  readonly id: number;
  readonly chapter: number;
}

const known = new WeakMap<object, readonly Level[]>();

/** All levels of the campaign in their order, and the closing row. */
export function levels(): readonly Level[] {
  const table = tables.CampaignData, all = known.get(table) ?? levelsIn(table);
  known.set(table, all);
  return all;
}

const levelsIn = (table: typeof tables.CampaignData): Level[] =>
  Object.entries(table).flatMap(([chapter, { PassId }]) => {
    return Object.entries<Row>(PassId).map(([id, row]) => ({ ...row, id: Number(id), chapter: Number(chapter) }));
  });

/** The level that is fought next; behind the last one it stays that one. */
export function levelOf({ state }: Player): Level {
  const all = levels(), reached = all[state.campaign.won]!;
  return reached.Closing ? all[state.campaign.won - 1]! : reached;
}

/** What functions of the game wait for. */
export const lastWon = ({ state }: Player): Level | undefined => levels()[state.campaign.won - 1];
