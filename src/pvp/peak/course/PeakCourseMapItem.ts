/*
 * Draws one match on a bracket map from two sources: the configured slot, found by group and
 * number, and the server's `vs`, which may be missing. The slot gives the times, the stage and the
 * names that stand in for players; `vs` gives the players, wins and result. A player is shown only
 * once the slot's time for his side has come, even if `vs` already names him.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { DateUtils } from '../../../framework/util/DateUtils';
import { Stamp } from '../../../framework/util/timeStyles';
import { RoleModel } from '../../../role/RoleModel';
import { colours, full, onInk } from '../../../ui/kit/look';
import { PeakHelper } from '../PeakHelper';
import { PeakItemBase } from '../PeakItemBase';
import { hasCome, momentOf, Played, playedOf } from '../slots';
import { showVideo, Side } from '../versus';
import { mapNameOf, type PeakCourseMapRole } from './PeakCourseMapRole';
import { Bracket, FINAL } from './slotOf';

/** A match on a map, whether the server has told of it or not. */
export interface MapSlot {
  readonly no: number;
  /** The bracket under which the table has it. */
  readonly group: number;
  /**
   * Undefined until the server has told of the match; the row then lives on the slot alone.
   */
  readonly vs: cpfleaguechampion.PeakVersus | undefined;
}

const skin = {
  self: { is: 'Self', width: 212, height: 172 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row-ink' },
  roleLeft: { is: 'PeakCourseMapRole', x: 8, y: 44 },
  roleRight: { is: 'PeakCourseMapRole', x: 8, y: 106 },
  lblNum: { is: 'BitmapLabel', x: 10, y: 2, scale: 0.8 },
  labState: { is: 'Label', ...onInk.note, size: 20, x: 50, y: 11 },
  labDate: { is: 'Label', ...onInk.note, size: 20, x: 50, y: 11 },
  btnPlay: { is: 'Picture', right: 6, top: 4, width: 38, height: 38, touchable: true, source: 'icon/funcicons/play.png' },
} satisfies Parts;

/** A match on the map of its bracket. */
export class PeakCourseMapItem extends PeakItemBase<MapSlot, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // `data` is read at the tap, not when the listener is added, so the tap plays the match the
    // row shows by then.
    this.addTouchEvent(this.ui.btnPlay, () => this.data.vs && showVideo(this.data.vs));
  }

  protected override dataChanged(): void {
    const { lblNum, roleLeft, roleRight, btnPlay, labState, labDate } = this.ui, { no, group, vs } = this.data;
    const slot = PeakHelper.getCfgByNo(group, no);
    if (!slot) return console.error('LeagueChampionPromotedName:', group, no);
    const { ShowCfg, Name1, Name2, Time } = slot, played = playedOf(slot), isOver = played === Played.OVER;
    PeakHelper.setGroupNum(group === Bracket.UPPER || no === FINAL, no, lblNum);
    // Fills one side. A known player gets his name, and his wins once there is a result: before
    // that -1 is passed, which `showName` leaves blank, while 0 is drawn. With no player to show,
    // a side whose time has come reads as empty after the match is over; otherwise the awaited
    // name stays.
    const show = (role: PeakCourseMapRole, side: number, isKnown: boolean, awaited: string) => {
      const player = side === Side.LEFT ? vs?.left : vs?.right, wins = side === Side.LEFT ? vs?.lWins : vs?.rWins;
      if (isKnown && player) role.showName(mapNameOf(player), vs?.result ? wins : -1);
      else role.showName(isKnown && isOver ? Lang.ROUND_EMPTY : awaited);
      // Here the winner's colour marks the player himself, whether he won or not. The other branch
      // is needed because a role keeps its last colour when the row gets new data.
      if (isKnown && player && RoleModel.checkSelfUid(player.uid)) role.setWinCol();
      else role.setDefCol();
      role.showLight(vs?.result === side);
    };
    show(roleLeft, Side.LEFT, hasCome(ShowCfg.left), Name1);
    show(roleRight, Side.RIGHT, hasCome(ShowCfg.right), Name2);
    btnPlay.visible = !!vs?.result;
    labState.visible = played !== Played.TO_COME;
    labState.text = isOver ? Lang.PLATFORM_PEAK88 : Lang.PLATFORM_PEAK87;
    labState.colour = isOver ? colours.ink.weak : colours.ink.good;
    // Both labels lie at the same spot, so exactly one may be seen: the date before the match, its
    // state from the start on.
    labDate.visible = !labState.visible;
    const start = momentOf(Time), date = DateUtils.getFormatByTimeStamp(start, Stamp.SHORT_DATE).replaceAll('.', '/');
    labDate.text = `${date} ${DateUtils.getFormatByTimeStamp(start, Stamp.HOUR_AND_MINUTE)}`;
  }
}
