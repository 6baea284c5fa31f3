/*
 * Lets the player raise one badge, by level or by star depending on how the window was opened.
 * Each update() redraws the badge and asks the server for the attributes of the next step; the
 * reply fills the attribute rows in showGains(). A tap on the button checks limits, running light
 * and costs in that order. The order of light and request differs: a level is sent at once and
 * lights up after the new data has come, while a star plays its light first and is sent when that
 * ends.
 */
import type { gold_badge } from '../../../build/types/messages';
import type { Label } from '../../engine';
import { BagModel } from '../../bag/BagModel';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { playOnce } from '../../framework/anim/playOnce';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { AttrUtil } from '../../records/AttrUtil';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { Toast } from '../../ui/toast/Toast';
import { BadgeCtrl } from './BadgeCtrl';
import type { BadgeInfo } from './BadgeInfo';
import { BadgeModel, eBadgeEvent } from './BadgeModel';
import type { BadgeCost } from './BadgeUpCostItem';
import { AT_END, BadgeUpSkin, HEIGHT } from './BadgeUpSkin';
import { milestones } from './milestones';

const { format } = StringUtils;
const LIGHT = { y: 20 };

/**
 * A cost of zero gives an empty list, so spreading the result leaves no entry for it.
 */
const itemCost = (itemNo: number, num: number): BadgeCost[] =>
  (num > 0 ? [{ itemNo, Type: 'item', num, hasNum: BagModel.ins().getGoodsNumWithOutAwake(itemNo) }] : []);

/** Raises a badge by a level, or by a star. */
export class BadgeUpView extends BaseWin<typeof BadgeUpSkin> {
  static override skin: object = BadgeUpSkin;
  static override readonly keepUnderVisible = true;
  /**
   * The model updates an owned record in place, so the window can keep this object and still read
   * new levels and stars from it.
   */
  private info: BadgeInfo | undefined;
  private isLevel = true;
  /**
   * The level last seen, by which showGains() tells a gained level from a mere refresh.
   */
  private lastLv = 0;
  /** The step that it asked about last. */
  private next = { grade: 0, star: 0 };
  /**
   * Set while a light plays; it holds back taps on the window and further requests.
   */
  private effect: BaseUIEntity | null = null;

  override initUI(): void {
    super.initUI();
    const model = BadgeModel.ins();
    this.addTouchEvent(this.ui.btnDo, this.onDo);
    this.observe(BadgeCtrl.ins().callBackGetInfo, this.showGains);
    this.refreshOn(this.update, ...model.on(eBadgeEvent.BADGE_INFO));
    this.refreshOn(this.showRed, model.postItemRed);
    // A change in bag or purse redraws the costs alone. Running update() here would send a request
    // to the server each time.
    this.refreshOn(this.showCosts, ...RoleModel.ins().on('ATTRS_CHANGED'), 'BagModel.postUpdateItem');
  }

  /**
   * The record and the mode must be set before update(), which returns at once without a record.
   * Taking lastLv from the record keeps the light from playing on opening.
   */
  override open(info: BadgeInfo, isLevel = true): void {
    super.open();
    Object.assign(this, { info, isLevel, lastLv: info.lv });
    this.state = isLevel ? '' : 'star';
    this.update();
  }

  /** Nothing closes it while light plays. */
  override onTouchTap(touch: Parameters<BaseWin['onTouchTap']>[0]): void {
    if (!this.effect) super.onTouchTap(touch);
  }

  private update() {
    const { info, isLevel } = this;
    if (!info) return;
    const { cfg: { Name, Rare }, lv, star, lvMax, starMax, lvCap } = info;
    const { iconImg, itemName, imgType, lvLab, list, skillList, tipsLab, isMax } = this.ui;
    iconImg.source = info.icon;
    imgType.source = info.typeImg;
    itemName.text = Name;
    ColorUtil.setColorByQuality(itemName, Rare);
    lvLab.text = `${lv}`;
    list.rows.replaceAll(Array<number>(star).fill(1));
    skillList.rows.replaceAll(milestones(info, isLevel));
    tipsLab.text = isLevel ? format(Lang.BADGE_LVTIPS, lvCap) : format(Lang.BADGE_STARTIPS, starMax);
    isMax.source = `img_bowuzhi_${isLevel ? 'ydmj' : 'ydmx'}_ysz_png`;
    this.showCosts();
    this.showRed();
    // At the top the step is held at the present one: level 10 of 10 asks for grade 10 again. The
    // request is still needed, as the attribute labels are filled when its reply comes.
    this.next = isLevel ? { grade: Math.min(lvMax, lv + 1), star } : { grade: lv, star: Math.min(starMax, star + 1) };
    BadgeCtrl.ins().sendGetItemInfo(info.badgeNo, this.next.grade, this.next.star);
  }

