/*
 * Keeps the selected tab, the page it opens and the arrows between heroes in step. A tapped tab
 * goes through tabTapped to onToggleChange, which a subclass fills and can pass on to
 * doToggleChange; false takes the selection back. An arrow calls walk, which each concrete
 * subclass must supply. refreshView takes the hero from heroData, which is undefined until a
 * subclass overrides it.
 */
import type { Group, Heard, Touch } from '../../engine';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { SoundId } from '../../framework/sound/SoundId';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { BaseWin } from '../../framework/view/BaseWin';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import type { SkinPage } from '../fashion/skinTypes';
import { BookPage } from '../frame/heroPages';
import { HeroIllustrationStoryHelper } from '../HeroIllustrationStoryHelper';
import { attrSkillBonus, type FullGrown, fullGrown } from './fullGrown';
import { HeroIllustrationHeroMainViewSkin } from './HeroIllustrationHeroMainViewSkin';

export const STORY_SOUND = 116;
const ARROW_REST = 500;

/** Walks through heroes and shows one of them at a time, on numbered pages. */
export abstract class HeroIllustrationHeroMainBaseView extends BaseWin<typeof HeroIllustrationHeroMainViewSkin> {
  static override skin: object = HeroIllustrationHeroMainViewSkin;

  protected _currTabIdx = 0;
  /** The page that is shown. */
  protected _frameType = -1;
  /** May the player walk? */
  protected _showDirection = false;
  /** For the first page that is shown. */
  protected _fashionDatas: SkinPage | undefined;
  protected _heroData: HeroItemInfo | undefined;

  static getBrRate = attrSkillBonus;

  override initView(): void {
    super.initView();
    this.setTabParent(this.ui.viewGroup);
    this.ui.listTab.on('selecting', this.tabTapped, this);
  }

  protected override addEvents(): void {
    super.addEvents();
    const { rightBtn, leftBtn, btnRight, btnLeft } = this.ui;
    // Two pairs of arrows do the same work: one stands beside the story, the other beside the
    // remaining pages that can be walked.
    for (const button of [rightBtn, btnRight]) this.addTouchEvent(button, this.onRightBtnHandler);
    for (const button of [leftBtn, btnLeft]) this.addTouchEvent(button, this.onLeftBtnHandler);
    this.observe('HeroIllustrationModel.postHeroStoryPreview', this.onStoryPreview);
  }

  /** The story begins (0) or ends (1) to fill the screen. */
  protected onStoryPreview(isOver?: number): void {
    this.ui.bottomGroup1.visible = !!isOver;
    // After a preview the arrows return only if walking is allowed and the story is still the open
    // page.
    this.showStoryArrows(!!isOver && this._showDirection && this._frameType === BookPage.story);
  }

  /** Another tab is selected; false keeps the one before. */
  protected onToggleChange(): boolean | void {}

  /** The pages of the handbook; the page of the hero gets the argument. */
  protected doToggleChange(arg?: unknown): boolean | void {
    // Asked before anything changes, so that a refusal leaves page, sound and arrows as they were.
    if (!this.checkStoryOpen()) return false;
    const { rareItem, listTab } = this.ui, page = listTab.selectedItem, skin = this._fashionDatas;
    // Returns undefined, not false: a page that is already shown is no refusal, and the tab stays
    // selected.
    if (page === undefined || page === this._frameType) return;
    rareItem.visible = page !== BookPage.story;
    this._frameType = page;
    SoundMgr.ins().playSoundById(page === BookPage.story ? STORY_SOUND : SoundId.TAP);
    // The number names the pane, which is not the order of the branches: hero 1, fashion 0, story
    // 2. refreshView relies on the same 2.
    if (page === BookPage.hero) this.showTabView(1, [arg, skin?.sellFinNO]);
    else if (page === BookPage.fashion) this.showTabView(0, skin);
    else if (page === BookPage.story) this.showTabView(2, [this.heroData]);
    this.showArrow(page, this._showDirection);
    this._currTabIdx = listTab.selectedIndex;
    // Dropped after its first use, so that later changes of page do not open with that skin again.
    this._fashionDatas = undefined;
    return true;
  }

  protected onRightBtnHandler(touch: Touch): void {
    this.restArrow(touch);
    this.walk(1);
  }

  protected onLeftBtnHandler(touch: Touch): void {
    this.restArrow(touch);
    this.walk(-1);
  }

  /** Shows the next hero (1) or the one before (-1). */
  protected abstract walk(step: number): void;

  /** Another hero: he says something, and a story that is open becomes his. */
  protected refreshView(pane = 2): void {
    const hero = (this._heroData = this.heroData);
    if (!hero) return;
    SoundMgr.ins().playHeroRandomSound(hero.HeroNo, hero.FashionNo, this);
    if (this._frameType === BookPage.story) this.showTabView(pane, [hero]);
  }

  protected showArrow(page: number, isOn: boolean): void {
    // At most one pair is on: the story has its own arrows, the fashion page has none, and other
    // pages get the plain ones.
    this.showStoryArrows(isOn && page === BookPage.story);
    this.showDirection(isOn && page !== BookPage.story && page !== BookPage.fashion);
  }

  protected showDirection(isOn = true): void {
    this.ui.rightBtn.visible = this.ui.leftBtn.visible = isOn;
  }

  /** The hero to show. */
  protected get heroData(): HeroItemInfo | undefined {
    return undefined;
  }

  protected heroDataHandle(heroNo: number): FullGrown {
    return fullGrown(heroNo);
  }

  protected checkStoryOpen(): boolean {
    const { selectedIndex, rows } = this.ui.listTab;
    return HeroIllustrationStoryHelper.checkStoryOpenByTabIdx(selectedIndex, rows.items);
  }

  get getShowDirection(): boolean {
    return this._showDirection;
  }

  override close(): void {
    super.close();
    TimerMgr.ins().removeAll(this);
    // A voice started by refreshView would otherwise go on speaking after the window is gone.
    SoundMgr.ins().stopHeroEffect();
  }

  protected showStoryArrows(isOn: boolean): void {
    this.ui.btnRight.visible = this.ui.btnLeft.visible = isOn;
  }

  private tabTapped(signal: Heard<'selecting'>) {
    const { listTab } = this.ui, before = listTab.selectedIndex;
    // Set ahead of the decision, because checkStoryOpen and doToggleChange read the new tab from
    // the list itself.
    listTab.selectedIndex = signal.data;
    if (this.onToggleChange() !== false) return;
    // The index was changed by hand above, so it has to be put back as well as the signal refused.
    listTab.selectedIndex = before;
    signal.refuse();
  }

  /** The stories are large: their arrows wait for them. */
  private restArrow({ at }: Touch) {
    const { btnRight, btnLeft } = this.ui;
    // The plain arrows leave here and can be tapped again at once.
    if (at !== btnRight && at !== btnLeft) return;
    const arrow = at as Group;
    arrow.touchable = false;
    // The tapped arrow takes no touch for 500 ms, while the opposite one stays free.
    TimerMgr.ins().delayTimer(ARROW_REST, () => (arrow.touchable = true), this);
  }
}
