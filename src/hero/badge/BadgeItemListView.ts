/*
 * Shows the hall of badges, filtered by a rarity tab and a type bar, in front of a wall that
 * scrolls along. Any change of filter goes through onSelItem, which returns to the top and calls
 * update; news of badges calls update alone and so keeps the place. update filters the model's
 * entries and builds the wall to fit their number, with the effects following a frame later.
 */
import { Picture } from '../../engine';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { delayFrame } from '../../framework/event/marks';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { CommonBagSelectBarRenderer } from '../../ui/select/CommonBagSelectBarRenderer';
import { BadgeItemListSkin } from './BadgeItemListSkin';
import { type BadgeGroup, BadgeModel, eBadgeEvent } from './BadgeModel';

/** The rarities of the tabs. */
const RARITIES = [4, 6, 8];
/** What a row takes, how far the next one reaches into it, and the room around them. */
const OVERLAP = 150;
const AROUND = 820;
/** The wall that is repeated behind a long list. */
const WALL = 450;

// bg_bowuzhi_beijing{1,2,4}_jpg
const wall = (no: number) => `bg_bowuzhi_beijing${no}_jpg`;

/** The player's badges and those that he can still have, by rarity and type. */
export class BadgeItemListView extends BaseTabPane<typeof BadgeItemListSkin> {
  static override skin: object = BadgeItemListSkin;
  /**
   * Must equal the height of a row in BadgeItemListRender, as the wall is reckoned from it.
   */
  readonly itemHeight = 350;
  readonly bg0height = 900;
  readonly bg1height = 539;
  private type = 0;
  private isLong = false;

  override onAdded(): void {
    const { list, tab, sc, selectBar, grpScene } = this.ui, model = BadgeModel.ins();
    list.rows.replaceAll([]);
    // The result isn't used: it is called for what it does in the model, before rareArr and the
    // entries are read.
    model.getItemList();
    this.type = 0;
    selectBar.setClickCallBackFun({ renderer: CommonBagSelectBarRenderer, callBack: ({ selectIndex }) => this.choose(selectIndex) });
    selectBar.setData(Lang.BADGE_TYPE_TAB_NAME.map((lab) => ({ lab })));
    // type is already 0, so should this call choose, it returns at once, before the tabs have
    // rows.
    selectBar.selectIndex(0);
    tab.rows.replaceAll(model.rareArr);
    // Chosen after the rows are in and before 'selected' is listened to, so this first choice
    // doesn't set off onSelItem.
    tab.selectedIndex = this.bestTab();
    this.toTop();
    // The scene isn't inside the scroller, so it is moved by hand.
    this.addEUIEvent(sc, 'scroll', () => (grpScene.y = -sc.scrollY));
    this.addEUIEvent(tab, 'selected', this.onSelItem);
    this.refreshOn(this.update, ...model.on(eBadgeEvent.BADGE_INFO));
  }

  onSelItem(): void {
    this.toTop();
    this.update();
  }

  update(): void {
    const { list, tab } = this.ui, model = BadgeModel.ins(), entries = model.mapDataArr.filter((entry) => this.isShown(entry));
    this.showScene(entries.length);
    list.rows.replaceAll(entries);
    tab.rows.replaceAll(model.rareArr);
  }

  private choose(type: number) {
    if (type === this.type) return;
    this.type = type;
    this.onSelItem();
  }

  private isShown({ itemList: [no = 0] }: BadgeGroup): boolean {
    const { Rare, BadgeType } = Conf.GoldBadgeInfo[no] ?? {};
    // Type 0 lets every type through. An entry without badges gets number 0, and without a table
    // entry its Rare matches no tab.
    return BadgeModel.ins().isListed(no) && Rare === RARITIES[this.ui.tab.selectedIndex] && (!this.type || BadgeType === this.type);
  }

  /** Where the best badge of the player is; the last tab for who has none. */
  private bestTab(): number {
    // The best badge is the one with the highest number among those owned.
    const { data, rareArr } = BadgeModel.ins(), best = data[Math.max(0, ...Object.keys(data).map(Number))];
    return best ? rareArr.indexOf(best.cfg.Rare) : rareArr.length - 1;
  }

  private toTop() {
    const { sc, grpScene } = this.ui;
    // Halted first, or a list still gliding would run on from the top.
    sc.halt();
    sc.scrollY = grpScene.y = 0;
  }

  /** The wall is as high as the list. */
  private showScene(count: number) {
    const { gp_bg, grEft } = this.ui, least = this.bg0height + this.bg1height;
    // Ten rows need 3500 - 1350 + 820 = 2970. That is 1531 above the least height of 1439, so 4
    // middle walls go between the first and the last. Two rows need 1370 and get none.
    const height = count * this.itemHeight - OVERLAP * (count - 1) + AROUND;
    const more = Math.max(0, Math.ceil((height - least) / WALL));
    this.isLong = height >= least;
    gp_bg.clear();
    grEft.clear();
    for (const no of [4, ...Array<number>(more).fill(2), 1]) gp_bg.add(new Picture(wall(no)));
    this.showEffects(height);
  }

  /**
   * Several updates may fall into one frame; the first call to find the group empty fills it, and
   * later ones leave. Nothing is made if the view has left the stage meanwhile.
   */
  @delayFrame(1)
  private showEffects(height: number) {
    const { grEft } = this.ui;
    if (grEft.count || !this.stage) return;
    createDB('tianshubaoku_beijing1', 360, 780, grEft);
    // In a long hall the second effect hangs from the end: at height 2970 it stands at 2470, or at
    // 2270 with a type chosen. A short hall has it at 700.
    createDB('tianshubaoku_beijing2', 360, this.isLong ? height - (this.type ? 700 : 500) : 700, grEft);
  }
}
