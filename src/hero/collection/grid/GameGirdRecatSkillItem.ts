/*
 * Shows one skill with icon, name and description, and a warning when the wearer of the grid lacks
 * what the skill asks for. dataChanged fills the row from the skill tables and takes the warning
 * from skillState, which compares the conditions of the skill with what the wearer has on. A tap
 * on the icon opens the tip of the skill.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { PathUtil } from '../../../framework/util/PathUtil';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { Vopen } from '../../../framework/view/ViewMgr';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { full, onInk } from '../../../ui/kit/look';
import { GameGirdHelper, GirdSkillStute, GirdSkillType } from '../../GameGirdHelper';

const SKILL = 5;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 124 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row-ink' },
  item: { is: 'Picture', left: 18, midY: 0, width: 88, height: 88, touchable: true },
  labName: { is: 'Label', ...onInk.heading, size: 26, left: 124, top: 20 },
  labDesc: { is: 'Label', ...onInk.note, left: 124, top: 62, maxWidth: 470, lineGap: 4 },
  gpStu: { is: 'Group', right: 20, top: 24, visible: false, parts: { labState: { is: 'Label', ...onInk.bad, size: 22 } } },
} satisfies Parts;

/** A skill of a grid that is cast anew: what it does, and whether the hero who wears the grid has what it asks for. */
export class GameGirdRecatSkillItem extends BaseItemRender<{ skillNo: number; bag?: BagItemInfo }, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { item, labName, labDesc, labState, gpStu } = this.ui, { skillNo } = this.data, row = Conf.HeroSkillDes[skillNo];
    labName.text = row?.SkillName ?? '';
    labName.colour = Conf.GameGirdSkillColor[skillNo]?.skillColor ?? ColorUtil.NEW_COMMON_WHITE;
    // An unknown skill clears the icon as well as the texts, so a row that is used again keeps
    // nothing of the skill before.
    item.source = row ? PathUtil.getSkillImgPath(row.SkillIcon) : null;
    labDesc.runs = StringUtils.parseNumColorTextFlow(row?.SkillLv[0]?.SkillDepict ?? '', onInk.good.colour);
    const { skillState } = this;
    labState.text = skillState === GirdSkillStute.isAct ? Lang.ACTIVE_STATE_DONE : Lang.ACTIVE_STATE_NEVER;
    // Three outcomes, one of them visible: both a met condition and undefined hide the group,
    // whatever text the label holds.
    gpStu.visible = skillState === GirdSkillStute.isNoAct;
  }

  /** Nothing where nobody wears the grid, or the skill always counts. */
  private get skillState(): number | undefined {
    const { skillNo, bag } = this.data, { type, skillCnf } = GameGirdHelper.getGirdSkillType(skillNo), { WearId } = bag ?? {};
    if (!WearId || type === GirdSkillType.Common) return undefined;
    const suits = GameGirdHelper.getGodEquSuit(WearId), arts = GameGirdHelper.getHeroWearPotion(WearId);
    // One condition met is enough, and an empty list counts as not met. A suit condition with
    // Stype 1, Count 2 and Rare 5 holds when suits[1][2] is exactly 5; a suit that is missing
    // gives undefined, which does not equal even the default 0.
    const isMet = skillCnf.some(({ Stype = 0, Count = 0, Rare = 0, runeNo = 0 }) =>
      type === GirdSkillType.GodEqu ? suits[Stype]?.[Count] === Rare : arts.includes(runeNo));
    return isMet ? GirdSkillStute.isAct : GirdSkillStute.isNoAct;
  }

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.item, () => {
      // Read at the moment of the tap, since the row may have been given another skill since the
      // listener was added.
      const { skillNo } = this.data;
      if (skillNo) Vopen('CmnSkillTip', { type: SKILL, lv: 1, skillNo });
    });
  }
}
