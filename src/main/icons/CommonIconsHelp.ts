import type { CommonIconCnfs } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { AppVars } from '../../framework/util/AppVars';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { viewCode } from '../../framework/view/ViewCode';
import { Vmgr } from '../../framework/view/ViewMgr';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { GameSceneModel } from '../../role/GameSceneModel';
import { call, feature } from '../../framework/event/features';
import { PHPReportAPI } from '../../login/web/PHPReportAPI';
import { mayEnterShop } from '../../ui/money/isShopShown';
import type { CommonIconBtn } from './CommonIconBtn';
import { Func } from '../../gate/Func';

/** An icon's row with its number. */
export interface IconRow extends CommonIconCnfs {
  id: number;
}

/** A class that draws an icon. Some know themselves whether they are there. */
export type IconClass = (new () => CommonIconBtn) & { checkIsOpen?(): boolean };

const ORE_WAR = [Func.ORE_SECOND, Func.ORE] as const;
const REWARD_ORDERS: Readonly<Record<number, number>> = { 1: Func.REWARD_ORDER, 3: Func.REWARD_ORDER_THIRD };
/** The war over ore shows half a day before it begins. */
const HALF_A_DAY = 43200;

/** Functions that no icon may lead to by itself. */
export const SpecialFuncId: readonly number[] = [Func.FAVOUR];

/** Rules of their own, by the window that an icon opens or by the class that draws it; nothing leaves it to the others. */
const byWindow: Readonly<Record<string, (row: IconRow) => unknown>> = {
  RewardOrderView: ({ ViewParams: [kind = 1] = [] }) => {
    const func = REWARD_ORDERS[Number(kind)];
    return func && ActivateUtils.checkIsOpen(func);
  },
  MergeView: () => !!call('MergeHelper.isRunning'),
  GuildAdvView: () => !!feature('GuildAdvModel')?.isRunning,
  GuildScopePushMain: () => !!call('GuildModel.checkGuildAdvanceIsOpen'),
};
const byClass: Readonly<Record<string, (row: IconRow) => unknown>> = {
  CumulRecharge6RmbIcon: () => !!call('CumulRechargeModel.rmb6IconShow'),
  OreBtnIcon: () => isOreWar(),
  XYXCollectBtnIcon: () => !!call('MiniGameColleHelper.isActOpen'),
  WxLiveIconBtn: () => !!feature('WxLiveModel')?.liveShowType,
  FaceBookJumpBtn: () => !!call('FaceBookJumpBtn.checkFaceBookJumpOpen'),
  ChaoQJumpBtn: () => !!call('ChaoQJumpBtn.checkChaoQJumpOpen'),
  GuildDishIcon: () => !!feature('GuildDishModel')?.isShown,
  GuildDishKFIcon: () => !!feature('GuildDishKFModel')?.isShown,
  ArenaPreviewIcon: ({ id }) => !!call('ArenaPreviewHelper.checkOpen', id),
};

/** Runs, will begin within half a day, or has been. */
function isOreWar(): boolean {
  const war = feature('OreModel')?.mainInfo;
  if (!war || !CommonIconsHelp.checkOreOpen(ORE_WAR[war.act_type === 1 ? 1 : 0])) return false;
  return war.start_time - GameSceneModel.ins().serverTime <= HALF_A_DAY;
}

/** Reads the icons of the main screen: which there are, what draws them, and which of them show now. */
export class CommonIconsHelp {
  static getCnf(id: number): IconRow | undefined {
    const row = Conf.CommonIconCnfs[id];
    return row && Object.assign(row, { id });
  }

  static getCnfsMap() {
    return Conf.CommonIconCnfs;
  }

  /** The numbers of all icons by their groups, in order. */
  static getCnfsType(): Record<number, number[]> {
    const groups: Record<number, number[]> = {};
    for (const id of allIds()) (groups[Conf.CommonIconCnfs[id]!.type] ??= []).push(id);
    return groups;
  }

  /** Those for the screen of fights. */
  static getBattleIcons(): number[] {
    const order = (id: number) => Conf.CommonIconCnfs[id]!.BattleOrder;
    return allIds().filter((id) => order(id) && order(id) !== 1);
  }

