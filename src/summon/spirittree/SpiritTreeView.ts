/*
 * Runs the tree tab: it draws grade, stage, power, places and costs from the model's treeInfo, and
 * raises the tree while the button is held. onAdded subscribes to the model and asks the server
 * for news; the answers come back through refresh and grown, which redraw the tab. A held button
 * calls upGarde again and again, and upSuccess links the two sides: upGarde clears it when it
 * tries a rise, and refresh sets it once the grade has gone up by one. The model's sellPos, shared
 * with the other spirit windows, limits which places are redrawn.
 */
import type { elf_trees } from '../../../build/types/messages';
import { ATTACK } from '../../battle/sim/fightTypes';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { GuideModel } from '../../main/guide/GuideModel';
import { firstShort } from '../../ui/cost/firstShort';
import { FightNumChangeCom } from '../../ui/power/FightNumChangeCom';
import { pressAndHold } from '../../ui/kit/pressAndHold';
import { SpiritHelper } from '../spirit/SpiritHelper';
import { SpiritModel } from '../spirit/SpiritModel';
import { SpiritAdjustView } from './SpiritAdjustView';
import { SpiritBagView } from './SpiritBagView';
import { SpiritTreeBreakSucView } from './SpiritTreeBreakSucView';
import { SpiritTreeCtrl } from './SpiritTreeCtrl';
import { SpiritTreeHelper } from './SpiritTreeHelper';
import { SpiritTreeModel, TREE } from './SpiritTreeModel';
import { SpiritTreeSkin } from './SpiritTreeSkin';
import { SpiritTreeUpRareView } from './SpiritTreeUpRareView';

/**
 * Compared with the window that a guide step names, so this is not the name of this class.
 */
const WINDOW = 'SpiritMainView';
const GROWN = 104;
const POWER_Y = 300;

/** The spirit tree: it lifts all heroes, and the spirits on it fight along. */
export class SpiritTreeView extends BaseTabPane<typeof SpiritTreeSkin> {
  static override skin: object = SpiritTreeSkin;
  /**
   * Undefined until the first refresh, so that the grade loaded first does not count as a rise.
   */
  private nowGarde: number | undefined;
  private nowRare = 0;
  /**
   * The tree's score at the last refresh, from which the next change of power is shown.
   */
  private treeFightNum = 0;
  private isCanUpgrade = false;
  /** The last rise went through. While the button is held, the next one waits for it. */
  private upSuccess = true;
  /**
   * True while the finger is on the button; only then does upGarde wait for an answer.
   */
  private isClickGradeBtn = false;
  private back: BaseUIEntity | null = null;

  override onAdded(): void {
    const { btnRare, btnSpirit, btnBag, panel, labGradeTip, labRareTip, labAttr, labCost } = this.ui, { btnUp } = this.ui;
    const model = SpiritTreeModel.ins();
    labGradeTip.text = Lang.SPIRIT_TREE_GRADE;
    labRareTip.text = Lang.SPIRIT_TREE_STAGE;
    labAttr.text = Lang.MAGIC_HERO_ATTR;
    labCost.text = Lang.HERO_STRENT_NEED;
    panel.visible = !!model.treeInfo;
    // The tab can be added again, so what an earlier stay left behind is reset.
    this.nowGarde = undefined;
    this.upSuccess = true;
    this.isClickGradeBtn = false;
    this.back = createDB({ dbName: 'cwpy_beijing', loopTime: 0 }, 0, 0, this.ui.grpBack);
    this.addTouchEvent(btnRare, () => Vopen(SpiritTreeUpRareView, this.nowRare));
    this.addTouchEvent(btnBag, () => Vopen(SpiritBagView));
    this.addTouchEvent(btnSpirit, () => {
      model.sellPos = undefined;
      Vopen(SpiritAdjustView, TREE, ATTACK, 1);
    });
    // Each press starts afresh. If upSuccess were not set here, a refused rise would be waited for
    // on every later press, and nothing would be sent again.
    this.addEUIEvent(btnUp, 'down', () => (this.isClickGradeBtn = this.upSuccess = true));
    for (const end of ['up', 'upOutside', 'lost'] as const) this.addEUIEvent(btnUp, end, () => (this.isClickGradeBtn = false));
    pressAndHold(btnUp, () => this.upGarde(), () => this.isCanUpgrade && GuideModel.ins().stepConf?.sence !== WINDOW);
    this.observe(model.postTreeInfoBack, this.refresh);
    this.observe(model.postListenTreeBack, this.grown);
    this.observe(model.postGetPresetInfo, this.showPlaces);
    for (const news of [model.postChangeBattle, model.postTreeSpUp, model.postUsePreset]) this.observe(news, this.changed);
    this.observeRedPoint(model.postSpirtCanUpInBag, btnBag);
    this.observeRedPoint(model.postTreeRed, btnUp);
    // Money and wood come and go while the tab is open.
    this.observe(model.postTreeRed, this.showUpgrade);
    // Draws what the model already knows; the answers to the two requests below bring it up to
    // date.
    this.showPlaces();
    SpiritTreeCtrl.ins().sendTreeInfo();
    SpiritTreeCtrl.ins().sendGetPreset(TREE, ATTACK);
  }

