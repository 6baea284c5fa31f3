import type { Picture } from '../../engine';
import { AppVars } from '../../framework/util/AppVars';
import { PathUtil } from '../../framework/util/PathUtil';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import type { RankItem, RankPlayer } from './RankItem';

/** A row as some server sends it: the names of its fields differ. */
export type RankSource = object;

const first = (source: RankSource, ...names: string[]): any => {
  const fields = source as Record<string, unknown>;
  return fields[names.find((name) => fields[name]) ?? ''];
};

interface Ranking {
  rank: RankItem[];
  self?: RankItem;
}

const frames = ['headframe', 'headfram', 'frame', 'Frame', 'photoL', 'headFrame'];

/** Makes one kind of rank items of the rows that the servers send. */
export class CmnRankHelper {
  static getRank = (row: RankSource): number => first(row, 'rank', 'Rank') ?? 0;
  static getUid = (row: RankSource): number | string => first(row, 'uid', 'Uid', 'id') ?? '';
  static getName = (row: RankSource): string => first(row, 'name', 'Name') ?? '';
  static getHead = (row: RankSource): number | string => first(row, 'photo', 'Photo', 'photoF') ?? '';
  static getHeadFrame = (row: RankSource): number => first(row, ...frames) ?? 0;
  static getGrade = (row: RankSource): number => first(row, 'grade', 'Grade') ?? 0;
  static getSerName = (row: RankSource): string => first(row, 'server_name', 'srvname', 'servername', 'SerName') ?? '';
  static getSerId = (row: RankSource): number => first(row, 'server_id', 'serverId', 'SerId') ?? 0;
  static getFight = (row: RankSource): number => first(row, 'score', 'all_score', 'Score', 'fight') ?? 0;
  static getFightType = (_row?: RankSource): number => 3;
  static getSerType = (_row?: RankSource): number => 8;
  static getScore = (row: RankSource): number => first(row, 'integral', 'point') ?? 0;
  static getAdvImage = (row: RankSource): string => first(row, 'adv_image') ?? '';

  /** Sorts the rows by rank and makes items of them; those without a rank come first. */
  static disposeData(rows: RankSource[], self?: RankSource | null): Ranking {
    rows.sort((a, b) => this.getRank(a) - this.getRank(b));
    return { rank: rows.map((row) => this.getItem(row)), ...(self && { self: this.getItem(self, true) }) };
  }

  /** An item for each rank up to the highest, also for those that nobody holds. */
  static disposeDiscontinuity(rows: readonly RankSource[], highest: number, self?: RankSource | null): Ranking {
    const byRank = new Map(rows.toReversed().map((row) => [(row as { rank?: number }).rank, row]));
    const rank = Array.from({ length: highest }, (_, i) => {
      const row = byRank.get(i + 1);
      return row ? this.getItem(row) : { rank: i + 1 };
    });
    return { rank, ...(self && { self: this.getItem(self, true) }) };
  }

  static getItem(row: RankSource, isSelf = false): RankItem {
    return { rank: this.getRank(row), roleInfo: this.getPlayer(row), isSelf };
  }

  static getPlayer(row: RankSource): RankPlayer {
    return {
      uid: this.getUid(row),
      name: this.getName(row),
      head: this.getHead(row),
      headFrame: this.getHeadFrame(row),
      grade: this.getGrade(row),
      serName: this.getSerName(row),
      serId: this.getSerId(row),
      fight: this.getFight(row),
      fightType: this.getFightType(row),
      serType: this.getSerType(row),
      score: this.getScore(row),
      advImage: this.getAdvImage(row),
      extar: row,
    };
  }

  /** The ground of a row: of one of the first places, or the usual one. */
  static setRankItemBg(image: Picture, _: unknown, isOther: boolean, index: number): void {
    image.source = isOther ? PathUtil.otherBg(index) : PathUtil.selfBg;
  }

  /** The player himself, as a row of a server. */
  static getSelfBaseData(rank: number) {
    const role = RoleModel.ins();
    return {
      rank,
      uid: role.getAttrValue<number | string>(RoleAttr.Uid),
      name: role.getAttrValue<string>(RoleAttr.Name),
      grade: role.lv,
      photo: role.getAttrValue<number | string>(RoleAttr.Photo),
      headFrame: role.getAttrValue(RoleAttr.HeadFrame),
      fight: role.getAttrValue(RoleAttr.CamAttackScore),
      srvname: AppVars.srvname,
    };
  }
}
