import type { teammatch } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { utilHooks } from '../../framework/util/utilHooks';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';

/** What the season does. */
export const Stage = { REST: 1, FORMING: 2, MATCHES: 3 } as const;

/** The player's team in the arena of his server, and its match. */
export class TeamArenaModel extends BaseModel {
  /** When battles of teams were last shared, in the server's seconds; 0 for never. */
  shareWorld = 0;
  shareGuild = 0;
  shareCross = 0;
  shareMatch = 0;
  maViInfo: teammatch.S2c_info | undefined;
  /** The last match that was found, its own side in the order in which it fights. */
  match: teammatch.S2c_match | undefined;
  /** The result window is open, and the server has not said yet what the match brings. */
  reOpenResultWin = false;

  /** Whoever is in no team leads himself. */
  get ownIsLeader(): boolean {
    return !this.maViInfo?.members?.some(({ leader }) => leader);
  }

  /** Can a match still begin? */
  get isCanBattle(): boolean {
    const { stat, endTime } = this.maViInfo ?? {};
    return stat === undefined || (stat === Stage.MATCHES && endTime! > utilHooks.serverTime());
  }

  /** Something about the matches that are left has changed. */
  setCounts(counts: Partial<teammatch.S2c_info>): void {
    if (!this.maViInfo) return;
    Object.assign(this.maViInfo, counts);
    this.dispatch('TA_AR_BUY_TI', this.maViInfo);
    this.dispatch('TA_AR_MA_MA');
  }

  /** The server tells of the team by itself. */
  setTeam({ info, is_new }: teammatch.S2c_team): void {
    this.maViInfo = info;
    const { rank, point, score, mcount, bcount, members = [] } = info;
    this.dispatch('TA_AR_ENTER_INFO', info);
    this.dispatch('TA_AR_BUY_TI', info);
    const own = { uid: RoleModel.ins().getAttrValue(RoleAttr.Uid), rank, point, score, mcount: mcount + bcount };
    this.dispatch('TA_AR_TEAM_CHA', { members: [own, ...members] });
    this.dispatch(is_new ? 'TA_AR_TEAM_OP' : 'TA_AR_MA_MA');
  }

  /** In this order the own side fights. */
  setOrder(uids: readonly number[] = []): void {
    const placeOf = ({ uid }: teammatch.Fighter) => uids.indexOf(uid);
    this.match?.left?.sort((a, b) => placeOf(a) - placeOf(b));
    this.dispatch('TA_AR_FIT');
  }
}
