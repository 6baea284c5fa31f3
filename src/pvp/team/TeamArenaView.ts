/*
 * Runs the main window of the team arena: the leading players, the stage of the season, the
 * matches left and the team, with the ways to the neighbouring windows. Opening it asks the server
 * for the info, which TeamArenaModel keeps and announces by events; these redraw the whole window
 * or only the part concerned. The drawing reads the model again and has to bear that there is no
 * info yet. When a countdown ends, the window asks the server and lets the answer decide what
 * comes next.
 */
import type { teammatch } from '../../../build/types/messages';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { FightType } from '../../battle/sim/fightTypes';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { feature } from '../../framework/event/features';
import { onNews } from '../../framework/event/onNews';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Span } from '../../framework/util/timeStyles';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { ASSIST } from '../../records/places';
import { GameSceneModel } from '../../role/GameSceneModel';
import { MoneyType } from '../../role/MoneyType';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { shopHadOpen } from '../../shop/shopRules';
import { ConfirmBuyUseMonWin } from '../../ui/dialog/ConfirmBuyUseMonWin';
import { colours } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { CommonRankView, type TopRank } from './CommonRankView';
import type { TeamRow } from './TeamAreRenderer';
import { TeamArenaCtrl } from './TeamArenaCtrl';
import { TeamArenaHelp } from './TeamArenaHelp';
import { Stage, TeamArenaModel } from './TeamArenaModel';
import { TeamArenaSkin } from './TeamArenaSkin';

const FIGHT = FightType.TEAM_ARENA;
const RULES = 79;
const SHOP = 1007;
const SHOP_RED = 16021;
const Red = { REWARD: 21202, LINEUP: 21205 } as const;
/**
 * A full team; showTeam fills the list up to this many rows.
 */
const MEMBERS = 3;
/**
 * Frames to wait before the leading players are drawn.
 */
const LATER = 3;
/** The figures are smaller than in a window of their own. */
const SMALL = 0.8;

/** What each part of the season is called, and what its end brings. */
const stages = {
  [Stage.REST]: ['img_zuduijingjichang_xsq_ysz_png', 'TE_AR_MATCH_TIME'],
  [Stage.FORMING]: ['img_zuduijingjichang_zdq_ysz_png', 'TE_AR_STAR_TIME'],
  [Stage.MATCHES]: ['img_zuduijingjichang_bsq_ysz_png', 'TE_AR_LEFT_TIME'],
} as const;

/** The arena for teams of one server: the player's team, and the way into its matches. */
export class TeamArenaView extends BaseWin<typeof TeamArenaSkin> {
  static override skin: object = TeamArenaSkin;
  static override readonly funcId = Func.TEAM_ARENA;
  override bgSoundId = 26;
  override titNameSource = 'img_biaoti_zuduijingjichnag_zdjjc_ysz_png';
  /**
   * Null until addTop has run, which showTop has to expect.
   */
  private leading: CommonRankView | null = null;

  override initUI(): void {
    super.initUI();
    const { btnFight, btnBuy, btnMember, btnTeam, btnLineup, btnRecord, btnRank, btnReward, btnShop } = this.ui;
    this.setBtnHelp(RULES);
    // The leading players are added some frames later, so the rest of the window does not wait for
    // them.
    TimerMgr.ins().setDelayFrame(LATER, this.addTop, this, []);
    this.addTouchEvent(btnFight, () => this.fight());
    this.addTouchEvent(btnBuy, () => this.buy());
    // By the time this event comes the box has already switched itself, which switchMembers takes
    // back.
    this.addEUIEvent(btnMember, 'change', () => this.switchMembers());
    this.addTouchEvent(btnTeam, () => Vopen('TeamAreTeUpView'));
    this.addTouchEvent(btnLineup, () => TeamArenaCtrl.ins().getFigView());
    this.addTouchEvent(btnRecord, () => Vopen('TeamAreFightReportView'));
    this.addTouchEvent(btnRank, () => Vopen('TeamAreRankView'));
    this.addTouchEvent(btnReward, () => Vopen('TeamAreFightAwardView'));
    this.addTouchEvent(btnShop, () => shopHadOpen(SHOP) && Vopen('ShopView', SHOP));
    // From midnight on the day may belong to the teams of all servers.
    this.observe('WorldTeamModel.postChange', () => ActivateUtils.checkIdAndTip(Func.TEAM_ARENA) || this.expire());
    this.observeServerRedPoint(btnReward, Red.REWARD);
    this.observeServerRedPoint(btnLineup, Red.LINEUP);
    this.observeServerRedPoint(btnShop, SHOP_RED);
  }

