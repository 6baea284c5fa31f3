import type { arena, login } from '../../../build/types/messages';
import { InBattleWin2 } from '../../battle/curtain/InBattleWin2';
import { FightType } from '../../battle/sim/fightTypes';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { post, postRedPoint } from '../../framework/event/marks';
import { utilHooks } from '../../framework/util/utilHooks';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { ArenaInfos } from '../../records/ArenaInfos';

const SKIPS = 0;
const READY = 1;
const SECOND_BOXES = 2;

const inOrder = (boxes: readonly arena.BoxInfo[] = []) => boxes.toSorted((a, b) => a.box_no - b.box_no);

/** The arena of the player's server: his place, his opponents, and what his challenges of the week have brought. */
export class ArenaModel extends BaseModel {
  readonly arenaInfo = new ArenaInfos();
  /** Which table the boxes stand in. */
  round_cnt = 0;
  /** The contest that runs or comes next, and when its time is over. */
  preview: login.JingjiPreview | undefined;
  previewEnd = 0;
  tops: login.JingjiTop[] = [];
  /** A result that waits until its window has closed. */
  isPushOpen = false;
  pushData: arena.S2c_skip_finish | null = null;
  /** Was the last battle left running behind other screens? */
  isCutOut = false;
  /** Where the list of opponents stood when a battle began; 0 where it need not go back. */
  listScrollV = 0;
  private win_battle_cnt = 0;
  private lastFid = '';

  override onInitAssociatedRP(): void {
    this.associated(this.postChallengeRP, this.postChallenge, this.postBox);
  }

  @post
  postEnter(info: arena.S2c_arenaUI) {
    this.arenaInfo.EnterInfo = info;
    return info;
  }

  @post
  postChallenge(list: arena.S2c_arena_match) {
    const { arena_rank = [], free_cnt, integral, box_battle_cnt, box_info = [], is_skip } = list;
    this.round_cnt = list.round_cnt;
    this.win_battle_cnt = list.win_battle_cnt;
    Object.assign(this.arenaInfo, {
      FightRank: arena_rank.toSorted((a, b) => b.integral - a.integral), FreeTime: free_cnt, Score: integral,
      BattleTime: box_battle_cnt, BoxInfo: inOrder(box_info), isSkip: is_skip === SKIPS,
    } satisfies ArenaInfos);
    return list;
  }

  @post
  postRank(ranks: arena.S2c_arena_rank) {
    const { arena_rank = [], self_rank, time } = ranks;
    Object.assign(this.arenaInfo, { ArenaRank: arena_rank.toSorted((a, b) => a.rank - b.rank), SelfRank: self_rank, Time: time });
    return ranks;
  }

  @post
  postReport(records: Partial<arena.S2c_arena_record>) {
    return records;
  }

  @post
  postBox(boxes: arena.S2c_box_reward) {
    this.arenaInfo.BoxInfo = inOrder(boxes.box_info);
    return boxes;
  }

  @post
  jingJiDisPlayPreview(info: Partial<login.S2c_Jingji_info>) {
    this.preview = info.preview;
    this.previewEnd = utilHooks.serverTime() + (info.preview?.left_time ?? 0);
    this.tops = info.tops ?? [];
    return info;
  }

  @post
  moveTo<T>(value: T): T {
    return value;
  }

  skipSuc({ type }: arena.S2c_save_skip): void {
    this.arenaInfo.isSkip = type === SKIPS;
  }

  /** A challenge is over: its result shows behind the curtain, at once, or small where the player has left the battle. */
  skipFightSuc(result: arena.S2c_skip_finish): void {
    if (!result.is_state) {
      this.isPushOpen = true;
      this.pushData = result;
      return;
    }
    // After a lost line the server may say it again.
    if (result.fid && result.fid === this.lastFid) return;
    this.lastFid = result.fid;
    if (this.isCutOut) Vopen('ArenaResultFloatPanel', { type: FightType.ARENA, resultData: result });
    else InBattleWin2.setCB(() => Vopen('ArenaResultView', result));
  }

  /** So many challenges of the week come before battles can be skipped. */
  seasonLimitCnt(season: number): number {
    const isMeant = ({ StartSeason, EndSeason }: { StartSeason: number; EndSeason?: number }) =>
      !EndSeason || (StartSeason <= season && season <= EndSeason);
    return Object.values(Conf.ArenaSkipBattleData).find((row) => isMeant(row!))?.SkipBattleCnt ?? 0;
  }

  get season(): number {
    return this.arenaInfo.EnterInfo?.season ?? 0;
  }

  get boxCfg() {
    return this.round_cnt === SECOND_BOXES ? Conf.ArenaBattleBoxTwoData : Conf.ArenaBattleBoxData;
  }

  setWinCnt(count: number): void {
    this.win_battle_cnt = count;
  }

  getWinCnt(): number {
    return this.win_battle_cnt;
  }

  checkCntRew(): boolean {
    return !!this.arenaInfo.BoxInfo?.some(({ box_state }) => box_state === READY);
  }

  @postRedPoint(1)
  postChallengeRP() {
    return ActivateUtils.checkIsOpen(Func.ARENA) && { 1: this.checkCntRew() };
  }
}
