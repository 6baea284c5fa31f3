/*
 * Shows the god of the day and leads to the battle, the rewards, the ranking and the preview.
 * Everything drawn comes from `GodComeModel`: a request goes out through `GodComeCtrl`, the
 * model's `UP_MAIN_VIEW` follows, and `show` redraws all parts from it. A fight result and the end
 * of the countdown each send such a request, so the window keeps up while it stays open. Tabs and
 * red points work apart from this path.
 */
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { FightType } from '../../battle/sim/fightTypes';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { STAND } from '../../framework/anim/stand';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Span } from '../../framework/util/timeStyles';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { FateTempleModel } from '../../pve/fatetemple/FateTempleModel';
import { PropType } from '../../records/PropType';
import { RedPointModel } from '../../role/RedPointModel';
import { GodComeCtrl } from './GodComeCtrl';
import { GodComeModel } from './GodComeModel';
import { GodComeViewSkin } from './GodComeSkin';

const RULES = 96;
const FIGHT_RED = 22201;
const REWARD_RED = 22202;
/**
 * Size of the tab names in languages other than Chinese.
 */
const SMALL = 14;

/** The god of the day: his skills, the damage that the player has done him, and the way into the battle. */
export class GodComeView extends BaseWin<typeof GodComeViewSkin> {
  static override skin: object = GodComeViewSkin;
  static override readonly funcId = 1537;
  override background = true;
  override titNameSource = 'godCome_title_png';
  private figure: BaseUIEntity | null = null;

  override initUI(): void {
    super.initUI();
    this.setBtnHelp(RULES);
    const { btnTab0, btnTab1, btnEnter, btnReward, btnRank, btnForeshow } = this.ui, model = GodComeModel.ins();
    [btnTab0, btnTab1].forEach((tab, i) => {
      tab.label = Lang.GODCOME_TABS[i]!;
      if (!CommonUtils.getIsCn()) tab.ui.labName.size = SMALL;
      this.addTouchEvent(tab, () => this.turn(i));
    });
    // `bossId` is read at the tap and not when the window is built, so after a settlement the
    // battle is against the new god. Without main view info it falls back to 1.
    this.addTouchEvent(btnEnter, () => FightCtrl.ins().openFight(FightType.GOD_COME, model.mainViewInfo?.bossId ?? 1));
    this.addTouchEvent(btnReward, () => Vopen('GodComeRewardView'));
    this.addTouchEvent(btnRank, () => Vopen('GodComeRankView'));
    this.addTouchEvent(btnForeshow, () => Vopen('GodComeForeshowView'));
    this.refreshOn(this.showReds, RedPointModel.ins().postServerRPUpdate);
    this.refreshOn(this.show, ...model.on('UP_MAIN_VIEW'));
    // Draws nothing itself: the new damage and attempts appear when the answer updates the model.
    this.refreshOn(() => GodComeCtrl.ins().sendGetMainInfo(), ...FightModel.ins().on('EVENT_FIGHT_RESULT'));
    this.turn(0);
  }

  private turn(tab: number) {
    const { btnTab0, btnTab1, grpHurt, grpSkill } = this.ui;
    btnTab0.state = tab ? 'up' : 'down';
    btnTab1.state = tab ? 'down' : 'up';
    grpHurt.visible = !tab;
    grpSkill.visible = !!tab;
  }

  private showReds() {
    const { btnEnter, btnReward } = this.ui, reds = RedPointModel.ins();
    btnEnter.red = reds.getServerRP(FIGHT_RED);
    btnReward.red = reds.getServerRP(REWARD_RED);
  }

  /**
   * Runs on every update of the main view info, so each step must bear being repeated. Without the
   * info nothing is drawn.
   */
  private show() {
    const model = GodComeModel.ins(), { comRank, comProgress, labChance, labTime } = this.ui;
    if (!model.mainViewInfo) return;
    this.showSkills(model.mainViewInfo.bossId);
    this.showBoss(model.mainViewInfo);
    this.showHurt(model.mainViewInfo.hurt);
    labChance.runs = TextFlow(StringUtils.format(Lang.DREAMLAND_TXT_FIGHT_CHANCE, model.chancesLeft));
    // `{0}` is left for `showTimeLeft` to fill: in Chinese the time stands before the words,
    // elsewhere after them.
    const words = CommonUtils.getIsCn() ? `{0}${Lang.GODCOME_END}` : `${Lang.GODCOME_END}{0}`;
    // When the time is up, the new info brings the next god and the next settlement, and `show`
    // starts the countdown again.
    showTimeLeft(labTime, model.settlement, { words, style: Span.DAYS_OR_CLOCK, done: () => GodComeCtrl.ins().sendGetMainInfo() });
    comRank.refresh();
    comProgress.refresh();
  }

  private showSkills(boss: number) {
    // Bosses count from 1 and the array from 0: boss 3 reads entry 2. A boss without an entry gets
    // two empty lists.
    const { BossSkill = [], BossSkillDesc = [] } = Conf.GodsConf.BossSkill[boss - 1] ?? {}, { listSkill, listDesc } = this.ui;
    listSkill.rows.replaceAll(FateTempleModel.ins().getSkillCfgs(BossSkill));
    listDesc.rows.replaceAll(BossSkillDesc);
  }

  private showBoss({ bossId, bname, bmodle }: NonNullable<GodComeModel['mainViewInfo']>) {
    const { grpBoss, labBoss } = this.ui, { MainScale: scale = 1, MainPosSkew = 0 } = Conf.GodsBoss[bossId] ?? {};
    labBoss.text = bname;
    // A model name that is empty or has other characters than letters, digits, `_` and `-` is not
    // loaded; the god's name is already set by then.
    if (!/^[\w-]+$/.test(bmodle)) return;
    const look = { dbName: bmodle, aniName: STAND };
    // The figure is made once, centred and shifted by `MainPosSkew`. Later updates touch it only
    // if the model differs, so a mere change of damage does not disturb the animation.
    if (!this.figure) this.figure = createDB(look, grpBoss.width / 2 + MainPosSkew, grpBoss.height, grpBoss, scale, scale);
    else if (this.figure.dbName !== bmodle) this.figure.refresh(look);
  }

  /**
   * Either the next goal or the badge is visible, never both. With 50,000 damage and goals at
   * 50,000 and 300,000 the next is 300,000; past the last goal `nextHurt` is undefined and the
   * badge shows.
   */
  private showHurt(hurt: number) {
    const { labHurt, grpReward, labReward, listReward, imgTop } = this.ui, next = GodComeModel.ins().nextHurt;
    labHurt.runs = TextFlow(StringUtils.format(Lang.GODCOME_HURT, CommonUtils.transFightNum(hurt)));
    grpReward.visible = !!next;
    imgTop.visible = !next;
    if (!next) return;
    // Markup for `TextFlow`, put into the sentence before it is parsed, so that the number alone
    // turns green.
    const goal = `|C=${ColorUtil.NEW_COMMON_GREEN}&T=${CommonUtils.transFightNum(next.Hurt)}|`;
    labReward.runs = TextFlow(StringUtils.format(Lang.GODCOME_HARM_TIPS, goal));
    listReward.rows.replaceAll(PropType.getFirstRewardList(next.RewardNo));
  }
}
