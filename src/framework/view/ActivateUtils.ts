import type { ActivateData } from '../../../build/types/tables';
import { Conf } from '../config/Conf';
import { Lang } from '../config/Lang';
import { CommonUtils } from '../util/CommonUtils';
import { StringUtils } from '../util/StringUtils';
import { Vmgr } from './ViewMgr';

/** Knows which functions are open; filled by the feature that keeps them. Until then all are. */
export const gate = {
  init: (): void => {},
  /** `tell` says to the player why it is closed; `special` also asks for what only single functions want. */
  isOpen: (_id: number, _tell: boolean, _special: boolean): boolean => true,
  roleGrade: (): number => 0,
};

/** What names a window: an icon, or a way to get something. */
interface Entry {
  ViewName?: string;
  ViewParams?: unknown;
}

/** Tells which functions of the game are open to the player. */
export class ActivateUtils {
  /** Runs when the game is entered. */
  static init(): void {
    gate.init();
  }

  /** Is it open, or all of these? `special` also asks for what only single functions want. */
  static checkIsOpen(ids: number | readonly number[], tell = false, special = true): boolean {
    return [ids].flat().every((id) => gate.isOpen(id, tell, special));
  }

  /** As `checkIsOpen`, but the player is told the reason unless one of the flags is off. */
  static checkIdAndTip(id: number, tell = true, tip = true): boolean {
    return gate.isOpen(id, tell && tip, true);
  }

  /** The window that shows a function, and how it opens. */
  static getDataById(id: number): ActivateData | undefined {
    return Conf.ActivateData[id];
  }

  /** What a function waits for, in a word: "12级", "第一章"; empty where no word says it. */
  static getCondition(id: number): string {
    const { RoleGrade, CampChapterId, ServerStartTime } = Conf.ActivateData[id]?.Valum ?? {};
    if (RoleGrade) return CommonUtils.getLevelStr(RoleGrade);
    if (CampChapterId) return StringUtils.format(Lang.CHAPTER, CommonUtils.transNumToCHN(CampChapterId));
    return ServerStartTime ? StringUtils.format(Lang.PREVIEW_COND_ServerStartTime, ServerStartTime) : '';
  }

  /** Does a function wait for the player's level, and has he reached it? */
  static isRoleGradeUnloced(id: number): { checkRole: boolean; isUnlocked: boolean } {
    const grade = Conf.ActivateData[id]?.Valum?.RoleGrade;
    return { checkRole: !!grade, isUnlocked: !grade || gate.roleGrade() >= grade };
  }

  /** Opens the window that an entry names, or that of a function by its number. */
  static viewOpen(entry: Entry | number | string): void {
    if (typeof entry !== 'object') {
      if (Conf.ActivateData[Number(entry)]) Vmgr.jump2ViewById(Number(entry));
      else if (entry) void Vmgr.openNamed(`${entry}`);
    } else if (entry.ViewName) {
      void Vmgr.openNamed(entry.ViewName, Array.isArray(entry.ViewParams) ? entry.ViewParams : []);
    }
  }
}
