import type { cpfleaguechampion } from '../../../build/types/messages';
import type { ById, LeagueChampionPromotedName } from '../../../build/types/tables';
import type { BitmapLabel, Group, Label, Picture, Visual } from '../../engine';
import { playOnce } from '../../framework/anim/playOnce';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { asText, TextFlow } from '../../framework/util/TextFlowMaker';
import { DAY, HOUR, MINUTE } from '../../framework/util/seconds';
import { Stamp } from '../../framework/util/timeStyles';
import { utilHooks } from '../../framework/util/utilHooks';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleHelper } from '../../role/RoleHelper';
import { RoleModel } from '../../role/RoleModel';
import type { BaseHeadView } from '../../ui/head/BaseHeadView';
import { PeakModel } from './PeakModel';
import { cycleOf, LAST_DAY, nextThird, type PeakStage, stageOf } from './stageOf';

type Player = cpfleaguechampion.MatchPlayer;
type Bout = cpfleaguechampion.PeakBout;
type Brackets = ById<ById<LeagueChampionPromotedName>>;

/** A row of the timetable of auditions. */
export interface PeakAudition {
  readonly date: string;
  readonly round: string;
  /** 1 to come, 2 it runs, 3 over. */
  readonly state: number;
  readonly sheet: number;
}

/** Matches are kept by 1000 and their number. */
const SLOT = 1000;
const A = 64;
/** Gifts without a limit, and those whose limit follows from the player's level. */
const NO_LIMIT = 0;
const BY_LEVEL = 3;
/** How a player of any platform is asked for. */
const WITH_FIGHT = 1;
const ALL_PLATFORMS = 19;

/** The timetable of the peak championship, and how its players and matches are shown. */
export class PeakHelper {
  /** Between two seasons the timetable shows the last one. */
  static get sTime(): number {
    const { sTime = 0, lastStime } = PeakModel.ins();
    return PeakHelper.isInTime || !lastStime ? sTime : lastStime;
  }

  static get isInTime(): boolean {
    const { sTime, eTime } = PeakModel.ins(), now = utilHooks.serverTime();
    return !!sTime && !!eTime && sTime <= now && now < eTime;
  }

  /** Until the matches of the last day are over. */
  static get isOpen(): boolean {
    const { sTime = 0 } = PeakModel.ins(), now = utilHooks.serverTime();
    return sTime <= now && now < sTime + (LAST_DAY - 1) * DAY + Conf.LeagueChampionArrange[LAST_DAY]!.EndTime;
  }

  /** The day of the season, 0 before and after it. Midnight belongs to the day before. */
  static getDay(): number {
    const passed = utilHooks.serverTime() - (PeakModel.ins().sTime ?? 0), day = Math.ceil(passed / DAY);
    return passed <= 0 || day > LAST_DAY ? 0 : day;
  }

  /** Where a season stands. */
  static stageOf(now: number, start: number, end: number): PeakStage {
    return stageOf(Conf.LeagueChampionArrange, now, start, end);
  }

  /** Where the season stands now. */
  static get state(): PeakStage {
    const { sTime = 0, eTime = 0 } = PeakModel.ins();
    return PeakHelper.stageOf(utilHooks.serverTime(), sTime, eTime);
  }

  /** When the next battle is told, where a fight tells them one by one. */
  static nextThird(): number | undefined {
    return nextThird(Conf.LeagueChampionArrange, PeakHelper.state, utilHooks.serverTime());
  }

  /** What the bout is called that runs. */
  static boutName({ day, bout }: PeakStage): string {
    const key = Conf.LeagueChampionArrange[day]?.BattleKey[bout];
    return (key && Conf.LeagueChampionMatchName[key]?.TitName) || '';
  }

  static getAuditionData(days: readonly number[], withDate = false): PeakAudition[] {
    const now = utilHooks.serverTime(), hour = (at: number) => DateUtils.getFormatByTimeStamp(at, Stamp.HOUR_AND_MINUTE);
    return days.flatMap((day) => {
      const row = Conf.LeagueChampionArrange[day]!, cycle = cycleOf(row), start = PeakHelper.sTime + DAY * (day - 1) + row.PreTime;
      return Array.from({ length: row.BattleCnt }, (_, i): PeakAudition => {
        const from = start + cycle * i, to = from + cycle, date = `${hour(from)}-${hour(to)}`;
        return {
          date: withDate ? `${DateUtils.getFormatByTimeStamp(from, Stamp.MONTH_AND_DAY)}\n${date}` : date,
          round: Conf.LeagueChampionMatchName[row.BattleKey[i]!]!.TitName, state: from > now ? 1 : now >= to ? 3 : 2,
          sheet: day === 1 ? i + 1 : day === 2 ? 4 : 5,
        };
      });
    });
  }

  static sheetToDay(sheet: number): number {
    return sheet <= 3 ? 1 : sheet === 4 ? 2 : 3;
  }

  /** From the start of a season on. */
  static calcSec({ day, hour, min, sec }: { day: number; hour: number; min: number; sec: number }): number {
    return (day - 1) * DAY + hour * HOUR + min * MINUTE + sec;
  }

  static get guessSec(): number {
    return PeakHelper.calcSec(Conf.LeagueChampionCnf.GuessStart);
  }

