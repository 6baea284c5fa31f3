import type { WelfareData } from '../../build/types/tables';
import { Conf } from '../framework/config/Conf';
import { call, feature } from '../framework/event/features';
import { AppVars } from '../framework/util/AppVars';
import { ActivateUtils } from '../framework/view/ActivateUtils';
import { GameSceneModel } from '../role/GameSceneModel';
import { RedPointModel } from '../role/RedPointModel';
import { InvestHelp, type InvestRecord, InvestType } from './invest/InvestHelp';
import { LimitActivateModel } from './limited/LimitActivateModel';
import { OSLimitActTypes, OSRankFuncIds } from './rankKinds';

/** A page with its kind and number. It is a copy: windows may give it another pane. */
export interface WelfareRow extends WelfareData {
  readonly Kind: number;
  readonly Id: number;
}

/** Pages with rules of their own. */
export const WelfarePage = { GIFT_SWITCH: 17, RISK_SHOP: 47, GAME_NEWS: 48, IMMORTAL_GIFT: 52, PLATFORM: 58 } as const;
const SEVEN_DAYS = 1158;
/** Stands for the rankings as a group. */
const RANKINGS = 27;

const copies = new WeakMap<object, readonly WelfareRow[]>();

/** Which pages of welfare there are, for the window and for the icons that lead to it. */
export class WelfareHelp {
  /** All pages of a kind, in the order of the table. */
  static getRows(kind: number): readonly WelfareRow[] {
    const table = Conf.WelfareData[kind];
    if (!table) return [];
    let rows = copies.get(table);
    if (!rows) {
      rows = Object.entries(table).map(([id, row]: [string, WelfareData]) => ({ ...row, Kind: kind, Id: Number(id) }));
      copies.set(table, rows);
    }
    return rows;
  }

  /** The pages that can be seen now, from the first tab to the last. */
  static getCfgArr(kind: number): WelfareRow[] {
    const isShown = (row: WelfareRow) =>
      !(row.IsShowDNY && AppVars.isSeaAuditing) && (!!row.IsForceShow || WelfareHelp.checkOpen(row));
    return WelfareHelp.getRows(kind).filter(isShown).sort((a, b) => a.Sort - b.Sort);
  }

  /** Does a page pass its gates? */
  static checkOpen(row: WelfareRow): boolean {
    const { Id, Effective, ClassName, IsIOSShield, IsShowXYX, Special, FunId = 0 } = row;
    if (Effective === 0 || !ClassName || ClassName === 'null') return false;
    if (Id === WelfarePage.GIFT_SWITCH && (AppVars.isAuditing || call('YYActsModel.giftSwitchIsHide'))) return false;
    if (Id === WelfarePage.GAME_NEWS && !AppVars.gameInformation?.length) return false;
    if (Id === WelfarePage.PLATFORM) return !!feature('PlatFormModel')?.openType;
    if (IsIOSShield && AppVars.isAuditing) return false;
    if (Special === 1 && FunId === SEVEN_DAYS) return WelfareHelp.checKSevenDay();
    if (IsShowXYX && Number(AppVars.isMiniGmAudit) === 1) return false;
    return Special === 1 ? ActivateUtils.checkIsOpen(FunId) : runs(row);
  }

  /** Can the investment of seven days be had? */
  static checKSevenDay(): boolean {
    const record: InvestRecord | undefined = feature('PassinvestModel')?.investObj?.[InvestType.SEVEN_DAYS];
    if (!record || (record.act_state === 0 && (record.end_time ?? 0) <= GameSceneModel.ins().serverTime)) return false;
    return InvestHelp.getActivateIsOpen(record, SEVEN_DAYS);
  }

  /** The function that opens the icon of a kind. */
  static getFuncId(kind: number): number | undefined {
    return Conf.WelfareCfg[kind]?.ViewFuncId;
  }

  /** A page by its number, whatever its kind. */
  static getWelfareCfgById(id: number): WelfareRow | undefined {
    return Object.keys(Conf.WelfareData).flatMap((kind) => WelfareHelp.getRows(Number(kind))).find(({ Id }) => Id === id);
  }

  /** Does something new wait on a page, or something that can be taken? */
  static isRed({ Special, FunId, RedTipsNo }: WelfareRow): boolean {
    const red = RedPointModel.ins();
    return (Special === 1 && !!FunId && red.getNewFuncRP([FunId])) || red.checkArrRP(RedTipsNo);
  }

  /** Does it on any page that can be seen? */
  static isKindRed(kind: number): boolean {
    return WelfareHelp.getRows(kind).some((row) => WelfareHelp.isRed(row) && WelfareHelp.checkOpen(row));
  }
}

function runs({ LimitType, LimitTheme }: WelfareRow): boolean {
  const acts = LimitActivateModel.ins();
  if (LimitType !== RANKINGS) return !!LimitType && acts.getLimitActiveIsOpen(LimitType, LimitTheme);
  return OSRankFuncIds.some((id, i) => ActivateUtils.checkIsOpen(id) && acts.getLimitActiveIsOpen(OSLimitActTypes[i]!));
}
