/*
 * Takes a whole MagicWareInfo and turns it into the record that the parent tip expects, while
 * keeping the ware for its level, attributes and skills. parseParam has to run first, since
 * setInfo and addOwnAttrs both read the ware.
 */
import { Lang } from '../../framework/config/Lang';
import { stepsOf } from '../ware/wareSums';
import { addsAt } from '../wareSteps';
import type { MagicWareInfo } from '../MagicWareInfo';
import { StringUtils } from '../../framework/util/StringUtils';
import type { TipRecord } from '../../bag/tips/TipBase';
import { TipEleMagicSkill } from './TipEleMagicSkill';
import { TipMagic } from './TipMagic';
import { typeLine } from '../../bag/tips/tipLines';

const MAX_STAR = 5;

/** The same by the record of the ware, which knows how far it has come: what it adds, and both of its skills. */
export class TipMagic3 extends TipMagic {
  protected ware!: MagicWareInfo;

  override parseParam([ware]: readonly unknown[]): void {
    this.ware = ware as MagicWareInfo;
    const { ItemNo, MagicInfo, highRare, subHighRare } = this.ware;
    super.parseParam([{ ItemNo, MagicInfo, highRare, subHighRare, Star: MagicInfo?.Star } as TipRecord]);
  }

  override setInfo(): void {
    const { Grade } = this.ware.MagicInfo ?? {};
    // A missing or zero Grade gives undefined in place of the level line.
    this.setInfos([typeLine(this.propData.EquipDsc), Grade ? { title: Lang.Grade, text: StringUtils.format(Lang.LV3, Grade) } : undefined]);
  }

  protected override addOwnAttrs(): void {
    // A ware without MagicInfo is shown as if it had star 1.
    const { Id, MagicInfo = {}, skillMain, skillHelp } = this.ware, grade = this.ware.MagicInfo?.Star ?? 1;
    this.addAttr({ attr: stepsOf(addsAt(Id, MagicInfo)).map(({ key, now }) => ({ key, value: now })) });
    [skillMain, skillHelp].forEach((skillId, i) => {
      this.addLine();
      // The position makes the type: skillMain at index 0 becomes 1, skillHelp at index 1 becomes
      // 2.
      this.addScrollGroup(new TipEleMagicSkill({ skillId, type: i + 1, grade, isMax: grade === MAX_STAR, isDark: true }));
    });
  }
}
