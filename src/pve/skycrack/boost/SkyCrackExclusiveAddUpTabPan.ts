/*
 * Lists the heroes whose exclusive item can be raised in the sky crack, shows the chosen one
 * beside its next grade, and asks for the raise. The choice lives in the model as excluItem: a tap
 * posts it, and showItem redraws from there, as do the rows of the list. List entries are
 * snapshots of the grades at the time showList ran. After an answer the tab therefore compares
 * them with the heroes, rebuilds the list and posts the choice again, so that no old entry stays
 * chosen.
 */
import { frames, type Parts } from '../../../engine';
import { playOnce } from '../../../framework/anim/playOnce';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { whenChanged } from '../../../framework/event/whenChanged';
import { SoundId } from '../../../framework/sound/SoundId';
import { StringUtils } from '../../../framework/util/StringUtils';
import { Vopen } from '../../../framework/view/ViewMgr';
import { ExclusiveEquipHelper } from '../../../hero/equip/exclusive/ExclusiveEquipHelper';
import { HeroModel } from '../../../hero/HeroModel';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { FightNumChangeCom } from '../../../ui/power/FightNumChangeCom';
import type { BasePropItem } from '../../../ui/item/BasePropItem';
import { onPaper } from '../../../ui/kit/look';
import { SkyCrackCtrl } from '../SkyCrackCtrl';
import { SkyCrackHelp } from '../SkyCrackHelp';
import { SkyCrackModel } from '../SkyCrackModel';
import { starTips } from './addUpSkin';
import { SkyCrackAddUpBaseTabPan } from './SkyCrackAddUpBaseTabPan';

/**
 * The lowest Rare that is listed; a hero of 11 is left out, one of 12 is in.
 */
const LEAST_RARE = 12;
/**
 * Whose steps the star tip uses while no item is chosen.
 */
const FIRST_FORGE = 1;
const RESET = 1;
/** The tip only shows the item. */
const SHOWN = 3;
const POWER_Y = 420;

const itemPart = { is: 'BasePropItemBigWithName', midX: 0, top: 104 } as const;

const SkyCrackExclusiveAddUpTabPanSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  grpStars: starTips,
  itemNow: { ...itemPart, midX: -140, in: { full: { midX: 0 } } },
  imgLock: { is: 'Picture', midX: -140, top: 138, width: 46, height: 54, source: 'kit/lock', touchable: false },
  grpNext: {
    is: 'Group', midX: 70, top: 104, width: 260, height: 160, parts: {
      imgTo: { is: 'Picture', left: 40, top: 44, source: 'kit/becomes', scale: 1.3, touchable: false },
      itemNext: { ...itemPart, midX: 70, top: 0 },
    },
  },
  inset: {
    is: 'Inset', left: 0, right: 0, top: 274, height: 194, parts: {
      listAttr: { is: 'List', left: 10, right: 10, top: 8, rowClass: 'SkyCrackExclusiveAttrItem', reuse: false, column: {} },
      labChoose: { is: 'Label', ...onPaper.note, midX: 0, midY: 0, text: '请选择一件专武' },
    },
  },
  costs: { is: 'CostRows', midX: 0, top: 480 },
  btnUp: { is: 'GoldButton', midX: 0, top: 526 },
  head: { is: 'Heading', midX: 0, top: 618, text: '选择专武' },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 664, bottom: 0, foot: 'kit/slot', parts: {
      list: { is: 'List', rowClass: 'SkyCrackExclusiveEquipListItem', grid: { columns: 5, gap: 8, gapY: 12, pad: { left: 16, top: 8 } } },
    },
  },
  noItem: { is: 'EmptyNote', midY: 300, text: '至尊以上品阶的英雄才能加持专武' },
} satisfies Parts<'full'>;

/** The exclusive items have grades of their own in the sky crack: who may raise his, and what the next grade brings. */
export class SkyCrackExclusiveAddUpTabPan extends SkyCrackAddUpBaseTabPan<typeof SkyCrackExclusiveAddUpTabPanSkin> {
  static override skin: object = SkyCrackExclusiveAddUpTabPanSkin;
  protected override readonly lanAddTip = Lang.CRACK_ADDUPTIP_EXCLU;
  /**
   * The entry for the next grade, kept so that a tap on its icon can open its tip; undefined while
   * no hero is chosen.
   */
  private next: BagItemInfo | undefined;

