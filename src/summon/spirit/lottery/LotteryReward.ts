import type { Parts, Touch } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { onSetback } from '../../../framework/net/setback';
import type { ViewClass } from '../../../framework/view/View';
import { Vmgr, Vopen, Vready } from '../../../framework/view/ViewMgr';
import type { PropItemInfo } from '../../../records/PropItemInfo';
import type { RewardOptions } from '../../../ui/reward/CommonRewardView';
import type { InkCheck } from '../../../ui/kit/InkCheck';
import { RewardSkin } from '../../../ui/reward/RewardSkin';
import { RewardView3 } from '../../../ui/reward/RewardView3';
import { SpiritCtrl } from '../SpiritCtrl';
import { SpiritModel } from '../SpiritModel';

const skin = {
  ...RewardSkin,
  grpAuto: {
    is: 'Ink', midX: 0, bottom: 124, width: 330, height: 72, parts: { ckAuto: { is: 'InkCheck', midX: 0, midY: 0, label: '自动分解稀有灵宠' } },
  },
} satisfies Parts;

const CARD = 'HatchRewView';
const NEW = 'img_lingchong_jrtz_ysz_png';

/** What the lottery gave. A new spirit presents itself before the next reward lands. */
export class LotteryReward extends RewardView3 {
  static override skin: object = skin;
  /** What came back for spirits that were released at once. */
  private released: readonly PropItemInfo[] = [];
  private readonly presented = new Set<number>();
  private waiting: PropItemInfo[] = [];
  private isEnding = false;

  private get auto(): InkCheck {
    return this.part<InkCheck>('ckAuto')!;
  }

  override initUI(): void {
    super.initUI();
    this.addEUIEvent(this.auto, 'change', () => SpiritCtrl.ins().sendAutodisband(this.auto.selected ? 1 : 0));
    onSetback(this.showAuto, this);
  }

  private showAuto() {
    this.auto.selected = SpiritModel.ins().autodisband === 1;
  }

  override open(options?: RewardOptions, again?: () => void, label = '', released: readonly PropItemInfo[] = []): void {
    Vmgr.on('close', this.cardGone, this);
    this.released = released;
    this.presented.clear();
    this.waiting = [];
    this.isEnding = false;
    this.showAuto();
    super.open({ ...options, imgTitle: 'img_js_jiesuan_zhaohuanjieguo_ysz_png' }, again, label);
  }

  override close(): void {
    super.close();
    Vmgr.off('close', this.cardGone, this);
    SpiritModel.ins().settleHave();
  }

  /** While rewards land, all lie there at once, and the new ones present themselves one after another. */
  override closeSelf(): void {
    if (!this.effect4List?.isPlaying) return super.closeSelf();
    this.isEnding = true;
    this.effect4List.endPlayEffect();
    for (const reward of this.viewPram.rewards ?? []) {
      if (!isNew(reward) || this.presented.has(reward.ItemNo)) continue;
      this.note(reward);
      this.waiting.push(reward);
    }
    this.presentNext();
  }

  override onTouchTap(touch: Touch): void {
    if (!this.auto.holds(touch.hit)) super.onTouchTap(touch);
  }

  protected override landed(reward: PropItemInfo): void {
    if (!isNew(reward)) return;
    this.effect4List.running = false;
    this.note(reward);
    void this.present(reward, NEW);
  }

  protected override allLanded(): void {
    if (this.released.length) Vopen('RewardView', { rewards: this.released, tipStr: Lang.SPIRIT_AUTO_RESOLVE });
    this.released = [];
  }

  private note({ ItemNo }: PropItemInfo) {
    this.presented.add(ItemNo);
    SpiritModel.ins().have.push(ItemNo);
  }

  private presentNext() {
    const next = this.waiting.shift();
    if (next) void this.present(next);
    else this.effect4List.runActionCallBack();
  }

  /** When his card is closed, or cannot be had, it goes on. */
  private async present(reward: PropItemInfo, title = '') {
    if (!(await Vready(CARD, reward.ItemNo, reward, 0, title)) && this.stage) this.goOn();
  }

  private cardGone({ data }: { data: ViewClass }) {
    if (data.name === CARD) this.goOn();
  }

  private goOn() {
    if (this.isEnding) return this.presentNext();
    this.effect4List.running = true;
    this.effect4List.runNextEffect();
  }
}

/** A spirit that he never had, or one that presents itself each time. */
const isNew = ({ ItemNo }: PropItemInfo) =>
  (ItemNo in Conf.ElfTreesInfo && !SpiritModel.ins().have.includes(ItemNo)) || ItemNo in Conf.ElfLotteryReward;
