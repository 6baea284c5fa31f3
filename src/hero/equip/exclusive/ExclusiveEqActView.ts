/*
 * Shows a hero's exclusive item with what its next step brings and costs, and sends the request
 * for that step. Opening sets the piece and the mode, fills the choice of copies and then draws.
 * That choice lives in ExclusiveEquModel, where the cost rows and the picker share it. Answers
 * come back as model events: an activation ends the window, while a raised level moves it on to
 * the next step until no costs are left.
 */
import { delayFrame } from '../../../framework/event/marks';
import { whenChanged } from '../../../framework/event/whenChanged';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { AttrUtil } from '../../../records/AttrUtil';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { HeroConfigsHelper } from '../../../records/HeroConfigsHelper';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { AttrSteps } from '../../../ui/attr/AttrSteps';
import type { AttrStep } from '../../../ui/attr/AttrStepRow';
import { Toast } from '../../../ui/toast/Toast';
import { HeroCtrl } from '../../HeroCtrl';
import { HeroModel } from '../../HeroModel';
import { ExclusiveEqActViewSkin } from './ExclusiveEqActViewSkin';
import { ExclusiveEquCtrl } from './ExclusiveEquCtrl';
import { type ExclusiveCost, ExclusiveEquipHelper } from './ExclusiveEquipHelper';
import { ExclusiveEquModel } from './ExclusiveEquModel';

/**
 * The status for activation; with any other value the window strengthens.
 */
const ACTIVATE = 1;
/**
 * How far showNext goes back in the skill texts to find the one that the reached level has
 * fulfilled.
 */
const GREAT_STEP = 10;
/** Room for the button. */
const BELOW = 130;
const attrsAt = ({ ItemNo }: BagItemInfo, level: number) => AttrUtil.getEquipAttrs(ItemNo, level);

/** Activates the exclusive item of a hero, and strengthens it level by level. */
export class ExclusiveEqActView extends BaseWin<typeof ExclusiveEqActViewSkin> {
  static override skin: object = ExclusiveEqActViewSkin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  /**
   * The item as it was when last shown. It is not updated in place, so rose and reread can compare
   * its level with the model's.
   */
  private piece!: BagItemInfo;
  private isActivating = false;

  override initUI(): void {
    super.initUI();
    const { groupBg, body, btnDo, listCost } = this.ui;
    const model = ExclusiveEquModel.ins();
    groupBg.endBelow(body, BELOW);
    this.addTouchEvent(btnDo, this.doFunc);
    this.addTouchList(listCost, ({ item }) => this.redenerClickFunc(item));
    this.observe(model.postActive, this.activated);
    this.observe(model.postUpGrade, this.rose);
    this.observe(model.postChangeSelectDatas, this.refreshView);
    this.observe(model.postExclusiveEquAll, this.reread);
  }

  override open(piece: BagItemInfo, status: number): void {
    super.open();
    this.piece = piece;
    this.isActivating = status === ACTIVATE;
    this.state = this.isActivating ? 'active' : 'upGrade';
    this.setImgTitle(this.isActivating ? 'img_biaoti_zwjh_ysz_png' : 'img_biaoti_qh_ysz_png');
    // Has to come before refreshView, because the cost rows count the shared choice as they are
    // drawn: a copy put in later would still show as 0/1.
    this.putInFirst();
    this.refreshView();
  }

  override close(): void {
    super.close();
    // The choice belongs to the model and would otherwise outlive the window.
    ExclusiveEquModel.ins().sellectHeroArr = [];
  }

  /**
   * Found through the piece's wearer at each use, so it turns undefined once that hero is gone.
   */
  private get hero(): HeroItemInfo | undefined {
    return HeroModel.ins().heroInfo[Number(this.piece.WearId)];
  }

  private get level(): number {
    return this.piece.Streng ?? 0;
  }

  /**
   * An empty list at strengthening means the top level, which showNext takes as the sign to
   * finish.
   */
  private get costs(): ExclusiveCost[] {
    const { HeroNo = 0 } = this.hero ?? {};
    if (this.isActivating) return ExclusiveEquipHelper.getActive(HeroNo);
    return ExclusiveEquipHelper.getCostInfo(this.piece.ItemNo, this.level, HeroNo);
  }

  private candidates({ rare = 0 }: ExclusiveCost): HeroItemInfo[] {
    return this.hero ? ExclusiveEquipHelper.getCanCostHero(this.hero, rare) : [];
  }

  /** Who is used up is chosen beforehand; nobody is left of the last choice. */
  private putInFirst() {
    ExclusiveEquModel.ins().sellectHeroArr = [];
    // Costs paid in items need no choice and are skipped. If a cost finds no candidate at all,
    // filling stops and its row shows what is short.
    for (const cost of this.costs) {
      if (cost.Type !== 'hero') continue;
      const candidates = this.candidates(cost);
      if (!candidates.length) return;
      ExclusiveEquipHelper.putInSelletHero(candidates, cost.num);
    }
  }

  private refreshView() {
    const { itemNow, itemNext, listAttr, listSkill, listCost, btnDo } = this.ui;
    const { piece, isActivating, hero } = this;
    const words = isActivating ? Conf.ExlusiveItems[hero?.HeroNo ?? 0]?.ActiveSkillDes
      : ExclusiveEquipHelper.getSkillInfo(piece.ItemNo, this.level)?.NextSkill;
    itemNow.data = ExclusiveEquipHelper.iconOf(piece);
    // The next item is a copy one level higher, so the piece itself keeps its level.
    itemNext.data = isActivating ? null : ExclusiveEquipHelper.iconOf(this.pieceAt(this.level + 1));
    listAttr.rows.replaceAll(this.setAttr());
    listSkill.rows.replaceAll(words ? [{ des: words, active: false, rare: 6 }] : []);
    listCost.rows.replaceAll(this.costs);
    btnDo.red = ExclusiveEquModel.ins().getIsRed(hero);
  }

