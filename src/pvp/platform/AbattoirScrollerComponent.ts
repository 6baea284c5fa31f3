/*
 * Shows all tiers in one long scrolling list and brings a given tier into view. setList fills the
 * list from the tier info; setSelected then works out the scroll position from the fixed row
 * heights of AbattoirScrollerRow instead of measuring rows. Claimed rewards are marked on the
 * list's own items, which are then put in again.
 */
import type { platform_league } from '../../../build/types/messages';
import { clamp, type Parts, Tween } from '../../engine';
import { delayFrame } from '../../framework/event/marks';
import { BaseWin } from '../../framework/view/BaseWin';
import { StageUtils } from '../../framework/view/StageUtils';
import { full } from '../../ui/kit/look';
import { AbattoirModel, type TierInfo } from './AbattoirModel';
import { FIRST, OTHER } from './AbattoirScrollerRow';
import { cardsOf, cloudPlace, ownCard, type Tier } from './tiers';

const SLIDE_MS = 500;
/** The chosen row stands so far above the middle. */
const ABOVE = 280;

const skin = {
  imgBack: { is: 'Picture', midX: 0, midY: 0, width: 820, height: 1640, source: 'ui2/bg/cloud_arena.jpg' },
  scroll: { is: 'Scroller', ...full, scrollsX: false, parts: { list: { is: 'List', rowClass: 'AbattoirScrollerRow', column: {} } } },
  backBtn: { is: 'BackButton', left: 20, bottom: 24 },
} satisfies Parts;

/** All tiers one below the other, the cloud top above them. */
export class AbattoirScrollerComponent extends BaseWin<typeof skin> {
  static override skin: object = skin;
  private info: TierInfo | undefined;

  override initUI(): void {
    super.initUI();
    this.observe(AbattoirModel.ins().onGetTierReward, ({ tier_nos = [] }: Partial<platform_league.S2c_GetTierReward>) => {
      // The mark is set on the objects the list holds, so it would be lost if setList built new
      // ones from info without it.
      for (const one of this.cards) if (tier_nos.includes(one.tier_no)) one.tier_state = 1;
      this.refresh();
    });
  }

  override open(info = AbattoirModel.ins().dt): void {
    super.open();
    // Without info the list stays as it is until somebody calls setList.
    if (info) this.setList(true, info);
  }

  private get cards(): readonly Tier[] {
    return this.ui.list.rows.items as Tier[];
  }

  setList(isAnimated: boolean, info: TierInfo): void {
    this.info = info;
    this.ui.list.rows.replaceAll(cardsOf(info.tier_info));
    if (isAnimated) this.showOwn();
  }

  /** The rows must have found their places. */
  @delayFrame(3)
  private showOwn() {
    if (this.info) this.setSelected(ownCard(this.info.s_tier_no), false);
  }

  setSelected(tier: number, isAnimated = true): void {
    // A tier of 0 or less means the top of the list. So does an unknown one, as its -1 isn't above
    // 0 further down.
    const { scroll, list } = this.ui, at = tier > 0 ? this.cards.findIndex(({ tier_no }) => tier_no === tier) : 0;
    const row = at === 1 && cloudPlace() ? 0 : at, offset = StageUtils.ins().uiRootHeight / 2 - ABOVE;
    // Row 3 starts at 1151 + 2 * 1197 = 3545. With a root height of 1280 the offset is 640 - 280 =
    // 360, so the list scrolls to 3185, or to its end if that comes sooner.
    const to = clamp(row > 0 ? FIRST + OTHER * (row - 1) - offset : 0, 0, Math.max(0, list.contentHeight - scroll.height));
    // A fling or an earlier slide would go on writing scrollY and fight the new position.
    scroll.halt();
    Tween.stop(scroll);
    if (!isAnimated) return void (scroll.scrollY = to);
    // A finger would pull against the slide, so touch is off until the last step of the tween.
    this.setListTouch(false);
    Tween.of(scroll).to({ scrollY: to }, SLIDE_MS).call(() => this.setListTouch(true));
  }

  setListTouch(isOn: boolean): void {
    this.ui.scroll.touchable = this.ui.scroll.childrenTouchable = isOn;
  }

  refresh(): void {
    // The same objects go in again in a new array, so that the rows draw their changed state.
    this.ui.list.rows.replaceAll([...this.cards]);
  }
}
