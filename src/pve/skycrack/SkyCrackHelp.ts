import type { Visual } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { CommonUtils } from '../../framework/util/CommonUtils';
import type { AttrRow } from '../../records/AttrUtil';

/** An attribute now and after a step; what is new has nothing now. */
export interface AttributeStep {
  readonly key: string;
  readonly value: number;
  readonly next: number;
}

/** What the tables of the sky crack say. */
export class SkyCrackHelp {
  /** The device remembers by it that the map has to glide to the heroes. */
  static readonly scrollBottom = 'SkyCrack_ScrollBottom';
  /** By how hard a period is. */
  static readonly colorText: readonly number[] = [
    ColorUtil.DARK_COMMON_WHITE, ColorUtil.DARK_COMMON_GREEN, ColorUtil.DARK_COMMON_YELLOW, ColorUtil.DARK_COMMON_RED,
  ];

  static getMaxAddBuffCnt(_hard: number, layer: number): number {
    return Conf.SkyCrackLayer[layer]?.MaxAdv ?? 0;
  }

  /** All periods look alike. */
  static getMapLayerCnf(_hard: number | undefined, layer: number) {
    return Conf.SkyCrackLayer[layer];
  }

  /** Where the middle of something on the map lies on it. */
  static itemPosToMap(item: Visual, map: Visual) {
    return CommonUtils.getObjLocalPos(item, item.width / 2, item.height / 2, map);
  }

  static combineAttr(now: readonly AttrRow[], next: readonly AttrRow[]): AttributeStep[] {
    const valueOf = (rows: readonly AttrRow[], key: string) => rows.find((row) => row.key === key)?.value ?? 0;
    const keys = new Set([...next, ...now].map(({ key }) => key));
    return [...keys].map((key) => ({ key, value: valueOf(now, key), next: valueOf(next, key) }));
  }
}
