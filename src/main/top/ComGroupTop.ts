/*
 * Draws the bar with the player's name, level, power and money, and opens windows from it. Opening
 * subscribes to attribute changes and sends the attributes already known through the same handler,
 * which finds the writing method in WRITERS. Red points have refreshes of their own, tied to the
 * models that they depend on. Taps go through small handlers that first look at the audit flags
 * and at the part that was hit.
 */
import { TipWin } from '../../bag/TipWin';
import type { Label, Touch } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { delayFrame } from '../../framework/event/marks';
import { AppVars } from '../../framework/util/AppVars';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseEuiView } from '../../framework/view/BaseEuiView';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { RedPointModel } from '../../role/RedPointModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleHelper } from '../../role/RoleHelper';
import { RoleModel } from '../../role/RoleModel';
import { feature } from '../../framework/event/features';
import { RechargeJumpView } from './RechargeJumpView';
import { fitWords } from '../../ui/kit/fitWords';
import { isShopShown, mayEnterShop } from '../../ui/money/isShopShown';
import { ActivateModel } from '../../gate/ActivateModel';
import { ComGroupTopSkin } from './ComGroupTopSkin';
import { CommonTimePlane } from './CommonTimePlane';
import { Func } from '../../gate/Func';

const GOLD_RED = 11801;
const HEAD_RED = 35801;
/** Gifts of the first days of a server; their window remembers that it was open. */
const GIFTS_SEEN = 'has_open_2303';
/**
 * Stands in when the role's frame is 0 or not a number.
 */
const USUAL_FRAME = 1;
/**
 * Fixed places for the two groups that `partsReady` moves on mini game and H5 SDK hosts.
 */
const MINI_GAME = { money: { x: 119, y: 53 }, fight: { x: 390, y: 9 } };
/** Between the name and the level. */
const GAP = 10;
/** So long may a name be. */
const NAME_ROOM = 140;
/** And an amount, between its picture and the button. */
const MONEY_ROOM = 80;

type Value = number | string;

/** Which attribute is written by what. */
const WRITERS = {
  [RoleAttr.Name]: 'updateName',
  [RoleAttr.Exp]: 'refreshExp',
  [RoleAttr.ExpMax]: 'refreshExp',
  [RoleAttr.Vip]: 'updateVipLv',
  [RoleAttr.Cash]: 'updateGlod',
  [RoleAttr.Grade]: 'updateGrade',
  [RoleAttr.Photo]: 'updatePhoto',
  [RoleAttr.RealYuanBao]: 'updateDiamond',
  [RoleAttr.CamAttackScore]: 'updateFightNum',
  [RoleAttr.HeadFrame]: 'refreshHeadSkin',
} as const satisfies Record<number, keyof ComGroupTop>;

/** Who the player is, how strong, and what he has. */
export class ComGroupTop extends BaseEuiView<typeof ComGroupTopSkin> {
  static override skin: object = ComGroupTopSkin;
  private timer: CommonTimePlane | null = null;

  constructor() {
    super();
    this.touchable = false;
    this.addToParent();
  }

  override open(): void {
    const role = RoleModel.ins();
    const red = RedPointModel.ins();
    const { groupVip, btnDotMore, btnAddDiamond, grpBar } = this.ui;
    role.onEv('EVENT_ATTR_UPDATE', this.$onAttrUpdate, this);
    // First values and later changes take the same path: each key becomes an attribute id, and ids
    // without a writer are passed over.
    for (const [key, value] of Object.entries(role.getRoleInfo())) this.$onAttrUpdate({ id: RoleHelper.getAttrId(key), value });
    // The loop reaches the bar only if the role's info holds one of the two experience attributes;
    // this call fills it in either case.
    this.refreshExp();
    groupVip.visible = !AppVars.isMiniGmAudit;
    btnDotMore.visible = !AppVars.isMiniGmAudit && !AppVars.isAuditing;
    btnAddDiamond.visible = isShopShown() && !AppVars.isSeaAuditing && !AppVars.isAuditing;
    // A change in server points, new functions or heroes redraws all the dots; the two refreshes
    // below redraw just one each.
    this.refreshOn(this.updateRP, red.postServerRPUpdate, red.postNewFuncRPUpdate, 'HeroModel.postTotal');
    this.refreshOn(this.upTitleRp, 'AdornModel.postTotal');
    this.refreshOn(this.updateDiamondRP, ActivateModel.ins().postActTipsSuc, ActivateModel.ins().postUpdateIcon);
    // `open` can run again while the bar is up, so the field guards against a second clock.
    if (Number(AppVars.regionNo) === 1 && !this.timer) {
      this.timer = grpBar.add(Object.assign(new CommonTimePlane(), { x: 258, y: 53 }));
    }
  }

