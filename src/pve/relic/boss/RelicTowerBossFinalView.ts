/*
 * Shows the final boss at the difficulty the player picks, starts the fight against him and lays
 * out the boxes that his stars open. `open` fills the list and chooses its first row; each choice
 * goes through `choose` to `showBoss`, which redraws the panel and sets the difficulty that the
 * buttons use. Stars, beaten difficulties and taken boxes live in `RelicModel`, and its news
 * redraws the parts concerned. Views and boxes are made once and then reused.
 */
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { ATTACK } from '../../../battle/sim/fightTypes';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { Lang } from '../../../framework/config/Lang';
import { feature } from '../../../framework/event/features';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { PathUtil } from '../../../framework/util/PathUtil';
import { showTimeLeft } from '../../../framework/util/showTimeLeft';
import { StringUtils } from '../../../framework/util/StringUtils';
import { Span } from '../../../framework/util/timeStyles';
import { ActivateUtils } from '../../../framework/view/ActivateUtils';
import { BaseWin } from '../../../framework/view/BaseWin';
import { StageUtils } from '../../../framework/view/StageUtils';
import { Vopen } from '../../../framework/view/ViewMgr';
import { Func } from '../../../gate/Func';
import { RelicHelp } from '../RelicHelp';
import { RelicModel } from '../RelicModel';
import { difficultyOf, type FinalBoss } from './difficulties';
import { RelicTowerFinalViewSkin } from './RelicTowerFinalViewSkin';
import { RlicTowerBoxView, type StarBox } from './RlicTowerBoxView';

/**
 * The same number starts the fight, is handed to `returnFightView` and opens the magic ware
 * window, so the three must stay equal.
 */
const FIGHT = 138;
const RULES = 275;
/** The figure before its scale. */
const SIZE = 0.9;
/** Lower screens have a lower panel. */
const LOW_SCREEN = 1300;
/**
 * Heights of the lower panel: a root height of 1300 still gets 424, while 1301 gets 524.
 */
const LOW = 424;
const HIGH = 524;

/** The boss behind the last guard of the relic tower, at three difficulties, and what his stars open. */
export class RelicTowerBossFinalView extends BaseWin<typeof RelicTowerFinalViewSkin> {
  static override skin: object = RelicTowerFinalViewSkin;
  override titNameSource = 'img_biaoti_sxmw_ysz_png';
  /**
   * Undefined while the list is empty; the lower panel is hidden then.
   */
  private curData: FinalBoss | undefined;
  /**
   * Follows the chosen boss from `showBoss` on. The tap handlers read it when the tap comes, so
   * fight and records match the current choice.
   */
  private diff = 3;
  private figure: BaseUIEntity | null = null;
  /**
   * Indexed like `getCurReward()`, so a box keeps its place in the array between redraws.
   */
  private readonly boxes: RlicTowerBoxView[] = [];

  override initUI(): void {
    super.initUI();
    this.setBtnHelp(RULES);
    const { bossList, tabBar, btnBattle, recBtn, imgBuffCnt, itemGp, btnExWeapons, downGp } = this.ui, model = RelicModel.ins();
    downGp.height = StageUtils.ins().uiRootHeight <= LOW_SCREEN ? LOW : HIGH;
    this.addTouchList(bossList, ({ item }) => this.choose(item));
    this.addEUIEvent(tabBar, 'selected', () => this.turn());
    this.addTouchEvent(btnBattle, () => FightCtrl.ins().openFight(FIGHT, this.diff));
    this.addTouchEvent(recBtn, () => Vopen('RelicBossRecordsChallengeView', this.diff, true));
    this.addTouchEvent(imgBuffCnt, () => Vopen('RelicBuffCntDescView'));
    this.addTouchEvent(itemGp, () => Vopen('MagicWareBattleAdjustView', FIGHT, ATTACK, true, true));
    this.addTouchEvent(btnExWeapons, () => Vopen('RelicTowerExRecomView'));
    // A victory changes the badge and button of the boss as well as the star count, so both halves
    // are redrawn.
    this.observe(model.BossPass, () => {
      this.showBoss();
      this.showBoxes();
    });
    for (const news of [model.setBossReward, model.postMapUpdate]) this.observe(news, this.showBoxes);
  }

  override open(): void {
    super.open();
    const { imgBg, bossList, labBuff, tabBar } = this.ui, model = RelicModel.ins(), { uiInfo } = model;
    FightCtrl.ins().returnFightView(FIGHT);
    imgBg.source = `ui2/bg/relic_tower${RelicHelp.parseScore2Arena(uiInfo?.init_degree ?? 0)}.jpg`;
    // Without a boss for the current area the list is empty, and `choose` below gets undefined.
    bossList.rows.replaceAll(model.getCurBossCnf()?.Difficulty ?? []);
    labBuff.text = `${uiInfo?.buff_cnt ?? 0}`;
    tabBar.rows.replaceAll(Lang.EXPEDITION_ARENA_TAB);
    tabBar.selectedIndex = 0;
    // Called directly, so the right pane shows without relying on the tab bar to report an index
    // set by code.
    this.turn();
    this.choose(bossList.rows.items[0]);
    this.showBoxes();
    this.countDown();
  }