  override onRemoved(): void {
    super.onRemoved();
    // The model outlives the tab. A sellPos left in it would keep the other three places from
    // being redrawn next time.
    SpiritTreeModel.ins().sellPos = undefined;
    this.back?.release();
    this.back = null;
  }

  /**
   * Redraws at once from the treeInfo at hand, then asks for a new one, whose arrival runs
   * refresh.
   */
  private changed() {
    this.showPlaces();
    SpiritTreeCtrl.ins().sendTreeInfo();
  }

  /** The server tells by itself that the tree has grown, or who stands on it now. */
  private grown(score: number) {
    // Must come before refresh, which overwrites treeFightNum with the new score.
    FightNumChangeCom.isShowNumChange(this.treeFightNum, score, POWER_Y);
    // Cleared before refresh, so that all four places are redrawn.
    SpiritTreeModel.ins().sellPos = undefined;
    const before = this.nowGarde;
    this.refresh();
    // Looks for the grade just left among the stage bounds. With a bound at 10, the rise to 11
    // finds it and opens the window; the rise to 10 does not.
    const { nowGarde = 0 } = this, passed = Conf.ElfTreesBase.TreeRareToGrade.indexOf(nowGarde - 1);
    if (before === undefined || before === nowGarde || passed < 0) return;
    // Ends the rises of this hold: upGarde now waits for an answer that is not coming, until the
    // button is pressed anew.
    this.upSuccess = false;
    Vopen(SpiritTreeBreakSucView, passed + 1);
  }

  private refresh() {
    const { treeInfo } = SpiritTreeModel.ins(), { panel, labPower, labGrade, labRare } = this.ui;
    if (!treeInfo) return;
    const { trees_grade: grade = 0, trees_score = 0, elf_attr = 0 } = treeInfo;
    const { grade: last, rare } = SpiritHelper.getRareInfo(grade);
    panel.visible = true;
    this.treeFightNum = trees_score;
    this.nowRare = rare;
    labPower.text = CommonUtils.transNum(elf_attr);
    labGrade.text = `${grade}/${last}`;
    labRare.text = StringUtils.format(Lang.CIRCLE_RANK2, rare);
    this.showPlaces();
    // Only a step of exactly one counts, so the first load or a jump such as 4 to 7 plays no
    // effect.
    const hasGrown = this.nowGarde !== undefined && grade === this.nowGarde + 1;
    // Has to precede showUpgrade, which may take it back when no further rise is possible.
    if (hasGrown) this.upSuccess = true;
    this.nowGarde = grade;
    this.showUpgrade();
    if (!hasGrown) return;
    SpiritModel.ins().dispatch('PLAY_TREE_ATTR_EFF');
    SoundMgr.ins().stopEffect();
    SoundMgr.ins().playSoundById(GROWN);
  }

  /** While the player changes a place, the others stay as they are. */
  private showPlaces() {
    const { treeInfo, sellPos } = SpiritTreeModel.ins(), { item1, item2, item3, item4 } = this.ui;
    if (!treeInfo) return;
    const plots = SpiritHelper.treePlotInfos(treeInfo.elf_pos_info as elf_trees.Place[]);
    [item1, item2, item3, item4].forEach((item, i) => {
      // sellPos counts places from 1, the array from 0: with sellPos 2 only item2 is redrawn.
      // Without it all are.
      if (!sellPos || sellPos === i + 1) item.data = plots[i]!;
    });
  }

  private showUpgrade() {
    const { treeInfo } = SpiritTreeModel.ins(), { list, imgFull, grpUp, listCost, btnUp } = this.ui;
    if (!treeInfo) return;
    const { TreeRareToGrade: bounds, MaxTreesGrade } = Conf.ElfTreesBase, { trees_grade: grade = 0 } = treeInfo;
    // The last bound is left out, as no stage follows it. At any other bound the button speaks of
    // a new stage.
    const isFull = grade >= MaxTreesGrade, isBound = bounds.slice(0, -1).includes(grade);
    this.isCanUpgrade = !isFull && SpiritTreeModel.ins().isCanUpGarde();
    if (!this.isCanUpgrade) this.upSuccess = false;
    btnUp.label = isBound ? Lang.SPIRIT_TREE_BTN_UP_STAGE : Lang.SPIRIT_TREE_BTN_UP_GRADE;
    list.rows.replaceAll(isFull ? SpiritTreeHelper.getHeroAttrs(grade) : SpiritTreeHelper.getNextHeroAttrs(grade));
    imgFull.visible = isFull;
    grpUp.visible = !isFull;
    // The cost shown is that of the next grade; at the top, or where the helper has none, the list
    // is emptied.
    listCost.rows.replaceAll(isFull ? [] : (SpiritHelper.getTreeUpCost(grade + 1) ?? []));
  }

  /** One more grade; false where none can follow now. */
  private upGarde(): boolean {
    // The last one is still on its way.
    if (this.isClickGradeBtn && !this.upSuccess && this.isCanUpgrade) return true;
    const { trees_grade = 0 } = SpiritTreeModel.ins().treeInfo ?? {};
    const isShort = !!firstShort(SpiritTreeHelper.getUpCosts(trees_grade + 1));
    // Cleared before the request goes out. It stays false after a refusal, which is why one hold
    // does not repeat a refused request.
    this.upSuccess = false;
    if (!isShort) SpiritTreeCtrl.ins().sendUpTreeGrade();
    return !isShort;
  }
}
