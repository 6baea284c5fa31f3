/*
 * Draws the player's team, its grade, the stage countdown and the match controls from
 * `WorldTeamModel`, and sends what the player taps to the controllers. Observed model values drive
 * the drawing: the full state redraws everything through `showAll`, while narrower messages redraw
 * just their own part. Two kinds of rest are kept apart: `isResting` comes from the stage in the
 * model and hides the team, whereas `judgeNoMatch` goes by the server clock and swaps the fight
 * button for a note. The countdown watches the second kind and asks for the full state again when
 * the stage runs out.
 */
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightType } from '../../battle/sim/fightTypes';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { Span } from '../../framework/util/timeStyles';
import { utilHooks } from '../../framework/util/utilHooks';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { MoneyType } from '../../role/MoneyType';
import { RedPointCtrl } from '../../role/RedPointCtrl';
import { RedPointModel } from '../../role/RedPointModel';
import { shopHadOpen } from '../../shop/shopRules';
import { ConfirmBuyUseMonWin } from '../../ui/dialog/ConfirmBuyUseMonWin';
import { Toast } from '../../ui/toast/Toast';
import { Stage } from '../team/TeamArenaModel';
import { TeamArenaCtrl } from '../team/TeamArenaCtrl';
import { judgeNoMatch } from './matchDays';
import { TEAMNAME } from './TEAMNAME';
import { WorldTeamCtrl } from './WorldTeamCtrl';
import type { WorldTeamRow } from './WorldTeamItem';
import { WorldTeamModel } from './WorldTeamModel';
import { WorldTeamView1Skin } from './WorldTeamView1Skin';

const SHOP = 1007;
const Red = { HALL: 33503, REWARD: 33504, BUY: 33505, LINEUP: 33507 } as const;
/**
 * The list is filled up to this many rows, whether or not players sit on them.
 */
const SEATS = 3;
const FOREIGN_SIZE = 13;

/** The player's team among those of all servers. */
export class WorldTeamView1 extends BaseTabPane<typeof WorldTeamView1Skin> {
  static override skin: object = WorldTeamView1Skin;
  /** Its members sit in another order. */
  static readonly UPDATE_LIST = 'UPDATE_LIST';
  /** Was it a day of rest when the list was made? */
  private offSeason = false;

  protected override built(): void {
    const { labSelf, labNoGrade, labCountWord } = this.ui;
    if (!CommonUtils.getIsCn()) labSelf.size = FOREIGN_SIZE;
    labSelf.text = Lang.WORLDTEAM_TIMETIPS_1;
    labNoGrade.text = Lang.WORLDTEAM_TIMETIPS_2;
    labCountWord.text = Lang.WORLDTEAM_BATTLENUM2;
  }

  override onAdded(): void {
    const { btnFight, btnBuy, btnAuth, btnEdit, btnHall, btnLineup, btnRecord, btnReward, btnShop, btnChat } = this.ui;
    const model = WorldTeamModel.ins();
    this.observe(model.teamBattleArena, () => this.showAll());
    // The count of matches stands in the fight controls, so those are drawn anew together with the
    // rows.
    this.observe(model.teamBattleArenaBuyMatch, () => {
      this.showFight();
      this.showList();
    });
    this.observe(model.teamBattleArenaCreateTeam, () => this.showTeam());
    this.observe(model.teamBattleArenaAuth, () => this.showAuth());
    this.observe(model.teamBattleArenaChangeName, () => this.showName());
    this.observe(model.teamBattleArenaPushPoint, () => this.showGrade());
    model.onEv(WorldTeamView1.UPDATE_LIST, this.showList, this);
    this.refreshOn(this.showReds, RedPointModel.ins().postServerRPUpdate);
    this.addTouchEvent(btnFight, () => this.fight());
    this.addTouchEvent(btnBuy, () => this.buy());
    this.addEUIEvent(btnAuth, 'change', () => this.switchAuth());
    this.addTouchEvent(btnEdit, () => Vopen('WorldTeamCreateTeamView', TEAMNAME.CHANGE));
    this.addTouchEvent(btnHall, () => Vopen('WorldTeamInviteView'));
    this.addTouchEvent(btnLineup, () => TeamArenaCtrl.ins().getFigView());
    this.addTouchEvent(btnRecord, () => Vopen('WorldTeamReportView'));
    this.addTouchEvent(btnReward, () => Vopen('WorldTeamRewardMainView'));
    this.addTouchEvent(btnShop, () => shopHadOpen(SHOP) && Vopen('ShopView', SHOP));
    this.addTouchEvent(btnChat, () => Vopen('WorldTeamChatView'));
    // Once the model holds a stage, the view is drawn at once from what is known, without waiting
    // for the next answer.
    if (model.stat) this.showAll();
    const scene = GameSceneModel.ins();
    // A new day or a reconnection can leave the model out of date, so the full state is asked for
    // again.
    this.refreshOn(() => WorldTeamCtrl.ins().teamBattleArena(), ...scene.newDay, ...scene.on('EVENT_RECONNECT_SUCESS'));
  }

