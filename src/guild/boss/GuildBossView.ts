/*
 * Shows one boss of the trial at a time, chosen by the tabs. The selected tab is the only record
 * of which boss is meant: show, the battle button and open all work through it. Fixed facts come
 * from the tables, while damage, rank and attempts come from GuildBossModel, and every setInfo
 * draws the window again. Battles, new days, reconnects and finished countdowns merely ask the
 * controller, whose answer leads back to setInfo.
 */
import { FightModel } from '../../battle/flow/FightModel';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { STAND } from '../../framework/anim/stand';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { utilHooks } from '../../framework/util/utilHooks';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropType } from '../../records/PropType';
import { GameSceneModel } from '../../role/GameSceneModel';
import { GuildBossCtrl } from './GuildBossCtrl';
import { GuildBossModel } from './GuildBossModel';
import { GuildBossSkin } from './GuildBossSkin';
import { skillsOf } from './skillsOf';

/** The trial of the guild: its bosses, what the player has done to them this week, and what a battle brings. */
export class GuildBossView extends BaseWin<typeof GuildBossSkin> {
  static override skin: object = GuildBossSkin;
  static override readonly funcId = 1124;
  /**
   * Made at the first show and then kept; later bosses only change what it displays.
   */
  private figure: BaseUIEntity | null = null;

  override initUI(): void {
    super.initUI();
    const { tabs, btnFight, btnPlayers, btnGuilds } = this.ui, ctrl = GuildBossCtrl.ins(), scene = GameSceneModel.ins();
    // Tabs follow the order of the table, and bossId is the tab's index plus one. The rows must
    // therefore be numbered from 1 without gaps, or a tab would lead to another boss.
    tabs.items = Object.values(Conf.ClubHuntBossCnf).map((row) => Conf.MonsterData[row!.Monster]!.Name).join('|');
    this.addEUIEvent(tabs, 'selected', this.show);
    this.addTouchEvent(btnFight, () => ctrl.fight(this.bossId));
    this.addTouchEvent(btnPlayers, () => Vopen('PlayerHarmView'));
    this.addTouchEvent(btnGuilds, () => Vopen('GuildHarmView'));
    this.refreshOn(this.show, GuildBossModel.ins().setInfo);
    // Each battle changes places, and each day brings new attempts.
    FightModel.ins().onEv('EVENT_FIGHT_RESULT', () => ctrl.ask(), this);
    for (const news of ['EVENT_FIVE_HOUR', 'NEW_DAY', 'EVENT_RECONNECT_SUCESS']) scene.onEv(news, () => ctrl.ask(), this);
  }

  /** Begins with that boss; 0 for the one who came last. Who has not just asked how it stands asks now, and the answer opens it again. */
  override open(bossId = 0, isKnown = false): void {
    super.open();
    const { info } = GuildBossModel.ins(), now = utilHooks.serverTime();
    // The answer opens the window with isKnown set, which keeps it from asking again without end.
    if (!isKnown) GuildBossCtrl.ins().requestGuildBoss(bossId);
    // The model sorts bosses by opening time, so the last one already open is the newest. With
    // openings at 100, 200 and 300 and the time at 250, the second is found; its id 2 gives index
    // 1. Before any answer the id falls back to 1, hence the first tab.
    this.ui.tabs.selectedIndex = Math.max(0, (bossId || (info?.bosses?.findLast(({ opens }) => opens <= now)?.id ?? 1)) - 1);
    this.show();
  }

  private get bossId(): number {
    return this.ui.tabs.selectedIndex + 1;
  }

  private show() {
    const { labBoss, labHurt, labRank, labLeft, labWait, listSkills, listPrize, btnFight, labEnds } = this.ui, { bossId } = this;
    // Before the first answer there is no boss, and the defaults give no attempts and no end. The
    // window can still be drawn from the tables.
    const { bosses, left = 0, ends = 0, rank } = GuildBossModel.ins().info ?? {}, boss = bosses?.find(({ id }) => id === bossId);
    const { Monster, Skills, RewardNo } = Conf.ClubHuntBossCnf[bossId]!, isOpen = !!boss && boss.opens <= utilHooks.serverTime();
    labBoss.text = Conf.MonsterData[Monster]!.Name;
    labHurt.runs = TextFlow(StringUtils.format(Lang.GUILD_TRIAL_HURT, CommonUtils.transFightNum(boss?.hurt ?? 0)));
    labRank.runs = TextFlow(StringUtils.format(Lang.GUILD_TRIAL_RANK, rank || Lang.NOT_LISTED));
    labLeft.runs = TextFlow(StringUtils.format(Lang.DREAMLAND_TXT_FIGHT_CHANCE, left));
    listSkills.rows.replaceAll(skillsOf(Skills));
    listPrize.rows.replaceAll(PropType.getFirstRewardList(RewardNo));
    btnFight.visible = isOpen;
    // Without attempts the button stays visible but grey; only a boss who has not opened takes it
    // away.
    btnFight.greyed = !left;
    btnFight.red = left > 0;
    // A boss not known yet shows neither the button nor the waiting time.
    labWait.visible = !!boss && !isOpen;
    // When the wait is over the state is asked for anew, and the answer brings the button.
    if (boss && !isOpen) showTimeLeft(labWait, boss.opens, { words: Lang.GUILD_TRIAL_OPENS, done: () => GuildBossCtrl.ins().ask() });
    showTimeLeft(labEnds, ends, { words: `{0}${Lang.GODCOME_END}`, done: () => GuildBossCtrl.ins().ask() });
    this.showFigure(Conf.MonsterData[Monster]!.Modle_Q ?? '', !isOpen);
  }

  private showFigure(dbName: string, isAway: boolean) {
    const { grpFigure } = this.ui;
    if (!this.figure) this.figure = createDB({ dbName, aniName: STAND }, 0, 0, grpFigure);
    else if (this.figure.dbName !== dbName) this.figure.refresh({ dbName, aniName: STAND });
    grpFigure.greyed = isAway;
  }
}
