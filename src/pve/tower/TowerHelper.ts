import type { TowerData, TowerOpenConf } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BattleModel } from '../campaign/BattleModel';
import { MAIN_TOWER, TowerModType } from './TowerConst';

const EVERY_DAY = 7;

/** What the tables say of the towers. */
export class TowerHelper {
  /** Up to here the main tower is climbed before its hard mode begins. */
  static get hardUnlockNum(): number {
    return Conf.TowerConf.HardUnlockNum;
  }

  /** So many floors are shown above the next one, and below it. */
  static get upCnt(): number {
    return Conf.TowerConf.UpCnt;
  }

  static get downCnt(): number {
    return Conf.TowerConf.DownCnt;
  }

  static getTowOpenConfByKind(kind: number): TowerOpenConf | undefined {
    return Conf.TowerOpenConf[kind];
  }

  /** The row of a floor: one row holds until the next one begins. */
  static getTowerDataByKey(floor: number, kind: number): TowerData | undefined {
    const rows = Conf.TowerData[kind];
    if (!rows || floor < 1 || floor > TowerHelper.topFloor(kind)) return undefined;
    const first = Object.keys(rows).reduce((last, from) => (Number(from) <= floor ? Math.max(last, Number(from)) : last), 0);
    return rows[first];
  }

  /** The top floor of a mode. */
  static getMaxLv(kind: number, modType: number = TowerModType.NORMAL): number {
    const { MaxLv = 0, HardMaxLv = MaxLv } = Conf.TowerOpenConf[kind] ?? {};
    return modType === TowerModType.HARD ? HardMaxLv : MaxLv;
  }

  static getSubTowerName(kind: number): string {
    return Conf.TowerOpenConf[kind]?.KindName ?? '';
  }

  /** "周一、周三开放" */
  static getOpenTimeDesc(kind: number): string {
    const days = Conf.TowerOpenConf[kind]?.OpenDays;
    if (!days || days.length === EVERY_DAY) return Lang.TOWER_OPEN_ALWAYS;
    return StringUtils.format(Lang.TOWER_OPEN_DAYS, days.map((day) => Lang.TOWER_WEEKDAYS[day - 1]).join('、'));
  }

  // Sweeping

  static getSweepFreeNum(kind: number): number {
    return Conf.TowerOpenConf[kind]?.FreeSweep ?? 0;
  }

  /** So many sweeps can be bought each day. */
  static getSweepBuyNum(kind: number): number {
    return Conf.TowerOpenConf[kind]?.SweepPrices?.length ?? 0;
  }

  /** What the next one costs after so many. */
  static getSweepBuySpend(kind: number, bought: number): number {
    const prices = Conf.TowerOpenConf[kind]?.SweepPrices ?? [];
    return prices[bought] ?? prices.at(-1) ?? 0;
  }

  /** What the campaign wants before a floor can be fought for; nothing where the player has come far enough. */
  static getPlayLimitTips(floor: number, kind: number): string | undefined {
    const { PlayLimit = 0, PlayLimitTips } = TowerHelper.getTowerDataByKey(floor, kind) ?? {};
    return PlayLimit > BattleModel.ins().currLevelId ? PlayLimitTips : undefined;
  }

  // After a won floor

  /** Is there a next floor for him? */
  static checkShowContinue(kind: number, floor: number): boolean {
    return floor < TowerHelper.topFloor(kind) && !TowerHelper.getPlayLimitTips(floor + 1, kind);
  }

  /** Does it begin by itself? Not where other teams must be set first. */
  static checkShowAutoNextTime(kind: number, floor: number): boolean {
    return floor >= Conf.TowerConf.AutoNextLv && TowerHelper.checkShowContinue(kind, floor);
  }

  /** "12层" of any tower: the ranking says which one. */
  static changeLayerDescTextFlow(floor: number, _kind: number): string {
    return StringUtils.format(Lang.TOWER_LAYER_SHOW, floor);
  }

  private static topFloor(kind: number) {
    return TowerHelper.getMaxLv(kind, kind === MAIN_TOWER ? TowerModType.HARD : TowerModType.NORMAL);
  }
}
