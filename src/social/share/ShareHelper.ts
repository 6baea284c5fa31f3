import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { Toast } from '../../ui/toast/Toast';

/** What is shared. */
export const Share = { HERO: 1, BATTLE: 2, TEAMS: 3, BADGE: 4, BATTLES: 5, FOOD: 6, RECORD: 7, PEAK: 8, ABATTOIR: 9, DAWN: 10 } as const;

export interface ShareRecord {
  shareType: number;
  /** A hero, a badge, a recipe, the number of a team; of battles the number of one, or of several. */
  shareData: unknown;
  fightType?: number;
  /** Both sides of several battles. */
  lName?: string;
  rName?: string;
}

/** Lets the player show things to others. */
export class ShareHelper {
  /** Asks where to. */
  static open(record: ShareRecord): void {
    if (ShareHelper.mayShare(record)) Vopen('ShareView', record);
  }

  /** Some battles can only be shared from a level on, and only so many a day; the player is told. */
  static mayShare({ shareType, fightType = 0 }: ShareRecord): boolean {
    const { ShareGrade } = Conf.ShareBattleBase;
    const role = RoleModel.ins();
    const isLimited = shareType === Share.BATTLE && Conf.ShareBattleType.fightTypes.includes(fightType);
    const left = ShareHelper.getShareCnt(role.lv) - role.getAttrValue(RoleAttr.BattleShareCnt);
    if (isLimited && role.lv < ShareGrade) Toast.popTip(StringUtils.format(Lang.BATTLE_SHARE_GRADE, ShareGrade));
    else if (isLimited && left <= 0) Toast.popTip(Lang.BATTLE_SHARE_NO_TIME);
    else return true;
    return false;
  }

  /** How many battles a player of that level may share a day. */
  static getShareCnt(level: number): number {
    return Object.values(Conf.ShareBattleInfo).find(({ StartGrade, EndGrade }) => StartGrade <= level && level <= EndGrade)?.ShareCnt ?? 0;
  }
}
