/*
 * Shows one switch for battle effects and sends the player's whole setting after each change. A
 * ticked box means that the effect is closed. The handler changes the setting object held by
 * `RoleModel` in place, works out anew whether everything is closed, and then passes it to
 * `RoleCtrl`.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { rowBack } from '../../ui/kit/look';
import { RoleCtrl } from './RoleCtrl';
import { RoleModel } from '../../role/RoleModel';

/** What a row switches; other numbers are those of heroes. */
export const Effects = { MAGIC_WARES: 0, SPIRITS: 1, ALL: 2 } as const;

export interface EffectSwitch {
  desc: string;
  select: boolean;
  tag: number;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 68 },
  imgBack: { ...rowBack, in: {} },
  checkBox: { is: 'Check', left: 20, right: 20, midY: 0 },
} satisfies Parts;

/** Leaves the effects of some skills out of battles, or shows them again. */
export class EffectListItem extends BaseItemRender<EffectSwitch, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addEUIEvent(this.ui.checkBox, 'change', this.onCheckBox);
  }

  protected override dataChanged(): void {
    const { desc, select } = this.data;
    Object.assign(this.ui.checkBox, { label: desc, selected: select });
  }

  onCheckBox(): void {
    const { tag } = this.data;
    const setting = RoleModel.ins().effSetting;
    // Until the settings are there, a tick changes nothing and sends nothing.
    if (!setting) return;
    const { heros } = Conf.CloseBattleEffect;
    const on = this.ui.checkBox.selected, value = Number(on);
    // Any tag besides the three fixed ones is a hero's number. It is taken out of the list before
    // it may be added, so ticking 7 with [3, 7] stored leaves [3, 7] and no duplicate.
    if (tag === Effects.MAGIC_WARES) setting.isCloseQueen = value;
    else if (tag === Effects.SPIRITS) setting.isCloseElf = value;
    else if (tag === Effects.ALL) {
      // Copies the heroes, so that the setting does not share its array with the configuration.
      Object.assign(setting, { isCloseQueen: value, isCloseElf: value, heroNos: on ? [...heros] : [] });
    } else setting.heroNos = [...setting.heroNos.filter((no) => no !== tag), ...(on ? [tag] : [])];
    // Unticking any row clears the total. Heroes are compared by count alone, which relies on
    // `heroNos` having no duplicates and no heroes from outside the table.
    const isAll = on && setting.isCloseElf && setting.isCloseQueen && setting.heroNos.length === heros.length;
    setting.isCloseAll = isAll ? 1 : 0;
    RoleCtrl.ins().sendEffectSttingMsg(setting);
  }
}
