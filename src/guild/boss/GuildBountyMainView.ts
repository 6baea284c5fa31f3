/*
 * Shows the guild's bounty boss, its shared life and up to five hunters around it. GuildBountyHelp
 * tells from the server's clock whether the hunt is on, and nearly everything in show depends on
 * that. A full answer passes through setInfo and redraws the window, whereas a single blow only
 * moves the life bar and the news, unless it was the last one. Countdowns and finished battles ask
 * the controller again instead of changing the state here.
 */
import type { clubbounty } from '../../../build/types/messages';
import { Tween } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { STAND } from '../../framework/anim/stand';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DAY } from '../../framework/util/seconds';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { asText, TextFlow } from '../../framework/util/TextFlowMaker';
import { utilHooks } from '../../framework/util/utilHooks';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropType } from '../../records/PropType';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleModel } from '../../role/RoleModel';
import { GuildModel } from '../core/GuildModel';
import { BountyHunter } from './BountyHunter';
import { GuildBountyCtrl } from './GuildBountyCtrl';
import { GuildBountyHelp } from './GuildBountyHelp';
import { GuildBountyModel } from './GuildBountyModel';
import { GuildBountySkin } from './GuildBountySkin';
import { skillsOf } from './skillsOf';

/** So many are seen beside the boss. */
const SEEN = 5;

/** The bounty boss of the day: what the guild has left of it, who hunts it, and the way into the battle. */
export class GuildBountyMainView extends BaseWin<typeof GuildBountySkin> {
  static override skin: object = GuildBountySkin;
  /**
   * Grows to the largest number seen so far and is then reused; hunters too many are hidden, not
   * removed.
   */
  private readonly hunters: BountyHunter[] = [];
  private boss: BaseUIEntity | null = null;

  override initUI(): void {
    super.initUI();
    const { btnFight, btnRank, btnScope } = this.ui, guild = GuildModel.ins();
    const ctrl = GuildBountyCtrl.ins(), model = GuildBountyModel.ins(), scene = GameSceneModel.ins();
    this.addTouchEvent(btnFight, () => ctrl.fight());
    this.addTouchEvent(btnRank, () => Vopen('GuildBountyRankView'));
    this.addTouchEvent(btnScope, () => Vopen('GuildScopeView', true));
    this.refreshOn(this.show, model.setInfo);
    this.refreshOn(() => void (btnScope.visible = !!guild.enterCrossGuildTime), guild.enterCrossGuild);
    // A blow has its own handler, because show would redraw all the lists for each strike of any
    // member.
    this.observe(model.struck, this.showBlow);
    this.refreshOn(() => ctrl.ask(), model.postBattleFinish, ...scene.on('SERVER_OPEN_DAY_SUC', 'EVENT_RECONNECT_SUCESS'));
  }

  private show() {
    const { info } = GuildBountyModel.ins(), { isOpen, startTime, endTime, isAddDay } = GuildBountyHelp.getIsUnderway(), { ui } = this;
    const { Attempts, FightReward } = GuildBountyHelp.baseCnf, { left = Attempts, rinfo = [], hp } = info ?? {};
    // Once today's hunt has ended, the window looks ahead to tomorrow's boss: on server day 5 it
    // shows day 5 before and during the hunt, and day 6 after it.
    const isFallen = isOpen && hp === 0, day = utilHooks.serverOpenDay() + (isAddDay && !isOpen ? 1 : 0);
    // During the hunt the boss named by the server comes first. The day decides when there is no
    // hunt, no answer yet, or no row for that id.
    const row = (isOpen && info?.boss && GuildBountyHelp.getBossCnf(info.boss)) || GuildBountyHelp.getBossCnfByDay(day);
    // Searched in the whole list, as the player may not be among the few who are drawn.
    const mine = rinfo.find(({ uid }) => RoleModel.checkSelfUid(uid));
    ui.labDesc.runs = TextFlow(row.Desc);
    ui.listSkills.rows.replaceAll(skillsOf(row.Skills));
    ui.listPrize.rows.replaceAll(PropType.getFirstRewardList(FightReward));
    ui.labHurt.runs = TextFlow(StringUtils.format(Lang.GUILD_BOUNTY_HURT, CommonUtils.transFightNum(mine?.hurt ?? 0)));
    ui.labLeft.runs = TextFlow(StringUtils.format(Lang.DREAMLAND_TXT_FIGHT_CHANCE, left));
    ui.btnFight.visible = isOpen && !isFallen;
    ui.btnFight.greyed = !left;
    ui.btnFight.red = left > 0;
    ui.labState.visible = !ui.btnFight.visible;
    ui.labState.text = isFallen ? Lang.GUILD_BOUNTY_FALLEN : Lang.GUILD_BOUNTY_AWAY;
    // Before today's start the countdown runs to that start; after it, to the same time a day
    // later.
    const words = isOpen ? Lang.GUILD_BOUNTY_ENDS : Lang.GUILD_BOUNTY_BEGINS, next = startTime + (isAddDay ? DAY : 0);
    // The end itself still counts as open. With a start at 1000 and a period of 600 the hunt is on
    // at 1600, so the countdown aims at 1601, the first second when it is over.
    showTimeLeft(ui.labTime, isOpen ? endTime + 1 : next, { words, done: () => GuildBountyCtrl.ins().ask() });
    this.showLife();
    this.showHunters(rinfo, isOpen);
    // The leader's number may be known at once or come only with an answer, so the figure is drawn
    // in a callback and may appear later than the rest.
    GuildBountyHelp.findBattleNo(row.BattleNo, (no) => this.showBoss(no, !isOpen || isFallen));
  }

