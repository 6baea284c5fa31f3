/*
 * Lists what the active points of one map give together, attributes above and spirit skills below.
 * All of it is worked out once in open, from the points the model holds at that moment; the window
 * follows no later changes.
 */
import { grid, type Parts } from '../../../engine';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across } from '../../../ui/kit/look';
import { mapTitle } from './pulseTitles';
import { SoulSpulseHelper } from './SoulSpulseHelper';
import { SoulSpulseModel } from './SoulSpulseModel';

/**
 * In the state none the skill heading and list are hidden, the frame shrinks from 730 to 430, and
 * the attribute box alone explains that nothing is lit yet.
 */
const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 730, in: { none: { height: 430 } }, parts: {
      headAttrs: { is: 'Heading', top: 80, text: '属性', in: { none: { text: '属性与灵宠技能' } } },
      scrAttrs: { is: 'ListBox', ...across, top: 132, height: 232, empty: '尚未激活属性节点', in: { none: { empty: '点亮灵图上的节点，即可获得属性与技能' } }, parts: {
        listAttrs: { is: 'List', rowClass: 'SoulAttrRow' },
      } },
      headSkills: { is: 'Heading', top: 384, text: '灵宠技能', in: { none: { visible: false } } },
      scrSkills: { is: 'ListBox', ...across, top: 436, bottom: 30, empty: '尚未激活技能节点', in: { none: { visible: false } }, parts: {
        listSkills: { is: 'List', rowClass: 'SoulSkillRow', column: { gap: 10 } },
      } },
    },
  },
} satisfies Parts<'none'>;

/** All that the active points of a map give. */
export class SoulSpulseMapDetailView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override background = true;

  override open(map: number): void {
    super.open();
    const { arr, skillNo } = SoulSpulseHelper.getPiontsTotall(SoulSpulseModel.ins().pointsOf(map)), { listAttrs, listSkills } = this.ui;
    // Only when both lists are empty; if just one is, both boxes stay and the empty one shows its
    // own text.
    this.state = arr.length || skillNo.length ? '' : 'none';
    this.setImgTitle(mapTitle(map));
    listAttrs.arrange = grid({ columns: CommonUtils.getIsCn() ? 2 : 1, gap: 12, gapY: 10 });
    listAttrs.rows.replaceAll(arr);
    listSkills.rows.replaceAll(skillNo);
  }
}