  private setAttr(): AttrStep[] {
    const { piece, level } = this;
    // At level 4 this sets the values of 4 against those of 5; an activation has no second column.
    return AttrSteps.of(attrsAt(piece, level), this.isActivating ? undefined : attrsAt(piece, level + 1));
  }

  private pieceAt(Streng: number): BagItemInfo {
    return { ...this.piece, Streng };
  }

  private doFunc() {
    const { piece, hero, level } = this;
    if (!hero) return this.closeSelf();
    if (this.isActivating) return ExclusiveEquCtrl.ins().sendActivexExlusiveEquip(hero.Id);
    const limit = ExclusiveEquipHelper.getUpGradeLimit(hero.HeroNo, level);
    // A hero below the rank that this level asks for gets a hint that names the rank, and nothing
    // is sent.
    if (limit > hero.Rare) {
      return Toast.popTip(Lang.EXCLUSIVE_LIMIT_TIP + HeroConfigsHelper.getRareName(limit) + Lang.EXCLUSIVE_LIMIT_TIP3);
    }
    // Fixed before the confirmation, so the heroes asked about are the very ones that are sent.
    const ids = ExclusiveEquModel.ins().sellectHeroArr.map(({ Id }) => Id);
    // Runs only after sendHeroCanDel has agreed, which may be later. If the window has closed or
    // moved on to another piece by then, nothing is sent, as the ids were meant for the old step.
    const go = () => this.stage && this.piece === piece && ExclusiveEquCtrl.ins().sendExlusiveEquipUpMsg(hero.Id, ids);
    HeroCtrl.ins().sendHeroCanDel(ids, true, go);
  }

  private redenerClickFunc(cost: ExclusiveCost) {
    if (cost.Type !== 'hero') return;
    const model = ExclusiveEquModel.ins();
    // A copy of the list, so that leaving the picker without saving can restore the choice as it
    // was.
    const before = [...model.sellectHeroArr];
    Vopen('ExclusiveEqPutInView', this.candidates(cost), before, cost.num, (isSaved, chosen) => {
      if (isSaved) model.postChangeSelectDatas(chosen as HeroItemInfo[]);
      else model.postresertSelectData(before);
    });
  }

  private activated(heroId: number) {
    const { piece } = this;
    // The event names the hero it concerns; answers for others are ignored.
    if (heroId !== this.hero?.Id) return;
    const { ActiveSkillDes } = Conf.ExlusiveItems[this.hero.HeroNo] ?? {};
    // Compared with an empty set, so that everything the item gives counts as gained.
    Vopen('ExclusiveEquUpGradeSucView', [ExclusiveEquipHelper.iconOf(piece)], ActiveSkillDes, AttrSteps.of({}, attrsAt(piece, this.level)));
    this.closeSelf();
  }

  private rose(heroId: number) {
    if (heroId !== this.hero?.Id) return;
    const { piece } = this, model = ExclusiveEquModel.ins(), heroes = HeroModel.ins(), eaten = model.sellectHeroArr;
    // Moving on needs both changes: the new level, and the used copies gone from the heroes. With
    // only the first, putInFirst could choose a copy that has just been used up. The list is kept
    // in eaten because the choice is replaced later.
    const isHigher = () => model.getExclusive(heroId)?.Streng !== piece.Streng && !eaten.some(({ Id }) => heroes.heroInfo[Id]);
    whenChanged(this, isHigher, heroes.on('HERO_PROP_CHANGE', 'HERO_DEL_BAKC'), () => this.showNext(piece));
  }

  private showNext(before: BagItemInfo) {
    // From here on hero, level and costs refer to the raised piece, so this precedes the new
    // choice of copies.
    this.piece = ExclusiveEquModel.ins().getExclusive(Number(before.WearId)) ?? before;
    this.putInFirst();
    const { piece, level } = this, texts = Conf.ExlusiveSkillDesc[piece.ItemNo];
    // Only levels with an entry of their own are celebrated. Reaching 10 compares the values of 9
    // and 10 and shows the NextSkill of entry 0, the text that was promised until now.
    if (texts?.[level]) {
      const steps = AttrSteps.of(attrsAt(piece, level - 1), attrsAt(piece, level));
      Vopen('ExclusiveEquUpGradeSucView', [ExclusiveEquipHelper.iconOf(before), ExclusiveEquipHelper.iconOf(piece)], texts[level - GREAT_STEP]?.NextSkill, steps);
    }
    if (this.costs.length) this.refreshView();
    else this.finish();
  }

  /**
   * Put off by a frame, so showNext has ended before the window closes.
   */
  @delayFrame(1)
  private finish(): void {
    Toast.popTip(Lang.EXCLUSIVE_LIMIT_TIP4);
    this.closeSelf();
  }

  /** The server has told what is true. */
  private reread() {
    const piece = ExclusiveEquModel.ins().getExclusive(Number(this.piece.WearId));
    // Closes if the window no longer fits: an item exists though it offers activation, none exists
    // though it strengthens, or the level differs, as when it shows 0 and the model says 1. If all
    // agrees it stays open.
    if (!piece !== this.isActivating || (piece && piece.Streng !== this.piece.Streng)) this.closeSelf();
  }
}