  /** One attribute is new. */
  $onAttrUpdate({ id, value }: { id?: number; value: Value }): void {
    // An id that is missing or not listed gives undefined, and the change is ignored.
    const write = WRITERS[id as keyof typeof WRITERS];
    if (write) (this[write] as (value: Value) => void)(value);
  }

  updatePhoto(photo: Value): void {
    const { comHead } = this.ui;
    comHead.refreshHead(photo);
    // One that moves stays within its frame.
    comHead.clip = comHead.dbHead ? 'box' : null;
  }

  refreshHeadSkin(frame: Value): void {
    // Both 0 and NaN are falsy, so either one ends at frame 1.
    this.ui.comFrame.source = PathUtil.getHeadSkinById(Number(frame) || USUAL_FRAME);
  }

  updateName(name: Value): void {
    const { lblName } = this.ui;
    lblName.text = `${name}`;
    // The name is fitted before the commit is asked for, because `commit` places the level by the
    // width of the finished text.
    fitWords(lblName, 25, NAME_ROOM);
    this.askCommit();
  }

  updateGrade(grade: number): void {
    this.ui.lblLevel.text = CommonUtils.getLevelStr(grade);
  }

  updateFightNum(power: number): void {
    this.ui.lblFightNum.text = CommonUtils.transFightNum(power);
  }

  /** At the highest level there is nothing to reach: the bar is full. */
  updateExp(max: number, exp: number): void {
    Object.assign(this.ui.expBar, max ? { max, value: exp } : { max: 1, value: 1 });
  }

  /**
   * Current and highest experience come as separate attributes, so a change of either one reads
   * both from the model and ignores the value that was handed in.
   */
  refreshExp(): void {
    const role = RoleModel.ins();
    this.updateExp(role.getAttrValue(RoleAttr.ExpMax), role.getAttrValue(RoleAttr.Exp));
  }

  updateVipLv(vip: number): void {
    this.ui.lblVipLv.text = `${vip}`;
  }

  updateGlod(cash: number): void {
    showMoney(this.ui.lblGold, cash);
  }

  updateDiamond(diamonds: number): void {
    showMoney(this.ui.lblDiamond, diamonds);
  }

  // Red points

  updateRP(): void {
    // While the audit flag is set the button is hidden, and its dot is kept off as well.
    this.ui.btnDotMore.red = !AppVars.isAuditing && RedPointModel.ins().getServerRP(GOLD_RED);
    this.upTitleRp();
    this.updateDiamondRP();
  }

  upTitleRp(): void {
    // The feature may be absent; its slots then count as having no red point, and the two server
    // points decide alone.
    const looks = feature('AdornModel');
    const red = RedPointModel.ins();
    const decoration = Conf.DecorationNormalCnf.sf_redNo;
    this.ui.imgRed.visible = [3, 1, 2].some((slot) => looks?.getRedPoint(slot)) || red.getServerRP(decoration) || red.getServerRP(HEAD_RED);
  }

  updateDiamondRP(): void {
    // Function 1 is tried before those that the jump window itself leads to. With none open the id
    // is undefined, and the dot stays off.
    const id = RechargeJumpView.getOpenFunId([1, ...RechargeJumpView.arr]);
    // Gives false for the opening gifts or for no function, and undefined where no page has a
    // number; `!!number` below turns each of them into no dot.
    const number = id !== Func.OPENING_GIFTS && id !== undefined && RechargeJumpView.getRedNoByFunId(id);
    // The opening gifts go by no red number: their dot shows while the function is in the open map
    // and the stored mark is not yet set.
    this.ui.btnAddDiamond.red = id === Func.OPENING_GIFTS
      ? !!ActivateModel.ins().openFuncMap[Func.OPENING_GIFTS] && !Number(CommonUtils.getLocalStorage(GIFTS_SEEN))
      : !!number && RedPointModel.ins().getServerRP(number);
  }

