/*
 * Draws a row with a check box that hides or shows one team of the defence. The row keeps no state
 * of its own: the flag lies with the saved team and is read and written through KingFightModel. A
 * tap writes it by setHiddenArray, which this row observes, so that its box is read from the model
 * again whenever some team has changed.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onInk } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { KingFightModel } from './KingFightModel';

/** A team of the defence that can be hidden. */
export interface HideRule {
  readonly lan: string;
  /** Counted from 1. */
  readonly teamIdx: number;
  readonly battle_type: number;
}

const MOST = 2;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 64 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row-ink', alpha: 0.85 },
  label: { is: 'Label', ...onInk.body, left: 18, midY: 0 },
  cbx: { is: 'InkCheck', right: 4, midY: 0, width: 54 },
} satisfies Parts;

export class KingFightLimitRuleItem extends BaseItemRender<HideRule, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addEUIEvent(this.ui.cbx, 'change', this.onCheckboxClick);
    this.observe(KingFightModel.ins().setHiddenArray, this.updateSelect);
  }

  protected override dataChanged(): void {
    const { lan, teamIdx } = this.data;
    this.ui.label.runs = TextFlow(StringUtils.format(lan, teamIdx));
    this.updateSelect();
  }

  updateSelect(): void {
    this.ui.cbx.selected = KingFightModel.ins().isHiddenBattleType(this.data.battle_type);
  }

  /** One team is hidden, another one in its place; or up to two, as the player likes. */
  onCheckboxClick(): void {
    const { battle_type: type, teamIdx } = this.data, { selected } = this.ui.cbx, model = KingFightModel.ins();
    const isOne = model.hiddenNeeded === 1, others = model.getHiddenBattleTypes().filter((other) => other !== type);
    // The box has already flipped when this runs. Where one team is needed, unticking is refused;
    // otherwise a tick is refused once two others are hidden: with 83 and 84 hidden, ticking 85 is
    // turned down, and updateSelect takes the tick back.
    const refusal = isOne ? !selected && Lang.KF_ARR_TIP1 : selected && others.length >= MOST && Lang.KF_ARR_TIP_MAX;
    if (refusal) {
      Toast.popTip(refusal);
      return this.updateSelect();
    }
    // The new choice takes the old one's place, so exactly one stays hidden.
    if (isOne) for (const other of others) model.setHiddenArray(other, false);
    model.setHiddenArray(type, selected);
    Toast.popTip(StringUtils.format(selected ? Lang.KF_ARR_TIP_H : Lang.KF_ARR_TIP_H2, teamIdx));
  }
}