  override open(): void {
    super.open();
    // The answer fires TA_AR_VIEW_INFO, and showAll then fills the window.
    TeamArenaCtrl.ins().reqViewInfo();
    FightCtrl.ins().arraySystemRequest(FIGHT);
    FightCtrl.ins().returnFightView(FIGHT);
  }

  override addModelEvents(): void {
    const model = TeamArenaModel.ins(), on = (event: string, handler: (value?: any) => void) => model.onEv(event, handler, this);
    on('TA_AR_VIEW_INFO', () => this.showAll());
    on('TA_AR_BUY_TI', (counts) => this.showCounts(counts));
    on('TA_AR_TE_FI', () => this.showMembers());
    on('TA_AR_TEAM_OP', () => this.showTeam());
    // Comes when counts or members have changed without a team action. The countdown and the
    // matches in the own row both depend on the counts.
    on('TA_AR_MA_MA', () => {
      this.showRecovery();
      this.showTeam();
    });
    on('TA_AR_TEAM_CHA', (changed) => this.updateRows(changed));
    // The heroes of the own row come from FightModel and not from the info, so a changed line-up
    // needs its own event.
    FightModel.ins().onEv('ARRAYDATAEVENT', () => this.showTeam(), this);
    const scene = GameSceneModel.ins(), ask = () => TeamArenaCtrl.ins().reqViewInfo();
    // After a new day or a lost line the stored info may be out of date, so all of it is asked for
    // again.
    onNews([...scene.newDay, ...scene.on('EVENT_RECONNECT_SUCESS')], ask, this);
  }

  private get info() {
    return TeamArenaModel.ins().maViInfo;
  }

  private showAll() {
    const { info } = this, { figGroup } = this.ui;
    if (!info) return;
    // This may come before or after addTop. Without the view showTop does nothing, and addTop
    // calls it itself, so the ranks appear in either order.
    TimerMgr.ins().setDelayFrame(LATER, this.showTop, this, []);
    this.showCounts(info);
    this.showMembers();
    // Counts, buying and the fight button have a meaning only while matches are held.
    figGroup.visible = info.stat === Stage.MATCHES;
    this.showTeam();
    this.showStage();
  }

  // The first three

  private addTop() {
    // Created once; a further call keeps the view that is there instead of adding a second one.
    this.leading ??= this.ui.grpTop.add(Object.assign(new CommonRankView(), { scale: SMALL }));
    this.showTop();
  }

  private showTop() {
    // The declared tuple is needed for the Map below; without it each pair would be inferred as a
    // plain array.
    const ranks = (this.info?.rankBoard ?? []).map((one): [number, TopRank] => {
      const { rank, uid, name, score, photo, grade, frame, point, modle, srvname } = one;
      return [rank, {
        uid, fightType: FIGHT, name, score: `${score}`, headInfo: { photo, grade, headframe: frame }, point: `${Lang.MAZE_INTEGRAL}:${point}`,
        baType: FIGHT, model: modle, serName: srvname,
      }];
    });
    // The map is keyed by rank, so the order of rankBoard does not matter, and of two entries with
    // one rank the later stays.
    this.leading?.showRanks(new Map(ranks));
  }

  // Counts and times

  private showCounts({ mcount, bcount, buyCount = 0, stat }: teammatch.S2c_info) {
    const { labCount, labLeft } = this.ui, { MCountMax } = TeamArenaHelp.teamArenaTemp, colour = buyCount > 0 ? 'good' : 'bad';
    labCount.runs = TextFlow(StringUtils.format(Lang.TE_AR_FI_NUM2, mcount, bcount, MCountMax));
    // The text wants its colour as a hexadecimal word: the number 0xff8800 becomes '0xff8800'. It
    // is the bad colour once nothing can be bought any more.
    labLeft.runs = TextFlow(StringUtils.format(Lang.TE_AR_LEFT_NUM, `0x${colours.paper[colour].toString(16)}`, buyCount));
    // Outside the matches the group is hidden, and a countdown there would only cause needless
    // requests.
    if (stat === Stage.MATCHES) this.showRecovery();
  }

