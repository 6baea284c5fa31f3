/*
 * Draws one row of the legion's blessings: its data is a map's number, which leads through the
 * map's config to the skill it grants. Whether the blessing works comes from `LegionBossCtrl`, the
 * count of those who cleared the map from `LegionBossModel`.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { full, onPaper } from '../../../ui/kit/look';
import { LegionBossCtrl } from './LegionBossCtrl';
import { LegionBossModel } from './LegionBossModel';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 118 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  imgIcon: { is: 'Picture', left: 18, midY: 0, width: 80, height: 80 },
  labName: { is: 'Label', ...onPaper.strong, left: 116, top: 16 },
  labWhat: { is: 'Label', ...onPaper.note, left: 116, right: 20, top: 50 },
  labFrom: { is: 'Label', ...onPaper.note, size: 20, right: 20, top: 18 },
} satisfies Parts;

/** The blessing that a map brings, once enough of the legion have cleared it. Its data is the map. */
export class LegionBlessingRow extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { imgIcon, labName, labWhat, labFrom } = this.ui, { Name, PassRoleCnt, WishSkills } = Conf.ArmyGroupBossMap[this.data]!;
    // Only the first skill gives the name, icon and text, but the whole list decides whether the
    // blessing is active.
    const blessing = Conf.ExtraSkillData[WishSkills[0]!]!, isActive = LegionBossCtrl.ins().buffIsActive(WishSkills);
    // A map without a record yet counts as cleared by nobody.
    const { pass_cnt = 0 } = LegionBossModel.ins().mapUiDict[this.data] ?? {};
    imgIcon.source = `icon/skill/mazeskill/${blessing.BigIcon}.png`;
    imgIcon.greyed = !isActive;
    labName.text = blessing.Name;
    labWhat.runs = TextFlow(blessing.Describe);
    labFrom.text = isActive ? '已生效' : `${Name} ${pass_cnt}/${PassRoleCnt}`;
    // Both cases set a style, so a row that was active before loses the look of it. The size
    // stands last to win over any size in the style.
    Object.assign(labFrom, isActive ? onPaper.good : onPaper.note, { size: 20 });
  }
}