  // Taps

  @delayFrame(2)
  onIconTouchTap({ hit }: Touch): void {
    // Takes the taps on the two plus buttons. The money groups leave those same hits out, so that
    // one tap does not open a window twice.
    const { btnAddDiamond, btnDotMore } = this.ui;
    if (btnAddDiamond.holds(hit)) Vopen('RechargeJumpView');
    else if (btnDotMore.holds(hit)) Vopen('DotMoreView');
  }

  @delayFrame(2)
  onTouchGroupAvatar(): void {
    if (!isReviewed()) Vopen('SettingMainWin');
  }

  @delayFrame(2)
  onTouchGroupBecomeStrong(): void {
    if (!isReviewed()) Vopen('BecomeStrongerWin');
  }

  @delayFrame(2)
  onTouchCashGroup({ hit }: Touch): void {
    // The picture is looked at first, so the tip about the money can be read even while the flags
    // keep the window shut.
    if (this.ui.currencyIcon.holds(hit)) TipWin.showVirtualTips('cash');
    else if (!AppVars.isMiniGmAudit && !AppVars.isAuditing && !this.ui.btnDotMore.holds(hit)) Vopen('DotMoreView');
  }

  @delayFrame(2)
  onTouchDiamondGroup({ hit }: Touch): void {
    // Same order as for cash, but here the shop must also be shown before the jump window may
    // open.
    if (this.ui.diamondIcon.holds(hit)) TipWin.showVirtualTips('realyuanbao');
    else if (isShopShown() && !AppVars.isAuditing && !this.ui.btnAddDiamond.holds(hit)) Vopen('RechargeJumpView');
  }

  @delayFrame(2)
  private onTouchVip(): void {
    if (mayEnterShop()) Vmgr.jump2ViewById(Func.VIP);
  }

  protected override addEvents(): void {
    const { groupAvatar, fightGroup, groupVip, grpCash, grpDiamond } = this.ui;
    this.addTouchEvent(this, this.onIconTouchTap);
    this.addTouchEvent(groupAvatar, this.onTouchGroupAvatar);
    this.addTouchEvent(fightGroup, this.onTouchGroupBecomeStrong);
    this.addTouchEvent(groupVip, this.onTouchVip);
    this.addTouchEvent(grpCash, this.onTouchCashGroup);
    this.addTouchEvent(grpDiamond, this.onTouchDiamondGroup);
  }

  protected override leftStage(): void {
    super.leftStage();
    this.timer?.removeSelf();
    // Without this the next `open` would take the removed clock for a present one and add none.
    this.timer = null;
  }

  protected override partsReady(): void {
    const { grpMoney, fightGroup } = this.ui;
    if (!AppVars.isMiniGame && !AppVars.isH5SDK) return;
    // These hosts have buttons of their own in the corner.
    Object.assign(grpMoney, { right: NaN, top: NaN, ...MINI_GAME.money });
    // The skin ties this group to the left and the top; those ties are given up so that x and y
    // place it.
    Object.assign(fightGroup, { left: NaN, top: NaN, ...MINI_GAME.fight });
  }

  /** The level follows the name. */
  protected override commit(): void {
    // With the name at 124 and its text 90 wide, the level starts at 124 + 90 + 10 = 224.
    const { lblName, lblLevel } = this.ui;
    lblLevel.left = lblName.left + lblName.textWidth + GAP;
  }
}

/**
 * Shortens first and fits afterwards, so that the room is measured for the text that is really
 * shown: 362000 becomes 36万, which then has to fit into 80.
 */
function showMoney(label: Label, amount: number) {
  label.text = CommonUtils.transNum(amount, 2);
  fitWords(label, 24, MONEY_ROOM);
}

/**
 * Either flag is enough to keep the windows behind the avatar and the power shut.
 */
const isReviewed = () => CommonUtils.IsIosSmallAu || !!AppVars.isAuditing;
