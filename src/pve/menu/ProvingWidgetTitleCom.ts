/*
 * Fills the layer over a menu card: the red point, the battle mark and the bar with its text. Its
 * data is only the mode's number, which must have a row in Experience, and everything else is
 * looked up from there. dataChanged draws all three parts, while later events redraw only the red
 * point or the bar. showState picks between a countdown and plain text, and progressOf supplies
 * the text for modes without a reset.
 */
import type { login } from '../../../build/types/messages';
import type { Experience } from '../../../build/types/tables';
import type { Label, Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { feature } from '../../framework/event/features';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { Span } from '../../framework/util/timeStyles';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Func } from '../../gate/Func';
import { RedPointHelper } from '../../role/RedPointHelper';
import { RedPointModel } from '../../role/RedPointModel';
import { RoleCtrl } from '../../main/self/RoleCtrl';
import { RoleModel } from '../../role/RoleModel';
import { BackFightCom } from '../../battle/cutout/BackFightCom';
import { SECOND } from '../../framework/util/milliseconds';
import { onInk } from '../../ui/kit/look';

/**
 * finish_jet is left out because it is no time: the card reads it as the state of the relic mark.
 */
type Reset = Exclude<keyof login.S2c_lilian_time, 'finish_jet'>;

/** When a mode begins anew, by its function. */
const RESETS: Readonly<Record<number, Reset>> = {
  [Func.REALM]: 'time_ectype', [Func.MAZE]: 'time_maze', [Func.DUNGEON]: 'time_dungeon', [Func.ENDLESS]: 'time_endless',
  1178: 'time_temple', 1219: 'time_gods', 1234: 'time_jet',
};
const DOUBLES = 1;
/** The bar is so high around one line, with so much room above and below the words. */
const HIGH = 44;
const ROOM = 8;

const { DARK_COMMON_GREEN: GREEN } = ColorUtil;

const skin = {
  self: { is: 'Self', width: 688, height: 196 },
  grpBar: {
    is: 'Group', left: 12, bottom: 12, width: 300, height: HIGH, parts: {
      imgBack: { is: 'Ink', left: 0, right: 0, top: 0, bottom: 0, alpha: 0.86 },
      labTime: { is: 'Label', ...onInk.note, left: 12, right: 12, midY: 0, alignX: 'middle' },
      imgDouble: {
        is: 'Picture', right: 2, top: -32, scale: 0.56, source: 'img_pmh_xianshishuangbei_ysz_png', visible: false, touchable: false,
      },
    },
  },
  imgRed: { is: 'RedDot', right: 4, top: 4 },
} satisfies Parts;

/** Over a card of the menu: its red point, and when the mode begins anew, how far the player is, or what it waits for. */
export class ProvingWidgetTitleCom extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;
  /**
   * Made when a row with fight types first comes along, then kept and given new types whenever the
   * data changes.
   */
  private mark: BackFightCom | null = null;

  protected override addEvents(): void {
    const red = RedPointModel.ins(), role = RoleModel.ins();
    this.refreshOn(this.updateRP, red.postServerRPUpdate, red.postNewFuncRPUpdate, 'MapAdventureModel.postTotal');
    this.refreshOn(this.showState, role.onProvingRefreshTime, role.liLianPush);
  }

  /** Draws its red point anew. */
  updateRP(): void {
    const row = Conf.Experience[this.data];
    this.ui.imgRed.visible = !!row && !row.NoOpen && isRed(row);
  }

  protected override dataChanged(): void {
    this.updateRP();
    this.showMark();
    this.showState();
  }

  private showMark() {
    const { FightType: types, FightComPos: at } = Conf.Experience[this.data]!;
    if (types && !this.mark) this.mark = this.ui.grpBar.add(new BackFightCom());
    if (!this.mark) return;
    Object.assign(this.mark, at);
    // A mode without fight types empties a mark left from the data before it.
    this.mark.fightTypeAry = types ?? [];
  }

  private showState() {
    // The bar shows the first that fits: a closed function tells its unlock text, a mode still to
    // come says so, one with a known reset time counts down, and the others tell the player's
    // progress.
    const { grpBar, imgBack, labTime, imgDouble } = this.ui, { FuncNo, NoOpen } = Conf.Experience[this.data]!, reset = RESETS[FuncNo];
    const isOpen = ActivateUtils.checkIsOpen(FuncNo), back = feature('BackHelper');
    imgDouble.visible = isOpen && back?.state === DOUBLES && !!back.getDoubleFunId().includes(FuncNo);
    // Undefined for a mode that never resets, and 0 while the server's times are not there yet;
    // neither starts a countdown.
    const at = reset && Number(RoleModel.ins().provingRefreshTime?.[reset] ?? 0);
    imgBack.visible = true;
    // Back to one line, since the text before may have made the bar higher and a countdown returns
    // before the height is worked out.
    grpBar.height = HIGH;
    if (isOpen && at && !NoOpen) return TimeDownController.until(labTime, at, tick, () => RoleCtrl.ins().provingRefreshTime());
    // One that shows something else counts down no more.
    TimeDownController.until(labTime, 0, tick);
    // An open mode with a reset but no time yet gets an empty text, and so no ink behind it.
    const state = NoOpen ? Lang.COMING_SOON : reset ? '' : progressOf(this.data);
    labTime.runs = TextFlow(isOpen ? state : (ActivateUtils.getDataById(FuncNo)?.Info ?? ''));
    imgBack.visible = !!labTime.text;
    this.settle();
    // Measured after settle, because the label has only just got its text. A text 20 high needs 36
    // and keeps the bar at 44; one 50 high makes it 66.
    grpBar.height = Math.max(HIGH, labTime.textHeight + 2 * ROOM);
  }
}

