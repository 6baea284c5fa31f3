/*
 * Turns a battle result into a filled list with a row for each player, ready to be placed by a
 * result window or panel. No rows means undefined, not an empty list, so callers must test it.
 */
import { List, row } from '../../../engine';
import { call } from '../../../framework/event/features';
import type { FightResult } from '../../../battle/flow/FightModel';
import { CadvArenaFightAwatarRenderer, type RankRow } from './CadvArenaFightAwatarRenderer';

/** Both players of the adventure arena; nothing while nobody knows their ranks. */
export function rankList(result: FightResult | undefined): List<RankRow> | undefined {
  const rows: RankRow[] = call('CadvarenaModel.parseResult', result) ?? [];
  if (!rows.length) return undefined;
  const list = Object.assign(new List<RankRow>(), { rowClass: CadvArenaFightAwatarRenderer, arrange: row({ gap: 16 }) });
  list.rows.replaceAll(rows);
  return list;
}
