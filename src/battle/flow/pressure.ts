/*
 * Fights one start record as often as the model's count says and gathers how each battle went.
 * Every run hands its outcome to told, which fills the shared lists and the sum of the hurt. At
 * the end the counts and the average go to the log and to the FightSkipResult window.
 */
import { frames } from '../../engine';
import { Log } from '../../framework/util/Log';
import { StringUtils } from '../../framework/util/StringUtils';
import { viewCode } from '../../framework/view/ViewCode';
import { Vmgr } from '../../framework/view/ViewMgr';
import type { BattleRecord } from '../sim/record/FightRecord';
import type { FightModel } from './FightModel';
import type { Start } from './Mode';

const text = (no: number, ...values: number[]) => StringUtils.format(Log.LangLog[no] ?? '', ...values);
const LOST = 0, WON = 1, DRAW = 2;

/** Developers let a challenge be fought many times, one battle a frame, and see how they went. */
export async function pressure(start: Start, model: FightModel): Promise<void> {
  const { _pressureCnt: count, _pressurePassiveSkill: passives } = model, Skipped: any = await viewCode.load('SkipFightView');
  await Skipped.ready();
  const lines: string[] = [], reports: BattleRecord[] = [], results: number[] = [];
  let total = 0;
  for (let run = 1; run <= count; run++) {
    Log.print(1280, run);
    // Waiting for a frame before each run lets the client go on between two battles.
    await new Promise<void>((done) => frames.nextFrame(done));
    const told = (
      result: number, hurt: number, own: Record<number, number>, enemy: Record<number, number>, report: BattleRecord,
    ) => {
      Log.print(1281);
      results.push(result);
      reports.push(report);
      total += hurt;
      lines.push(text(1282, run) + hurt);
      for (const id of passives) lines.push(text(1283, id) + (own[id] ?? 0));
      // The enemy's values follow in a loop of their own, so that each side stands together; an id
      // that a side lacks counts as 0.
      for (const id of passives) lines.push(text(1284, id) + (enemy[id] ?? 0));
    };
    // Without its key each battle has a chance of its own.
    new Skipped(null, { ...start, enc_key: undefined }, told, true, undefined, [...passives]);
  }
  // Counts only battles that have called told by now, since nothing waits for the last one.
  const times = (wanted: number) => results.filter((result) => result === wanted).length;
  const summary = text(1285, count, times(WON), times(LOST), times(DRAW));
  // The average goes in front of the runs: hurts of 10, 20 and 30 in three runs give 60 / 3 = 20.
  lines.unshift(text(1286) + total / count);
  Log.trace([summary, ...lines].join('\n'));
  void Vmgr.openNamed('FightSkipResult', [summary, lines, reports, results]);
}