function tick(label: Label, ms: number) {
  // Rounded to the nearest second: 1499 ms counts as 1 second, 1500 ms as 2.
  const left = DateUtils.getFormatBySecond(Math.round(ms / SECOND), Span.TWO_UNITS);
  // The card has room for it in one line.
  label.runs = TextFlow(StringUtils.format(Lang.PROVING_RESET_TIME, GREEN, left).replace('\n', ''));
}

/** How far the player is in a mode that never begins anew. */
function progressOf(entry: number): string {
  const { tower, advent, jingjie, fateTemple_nos } = RoleModel.ins().msg;
  // The list is missing until the server has sent it, and then counts as empty.
  const temples = fateTemple_nos?.fateTemple_no ?? [];
  switch (entry) {
    case 4:
      return tower?.lv ? StringUtils.format(Lang.LILIAN_TIPS_1, GREEN, tower.lv) : Lang.LILIAN_TIPS_5;
    case 5: {
      const { ectype_tpye: type, chapter_no_end: chapter, ectype_no_end: stage } = advent ?? {};
      // All three numbers must be there and not 0 before the stage is looked up; otherwise the
      // text is the same as for a player who has not begun.
      const row = type && chapter && stage ? feature('MapAdventureHelper')?.getEctypData(type, chapter, stage) : undefined;
      return row ? `${row.HeadChapterName} ${row.ChapterName}` : Lang.LILIAN_TIPS_5;
    }
    case 7:
      // Several temples share one general text, a single one is named, and none gives an empty
      // text, which hides the ink.
      if (temples.length > 1) return Lang.LILIAN_TIPS_2;
      return temples[0] ? StringUtils.format(Lang.LILIAN_TIPS_3, feature('FateTempleHelper')?.getName(temples[0])) : '';
    case 8:
      // Chapter 3 with section 5 reads 3-5; section 0 counts as not begun.
      return jingjie?.section ? StringUtils.format(Lang.LILIAN_TIPS_4, GREEN, `${jingjie.chapter}-${jingjie.section}`) : Lang.LILIAN_TIPS_5;
    default:
      return '';
  }
}

function isRed({ FuncNo, RedTips }: Experience): boolean {
  const red = RedPointModel.ins();
  // The realm's card answers for all the functions its helper names, or for its own number while
  // that helper is not there.
  const functions: readonly number[] = FuncNo === Func.REALM ? (feature('RealmConfigHelper')?.realmFuncId ?? [FuncNo]) : [FuncNo];
  // A new function outranks the mode's own checks; RedTips are asked only for modes without a
  // special case.
  if (red.getNewFuncRP(functions, true)) return true;
  if (FuncNo === Func.MAP_ADVENTURE) return !!feature('MapAdventureModel')?.getRedPoint(1);
  if (FuncNo === Func.FATE_TEMPLE) return red.checkArrRP(feature('FateTempleHelper')?.TempleRedNos);
  return RedPointHelper.checkRedTipsNoParams(RedTips);
}
