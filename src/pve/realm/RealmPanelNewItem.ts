/*
 * Draws one level of the daily realm with its rewards and offers the one way on that fits: a free
 * attempt, a paid one, or for a locked level what it waits for. Three sources meet here: the level
 * row from the server, the config tables for rewards and conditions, and the realm model for free
 * and bought attempts. dataChanged sets the defaults, then showBattle and showOpenType refine
 * them, so their order matters. Taps end in a battle, a sweep, or another window.
 */
import type { Parts } from '../../engine';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { AttrUtil } from '../../records/AttrUtil';
import { PropType } from '../../records/PropType';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleHelper } from '../../role/RoleHelper';
import { RoleModel } from '../../role/RoleModel';
import { full, onPaper, rowBack } from '../../ui/kit/look';
import { RealmConfigHelper, type RealmPrice } from './RealmConfigHelper';
import { RealmCtrl } from './RealmCtrl';
import { RealmBar, type RealmLevel, RealmModel, RealmState, SWEPT } from './RealmModel';

const REALM_FIGHT = 19;
/** The words of a locked level under its button, and under the one that leads on. */
const WORDS = { alone: 94, underGo: 138 };
/** The button in the middle of its row, and over those words. */
const BUTTON = { middle: 52, overWords: 22 };

const place = { right: 18, width: 190, height: 68 } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 176 },
  imgBack: rowBack,
  grpTitle: {
    is: 'Group', left: 22, top: 8, width: 124, height: 46, touchable: false, childrenTouchable: false, parts: {
      imgPlate: { is: 'Picture', ...full, source: 'kit/badge-blue' }, img_title: { is: 'Picture', midX: 0, midY: 0, height: 42 },
    },
  },
  list: { is: 'List', rowClass: 'BasePropItem', left: 24, bottom: 16, scale: 0.94, row: { gap: 12 } },
  btnGo: { is: 'BlueButton', ...place, y: 64, label: '前往' },
  btn_battle: { is: 'GoldButton', ...place },
  btnPrice: { is: 'ComPriceBtn1View', ...place, y: BUTTON.middle },
  openLabel: { is: 'Label', ...onPaper.bad, size: 20, right: place.right, width: place.width, alignX: 'middle' },
} satisfies Parts;