  private showRecovery() {
    const { labRecover } = this.ui, { mcount = 0, mcountTime = 0 } = this.info ?? {};
    const sayFull = () => (labRecover.text = StringUtils.format(Lang.TE_AR_REF_TIME, Lang.TE_AR_FIG_MAX));
    if (mcount >= TeamArenaHelp.teamArenaTemp.MCountMax) {
      // A time of 0 ends a countdown that may still run on the label. The text is set after that,
      // so that it stays.
      showTimeLeft(labRecover, 0);
      return void sayFull();
    }
    // Counts down to mcountTime, when the next match comes back. At the end the label says full
    // until the answer is there; if matches are still missing then, showCounts starts the next
    // countdown.
    showTimeLeft(labRecover, mcountTime, {
      words: Lang.TE_AR_REF_TIME, style: Span.DAYS_AND_CLOCK, done: () => {
        sayFull();
        TeamArenaCtrl.ins().reqViewInfo();
      },
    });
  }

  private showStage() {
    const { imgStage, labTime, btnMember, grpOff } = this.ui, { stat = Stage.REST, endTime = 0 } = this.info ?? {};
    // stat has to be one of the three stages, since another number has no entry here to take
    // apart.
    const [image, words] = stages[stat as keyof typeof stages];
    imgStage.source = image;
    btnMember.visible = stat !== Stage.REST;
    // The note about the rest takes turns with the box: exactly one of the two is visible.
    grpOff.visible = !btnMember.visible;
    // The stage is not moved on here; the answer brings the new one, and showAll draws it.
    showTimeLeft(labTime, endTime, { words: Lang[words], style: Span.TWO_UNITS, done: () => TeamArenaCtrl.ins().reqViewInfo() });
  }

  // The team

  private showMembers() {
    this.ui.btnMember.selected = !!this.info?.memberMatch;
  }

  private switchMembers() {
    const isLeader = TeamArenaModel.ins().ownIsLeader;
    // Sets the box back to what the model says. For the leader it switches only when the answer to
    // sendPal fires TA_AR_TE_FI; for others it stays as it was.
    this.showMembers();
    if (isLeader) TeamArenaCtrl.ins().sendPal();
    else Toast.popTip(Lang.TE_AR_LE_CAN);
  }

  private showTeam() {
    const { list, labHint, btnTeam } = this.ui, { info } = this;
    if (!info) return;
    btnTeam.red = !!info.asking?.length;
    const isResting = info.stat === Stage.REST, rows = isResting ? [] : this.rowsOf(info);
    // Has to be decided before the rows are filled up, because afterwards there are three of them
    // whenever the season does not rest.
    labHint.visible = !isResting && rows.length < MEMBERS;
    // A player with one mate has two rows and gets one empty place. During the rest the list stays
    // empty.
    while (!isResting && rows.length < MEMBERS) rows.push({ state: 'addState' });
    list.rows.replaceAll(rows);
  }

  private rowsOf(info: teammatch.S2c_info): TeamRow[] {
    const { members = [], stat } = info, own = this.ownRow(info), { ownIsLeader: selfIsLeader } = TeamArenaModel.ins();
    const others = members.map((member): TeamRow => {
      const { uid, name, rank, point, score, mcount, leader, photo, grade, frame, formation: { heros = [], assist } = {} } = member;
      // The copy keeps the message's own array in its order. The assist is not among these heroes
      // and is put behind them.
      const heroes = [...heros].sort((a, b) => a.pos - b.pos).map(heroOf);
      return {
        uid, name, rank, point, score, isLeader: leader, leTime: mcount, headInfo: { photo, grade, headframe: frame }, state: 'hadSate',
        heros: [...heroes, ...(assist ? [asAssist(heroOf(assist))] : [])],
      };
    });
    // What is the same for the whole team is added here, to the own row as well; isOnly is true
    // when the player has no mates.
    return [own, ...others].map((row) => ({ ...row, selfIsLeader, fightState: stat, isOnly: !members.length }));
  }