  private showLife() {
    const { barLife } = this.ui, model = GuildBountyModel.ins(), { isOpen } = GuildBountyHelp.getIsUnderway();
    // Full outside the hunt and while the maximum is unknown. The bar takes the exact value, but
    // the label is rounded to tenths: 33.333 reads 33.3%, and 0.04 would round to 0 and is lifted
    // to 0.1%. Only a true 0 reads 0%.
    const percent = isOpen ? (model.getCurHpPercent() ?? 100) : 100;
    barLife.value = percent;
    // What is left of it is never nothing.
    barLife.ui.label.text = `${percent && Math.max(0.1, Math.round(percent * 10) / 10)}%`;
  }

  private showHunters(rinfo: readonly clubbounty.Hunter[], isFighting: boolean) {
    const { grpHunters } = this.ui, seen = rinfo.slice(0, SEEN);
    while (this.hunters.length < seen.length) this.hunters.push(grpHunters.add(new BountyHunter()));
    this.hunters.forEach((hunter, i) => {
      // Places differ between waiting and fighting, so they are set anew at each show, even for a
      // hunter who stays the same.
      const { x, y } = GuildBountyHelp.getArrayPos(i, isFighting);
      hunter.visible = i < seen.length;
      if (seen[i]) hunter.show(seen[i]);
      Object.assign(hunter, { x, y });
    });
  }

  private showBoss(no: number, isAway: boolean) {
    const { grpBoss, labBoss } = this.ui, { Name, Modle_Q: dbName } = Conf.MonsterData[no] ?? {};
    // The callback may arrive when the window is off the stage, or name a monster without a model;
    // then nothing changes.
    if (!this.stage || !dbName) return;
    labBoss.text = Name ?? '';
    if (!this.boss) this.boss = createDB({ dbName, aniName: STAND }, 0, 0, grpBoss);
    else if (this.boss.dbName !== dbName) this.boss.refresh({ dbName, aniName: STAND });
    grpBoss.greyed = isAway;
  }

  /** A member has struck, wherever he is. */
  private showBlow({ name, hurt }: clubbounty.S2c_struck) {
    // Relies on struck having stored the new life in the model before this runs, since both the
    // bar and the check for the last blow read it there.
    const { labBlow, labNews } = this.ui, amount = CommonUtils.transNum(hurt);
    labNews.runs = TextFlow(StringUtils.format(Lang.GUILD_BOUNTY_BLOW, asText(name), amount));
    labBlow.text = `-${amount}`;
    // Blows can follow faster than the 900 milliseconds of the tween; the newest takes over the
    // label.
    Tween.stop(labBlow);
    Tween.of(labBlow).set({ y: 420, alpha: 1 }).to({ y: 360 }, 500, 'sineOut').to({ alpha: 0 }, 400);
    // The last blow changes more than the bar: the full answer makes show hide the battle button
    // and announce the fall.
    if (GuildBountyModel.ins().info?.hp === 0) GuildBountyCtrl.ins().ask();
    else this.showLife();
  }
}