/** A level of the daily realm: what it brings, and the way into it. */
export class RealmPanelNewItem extends BaseItemRender<RealmLevel, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { btnGo, btn_battle, btnPrice } = this.ui;
    this.addTouchEvent(btnGo, this.go);
    // Both buttons share one handler, which works out for itself whether the attempt is free.
    for (const button of [btn_battle, btnPrice]) this.addTouchEvent(button, this.enter);
  }

  protected override dataChanged(): void {
    const { img_title, list, btnGo, openLabel, btn_battle } = this.ui, { ectype_type: type, ectype_lev, is_open } = this.data;
    // The tables must hold a row for this type and level; the assertion has no fallback.
    const { EctypeHard, RewardNo } = RealmConfigHelper.getLvCnf(type, ectype_lev)!, rewards = PropType.getFirstRewardList(RewardNo);
    // Runs before the rewards fill the list, so that what it sets on them is there when the rows
    // are drawn.
    call('BackHelper.setRewDoubleTag', rewards, Conf.EctypeDailyBaseData[type]!.FuncOpenNo);
    img_title.source = `img_richangfuben_${EctypeHard}_png`;
    list.rows.replaceAll(rewards);
    // A first answer only: showOpenType hides btnGo again if it finds no reason that leads
    // anywhere.
    btnGo.visible = openLabel.visible = is_open === RealmState.LOCKED;
    // Rows are given new data, and showBattle may have disabled the button for the last level; it
    // sets this again only if open_state has entries.
    btn_battle.enabled = true;
    this.showBattle();
    if (openLabel.visible) this.showOpenType();
  }

  /**
   * Counts as 0 until the server has told of this type, which makes the row show the price.
   */
  private get free(): number {
    return RealmModel.ins().fbDataList[this.data.ectype_type]?.free_battle_cnt ?? 0;
  }

  private get price(): RealmPrice {
    const { ectype_type: type } = this.data;
    // The number already bought picks the price row: after 2 it is row 2, and past the end of the
    // table the last row holds.
    return RealmConfigHelper.getPrice(type, RealmModel.ins().fbDataList[type]?.buy_cnt ?? 0);
  }

  private showBattle() {
    const { btn_battle, btnPrice } = this.ui, { is_open, is_sweep, open_state } = this.data, isSwept = is_sweep === SWEPT;
    const isOpen = is_open !== RealmState.LOCKED, isFree = this.free > 0;
    btn_battle.visible = isOpen && isFree;
    btnPrice.visible = isOpen && !isFree;
    btn_battle.label = isSwept ? Lang.SWEEP : Lang.CHALLENGE;
    // On a locked level the button moves up to 22 and ends at 90, just above words that stand
    // alone at 94.
    btn_battle.y = isOpen ? BUTTON.middle : BUTTON.overWords;
    if (!isFree) {
      const { money, amount } = this.price, source = RoleModel.ins().getRoleImgByAttr(RoleHelper.getMoneyId(money)) ?? '';
      btnPrice.setData({ source, price: amount, text: isSwept ? Lang.BATTLE : Lang.CHALLENGE_1 });
    }
    // An empty open_state leaves the choice made above. Otherwise its last entry overrules it: the
    // button is either shown disabled, when the level before is what is missing, or hidden.
    const last = open_state.at(-1);
    if (last === undefined) return;
    btn_battle.visible = last === RealmBar.BEFORE;
    btn_battle.enabled = last !== RealmBar.BEFORE;
  }

  /** Says what the level waits for; the last reason stays. */
  private showOpenType() {
    const { btnGo, openLabel } = this.ui, { ectype_type, ectype_lev, open_state } = this.data, role = RoleModel.ins();
    const isBelow = (attr: number, least = 0) => role.getAttrValue(attr) < least;
    let reason = '';
    // Grade and score are measured against the role as it is now, the tower against what the
    // server reported. The order of the table's keys decides which reason stays: if Grade comes
    // before Score and both fall short, the score is named.
    for (const [key, value] of Object.entries(RealmConfigHelper.getLvCnf(ectype_type, ectype_lev)!.OpenType)) {
      if (key === 'Grade' && isBelow(RoleAttr.Grade, value)) reason = `${AttrUtil.getAttrName(key, true)}${value}`;
      if (key === 'Score' && isBelow(RoleAttr.CamMaxScore, value)) reason = `${AttrUtil.getAttrName(key, true)}${value}${Lang.OPEN}`;
      if (key === 'TowerLv' && open_state.includes(RealmBar.TOWER)) reason = StringUtils.format(Lang.REALM_TOWER_TIP_1, value);
    }
    btnGo.visible = !!reason;
    openLabel.text = reason || Lang.REALMOPENTIP1;
    openLabel.colour = ColorUtil.NEW_COMMON_RED;
    // With a reason btnGo is visible and reaches down to 64 + 68 = 132, so the words move below it
    // to 138.
    openLabel.y = reason ? WORDS.underGo : WORDS.alone;
  }

  /** Leads to what the level waits for. */
  private go() {
    const { open_state } = this.data;
    // Tested in a fixed order, tower, grade, score, whatever the order in open_state; [3, 2] leads
    // to the tower.
    if (open_state.includes(RealmBar.TOWER)) {
      // Asked before the window closes, so a player without the tower gets the tip and stays here.
      if (!ActivateUtils.checkIdAndTip(Func.TOWER)) return;
      Vclose('RealmView');
      call('TowerCtrl.openView');
    } else if (open_state.includes(RealmBar.GRADE)) Vopen('FastHookView');
    else if (open_state.includes(RealmBar.SCORE)) Vopen('BecomeStrongerWin');
  }

  private enter() {
    const { ectype_type: type, ectype_lev, is_sweep } = this.data;
    // A level not yet won goes to battle. A won one is swept, but with no free attempt left the
    // price is checked first: 30 in hand against a price of 50 ends in tellShort, and no sweep is
    // sent.
    if (is_sweep !== SWEPT) FightCtrl.ins().openFight(REALM_FIGHT, type, ectype_lev);
    else if (!this.free && !RealmConfigHelper.canPay(this.price)) RealmCtrl.ins().tellShort(this.price);
    else RealmCtrl.ins().ectypeDailySweep(type, ectype_lev);
  }
}