  static get predictionSec(): number {
    return PeakHelper.calcSec(Conf.LeagueChampionCnf.PredictionStart);
  }

  /** What a match is called in records. */
  static getSerMatchName(day = 0, sheet = 0, group = 0, stage = 0, session = 0): string {
    const nameIn = (bracket: number) => Conf.LeagueChampionMatchName2[[day, sheet, bracket, stage, session].join('_')]?.TitName;
    const name = nameIn(group) ?? nameIn(0);
    if (name === undefined) console.error('LeagueChampionMatchName2:', day, sheet, group, stage, session);
    return name ?? '';
  }

  /** A match of a bracket, by its number. */
  static getCfgByNo(group: number, no: number): LeagueChampionPromotedName | undefined {
    for (const day of Object.values(Conf.LeagueChampionPromotedName)) {
      for (const sheet of Object.values<Brackets>(day)) if (sheet[group]?.[SLOT + no]) return sheet[group][SLOT + no];
    }
    return undefined;
  }

  /** The matches of a bracket are called A, B, C and so on. */
  static setGroupNum(isUpper: boolean, no: number, label: BitmapLabel): void {
    label.font = isUpper ? 'peakRoundNumUpper_fnt' : 'peakRoundNumLower_fnt';
    label.text = String.fromCharCode(A + no);
  }

  static getMatchIds(bouts: readonly Bout[] = []): number[] {
    return bouts.map(({ id }) => id);
  }

  /** The first bout that is still open, or else the first one. */
  static getMatchIdx(bouts: readonly Bout[] = []): number {
    return Math.max(0, bouts.slice(0, 3).findIndex(({ result }) => !result));
  }

  /** So many battles has a side won in the last bout that was decided. */
  static cupsOf(side: number, bouts: readonly Bout[] = []): number {
    return bouts.findLast(({ result }) => result)?.rList?.filter(({ result }) => result === side).length ?? 0;
  }

  /** Lights the cups of a side. */
  static refState(side: number, { bList }: Partial<cpfleaguechampion.PeakVersus>, marks: readonly Picture[]): void {
    if (bList) PeakHelper.showCups(PeakHelper.cupsOf(side, bList), marks);
  }

  static showCups(won: number, marks: readonly Picture[]): void {
    marks.forEach((mark, i) => (mark.source = won > i ? 'peak17_png' : 'peak16_png'));
  }

  /** The cups that were won meanwhile light up. */
  static playCupEff(from: number, to: number, marks: readonly Visual[], parent: Group): void {
    for (const mark of marks.slice(from, Math.max(from, to))) {
      const middle = mark.toStage(mark.width / 2, mark.height / 2);
      playOnce(parent, { dbName: 'huodejiangbei', ...parent.fromStage(middle.x, middle.y) });
    }
  }

  /** Shows a player in the parts that there are. A tap on his head tells more of him. */
  static setRole(
    head: BaseHeadView | null, name: Label | null, score: Label | null, player: Player | undefined, server?: Label | null,
    showGrade = true, touchable = true,
  ): void {
    if (!player) return;
    const { uid, serverId, srvname } = player;
    head?.setPlayerInfo(player.photo, player.grade, player.frame, showGrade);
    if (touchable) head?.setTouchHead(uid, WITH_FIGHT, serverId, ALL_PLATFORMS);
    else head?.rmvTouch();
    if (server) server.text = srvname;
    if (name) name.text = server ? player.name : RoleHelper.serAndName(srvname, player.name);
    if (score) score.text = CommonUtils.transNum(player.score);
  }

  /** What the player says to the others. */
  static setDeclaration(label: Label): void {
    const own = RoleModel.ins().getAttrValue<string>(RoleAttr.PlatformActMsg);
    label.runs = TextFlow(StringUtils.format(Lang.PLATFORM_PEAK78, asText(own || Lang.PLATFORM_PEAK51)));
  }

  /** What stands before the name of somebody who chats. */
  static getChatTitle(score = 0): string {
    const rows = Object.values(Conf.LeagueChampionChatTit), { Color, Title } = rows.findLast((row) => row.Score <= score) ?? rows[0]!;
    return `${StringUtils.format(Lang.STRING_FORMAT2, Color, Title)} `;
  }

  /** So many of a gift can be bought; -1 for as many as one likes. */
  static giftLimit(giftNo: number): number {
    const gift = Conf.LeagueChampionGiftBuy[giftNo];
    if (!gift) return 0;
    const { LimitBuyType, Limit = 0, LevelLimit = {} } = gift;
    if (LimitBuyType === NO_LIMIT) return -1;
    if (LimitBuyType !== BY_LEVEL) return Limit;
    const { lv } = RoleModel.ins(), from = Math.max(...Object.keys(LevelLimit).map(Number).filter((level) => level < lv));
    return LevelLimit[from] ?? 0;
  }

  /** What the player has ticked today. */
  static getPushKey(name: string): boolean {
    return CommonUtils.getCheckBState(today(name));
  }

  static setPushKeyTrue(name: string): void {
    CommonUtils.saveCheckBState(today(name), true);
  }
}

const today = (name: string) => `${DateUtils.getFormatByTimeStamp(utilHooks.serverTime(), Stamp.MONTH_AND_DAY)}_${name}`;
