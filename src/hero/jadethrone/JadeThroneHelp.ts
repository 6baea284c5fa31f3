import type {
  JadeThroneCnf, JadeThroneEnhanceAttrCnf, JadeThroneEnhanceCnf, JadeThroneGradeCnf, JadeThroneSlotCnf,
} from '../../../build/types/tables';
import type { Label } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';

interface LevelColour {
  textColor: number;
  strokeColor: number;
}

/** How many levels of the hall's cap a hero of that star rank is worth. */
interface UpFactor {
  Rare: number;
  Factor: number;
}

/** The tables of the hall of inheritance, and what several of its windows say alike. */
export class JadeThroneHelp {
  /** The place in the middle: of him who decides the hall's level. */
  static readonly seqMid = 3;
  /** Of that level, and of the others. */
  static readonly LevelColorParams: readonly [LevelColour, LevelColour] = [
    { textColor: ColorUtil.NEW_COMMON_24, strokeColor: ColorUtil.NEW_STROKE_COLOR },
    { textColor: ColorUtil.NEW_COMMON_WHITE, strokeColor: ColorUtil.NEW_STROKE_COLOR },
  ];
  private static slots = 0;

  static get baseCnf(): JadeThroneCnf {
    return Conf.JadeThroneCnf;
  }

  static getSlotCnf(slot: number): JadeThroneSlotCnf | undefined {
    return Conf.JadeThroneSlotCnf[slot];
  }

  /** What it costs to reach a level. */
  static getUpGradeCnf(grade: number): JadeThroneGradeCnf | undefined {
    return Conf.JadeThroneGradeCnf[grade];
  }

  static getEnhanceCnf(grade: number): JadeThroneEnhanceCnf | undefined {
    return Conf.JadeThroneEnhanceCnf[grade];
  }

  static getEnhanceAttrCnf(grade: number): JadeThroneEnhanceAttrCnf | undefined {
    return Conf.JadeThroneEnhanceAttrCnf[grade];
  }

  /** The item that buys slots. */
  static get getCostItemNo4AddSlot(): number {
    return Conf.JadeThroneSlotCnf[1]!.ItemNo;
  }

  /** The lowest and the highest rank that raise the hall's cap. */
  static get geHeadTail4UpFactorCnfs(): UpFactor[] {
    const rows = Object.entries(Conf.JadeThroneFactorCnf).map(([rare, { Factor }]) => ({ Rare: Number(rare), Factor }));
    return [rows[0]!, rows.at(-1)!];
  }

  static getUpFactor(rare: number): number {
    return Conf.JadeThroneFactorCnf[rare]?.Factor ?? 0;
  }

  /** So many slots can be bought. */
  static get MaxSlotCount(): number {
    const rows = Conf.JadeThroneSlotCnf;
    if (!this.slots) while (rows[this.slots + 1]) this.slots++;
    return this.slots;
  }

  /** The bonus of the increase in percent, for a sum of star ranks. */
  static getEnhanceRate(value: number): number {
    const rows = Object.entries(Conf.JadeThroneEnhanceRateCnf);
    return Math.max(0, ...rows.map(([from, { Rate }]) => (Number(from) <= value ? Rate : 0)));
  }

  static getLvColor(isMid = true): LevelColour {
    return this.LevelColorParams[isMid ? 0 : 1];
  }

  static setLabLv(label: Label, grade: number, seq = 1): void {
    const { textColor, strokeColor } = this.getLvColor(seq === this.seqMid);
    Object.assign(label, { colour: textColor, edgeColour: strokeColor, text: StringUtils.format(Lang.LV3, grade) });
  }

  /** A hero who shall be used up sits in the hall: may he leave it for that? */
  static showThroneTaskOutTips(onConfirm: () => void): void {
    ConfirmWin.showTips(Lang.HERO_UP_RARE_LIMITTIPS_THRONE, onConfirm, undefined, Lang.HERO_UP_RARE_LIMITTIPS2);
  }
}
