import type { KingsFightBuy, KingsFightRoom } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { utilHooks } from '../../framework/util/utilHooks';
import { Vopen } from '../../framework/view/ViewMgr';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { KingFightCtrl } from './KingFightCtrl';
import { KingFightModel } from './KingFightModel';

const WEEKS = [-1, 0, 1] as const;
const YES = 1;

/** The rooms of the king fight, its season, and the fight types of its teams. */
export class KingFightHelp {
  static readonly RoomId_King = 6;
  static readonly RoomIdBox = 7;
  /** One for each officer, and the king's. */
  static readonly MaxTrophyCnt = 6;
  static readonly allBattleTypes: readonly number[] = [83, 84, 85, 139, 140];
  static readonly twoBattleType: readonly number[] = [139, 140];
  static readonly threeBattleType: readonly number[] = [83, 84, 85];

  /** The fight types of a defence of so many teams. */
  static battleTypesOf(teams: number): readonly number[] {
    return teams === 2 ? this.twoBattleType : this.threeBattleType.slice(0, teams);
  }

  /** The ladder: each conquest opens the next one. */
  static getRRoomIds_noKing(): number[] {
    return Object.keys(Conf.KingsFightRoom).map(Number).filter((rid) => rid !== this.RoomId_King);
  }

  static getRRoomCnf(rid: number): KingsFightRoom | undefined {
    return Conf.KingsFightRoom[rid];
  }

  static getRoomName(rid: number): string {
    return this.getRRoomCnf(rid)?.Name ?? '';
  }

  /** What more challenges of a day cost, in their order. */
  static getCanBuyTicketCnfs(): KingsFightBuy[] {
    return Object.values(Conf.KingsFightBuy);
  }

  /** The season that runs, or else the next one, in the server's seconds. */
  static season(): { start: number; end: number } {
    const { StarDate: from, EndDate: to } = Conf.KingsFightCnf, isOverSunday = to.wday <= from.wday;
    const seasons = WEEKS.map((week) => ({
      start: DateUtils.weekTime(from.wday, from.hour, from.min, week),
      end: DateUtils.weekTime(to.wday, to.hour, to.min, isOverSunday ? week + 1 : week),
    }));
    return seasons.find(({ end }) => end >= utilHooks.serverTime())!;
  }

  static isInSeason(): boolean {
    return this.season().start <= utilHooks.serverTime();
  }

  static jump(): void {
    Vopen('KingFightMainView');
  }

  /** Does the player's best power spare him the officer of that room? */
  static canKill(rid: number): boolean {
    const score = Conf.KinsFightInstantKill[KingFightModel.ins().mainUI?.avgDay ?? 0]?.[rid]?.Score;
    return !!score && Number(RoleModel.ins().getAttrValue(RoleAttr.CamMaxScore)) >= score;
  }

  /** Offers to walk past all officers whom the player need not fight. */
  static showOneKillTips(): void {
    const rooms = this.getRRoomIds_noKing(), first = rooms.indexOf(KingFightModel.ins().maxRoodId);
    const end = rooms.findIndex((rid, i) => i >= first && !this.canKill(rid)), last = rooms[end - 1];
    if (last === undefined) return;
    ConfirmWin.show({
      content: StringUtils.format(Lang.KF_ONE_KILL_TIPS, this.getRRoomCnf(last)?.Officer),
      cbFun: (button) => button === YES && KingFightCtrl.ins().sendOneKill(),
    });
  }
}
