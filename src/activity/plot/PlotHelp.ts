import type { PassItem, PlotChapter, PlotChat, PlotInfo } from '../theme/ThemeActivityModel';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Lang } from '../../framework/config/Lang';
import { call, feature } from '../../framework/event/features';
import { DateUtils } from '../../framework/util/DateUtils';
import { dayAt, dayStart } from '../../framework/util/seconds';
import { StringUtils } from '../../framework/util/StringUtils';
import { Stamp } from '../../framework/util/timeStyles';
import { GameSceneModel } from '../../role/GameSceneModel';

/** Stories with guests of another world belong to a family of their own. */
const LINKED = 2036;
const fightTypes: Readonly<Record<number, number>> = { 161: 109, 162: 110, 151: 82, [LINKED]: 134 };
const PLAIN = 71;

const model = () => feature('ThemeActivityModel')!;

/** What the kinds of stories have in common; each is known by the type of its activity. */
export class PlotHelp {
  static getPlotFightType(actType: number): number {
    return fightTypes[actType] ?? PLAIN;
  }

  /** Nothing before the server has told it. */
  static getPlotMainInfo(actType: number): PlotInfo | undefined {
    return model().plotMainInfo[PlotHelp.getPlotFightType(actType)];
  }

  /** The number of the event that a story belongs to. */
  static getThemeNo(actType: number): number {
    return actType === LINKED ? (call('LinkThemeActivityModel.getThemetId') ?? 0) : model().getThemetId();
  }

  static getHeroPlotChat(actType: number): PlotChat | undefined {
    return model().heroPlotChatInfo[actType];
  }

  static parse2PassInfos({ chapter_id, pass_info = [] }: PlotChapter, theMeType: number, IsTop?: boolean): PassItem[] {
    const IsShowTw = model().getNewChapterId(theMeType) === chapter_id;
    return pass_info.map((PassInfo) => ({ PassInfo, IsTop, ChapterId: chapter_id, IsShowTw, theMeType }));
  }

  static passRunFlow(pass: PassItem): void {
    model().setCurrPlotPassInfo(pass);
    PlotHelp.fightPlot(pass);
  }

  static fightPlot({ theMeType, PassInfo }: PassItem): void {
    const tab = PlotHelp.getPlotMainInfo(theMeType)?.tab_no;
    FightCtrl.ins().openFight(PlotHelp.getPlotFightType(theMeType), PlotHelp.getThemeNo(theMeType), tab, PassInfo.pass_no);
  }

  /** The running number of a chapter's last pass. */
  static lastPassOf(chapter?: PlotChapter): number {
    return chapter?.pass_info?.at(-1)?.pass_no ?? 0;
  }

  /** How many passes of a chapter are done, and how many it has. */
  static countOf(actType: number, chapter: number): { done: number; count: number } {
    const { chapter_info = [], new_pass_no = 0 } = PlotHelp.getPlotMainInfo(actType) ?? {};
    const count = chapter_info[chapter - 1]?.pass_info?.length ?? 0;
    if (!new_pass_no) return { done: count, count };
    const done = new_pass_no - PlotHelp.lastPassOf(chapter_info[chapter - 2]) - 1;
    return { done: Math.min(count, Math.max(0, done)), count };
  }

  /** Why a chapter can't be entered yet; nothing where it can. */
  static lockOf(actType: number, { chapter_id, unlock }: PlotChapter): string {
    const { day_no = 0 } = PlotHelp.getPlotMainInfo(actType) ?? {};
    if (unlock > day_no) return opensIn(unlock - day_no) + Lang.OPEN;
    const { isPassChapter, lastPassInfo } = model().getIsPassChapter(chapter_id, actType);
    return isPassChapter ? '' : StringUtils.format(Lang.PLOT_LOCK_TIPS, lastPassInfo!.chapter_id, lastPassInfo!.chapter_name);
  }
}

/** The midnight after so many days. */
function opensIn(days: number): string {
  return DateUtils.getFormatByTimeStamp(dayStart(dayAt(GameSceneModel.ins().serverTime) + days), Stamp.MONTH_TO_MINUTE);
}
