/*
 * Draws one skill step, with its condition on the left and its effect on the right; the active
 * state recolours both labels.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { ExclusiveSkill } from '../equip/exclusive/ExclusiveEquipHelper';
import { onInk } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 560 },
  labWhen: { is: 'Label', ...onInk.note, in: { active: { colour: onInk.good.colour } } },
  labDesc: { is: 'Label', ...onInk.note, left: 130, width: 424, lineGap: 4, in: { active: { colour: onInk.body.colour } } },
} satisfies Parts<'active'>;

/** From which level on an exclusive item does what. */
export class TipExclusiveSkillItem extends BaseItemRender<ExclusiveSkill, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { from = 0, des, active } = this.data;
    // The empty state is set explicitly, so a step that isn't active gets the base colours.
    this.state = active ? 'active' : '';
    // A from of 0 or none reads as activation; 10 gives 强化10级.
    this.ui.labWhen.text = from ? `强化${from}级` : '激活';
    this.ui.labDesc.text = des;
  }
}
