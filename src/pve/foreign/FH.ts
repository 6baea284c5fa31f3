import type { ForeignPassCnf } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { Toast } from '../../ui/toast/Toast';
import { ForeignModel } from './ForeignModel';

/** From so many teams on a scene shows a third mark. */
const THREE = 3;

/** Answers what the tables say of the foreign land. */
export class FH {
  static getChapNum(): number {
    return Object.keys(Conf.ForeignChapterCnf).length;
  }

  static getPassNum(chap: number): number {
    return Object.keys(Conf.ForeignPassCnf[chap] ?? {}).length;
  }

  static getCfgByChapPass(chap: number, pass: number): ForeignPassCnf | undefined {
    return Conf.ForeignPassCnf[chap]?.[pass];
  }

  /** Is it the last one of its chapter? */
  static checkLassPass(chap: number, pass: number): boolean {
    return pass >= FH.getPassNum(chap);
  }

  /** Does the next pass begin by itself? Before the last one of a chapter the player may want to change his teams. */
  static checkShowAutoNextTime(chap: number, pass: number): boolean {
    return !FH.checkLassPass(chap, pass + 1);
  }

  /** Has the player won it? */
  static checkChapIsPass(chap: number, pass: number): boolean {
    const { chap: ownChap, pass: ownPass } = ForeignModel.ins();
    return ownChap > chap || (ownChap === chap && ownPass >= pass);
  }

  /** The scene that the end of a chapter leads to; nothing where the old one goes on. */
  static getIsNewScene(chap: number, pass: number): number | undefined {
    const next = Conf.ForeignChapterCnf[chap + 1]?.Scene;
    return FH.checkLassPass(chap, pass) && next !== Conf.ForeignChapterCnf[chap]?.Scene ? next : undefined;
  }

  /** Do three teams fight there? */
  static hasThreeTeams(chap: number, pass: number): boolean {
    return (FH.getCfgByChapPass(chap, pass)?.Leaders.length ?? 0) >= THREE;
  }

  /** Battles can be skipped from there on. */
  static getSkipPass(): readonly [chap: number, pass: number] {
    const { SkipChapter, SkipPass } = Conf.ForeignCnf;
    return [SkipChapter, SkipPass];
  }

  /** Can the chosen battle be skipped? With `tells` the player hears why not. */
  static checkCanSkip(tells = true): boolean {
    const [chap, pass] = FH.getSkipPass(), { selChap, selPass } = ForeignModel.ins();
    if (selChap > chap || (selChap === chap && selPass >= pass)) return true;
    if (tells) Toast.popTip(StringUtils.format(Lang.FOREIGN_SKIP_TIP, chap, pass));
    return false;
  }
}