  /**
   * Worked out anew on each read, so amounts held are current. No further level or star in the
   * tables gives an empty list, which showCosts() takes as the end.
   */
  private get costs(): BadgeCost[] {
    const { cfg, lv, star, getLvCfg, getStarCfg } = this.info!;
    if (this.isLevel) {
      const next = getLvCfg[lv + 1], hasNum = RoleModel.ins().getAttrValue(RoleAttr.Cash);
      return next ? [...itemCost(next.NeedItemNo, next.NeedItemCnt), { itemNo: 'cash', Type: 'cash', num: next.NeedCash, hasNum }] : [];
    }
    const next = getStarCfg[star + 1];
    // A star costs the badge's own fragments first and then the item of the star's table row;
    // onDo() reports a shortage in this order.
    return next ? [...itemCost(cfg.NeedItemNo, next.DebrisCnt), ...itemCost(next.NeedItemNo, next.NeedItemCnt)] : [];
  }

  /**
   * At the end the button makes way for the isMax picture, the window shrinks from 990 to 776, and
   * the tip moves down from 136 to 36 above the bottom edge.
   */
  private showCosts() {
    if (!this.info) return;
    const { groupBg, mList, isMax, btnDo, tipsLab } = this.ui, { costs } = this, isOver = !costs.length;
    mList.rows.replaceAll(costs);
    isMax.visible = isOver;
    btnDo.visible = !isOver;
    groupBg.height = isOver ? AT_END : HEIGHT;
    tipsLab.bottom = isOver ? 36 : 136;
  }

  private showRed() {
    const { info, isLevel, ui } = this;
    // The last argument picks from the pair that postItemRed() makes for each badge: 0 for the
    // level, 1 for the star.
    ui.btnDo.red = !!info && BadgeModel.ins().getRedPoint(1, info.badgeNo, isLevel ? 0 : 1);
  }

  /** What the next step adds to each attribute. */
  private showGains({ badge_no, grade, star, attr_info = {} }: Partial<gold_badge.S2c_GetBadgeAttr>) {
    const { info, isLevel, next } = this;
    // Replies may belong to another badge or to a step already passed. After a rise from 7 to 8
    // the window waits for grade 9, and a late answer for grade 8 is dropped.
    if (!info?.data || badge_no !== info.badgeNo || grade !== next.grade || star !== next.star) return;
    const now = AttrUtil.getAttrArr(info.data.attr_info);
    for (let no = 1; this.label('attrLab', no); no++) {
      // The reply holds full values, so the gain is the difference: 150 next and 120 now shows 30.
      // An attribute missing from the reply counts as unchanged and gets no gain text; a label row
      // without an attribute is blanked.
      const row = now[no - 1], gain = row ? (attr_info[row.key] ?? row.value) - row.value : 0;
      this.label('attrLab', no)!.text = row?.attrName ?? '';
      this.label('numLab', no)!.text = row?.attrValue ?? '';
      this.label('addLab', no)!.text = row && gain ? `(+${AttrUtil.parseAttrData(row.key, gain).attrValue})` : '';
    }
    if (!isLevel || info.lv === this.lastLv) return;
    // Noted before the light starts, so another reply for the same level doesn't play it again.
    this.lastLv = info.lv;
    // dragon/ui/yaolingsheng{ji,xing}
    this.shine('yaolingshengji');
  }

  /**
   * The labels' names are generated, so they are looked up by text, first in the frame and then in
   * the window. Finding none ends the loop in showGains().
   */
  private label(name: string, no: number) {
    return this.ui.groupBg.part<Label>(`${name}${no}`) ?? this.part<Label>(`${name}${no}`);
  }

  /**
   * Clears the effect before calling `done`, so the window takes input again by the time the
   * callback runs.
   */
  private shine(dbName: string, done?: () => void) {
    const { grpLvUp, grpStarUp } = this.ui;
    this.effect = playOnce(this.isLevel ? grpLvUp : grpStarUp, {
      ...LIGHT, dbName, done: () => {
        this.effect = null;
        done?.();
      },
    });
  }

  private onDo() {
    const { info, isLevel } = this;
    if (!info) return;
    const { badgeNo, lv, lvMax, lvCap, star, starMax } = info, ctrl = BadgeCtrl.ins();
    // A level can stop at lvCap before lvMax: at level 20 with a cap of 20 and a maximum of 50
    // nothing is sent, and the message is the one for the maximum.
    if (isLevel ? lvMax <= lv || lv >= lvCap : starMax <= star) return void Toast.popTip(isLevel ? Lang.BADGE_LVMAX : Lang.BADGE_STARMAX);
    if (this.effect) return;
    // The first cost that falls short opens the window on ways to get it; for money the key 'cash'
    // is passed instead of a number.
    const short = this.costs.find(({ num, hasNum }) => hasNum < num);
    if (short) return void Vopen('ItemGetWayView', short.itemNo);
    if (isLevel) ctrl.sendLvUp(badgeNo);
    else this.shine('yaolingshengxing', () => ctrl.sendStarUp(badgeNo));
  }
}
