import { Picture } from '../../engine';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { PathUtil } from '../../framework/util/PathUtil';
import { skillText } from './skillText';
import { TipBase } from './TipBase';
import type { TipLine } from './tipLines';

const SIDE = 108;

/** Says what a skill does, level by level; its icon stands in the place of an item's. */
export abstract class TipSkill extends TipBase {
  private icon: Picture | null = null;
  private mark: Picture | null = null;

  override initUI(): void {
    super.initUI();
    this.ui.item.visible = false;
  }

  protected showSkill(skillNo: number, name: string, rare: number, line: TipLine): void {
    const { grpContent, labName, gpHas, imgQuality } = this.ui;
    this.icon ??= grpContent.add(Object.assign(new Picture(), { x: 36, y: 38, width: SIDE, height: SIDE }));
    const { icon } = skillText(skillNo);
    this.icon.source = icon ? PathUtil.getSkillImgPath(icon) : null;
    labName.text = name;
    imgQuality.source = this.bagModel.getRarityBg(rare);
    gpHas.visible = gpHas.inLayout = false;
    this.setInfos([line]);
  }

  /** Stands in the corner of the icon. */
  protected showMark(source: string): void {
    this.mark ??= this.ui.grpContent.add(Object.assign(new Picture(), { x: 104, y: 108, width: 48, height: 48 }));
    this.mark.source = source;
  }
}

/** What a level that is past, the present one and one still to come look like. */
export const levelColours = { past: 0xb8b2cf, now: ColorUtil.DARK_COMMON_GREEN, later: 0x818181 } as const;
