import type { ItemWayData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { Log } from '../../framework/util/Log';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { themeModel, THEMES } from './themes';

const [THEME, THEME_2] = THEMES as [number, number];
let indexed: object | undefined;

/** Can the player go there now? A window that is no function says itself why not. */
export const isOpen = ({ FuncOpenNo: id, ViewOpen }: ItemWayData): boolean => (id ? ActivateUtils.checkIsOpen(id) : !!ViewOpen);

/** Knows the ways to get and to use things. */
export class ItemGetWayHelper {
  /** All ways; each knows its number. */
  static getAllCnfsMap(): Readonly<Record<number, ItemWayData>> {
    if (indexed !== Conf.ItemWayData) {
      indexed = Conf.ItemWayData;
      for (const [id, row] of Object.entries(Conf.ItemWayData)) row.Id = Number(id);
    }
    return Conf.ItemWayData;
  }

  static getCnf(id: number): ItemWayData | undefined {
    return ItemGetWayHelper.getAllCnfsMap()[id];
  }

  /** Is there no way to an item, or to a currency by its key? */
  static isEmptyItemWay(no: number, key?: string): boolean {
    return !ItemGetWayHelper.filterItemWayCnfs(no, key).length;
  }

  /** The ways that are open now. */
  static filterItemWayCnfs(no: number, key?: string): ItemWayData[] {
    const row = key ? Conf.ItemVirtualData[key] : Conf.ItemData[no];
    if (!ItemGetWayHelper.judgeItemWaysIsShow(row?.JudgeItemWay)) return [];
    return ItemGetWayHelper.filterCnfs(row?.ItemWay);
  }

  /** Is one of these open? Nothing is asked for where there are none. */
  static judgeItemWaysIsShow(ids: readonly number[] = []): boolean {
    return !ids.length || rowsOf(ids).some((row) => (
      THEMES.includes(row.FuncOpenNo ?? 0) ? [2, 1].some((family) => ItemGetWayHelper.themeIsOpen(row, family)) : isOpen(row)
    ));
  }

  static filterCnfs(ids: readonly number[] = []): ItemWayData[] {
    return ItemGetWayHelper.filterThemeActNo(rowsOf(ids).filter(isOpen));
  }

  /** All ways, the open ones first. */
  static noFilterCnfsSort(ids: readonly number[] = []): ItemWayData[] {
    const rows = rowsOf(ids);
    return ItemGetWayHelper.filterThemeActNo([...rows.filter(isOpen), ...rows.filter((row) => !isOpen(row))]);
  }

  /** Ways of a theme are left out while another one runs. */
  static filterThemeActNo(rows: readonly ItemWayData[]): ItemWayData[] {
    return rows.filter((row) => {
      const { Id, FuncOpenNo, ThemeActNo } = row;
      if (!ThemeActNo?.length) return true;
      if (FuncOpenNo === THEME) return ItemGetWayHelper.checkThemActNo(row, 1);
      if (FuncOpenNo === THEME_2) return ItemGetWayHelper.checkThemActNo(row, 2);
      console.error(Log.LangLog[1126], Id, THEME, THEME_2);
      return true;
    });
  }

  static checkThemActNo(row: ItemWayData, family: number): boolean {
    const running = themeModel(family)?.getThemeMainCfg()?.ThemeActNo;
    return !!running && !!row.ThemeActNo?.includes(running) && ItemGetWayHelper.themeIsOpen(row, family);
  }

  /** Does the running theme of a family lead there? */
  static themeIsOpen({ Id }: ItemWayData, family: number): boolean {
    const model = themeModel(family);
    const ways = model?.getThemeMainCfg()?.iway ?? [];
    return ways.some(({ id, actType, subType }) => id === Id && model!.themeIsOpen(actType, subType));
  }

  /** Tells the player why the first of these ways is closed. */
  static cnfsShowMsg([first]: readonly number[] = []): void {
    const id = first && ItemGetWayHelper.getCnf(first)?.FuncOpenNo;
    if (id) ActivateUtils.checkIsOpen(id, true);
  }
}

const rowsOf = (ids: readonly number[]) =>
  ids.flatMap((id) => {
    const row = ItemGetWayHelper.getCnf(id);
    if (!row) console.error(Log.LangLog[1127], id);
    return row ?? [];
  });
