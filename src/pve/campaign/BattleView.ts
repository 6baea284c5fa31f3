/*
 * Shows the campaign's main screen and keeps it in step with BattleModel. On CAMPAIGN_CHANGE,
 * showFight fills the bar with the fight button, and showWay renews the banner, the chapter's name
 * and the map. showWay skips its work while the screen is hidden, and broughtBack makes up for it.
 * shownLevel remembers what the map showed last, which tells a step forward from a fresh placing.
 */
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseEuiView } from '../../framework/view/BaseEuiView';
import { layers } from '../../framework/view/layers';
import { Vopen } from '../../framework/view/ViewMgr';
import { arriveNow } from '../../ui/kit/arriveNow';
import { BattleChapterItem, MapRefresh } from './BattleChapterItem';
import { ALL_WON } from './BattleConst';
import { BattleCtrl } from './BattleCtrl';
import { BattleModel } from './BattleModel';
import { BattleSkin } from './BattleSkin';
import { CampaignHelper, type LevelInfo } from './CampaignHelper';
import { CustomRewardItem } from './CustomRewardItem';

const MUSIC = 2;

/** The campaign: the map of the chapter, and the way to the next fight. */
export class BattleView extends BaseEuiView<typeof BattleSkin> {
  static override skin: object = BattleSkin;
  static override readonly openLevel = 1;
  static override readonly navMask = 9;
  override bgSoundId = MUSIC;
  private readonly map = new BattleChapterItem(() => arriveNow(this.ui.plate), this);
  private readonly reward = new CustomRewardItem();
  /** Where the map shows the player. */
  private shownLevel: LevelInfo | undefined;

  constructor() {
    super(layers.UI_MAIN);
  }

  override initUI(): void {
    super.initUI();
    const { grpMap, grpReward, field, btnFight, btnHook, grpCoins } = this.ui, model = BattleModel.ins();
    grpMap.add(this.map);
    grpReward.add(this.reward);
    // The field gets the hook's button as its purse and a group outside itself for the coins, so
    // that they can fly beyond its own area.
    Object.assign(field, { purse: btnHook, grpCoins });
    this.addTouchEvent(btnFight, () => BattleCtrl.ins().openMainFight());
    this.addTouchEvent(btnHook, () => Vopen('FastHookView'));
    this.observeRedPoint(model.postHook, btnHook);
    this.refreshOn(this.showFight, ...model.on('CAMPAIGN_CHANGE'));
    this.refreshOn(this.showWay, ...model.on('CAMPAIGN_CHANGE'));
  }

  override open(): void {
    super.open();
    // Each opening starts the rhythm of the banner's words from the beginning.
    this.reward.updateTips();
  }

  /** What was won behind another window is shown when the player comes back. */
  override broughtBack(): void {
    this.showWay();
  }

  private showWay() {
    // Leaving before shownLevel is written keeps the old level there, so the walk is still due
    // when the player comes back.
    if (!this.visible) return;
    const { currLevelInfo: level, currChapterInfo } = BattleModel.ins(), before = this.shownLevel;
    this.reward.refreshView();
    this.ui.plate.text = chapterName(currChapterInfo?.ChapterId ?? 0);
    // From 1-1 to 1-2 the marker walks. The first level of a chapter is placed without a walk,
    // since the level before it is on another map.
    const hasMoved = !!level && !!before && level.LevelNum > 1 && level.PassNum > before.PassNum;
    // Levels are compared as objects: the model rebuilds its list when the chapter changes, so
    // within a chapter the same level is the same object and the map is left alone. Without a
    // level it is laid out on each call.
    if (!level || level !== before) this.map.initChapterMap(hasMoved ? MapRefresh.ADVANCE : MapRefresh.PLACE);
    this.shownLevel = level;
  }

  private showFight() {
    const { lblPass, lblFoe, btnFight } = this.ui;
    const { currLevelInfo: level, foePower, isEnd, isNextChapter, currLevelId } = BattleModel.ins();
    // There is no level while a chapter waits, at the end, or before the server has told one. In
    // that last case no branch below applies, and the texts stay as they are.
    btnFight.enabled = !!level;
    if (level) {
      lblPass.text = StringUtils.format(level.isBoss ? Lang.CAMPAIGN_BOSS : Lang.CAMPAIGN_LEVEL, level.PassName);
      lblFoe.runs = TextFlow(StringUtils.format(Lang.CAMPAIGN_FOE, CommonUtils.transFightNum(foePower)));
      btnFight.label = Lang.CHALLENGE;
    } else if (isNextChapter) {
      // While the player waits, currLevelId already names a level of the next chapter, so the
      // grade and the name are those of the chapter to come.
      const grade = CampaignHelper.getLevelCnf(currLevelId)?.OpenLevel;
      lblPass.text = StringUtils.format(Lang.CAMPAIGN_NEXT, CampaignHelper.getChapterCnfByLevelId(currLevelId)?.ChapterName);
      lblFoe.runs = TextFlow(StringUtils.format(Lang.CAMPAIGN_NEXT_GRADE, grade));
      btnFight.label = StringUtils.format(Lang.CAMPAIGN_WAIT, grade);
    } else if (isEnd === ALL_WON) {
      lblPass.text = Lang.CAMPAIGN_ALL_WON;
      lblFoe.text = Lang.CAMPAIGN_ALL_WON_TIPS;
      btnFight.label = Lang.CAMPAIGN_DONE;
    }
  }
}

const chapterName = (id: number) => StringUtils.format(Lang.CAMPAIGN_CHAPTER, id, CampaignHelper.getChapterCnf(id)?.ChapterName ?? '');
