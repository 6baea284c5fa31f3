/*
 * Reacts when the server opens functions of the game or rewards a new level. A list of opened
 * functions goes through the model, which says which are fresh; those get red points and may open
 * their windows, and then requests are sent for functions that are open. A level reward is shown
 * at once, or kept while a campaign battle is on view and shown when that battle closes. The
 * constructor also fills the hooks through which other code asks about functions, the shop and
 * recharging.
 */
import type { role } from '../../build/types/messages';
import { BaseController } from '../framework/event/BaseController';
import { CtrlMgr } from '../framework/event/CtrlMgr';
import { delayFrame } from '../framework/event/marks';
import { type Call, calls } from '../framework/event/names';
import { ActivateUtils, gate } from '../framework/view/ActivateUtils';
import type { ViewClass } from '../framework/view/View';
import { Vmgr, Vopen } from '../framework/view/ViewMgr';
import { platform } from '../login/host/WebPlatform';
import { RedPointModel } from '../role/RedPointModel';
import { RoleModel } from '../role/RoleModel';
import { call } from '../framework/event/features';
import { uiHooks } from '../ui/uiHooks';
import { ActivateModel } from './ActivateModel';
import { Func } from './Func';

/** What features ask for as soon as they are open. */
const ASKED: Readonly<Record<number, readonly Call[]>> = {
  [Func.ASSIST]: calls(['AssistFightCtrl.sendMainUI']),
  [Func.SPIRITS]: calls(['SpiritTreeCtrl.sendTreeInfo'], ['SpiritTreeCtrl.sendGetPreset', 1, 1]),
  [Func.SPIRIT_MAPS]: calls(['SoulSpulseCtrl.sendSpulseAllMapInf']),
  [Func.RELIC_BLESSING]: calls(['RelicCtrl.sendMagicInfo']),
  [Func.SOURCE_WARES]: calls(['SourceWareCtrl.sendMainUI']),
  [Func.CHIP_RESEARCH]: calls(['SourceWareCtrl.sendResearch']),
};
/** After it no other window opens by itself. */
const LIMITED_GIFT = 'ActLGPopUpView2';
const LEVEL_UP = 'ActivateLevelUpPopView';
/** Battles of the campaign, which a new level does not disturb. */
const FIGHTS = ['CharpterFightView', 'DialogFightView', 'RechargeFightView'] as const;

const refresh = () => ActivateModel.ins().updateIcon();

/** Hears which functions of the game open. */
export class ActivateCtrl extends BaseController<ActivateModel> {
  /** The reward of a level that was reached in a battle. */
  private waitShowReawrdInfo: role.S2c_UpReward | null = null;

  constructor() {
    super(ActivateModel.ins());
    // The hooks are functions, so each question is answered from the state at that moment.
    gate.isOpen = (id, tell, special) => this.model.funcIsOpen(id, tell, special);
    gate.roleGrade = () => RoleModel.ins().lv;
    uiHooks.isShopClosed = () => !!platform().isCloseNavJump;
    uiHooks.recharge = () => void Vmgr.jump2ViewById(Func.RECHARGE);
    // The icons are worked out anew after every reset of the controllers.
    CtrlMgr.afterReset.add(refresh);
    this.listen(213, this.openFunctions);
    this.listen(459, (reward) => this.openRewardView(reward));
    this.listen(564, (info) => this.model.checkActiveOpen(info));
    this.listen(828, (info) => this.model.postActTipsSuc(info));
  }

  private openFunctions(list: role.S2c_FuncOpen_List) {
    const fresh = this.model.postFuncOpenList(list);
    // Only the fresh ids get a red point, not the whole list.
    RedPointModel.ins().addNewFuncListRP(fresh);
    for (const id of fresh) {
      const row = ActivateUtils.getDataById(id);
      // An id without a row is reported and passed over, and the loop goes on.
      if (!row) console.error(`There is no function ${id}`);
      else if (row.AutoOpen && !call('ActLimitGiftsModel.isSelfFuncId', id)) {
        if (row.ViewName === LIMITED_GIFT) return;
        Vmgr.jump2ViewById(id);
      }
    }
    // This goes through the whole table each time, not just the fresh ids, so a feature open
    // already is asked again. Keys of an object come back as text, hence Number.
    for (const [id, requests] of Object.entries(ASKED)) {
      if (this.model.funcIsOpen(Number(id), false)) for (const request of requests) call(...request);
    }
  }

  /** Shows what a new level brings, after the battle in which it was reached. */
  @delayFrame(6)
  openRewardView(reward: role.S2c_UpReward): void {
    if (FIGHTS.some((fight) => Vmgr.getView(fight))) {
      // There is room for one reward: a later one during the same battle replaces it.
      this.waitShowReawrdInfo = reward;
      Vmgr.on('close', this.fightClosed, this);
    } else if (this.model.openPriorityCheck(LEVEL_UP, [reward])) {
      Vopen(LEVEL_UP, reward);
    }
  }

  override destroy(): void {
    super.destroy();
    // Takes the same method and the same target as the registration; if no battle was awaited
    // there is nothing to remove.
    Vmgr.off('close', this.fightClosed, this);
  }

  private fightClosed({ data }: { data: ViewClass }) {
    // Other windows closing must not release the reward. The test goes by the name of the class,
    // so the battle views have to keep exactly the names in FIGHTS.
    if (!(FIGHTS as readonly string[]).includes(data.name)) return;
    // Listening ends with the first battle that closes; the next reward that has to wait registers
    // again.
    Vmgr.off('close', this.fightClosed, this);
    const reward = this.waitShowReawrdInfo;
    // Emptied before the window opens, so the same reward can't be shown twice.
    this.waitShowReawrdInfo = null;
    if (reward) Vopen(LEVEL_UP, reward);
  }
}
