/*
 * Turns two rings of eight cells together, prizes outside and multipliers inside. onAdded places
 * the cells, binds the events and asks for the info, from which refresh fills both rings. A draw
 * goes through Drawing to the controller, and LUCKDISH_LOTTERY then gives turn the two slots to
 * stop at. The rewards wait in the model until the rings are done, or until the view is entered
 * again.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { RewardHelp } from '../../records/RewardHelp';
import { Drawing } from '../../ui/draw/Drawing';
import { drawTime } from '../../ui/draw/drawSkin';
import { BasePropItem } from '../../ui/item/BasePropItem';
import { Badge } from '../../ui/kit/Badge';
import { full, onInk } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { ThemeActBase } from '../theme/ThemeActBase';
import { LuckyWheelLogView } from './LuckyWheelLogView';

/**
 * Slots 0 to 7; both rings and both lists from the server use the same numbering.
 */
const CELLS = Array.from({ length: 8 }, (_, i) => i);
const [OUTER, INNER] = [238, 122];
const DIM = 0.75;

/** On the disc of the scene. */
const centre = { midX: 0, midY: -110 } as const;
/**
 * One object serves both rings, which differ only in what onAdded places on them.
 */
const ring = { is: 'WheelRing', ...centre } as const;

const skin = {
  self: { is: 'Self', ...full },
  imgBg: { is: 'Scenery', midY: 52, source: 'ui2/bg/lucky_wheel.jpg' },
  grpTime: drawTime,
  btnLog: { is: 'IconButton', right: 10, top: 14, icon: 'icon/funcicons/mail.png', label: '记录' },
  imgDisc: { is: 'Picture', ...centre, width: 640, height: 640, source: 'kit/rays', alpha: 0.6 },
  outer: ring,
  inner: ring,
  btnDraw: { is: 'GoldButton', ...centre, width: 136, height: 88, label: '抽 奖' },
  panel: {
    is: 'Ink', left: 14, right: 14, bottom: 12, height: 130, parts: {
      labDraws: { is: 'Label', ...onInk.heading, midX: 0, top: 24 },
      labRule: { is: 'Label', ...onInk.note, midX: 0, bottom: 24, text: '每日登录与每消耗500钻石，各得一次机会' },
    },
  },
} satisfies Parts;

/** Two wheels that turn at once: one has the prize, the other says how many times it comes. */
export class LuckyWheelView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;
  private draw!: Drawing;
  /**
   * Built once with the view; refresh changes their contents and never the cells, so they stay
   * where they were placed.
   */
  private readonly prizes = CELLS.map(() => new BasePropItem());
  private readonly counts = CELLS.map(() => new Badge());

  override onAdded(): void {
    super.onAdded();
    const { outer, inner, btnDraw, btnLog } = this.ui, { _model, _ctrl } = this;
    // The marked prize grows, while on the inner ring the unmarked badges are dimmed instead.
    outer.place(this.prizes, OUTER, (prize, on) => (prize.scale = on ? 1.15 : 1));
    inner.place(this.counts, INNER, (badge, on) => (badge.alpha = on ? 1 : DIM));
    this.draw = new Drawing(this, { question: 1221, buttons: [btnDraw], takesTouches: true });
    this.addTouchEvent(btnDraw, () => {
      // Missing info counts as no draws, so nothing is sent before it has come.
      if ((_model.luckDishData?.draws ?? 0) < 1) Toast.popTip(Lang.WHEEL_NO_DRAWS);
      else this.draw.ask(() => _ctrl.sendLotteryLuckDish());
    });
    this.addTouchEvent(btnLog, () => _ctrl.sendLuckDishLog());
    _model.onEv('LUCKDISH_LOTTERY', this.turn, this);
    _model.onEv('UPDATE_LUCKDISH_LOG_VIEW', () => Vopen(LuckyWheelLogView), this);
    // The lottery event also refreshes, so the draws left are read again while the rings turn.
    this.refreshOn(this.refresh, ..._model.on('UPDATE_LUCKDISH_VIEW', 'LUCKDISH_LOTTERY'));
    this.sentViewUiMsg();
    // He has left during the last draw.
    this.showRewards();
  }

  private refresh() {
    const { luckDishData: info } = this._model;
    if (!info) return;
    const { out_list = [], in_list = [], draws } = info;
    this.updateTime();
    this.ui.btnDraw.red = draws > 0;
    this.ui.labDraws.text = StringUtils.format(Lang.WHEEL_DRAWS, draws);
    // A cell shows the first entry of its reward; a slot without one has its old prize cleared.
    this.prizes.forEach((prize, i) => (prize.data = out_list[i] && RewardHelp.disposeRewardInfo(out_list[i])[0]));
    // A missing multiplier reads as ×1.
    this.counts.forEach((badge, i) => (badge.text = `×${in_list[i] ?? 1}`));
  }

  /**
   * The inner slot comes first. Both are numbers, so the compiler would not notice if they were
   * swapped.
   */
  private turn(inSlot: number, outSlot: number) {
    const { outer, inner } = this.ui;
    this.draw.show((end) => {
      // A tap that ends one of them ends both.
      outer.setGetWardFunc(() => {
        // Only the outer ring reports its end. The inner one is finished here before the draw
        // closes, so it can't go on turning behind the rewards.
        inner.lotteryFinish(undefined, true);
        end();
      });
      outer.playLotteryResult({ index: outSlot });
      inner.playLotteryResult({ index: inSlot });
    }, () => this.showRewards());
  }

  private showRewards() {
    const rewards = RewardHelp.allRewardInfo(this._model.luckDishRewards);
    // Cleared after the list is built and before the window opens, so each draw is shown once.
    this._model.luckDishRewards = [];
    if (rewards.length) Vopen('RewardView', { rewards });
  }
}