  private countDown() {
    const { left_time } = RelicModel.ins().uiInfo ?? {};
    // A missing `left_time` and one of 0 both start no countdown.
    if (left_time) showTimeLeft(this.ui.timeLb, left_time, { words: Lang.RELIC_FINAL2, style: Span.NEAREST_HOUR_OR_CLOCK });
  }

  /**
   * The first tab, index 0, shows the stars to win; any other index shows the tags and skills in
   * the same place.
   */
  private turn() {
    const { tabBar, gpNopass, comSkill } = this.ui;
    gpNopass.visible = !tabBar.selectedIndex;
    comSkill.visible = !!tabBar.selectedIndex;
  }

  private choose(boss: FinalBoss | undefined) {
    this.curData = boss;
    // The row is found by identity, so `boss` has to be the very object that the list holds.
    if (boss) this.ui.bossList.selectedIndex = this.ui.bossList.rows.indexOf(boss);
    this.showBoss();
  }

  private showBoss() {
    const { curData: boss, ui } = this;
    // Comes before the early return, so the helper also learns that no boss is chosen.
    RelicHelp.setCurData(boss);
    ui.downGp.visible = !!boss;
    if (!boss) return;
    const { no, label } = difficultyOf(boss.StarCnt), name = Lang.LEGION_BOSS_TIP44[no] ?? '';
    const isPassed = RelicModel.ins().bossdiff.includes(no);
    this.diff = no;
    // The row objects stay the same when a boss falls, but the items read `bossdiff` as they draw,
    // so the list has to be told to draw them again.
    ui.bossList.rows.touched();
    ui.imgHard.source = label;
    ui.imgPass.visible = isPassed;
    ui.btnBattle.visible = !isPassed;
    ui.descLb.text = StringUtils.format(Lang.RELIC_FINAL1, name);
    ui.nameLb.text = boss.Name;
    ui.labFight.text = CommonUtils.transNum(boss.RecommendScore);
    ui.grpStars.value = boss.StarCnt;
    ui.comSkill.setBossId(boss, 2);
    // A beaten boss needs no preparation, so his magic wares are hidden even where the feature is
    // open.
    this.showMagic(boss, !isPassed && ActivateUtils.checkIsOpen(Func.MAGIC_WARES));
    this.showFigure(boss);
  }

  private showMagic({ MagicNoList }: FinalBoss, isShown: boolean) {
    const { magicGp, itemGp, imgMagic, imgRecom } = this.ui;
    magicGp.visible = itemGp.visible = isShown;
    if (!isShown) return;
    // Has to run before `getRecomList`, which is read from the same helper on the next line.
    RelicHelp.setRecomData(MagicNoList);
    // If the feature or its lookup is absent, or the ware is unknown, both pictures are emptied
    // instead of keeping those of the previous boss.
    const ware = feature<any>('MagicModel')?.getMagicInfoById?.(RelicHelp.getRecomList()[0]);
    imgMagic.source = imgRecom.source = ware ? PathUtil.getIconPath(ware.ItemNo) : null;
  }

  private showFigure({ icon, Pos: { x, y } }: FinalBoss) {
    const dbName = `${icon}lihui`;
    // The figure is created once. Later bosses swap its animation only if the name differs, but
    // the position is set either way, as two difficulties may share a figure and not its place.
    if (!this.figure) this.figure = createDB(dbName, x, y, this.ui.grpFigure, SIZE, SIZE);
    else if (this.figure.dbName !== dbName) this.figure.refresh(dbName);
    Object.assign(this.figure, { x, y });
  }

  private showBoxes() {
    const { starBar, starLb, downGp } = this.ui, model = RelicModel.ins(), { star, starReward } = model;
    // The bar is stretched between two margins, so the layout must be settled before its x and
    // width are read below. With x 118, width 500 and max 5, a box for 3 stars is centred at 118 +
    // 300 = 418; being 88 wide, its left is 374.
    downGp.settle();
    starBar.value = star;
    starLb.text = `${star}`;
    model.getCurReward().forEach(({ StarCnt: no }, index) => {
      // Taken is tested first, because a taken box also has enough stars. With 3 stars and box 1
      // taken, box 1 gets state 1 (taken), box 3 gets 3 (ready) and box 5 gets 2 (closed).
      const state = starReward.includes(no) ? 1 : no <= star ? 3 : 2, data: StarBox = { index, state, no, integral: no };
      const box = (this.boxes[index] ??= downGp.add(new RlicTowerBoxView()));
      Object.assign(box, { data, top: 12 });
      // Each stands over its stars.
      box.left = starBar.x + (starBar.width * no) / starBar.max - box.width / 2;
    });
  }
}
