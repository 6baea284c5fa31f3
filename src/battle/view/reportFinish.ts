/*
 * Gathers the result, time, total hurt, states and report of a battle into one finish and hands it
 * to `tell`, with compressed check data where there is any. The report goes back to the caller at
 * once, while compressing and sending go on behind it. Where the start asks for a record, it is
 * saved only after `tell` has been called.
 */
import { FightCtrl } from '../flow/FightCtrl';
import type { Finish } from '../flow/FightStarts';
import type { Battle } from '../sim/Battle';
import type { StartRecord } from '../sim/data/StartRecord';
import { WON } from '../sim/fightTypes';
import { BlobCompress } from '../sim/record/BlobCompress';
import type { BattleRecord } from '../sim/record/FightRecord';

/**
 * Tells the server how a battle has ended, and how to fight it again. Its window may close meanwhile: all is read before
 * the first wait.
 */
export function reportFinish(
  battle: Battle, start: StartRecord, wasAuto: boolean, result: number, tell: (finish: Finish) => void,
): BattleRecord | undefined {
  const { fightType, allTime, _realTime, _bossAllHurt, orders, entityMgr } = battle;
  const { fid = '', record_state, is_losecheck, is_record } = start;
  const report = battle.record.createReport(result === WON);
  // The small subtraction keeps a rounding error from adding a second: 12000 ms gives 12, while
  // 12001 ms gives 13.
  const finish = {
    fid, fightType, result, report,
    battleTime: Math.ceil((allTime - _realTime) / 1000 - 1e-6),
    totalHurt: Math.floor(_bossAllHurt),
    stateInfo: record_state ? JSON.stringify(entityMgr.getStateInfos(record_state)) : '',
    cheatData: '',
  };
  // A lost battle without `is_losecheck` leaves this empty, and its finish then carries
  // `checkData` as undefined.
  const check = is_losecheck || result === WON ? JSON.stringify({ auto: wasAuto, orders }) : '';
  const send = async () => {
    const checkData = check ? await BlobCompress.Compress(check) : undefined;
    tell({ ...finish, checkData });
    if (is_record) FightCtrl.ins().requestFightRecordSave(fid, await BlobCompress.Compress(JSON.stringify(report)));
  };
  void send();
  return report;
}
