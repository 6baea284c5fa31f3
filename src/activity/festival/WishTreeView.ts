/*
 * Hangs wishes as cards on a tree, where they are made, renewed and taken once they have come
 * true. Making and taking each have a drawing with its own question. A tap sends the request; the
 * answer reaches hang or fulfil, which play light around the cards and then call refresh to redraw
 * them from the model. Granted rewards wait in the model until showRewards opens them, be it after
 * the light or at the next visit.
 */
import type { themeactivity } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { playOnce } from '../../framework/anim/playOnce';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { RewardHelp } from '../../records/RewardHelp';
import { Drawing } from '../../ui/draw/Drawing';
import { drawTime } from '../../ui/draw/drawSkin';
import { full, onInk } from '../../ui/kit/look';
import { ThemeActBase } from '../theme/ThemeActBase';
import { scenery } from './festivalSkin';
import { WishCard } from './WishCard';

const [MAKE, TAKE] = [1430, 4730];
/** Where wishes hang on the boughs. */
const places = [[86, 318], [246, 250], [474, 250], [634, 318], [176, 92], [544, 92]] as const;
/**
 * A card's y is its upper edge, where it hangs; this far below is about the middle of its 190.
 */
const MIDDLE = 100;

const skin = {
  self: { is: 'Self', ...full },
  imgBg: scenery('ui2/bg/festival_grove.jpg'),
  grpTree: {
    is: 'Group', midX: 0, midY: -116, width: 720, height: 800, parts: {
      imgTree: { is: 'Picture', ...full, source: 'festival_wish_tree_png', touchable: false },
      grpCards: { is: 'Group', ...full },
      grpEffect: { is: 'Group', ...full, touchable: false, childrenTouchable: false },
    },
  },
  grpTime: drawTime,
  panel: {
    is: 'Ink', left: 14, right: 14, bottom: 12, height: 262, parts: {
      labLeft: { is: 'Label', ...onInk.heading, midX: 0, top: 18 },
      list: { is: 'List', midX: 0, top: 66, rowClass: 'WishTaskRow', row: { gap: 14 } },
      grpButtons: {
        is: 'Group', midX: 0, bottom: 16, row: { gap: 24 }, parts: {
          btnAgain: { is: 'BlueButton', width: 250, label: '重新许愿' }, btnTake: { is: 'GoldButton', width: 250, label: '收下心愿', red: true },
        },
      },
    },
  },
} satisfies Parts;

/** What hangs on the tree today comes true tomorrow. */
export class WishTreeView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;
  /**
   * One card for each place, made once and used for whatever wish comes there.
   */
  private readonly cards = places.map(([x, y]) => Object.assign(new WishCard(), { x, y }));
  private making!: Drawing;
  private taking!: Drawing;

  override onAdded(): void {
    super.onAdded();
    const { grpCards, btnAgain, btnTake, list } = this.ui, { _model, _ctrl } = this;
    this.making = new Drawing(this, { question: MAKE, buttons: [btnAgain] });
    this.taking = new Drawing(this, { question: TAKE, buttons: [btnTake] });
    for (const card of this.cards) {
      grpCards.add(card);
      this.addTouchEvent(card, () => this.tapped(card));
    }
    this.addTouchEvent(btnAgain, () => _ctrl.sendVowRefresh());
    this.addTouchEvent(btnTake, () => this.taking.ask(() => _ctrl.sendVowTake()));
    this.addTouchList<themeactivity.VowTask>(list, ({ item }) => Vopen('VowTaskDescView', item));
    // These two answers are played before the page is redrawn, so they have handlers of their own;
    // the events below redraw it directly.
    this.observe(_model.postUpdateVow, this.hang);
    this.observe(_model.postVowGranted, this.fulfil);
    this.refreshOn(this.refresh, _model.postUpdateVowUI, _model.postUpdateVowRefresh);
    this.sentViewUiMsg();
    // He has left while his wishes came true.
    this.showRewards();
  }

  override onRemoved(): void {
    super.onRemoved();
    this.ui.grpEffect.clear();
  }

  private refresh() {
    const { vowMainInfo: info } = this._model, { labLeft, btnAgain, btnTake, list } = this.ui;
    if (!info) return;
    const { winfo = [], wishList = [], granted = [], wishTimes, tinfo = [] } = info;
    this.updateTime();
    // The place of the first wish that is neither made nor granted: if the first is made and the
    // second granted, it is 2, the third card. With no wishes left it is -1, which marks no card.
    const next = wishTimes > 0 ? winfo.findIndex(({ index }) => !wishList.includes(index) && !granted.includes(index)) : -1;
    this.cards.forEach((card, i) => {
      const wish = winfo[i];
      card.visible = !!wish;
      // A card without a wish may have no data at all, which is why the other methods test for it.
      if (!wish) return;
      // Granted is tested first, so it wins if a wish is in both lists.
      const { index, rinfo } = wish, isMade = wishList.includes(index), state = granted.includes(index) ? 'granted' : isMade ? 'made' : 'bare';
      // A granted card can be tapped even with no wishes left, a bare one only while some are, and
      // a made one not at all.
      const canTap = state === 'granted' || (!isMade && wishTimes > 0);
      card.data = { index, item: RewardHelp.allRewardInfo(rinfo)[0], state, canTap, isNext: i === next };
    });
    labLeft.text = StringUtils.format(wishTimes > 0 ? Lang.FESTIVAL_WISHES : Lang.FESTIVAL_WISHED, wishTimes);
    list.rows.replaceAll(tinfo);
    btnAgain.enabled = wishList.length > 0;
    // Out of the layout too, so that the hidden button leaves no gap and the other one stands in
    // the middle.
    btnTake.visible = btnTake.inLayout = granted.length > 0;
  }

  private tapped({ data: { index, state, canTap } }: WishCard) {
    if (!canTap) return;
    // The request names no wish, so it makes no difference which granted card was tapped.
    if (state === 'granted') this.taking.ask(() => this._ctrl.sendVowTake());
    else this.making.ask(() => this._ctrl.sendVowMake(index));
  }

  private hang(index: number) {
    this.making.show((end) => this.sparkle([index], end), () => this.refresh());
  }

  private fulfil() {
    // Read from the cards and not from the model, since the light belongs to what the screen still
    // shows as granted.
    const granted = this.cards.filter(({ data }) => data?.state === 'granted').map(({ data }) => data.index);
    this.taking.show((end) => this.sparkle(granted, end), () => {
      this.refresh();
      this.showRewards();
    });
  }

  /** Light around these wishes; `end` when the last of it has gone. */
  private sparkle(wishes: readonly number[], end: () => void) {
    // Found by the wish's own index, which need not be the place of its card.
    const cards = this.cards.filter(({ data }) => data && wishes.includes(data.index));
    // The drawing waits for end, so it is called even when there is nothing to light up.
    if (!cards.length) return end();
    cards.forEach(({ x, y }, i) => {
      // Only the first effect carries the callback: three cards sparkle together, but end runs
      // once.
      playOnce(this.ui.grpEffect, { dbName: 'festival_wish', x, y: y + MIDDLE, done: i ? undefined : end });
    });
  }

  private showRewards() {
    const rewards = RewardHelp.allRewardInfo(this._model.vowRewards);
    if (!rewards.length) return;
    // Emptied before the window opens, so that the next call or visit doesn't show them again.
    this._model.vowRewards = [];
    Vopen('RewardView', { rewards });
  }
}