  private get isResting(): boolean {
    return WorldTeamModel.ins().stat === Stage.REST;
  }

  /**
   * The list and the note of rest take the same place on the paper, so their visibility must stay
   * opposite.
   */
  private showAll() {
    const { scroll, imgOff, labSelf } = this.ui;
    this.countDown();
    scroll.visible = labSelf.visible = !this.isResting;
    imgOff.visible = this.isResting;
    this.showTeam();
  }

  private showTeam() {
    this.showList();
    this.showName();
    this.showFight();
    this.showGrade();
    this.showAuth();
  }

  /**
   * The stage name is set once here, while the tick rewrites the time text. `time` is what remains
   * of the stage, hence it is added to the server's clock to get the end.
   */
  private countDown() {
    const { labStage, labTime } = this.ui, { stat, time } = WorldTeamModel.ins();
    labStage.text = Lang.WORLDTEAM_TIMETIPS[stat] ?? '';
    const tick = (_: unknown, ms: number) => {
      // Milliseconds are rounded to whole seconds: 89600 becomes 90.
      const left = DateUtils.getFormatBySecond(Math.round(ms / 1000), Span.TWO_UNITS);
      labTime.text = StringUtils.format(Lang.WORLDTEAM_STASTETIPS[stat] ?? '', left);
      // A day of rest may begin or end while the window is open.
      if (judgeNoMatch(utilHooks.serverTime()) === this.offSeason) return;
      this.showFight();
      // `showList` also stores the new `offSeason`, so the next tick finds both values equal and
      // returns early. Without it, each later tick would redraw.
      this.showList();
    };
    TimeDownController.until(labTime, utilHooks.serverTime() + time, tick, () => WorldTeamCtrl.ins().teamBattleArena());
  }

  // The team

  private showList() {
    const { team: { tid, players = [] } } = WorldTeamModel.ins();
    // Stored before the rows are built, so that the rows and the comparison in the countdown rest
    // on the same answer.
    this.offSeason = judgeNoMatch(utilHooks.serverTime());
    // Without a team only the first player is taken. With a team, anyone beyond the third is cut
    // off.
    const members = players.slice(0, tid ? SEATS : 1);
    const rows = members.map((member): WorldTeamRow => ({ member, offSeason: this.offSeason }));
    // A row without a member stands for a free seat: two members give two filled rows and one
    // empty object.
    while (rows.length < SEATS) rows.push({});
    this.ui.list.rows.replaceAll(this.isResting ? [] : rows);
  }

  private showName() {
    const { grpName, labName, btnEdit, btnAuth } = this.ui, { team, judgeLeader } = WorldTeamModel.ins();
    grpName.visible = btnAuth.visible = !this.isResting && !!team.tid;
    labName.text = team.name ?? '';
    // Leaving the layout as well as the view closes the gap that a merely hidden button would keep
    // in its row.
    btnEdit.visible = btnEdit.inLayout = judgeLeader;
  }

  private showAuth() {
    this.ui.btnAuth.selected = WorldTeamModel.ins().team.battleAuth;
  }

  private switchAuth() {
    // The tap has already flipped the check, so it is set back to the model's value first. It
    // changes for good when the observed auth message arrives, and a player who is not the leader
    // sees no false state.
    this.showAuth();
    if (WorldTeamModel.ins().judgeLeader) WorldTeamCtrl.ins().teamBattleArenaAuth();
    else Toast.popTip(Lang.WORLDTEAM_LEADER);
  }