  /** The player himself comes first, with his own heroes. */
  private ownRow({ rank, point, score, mcount, bcount }: teammatch.S2c_info): TeamRow {
    const role = RoleModel.ins(), { owarlist, assist = 0 } = FightModel.ins().getArrayData(FIGHT);
    // Gives an array of one hero or none, so an id without a record simply drops out. The hero is
    // a fresh copy, which asAssist may change without touching the HeroModel.
    const held = (id: number) => {
      const hero = feature('HeroModel')?.getHeroInfo2(id);
      return hero ? [Object.assign(new HeroItemInfo(hero.HeroNo), { Rare: hero.Rare, Grade: hero.Grade, FashionNo: hero.FashionNo })] : [];
    };
    // leTime joins both counts: 3 and 1 are shown as 4.
    return {
      uid: role.getAttrValue(RoleAttr.Uid), name: role.getAttrValue<string>(RoleAttr.Name), rank, point, score, leTime: mcount + bcount,
      isLeader: TeamArenaModel.ins().ownIsLeader ? 1 : 0, isOwn: true, state: 'hadSate',
      headInfo: {
        photo: role.getAttrValue<string>(RoleAttr.Photo), grade: role.lv, headframe: role.getAttrValue(RoleAttr.HeadFrame),
      },
      heros: [...[...owarlist].sort((a, b) => a.pos - b.pos).flatMap(({ hero_id }) => held(hero_id)), ...held(assist).map(asAssist)],
    };
  }

  private updateRows({ members = [] }: { members?: readonly Pick<teammatch.Member, 'uid' | 'rank' | 'point' | 'score' | 'mcount'>[] }) {
    const { rows } = this.ui.list;
    rows.items.forEach((row, i) => {
      // setTeam puts the player among the changed members, so his row is found as well. Empty
      // places have no uid and stay as they are.
      const changed = members.find(({ uid }) => uid === (row as TeamRow).uid);
      if (!changed) return;
      const { rank, point, score, mcount: leTime } = changed;
      // Only these values are replaced; heroes and head are kept, since the change does not carry
      // them.
      rows.put({ ...(row as TeamRow), rank, point, score, leTime }, i);
    });
  }

  // Matches

  private fight() {
    const { mcount = 0, bcount = 0, buyCount = 0 } = this.info ?? {};
    // Comes before the counts, so that a battle still running is returned to and no second match
    // is sought.
    if (FightCtrl.ins().returnFightView(FIGHT)) return;
    // Either kind of match is enough. Without info both are 0, and the tap ends in buy.
    if (mcount || bcount) return TeamArenaCtrl.ins().reqMU();
    // Said only when something can be bought; otherwise buy has its own words, and the player
    // reads one message, not two.
    if (buyCount > 0) Toast.popTip(Lang.GUILD_CHALLENGE_NOT);
    this.buy();
  }

  private buy() {
    const { buyCount = 0 } = this.info ?? {}, needNum = Conf.TeamMatchCnf.BuyMatchAmount;
    if (buyCount <= 0) return Toast.popTip(Lang.GUILD_BUY_TOP);
    const cost = { type: MoneyType.RealYuanBao, needNum, buyLimitDesc: StringUtils.format(Lang.TOWERYL_BUY_TIPS1, buyCount) };
    // Nothing is sent before the player agrees. The answer goes through setCounts, which redraws
    // the counts.
    ConfirmBuyUseMonWin.showBuyView(Lang.TE_AR_BUY_TIME, cost, () => TeamArenaCtrl.ins().sendBuyTi());
  }
}

const heroOf = ({ heroNo, grade, rare, fashionNo }: teammatch.Hero) =>
  Object.assign(new HeroItemInfo(heroNo), { Grade: grade, Rare: rare, FashionNo: fashionNo ?? 0 });

function asAssist(hero: HeroItemInfo): HeroItemInfo {
  // Changes the hero it is given, so callers pass one that was just made.
  hero.setPos(ASSIST);
  return hero;
}
