import type { IntegralRewardData, TriumphalMonumentData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { GuildModel } from '../../guild/core/GuildModel';
import { Toast } from '../../ui/toast/Toast';
import { MonumentRank } from './MonumentConst';

/** What the tables say of the rankings in the hall. */
export class MonumentHelper {
  static getMonumentCnfById(rankId: number): TriumphalMonumentData | undefined {
    return Conf.TriumphalMonumentData[rankId];
  }

  /** The rankings of a page. */
  static getMonumentCnfByType(type: number): number[] {
    return Object.keys(Conf.TriumphalMonumentData).map(Number).filter((id) => Conf.TriumphalMonumentData[id]!.type === type);
  }

  static getRewardCnfByType(type: number): IntegralRewardData | undefined {
    return Conf.IntegralRewardData[type];
  }

  /** Is it there for the player? While his guild fights with those of other servers, that of his own server rests. */
  static isShown(rankId: number): boolean {
    const { FuncId } = MonumentHelper.getMonumentCnfById(rankId) ?? {};
    if (FuncId && !ActivateUtils.checkIsOpen(FuncId)) return false;
    return !(rankId === MonumentRank.GUILD && GuildModel.ins().enterCrossGuildTime);
  }

  /** Opens the ranking of the heroes of a camp; not every camp has one. */
  static openCamp(camp?: number): void {
    if (camp && MonumentHelper.getMonumentCnfById(camp)) Vopen('MonumentRankView', camp);
    else Toast.popTip(Lang.NO_SUCH_RANKING);
  }
}
