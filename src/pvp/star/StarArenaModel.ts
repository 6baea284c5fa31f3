import type { star_arena } from '../../../build/types/messages';
import { InBattleWin2 } from '../../battle/curtain/InBattleWin2';
import { FightModel } from '../../battle/flow/FightModel';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { onSetback } from '../../framework/net/setback';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { RoleModel } from '../../role/RoleModel';

const FIRST_TEAM = 86;

/** The star arena: how the player stands, whom he can challenge, and his battle. */
export class StarArenaModel extends BaseModel {
  mainUI: star_arena.S2c_main_ui | undefined;
  /** Whose line-up the attack screen shows on the other side. */
  rival: star_arena.Rival | undefined;
  /** What the line-up screen is for: 1 an attack on a rival, 2 the defence. */
  fightType = 0;
  /** The battle flow shows a match only while this is set. */
  resBack = false;
  /** The battle whose result the player has closed. */
  seenFid = '';
  /** The line was lost since the last challenge: perhaps its battles never came. */
  private isLost = false;

  override init(): void {
    onSetback((refused) => refused === undefined && (this.isLost = true), this);
  }

  @post
  postMainUI(main: star_arena.S2c_main_ui) {
    this.mainUI = main;
    return main;
  }

  @post
  postDisplay(display: star_arena.S2c_display) {
    this.rival = this.mainUI?.rivals?.find(({ role }) => role.uid === display.uid);
    return display;
  }

  @post
  postHide({ hide = [] }: Partial<star_arena.S2c_set_hide>) {
    if (this.mainUI) this.mainUI.hide = hide;
    return hide;
  }

  @post
  postRecords(records: Partial<star_arena.S2c_records>) {
    return records;
  }

  @post
  postRank(ranks: Partial<star_arena.S2c_rank>) {
    return ranks;
  }

  /** The next match is shown like the first. */
  beginMatch(): void {
    this.resBack = true;
    this.isLost = false;
  }

  /** The view of the battle shows it at its end. Who has lost sight of that sees it now. */
  @post
  postResult(result: star_arena.S2c_battle_finish) {
    const isWatched = !!Vmgr.getView('ChooseFightView') || (!this.resBack && !this.isLost);
    const isWon = RoleModel.checkSelfUid(result.win_uid);
    FightModel.ins().setFightResult({ ...result, result: Number(isWon), rinfo: result.reward }, FIRST_TEAM, false);
    if (!isWatched && result.fid !== this.seenFid) InBattleWin2.setCB(() => Vopen('StarArenaResultView', result));
    return result;
  }
}
