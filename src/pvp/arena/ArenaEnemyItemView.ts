/*
 * Fills one row of the opponents and starts a challenge from it. A tap first checks the price,
 * then either opens the battle or sends a skipped one through `ArenaCtrl`, with a question in
 * between when the line-up is not full. Free challenges and the choice to skip are read from
 * `ArenaModel` at each tap, so the rows share them and keep no copy.
 */
import type { arena } from '../../../build/types/messages';
import { BagModel } from '../../bag/BagModel';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { FightType } from '../../battle/sim/fightTypes';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../records/PropItemInfo';
import { RoleModel } from '../../role/RoleModel';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { Toast } from '../../ui/toast/Toast';
import { uiHooks } from '../../ui/uiHooks';
import { ArenaCtrl } from './ArenaCtrl';
import { ArenaEnemyItemSkin } from './ArenaEnemyItemSkin';
import { ArenaModel } from './ArenaModel';

/**
 * Counts the entries of `owarlist`: five or more skip at once, four bring up the question first.
 */
const WHOLE_TEAM = 5;
/** A battle opens no sooner after the last one. */
const PAUSE = 1000;
/**
 * The place of `Lang.ADJUST_ARRAY` in `btnLabels` below; the two must change together.
 */
const ADJUST = 0;

/** Somebody whom the player can challenge. */
export class ArenaEnemyItemView extends BaseItemRender<arena.ArenaRankInfo, typeof ArenaEnemyItemSkin> {
  static override skin: object = ArenaEnemyItemSkin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnFight, () => this.doFight());
    this.refreshOn(this.showCost, ...BagModel.ins().on('BAG_INFO_CAHNGE', 'BAG_EQUIP_INFO_CAHNGE'));
  }

  protected override dataChanged(): void {
    const { comHead, lblName, imgAlly, lblIntegral, lblScore } = this.ui;
    const { uid, name, photo, grade, headframe, integral, score, clubId } = this.data;
    comHead.setPlayerInfo(photo, grade, headframe);
    comHead.setTouchHead(uid, FightType.ARENA);
    lblName.text = name;
    lblIntegral.text = StringUtils.format(Lang.ARENA_POINTS, integral);
    lblScore.text = Lang.SCORE + CommonUtils.transNum(score);
    imgAlly.visible = RoleModel.checkSelfGuild(clubId);
    this.showCost();
    ItemRendererEffect.pullDownAuto(this);
  }

  private get isFree(): boolean {
    // Until the opponents have been posted `FreeTime` is undefined and counts as none, so the row
    // then shows the price.
    return (ArenaModel.ins().arenaInfo.FreeTime ?? 0) > 0;
  }

  private showCost() {
    const { btnFight } = this.ui, { isFree } = this, { ItemNo, NeedRoll } = Conf.ArenaData;
    btnFight.label = isFree ? Lang.FREE_CHALLENGE : `${NeedRoll} ${Lang.CHALLENGE_1}`;
    btnFight.icon = isFree ? null : PropItemInfo.getSmallIconUrl(ItemNo);
  }

  private doFight() {
    const { ItemNo, NeedRoll } = Conf.ArenaData, model = ArenaModel.ins();
    // Tickets matter once the free challenges are gone. This returns before the button is put to
    // rest, so the player can tap again at once.
    if (!this.isFree && uiHooks.itemsHeld(ItemNo) < NeedRoll) return Toast.popTip(Lang.ARENA_CHALLAGE_ITEM_NO_ENOUGH);
    this.ui.btnFight.rest(PAUSE);
    // Kept before either way leaves the list, so that it can go back to the tapped row; a row
    // outside a list stores 0.
    model.listScrollV = this.list?.scrollY ?? 0;
    if (!model.arenaInfo.isSkip) this.fight();
    else if (FightModel.ins().getArrayData(FightType.ARENA).owarlist.length >= WHOLE_TEAM) this.skip();
    else {
      ConfirmWin.show({
        content: Lang.ARENA_ARRAY_NOT_FULL, btnLabels: [Lang.ADJUST_ARRAY, Lang.CONTINUE_CHALLENGE],
        // Button 0 opens the battle, where the line-up can be changed; any other number goes on
        // with the skip.
        cbFun: (button) => (button === ADJUST ? this.fight() : this.skip()),
      });
    }
  }

  private fight() {
    FightCtrl.ins().openFight(FightType.ARENA, {
      reportType: FightType.ARENA, fid: this.data.uid, battle_state: 1, type: 1, endConfirm: 1, hidePause: true, isCountDown: false,
    });
  }

  private skip() {
    ArenaCtrl.ins().sendSkipFightMsg(this.data.uid);
  }
}
