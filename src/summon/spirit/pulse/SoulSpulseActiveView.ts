/*
 * Offers a chosen point for activation: what it would give, what it costs, and a button that asks
 * the server for it. The window gets a ready PointActInfo in open, fills itself from it and keeps
 * it, and activate later works from that kept copy, so open has to come first. A reply to the
 * request reaches the model as postSpulseUnLockPoint, and that post closes the window. Closing
 * also empties the choice of points held by the model.
 */
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { AttrUtil } from '../../../records/AttrUtil';
import { price } from '../../../ui/cost/price';
import { onPaper } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { gains, showGains } from './pulseGains';
import { pointTitle } from './pulseTitles';
import { SoulSpulseCtrl } from './SoulSpulseCtrl';
import { AttrOf, type PointActInfo, type PulseAttr, SoulSpulseHelper } from './SoulSpulseHelper';
import { SoulSpulseModel } from './SoulSpulseModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 440, parts: {
      body: gains,
      costs: { is: 'CostRows', midX: 0, bottom: 168 },
      labHint: { is: 'Label', ...onPaper.note, midX: 0, bottom: 126 },
      btnActive: { is: 'GoldButton', midX: 0, bottom: 34 },
    },
  },
} satisfies Parts;

/** Room for what it costs, and the button. */
const BELOW = 232;

/** The rows of what a point gives, with what the others do that are lit with it. */
function rowsOf({ self, other }: PointActInfo['heroAttr'], type: number): PulseAttr[] {
  const [own, others] = [SoulSpulseHelper.sum(self ? [self] : []), SoulSpulseHelper.sum(other)];
  // The keys of both sides are merged, so an attribute that only the others give still gets a row,
  // with 0 as its own value. Own { Ack: 10 } and others { Ack: 5, MaxHp: 20 } make a row Ack of 10
  // with a gain of 5 and a row MaxHp of 0 with a gain of 20.
  return Object.keys({ ...own, ...others }).map((key) => {
    const gain = others[key] === undefined ? {} : { gain: `+${AttrUtil.parseAttrData(key, others[key]).attrValue}` };
    return { data: AttrUtil.parseAttrData(key, own[key] ?? 0), type, ...gain };
  });
}

/** What a point would give, with all on the way to it, and what that costs. */
export class SoulSpulseActiveView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override background = true;
  private info!: PointActInfo;

  override initUI(): void {
    super.initUI();
    const { groupBg, body, btnActive } = this.ui;
    groupBg.endBelow(body, BELOW);
    this.addTouchEvent(btnActive, this.activate);
    this.observe(SoulSpulseModel.ins().postSpulseUnLockPoint, () => this.closeSelf());
  }

  override open(info: PointActInfo): void {
    super.open();
    const { costs, labHint, btnActive } = this.ui, { needActPoint, treeAttr, heroAttr, skillNo } = info;
    // The sort is stable, so where a hero row and a tree row hold the same attribute, the hero row
    // stays ahead.
    const attrs = [...rowsOf(heroAttr, AttrOf.HERO), ...rowsOf(treeAttr, AttrOf.TREE)].sort(SoulSpulseHelper.sortSoulAtrr);
    this.info = info;
    this.setImgTitle(pointTitle(SoulSpulseModel.ins().mapNo));
    showGains(this.ui, attrs, skillNo);
    costs.show(SoulSpulseHelper.getActCost(info.needSoul, info.needItems).map(({ itemNo, num }) => price(itemNo, num)));
    btnActive.label = needActPoint.length > 1 ? Lang.ONE_ACTIVE_ALL : Lang.ACTIVE;
    // Grey when nothing is left to send, as for a lone root, or while the soul power spent is not
    // above the threshold of the map.
    btnActive.greyed = !needActPoint.length || !SoulSpulseHelper.checkMapStu(SoulSpulseModel.ins().mapNo);
    // Three points to activate mean two on the way, hence the minus one; a single point needs no
    // hint.
    labHint.text = !needActPoint.length ? '激活后续节点时会一同激活' : needActPoint.length > 1 ? `将一并激活途经的${needActPoint.length - 1}个节点` : '';
  }

  override close(): void {
    super.close();
    SoulSpulseModel.ins().choose([]);
  }

  private activate() {
    const { needSoul, needItems, needActPoint } = this.info;
    // getActCost puts soul power first, so when both soul power and an item are short, the player
    // hears of the soul power.
    const short = SoulSpulseHelper.getActCost(needSoul, needItems).find(({ hasNum, num }) => hasNum < num);
    if (short?.Type === 'soulpower') return Toast.popTip(Lang.SOULSQ_POWER_TIP);
    if (short) return void Vopen('ItemGetWayView', short.itemNo);
    // A root is priced but never listed in needActPoint, so the list can be empty although the
    // cost is met; then nothing is sent.
    if (needActPoint.length) SoulSpulseCtrl.ins().sendSpulseUnLockPoint(SoulSpulseModel.ins().mapNo, needActPoint);
  }
}