  /** The functions behind an icon. */
  static getFuncIds({ FuncId, ViewName, ViewParams = [] }: CommonIconCnfs): readonly number[] {
    const single = [FuncId ?? []].flat();
    if (single.length === 1 || !ViewName) return single;
    // Its code is not there before it was opened.
    if (ViewName === 'WelfareView') return [feature('WelfareHelp')?.getFuncId(Number(ViewParams[0])) ?? single].flat();
    const view = Vmgr.getCtor(ViewName), ofView = view && CommonUtils.getViewFuncId(view, ViewParams);
    return ofView ? [ofView] : single;
  }

  /** Does it show on the main screen? */
  static getIconIsOpen(row: IconRow): boolean {
    const { RoleGrade = 0, IsShowDNY } = row;
    return RoleModel.ins().lv >= RoleGrade && !isHidden(row) && !(IsShowDNY && AppVars.isSeaAuditing) && CommonIconsHelp.checkIsOpen(row);
  }

  /** The same, whatever is under review. */
  static checkIsOpen(row: IconRow): boolean {
    const { isOnline, ViewName = '', iconCls = '', FuncId } = row;
    if (!isOnline || !isClassOpen(row)) return false;
    const own = byWindow[ViewName]?.(row) ?? byClass[iconCls]?.(row);
    if (own !== undefined) return !!own;
    if (FuncId === Func.SIGN_SHARE) {
      const theme = feature('ThemeActivityModel');
      return !!theme?.getThemeActivityViewByType(180, 1)?.NoShow && !!theme.themeIsOpen(180, 1);
    }
    if (row.isSpecial) return CommonIconsHelp.specialIconCheck(row);
    return ActivateUtils.checkIsOpen(CommonIconsHelp.getFuncIds(row));
  }

  /** Does it show on the screen of fights? */
  static battleCheckIsOpen(row: IconRow): boolean {
    if (!isClassOpen(row)) return false;
    if (row.ViewName === 'LimitTimeGiftTips') return CommonIconsHelp.checkIsOpen(row);
    return !isHidden(row) && ActivateUtils.checkIsOpen(CommonIconsHelp.getFuncIds(row));
  }

  /** Only the entries of theme activities can pass. */
  static specialIconCheck({ FuncId, iconCls }: CommonIconCnfs): boolean {
    const kind = iconCls === 'ThemeActivityIconBtn' ? 0 : 1;
    return FuncId === Func.THEME && !!call('ThemeActivityModel.checkThemeIconShow', kind) && ActivateUtils.checkIsOpen(Func.THEME);
  }

  static checkOreOpen(func: number): boolean {
    const { Valum } = Conf.ActivateData[func] ?? {};
    return !!Valum && GameSceneModel.ins().serverOpenDay >= (Valum.ServerStartTime ?? 0) &&
      RoleModel.ins().getAttrValue(RoleAttr.Grade) >= (Valum.RoleGrade ?? 0);
  }

  /** The code of the icons is there when one is made. */
  static getIconCls({ iconCls = 'CommonIconBtn' }: CommonIconCnfs): IconClass {
    const found = viewCode.find(iconCls);
    if (!found) PHPReportAPI.ins().error(`${iconCls} is not a constructor`);
    return (found ?? viewCode.find('CommonIconBtn')) as unknown as IconClass;
  }
}

const allIds = () => Object.keys(Conf.CommonIconCnfs).map(Number).sort((a, b) => a - b);

/** Is it hidden from this player, or while a package is under review? */
function isHidden({ IsShowXYX, IsHideCtrl, IsIOSAudit, IsIOSShield }: CommonIconCnfs): boolean {
  return !!((IsShowXYX && AppVars.isMiniGmAudit) || (IsHideCtrl && !mayEnterShop()) ||
    (IsIOSAudit && CommonUtils.IsIosSmallAu) || (IsIOSShield && AppVars.isAuditing));
}

/** The icons of welfare windows know themselves whether anything is behind them. */
const isClassOpen = (row: IconRow): boolean =>
  row.ViewName !== 'WelfareView' || CommonIconsHelp.getIconCls(row).checkIsOpen?.() !== false;