  override onAdded(): void {
    super.onAdded();
    const { list, itemNow, itemNext } = this.ui, model = SkyCrackModel.ins();
    list.tapSound = SoundId.TAP;
    // Only posts the choice; the drawing follows from the observer of postExcluItem. A tap that
    // brings no item changes nothing.
    this.addTouchList<BagItemInfo>(list, ({ item: piece }) => piece && model.postExcluItem(piece));
    // The item is read at the time of the tap, so the handler need not be set again when the
    // choice changes.
    itemNow.setClickEvent(() => this.tip(model.excluItem));
    itemNext.setClickEvent(() => this.tip(this.next));
    this.observe(model.postExcluItem, this.showItem);
    this.observe(model.postMapInfo, this.showItem);
    this.observe(model.postExclusive, this.answered);
    this.observe(model.postResetExclusive, this.wasReset);
    this.observe(model.postHeroScoreChange, ({ oldScore, newScore }: { oldScore: number; newScore: number }) => {
      FightNumChangeCom.isShowNumChange(oldScore, newScore, POWER_Y);
    });
    // The list must be filled before its first row can be posted as the choice.
    this.showList();
    // The first one is chosen; without any there is only the frame.
    model.postExcluItem(list.rows.at(0));
  }

  override onRemoved(): void {
    super.onRemoved();
    // The choice is shared through the model and would otherwise outlive the tab.
    SkyCrackModel.ins().postExcluItem();
  }

  protected override upHandle(): void {
    const { excluItem } = SkyCrackModel.ins();
    // WearId is the id of the hero who wears the item, and the request names the hero, not the
    // item.
    if (excluItem) SkyCrackCtrl.ins().sendUpExclusive(Number(excluItem.WearId));
  }

  private showList() {
    const { list, noItem } = this.ui, gradeOf = ({ SkyExclusiveGrade }: HeroItemInfo) => SkyExclusiveGrade ?? 0;
    const itemNoOf = ({ HeroNo }: HeroItemInfo) => Conf.ExlusiveItems[HeroNo]?.ItemNo ?? 0;
    // Heroes without a configured item get the number 0 and drop out here, before their numbers
    // are used for sorting.
    const heroes = HeroModel.ins().heroes.filter((hero) => itemNoOf(hero) && hero.Rare >= LEAST_RARE);
    // Higher grades come first and equal ones go by item number; locked items, at -1, end up last.
    // Grades -1, 4 and 0 become 4, 0, -1.
    heroes.sort((a, b) => gradeOf(b) - gradeOf(a) || itemNoOf(a) - itemNoOf(b));
    list.rows.replaceAll(heroes.map((hero) => {
      return ExclusiveEquipHelper.bagInfo({ itemNo: itemNoOf(hero), grade: hero.SkyExclusiveGrade, heroId: hero.Id });
    }));
    noItem.visible = !heroes.length;
  }

  private showItem() {
    const { itemNow, grpNext, imgLock, btnUp, listAttr, labChoose } = this.ui, stars = this.showStars();
    // Without a choice WearId is undefined, Number gives NaN and the lookup finds no hero, so the
    // empty state below is shown.
    const { excluItem: piece } = SkyCrackModel.ins(), hero = HeroModel.ins().heroInfo[Number(piece?.WearId)];
    itemNow.visible = grpNext.visible = btnUp.visible = !!hero;
    labChoose.visible = !hero;
    imgLock.visible = false;
    // Cleared first, so that the tip of an earlier choice cannot open when nothing is chosen.
    this.next = undefined;
    if (piece && hero) return this.showStep(piece, hero, stars);
    this.setAddTips(stars, Conf.ExlusiveForge[FIRST_FORGE]);
    // No step is passed, so the cost falls to 0.
    this.updateCost2(0);
    listAttr.rows.replaceAll([]);
  }