  private showGrade() {
    const { imgGrade, imgTitle, labScore, barPoint, labNoGrade } = this.ui, model = WorldTeamModel.ins(), { tid, point } = model.team;
    const has = !this.isResting && !!tid, { grade, point: inside, range } = model.computeRank(point);
    // Grades beyond the table share its last pictures: with six rows, grade 7 shows badge and
    // title 6. The bar below still uses the uncapped result.
    const shown = Math.min(grade, Object.keys(Conf.TeamBattleArenaGrade).length);
    const badge: string = call('TopTeamHelper.getLevelIcon', shown);
    imgGrade.source = has ? badge : 'icon_duanwei_qt_png';
    imgGrade.greyed = !has;
    // Title, score and bar make way for `labNoGrade` as one, as they overlap in the skin.
    for (const part of [imgTitle, labScore, barPoint]) part.visible = has;
    labNoGrade.visible = !has;
    // img_benfuzhengbasai_title{1..6}_ysz_png
    imgTitle.source = `img_benfuzhengbasai_title${shown}_ysz_png`;
    labScore.text = StringUtils.format(Lang.WORLDTEAM_BATTLES, point);
    barPoint.max = range;
    barPoint.value = inside;
  }

  // Matches

  private showFight() {
    const { figGroup, btnHall, btnFight, labRest, labCount } = this.ui, { stat, team: { mcount, bcount } } = WorldTeamModel.ins();
    // Taken from the clock and not from the stage, so the group can be visible during the matches
    // while the button inside it is replaced by the note.
    const isOff = judgeNoMatch(utilHooks.serverTime());
    figGroup.visible = stat === Stage.MATCHES;
    btnHall.visible = btnHall.inLayout = !this.isResting;
    btnFight.visible = !isOff;
    labRest.visible = isOff;
    labCount.runs = TextFlow(StringUtils.format(Lang.WORLDTEAM_BATTLENUM, mcount, bcount, Conf.TeamBattleArenaCnf.MCountMax));
  }

  private fight() {
    // When the fight view takes over the tap, no new match is asked for.
    if (FightCtrl.ins().returnFightView(FightType.WORLD_TEAM)) return;
    if (WorldTeamModel.ins().team.tid) WorldTeamCtrl.ins().teamBattleArenaMatch();
    else Toast.popTip(Lang.WORLDTEAM_BATTLE);
  }

  private buy() {
    // The red point is cleared by the tap itself, even if the purchase is then refused.
    if (RedPointModel.ins().getServerRP(Red.BUY)) RedPointCtrl.ins().sendDelRPMsg(Red.BUY);
    const refused = this.whyNotBuy(), { BuyPerMax, MCountCost: needNum } = Conf.TeamBattleArenaCnf;
    if (refused) return Toast.popTip(refused);
    // What this player may still buy, never below 0: with a limit of 5 and 2 bought it is 3. A
    // missing own record counts as nothing bought.
    const left = Math.max(0, BuyPerMax - (WorldTeamModel.ins().own?.buyCount ?? 0));
    const buyLimitDesc = StringUtils.format(Lang.TOWERYL_BUY_TIPS1, left);
    const buy = () => WorldTeamCtrl.ins().teamBattleArenaBuyMatch();
    ConfirmBuyUseMonWin.showBuyView(Lang.TE_AR_BUY_TIME, { type: MoneyType.RealYuanBao, needNum, buyLimitDesc }, buy);
  }

  /**
   * Gives the text of the first reason that applies, or undefined when buying is allowed. The
   * order matters: having no team comes first, then the day, the team's limits and last the
   * player's own.
   */
  private whyNotBuy(): string | undefined {
    const { team: { tid, buyCount, bcount, mcount }, own } = WorldTeamModel.ins();
    const { MCount, BuyTeamMax, BuyPerMax } = Conf.TeamBattleArenaCnf;
    if (!tid) return Lang.WORLDTEAM_BUYTIPS;
    if (judgeNoMatch(utilHooks.serverTime())) return Lang.WORLDTEAM_TIPS;
    if (buyCount >= BuyTeamMax) return Lang.WORLTEAM_BUY_TOP1;
    // Both counts together are held against the base plus all that a team can buy. With 10 and 5,
    // counts of 9 and 6 reach 15 and are refused.
    if (bcount + mcount >= MCount + BuyTeamMax) return Lang.WORLTEAM_BUY_TOP;
    return own && own.buyCount >= BuyPerMax ? Lang.WORLTEAM_BUY_TOP2 : undefined;
  }

  private showReds() {
    const { btnReward, btnHall, btnBuy, btnLineup } = this.ui, points = RedPointModel.ins();
    btnReward.red = points.getServerRP(Red.REWARD);
    btnHall.red = points.getServerRP(Red.HALL);
    btnBuy.red = points.getServerRP(Red.BUY);
    btnLineup.red = points.getServerRP(Red.LINEUP);
  }
}