  /** The item now and at its next grade, which may be the first one. */
  private showStep(piece: BagItemInfo, hero: HeroItemInfo, stars: number) {
    const { itemNow, itemNext, grpNext, imgLock, btnUp, listAttr } = this.ui, item = Conf.ExlusiveItems[hero.HeroNo]!;
    // A locked item stands at -1 and its next grade is 0, the activation; an item at 4 goes to 5.
    const isLocked = hero.SkyExclusiveGrade < 0, grade = isLocked ? 0 : hero.SkyExclusiveGrade + 1;
    // Being full means that the table has no entry for the next grade. A locked item needs an
    // entry at 0 too, or its button stays disabled.
    const steps = Conf.ExlusiveForge[item.ForgeId] ?? {}, isFull = !steps[grade];
    const next = (this.next = ExclusiveEquipHelper.bagInfo({ itemNo: piece.ItemNo, grade, heroId: hero.Id }));
    // The tip of the item reads both.
    HeroModel.ins().currentHeroId = hero.Id;
    // Marks the very object that the model holds, so the tip opened from excluItem carries the
    // flag as well.
    Object.assign(piece, { isSkyCrack: true });
    showGrade(itemNow, piece);
    showGrade(itemNext, next);
    imgLock.visible = isLocked;
    // A locked item opens no tip.
    itemNow.touchable = !isLocked;
    grpNext.visible = !isFull;
    // In the state 'full' the skin moves the item to the middle, since the next one beside it is
    // hidden.
    this.state = isFull ? 'full' : '';
    btnUp.enabled = !isFull;
    btnUp.label = isFull ? Lang.CRACK_ADDUP_BTN3 : isLocked ? Lang.CRACK_ADDUP_BTN2 : Lang.CRACK_ADDUP_BTN1;
    this.setAddTips(stars, steps);
    // Activation is priced by the item's own SkyCost, a raise by the step that leads to the next
    // grade. At the top there is no step and the cost is 0.
    this.updateCost2(isLocked ? -1 : grade, isLocked ? item : steps[grade]);
    const now = isLocked ? [] : attrsOf(piece);
    // A locked item has no attributes yet, so all of them come from grade 0. A full one is
    // compared with itself and shows no growth.
    listAttr.rows.replaceAll(SkyCrackHelp.combineAttr(now, isFull ? now : attrsOf(next)));
  }

  private celebrate() {
    const { listAttr } = this.ui;
    listAttr.rows.items.forEach((_, i) => {
      const row = listAttr.rowAt(i);
      // A row may not be built or may be off the stage, and is then passed over.
      if (row?.stage) playOnce(row, { dbName: 'tianmingshengji', x: row.width / 2, y: row.height / 2 });
    });
  }

  /** Another item may be chosen by now. */
  private answered() {
    const { rows } = this.ui.list, heroes = HeroModel.ins();
    // The rows still hold the grades they were built with. A row with Streng 4 whose hero now has
    // 5 shows that the new properties have arrived.
    const isRaised = () => rows.items.some(({ WearId, Streng }) => heroes.heroInfo[Number(WearId)]?.SkyExclusiveGrade !== Streng);
    // The answer alone does not prove that the heroes are up to date, so the rebuild depends on
    // the comparison and on HERO_PROP_CHANGE.
    whenChanged(this, isRaised, heroes.on('HERO_PROP_CHANGE'), () => this.raised());
  }

  /** Only a rise is celebrated, not that the item was activated. */
  private raised() {
    // The old choice is taken before the list is rebuilt, because its Streng is the grade to
    // compare with.
    const model = SkyCrackModel.ins(), { excluItem: before } = model;
    this.showList();
    if (!before) return;
    // The rebuilt list holds new entries, so the same item is found by its wearer.
    const now = this.ui.list.rows.items.find(({ WearId }) => WearId === before.WearId);
    model.postExcluItem(now);
    // From 4 to 5 is celebrated, from -1 to 0 is not. Posting the choice has just replaced the
    // attribute rows, so the animation waits for the next frame.
    if (now && before.Streng! >= 0 && now.Streng !== before.Streng) frames.nextFrame(() => this.celebrate());
  }

  private wasReset({ reset_type }: { reset_type: number }) {
    // An answer that only previews the refund changes no grade.
    if (reset_type !== RESET) return;
    // With the choice gone, raised rebuilds the list and stops there, so the drop in grade is not
    // celebrated.
    SkyCrackModel.ins().postExcluItem();
    this.answered();
  }

  private tip(piece: BagItemInfo | undefined) {
    if (piece) Vopen('TipExclusiveEqu', piece, SHOWN);
  }
}

/**
 * An item without a known grade counts as grade 0, and a missing result becomes an empty list.
 */
const attrsOf = ({ ItemNo, Streng = 0 }: BagItemInfo) => ExclusiveEquipHelper.getEquAttr(ItemNo, Streng) ?? [];

/** An item with its grade; without one it still sleeps. */
function showGrade(icon: BasePropItem, piece: BagItemInfo) {
  const { Streng = 0 } = piece;
  // A grade of -1 is drawn as 0, but the number below is set only from 0 up.
  icon.data = ExclusiveEquipHelper.iconOf({ ...piece, Streng: Math.max(0, Streng) });
  if (Streng >= 0) icon.setPropNum(StringUtils.format(Lang.LV3, Streng));
}
