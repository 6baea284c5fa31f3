/*
 * Lists one rule for each of the player's defence teams, taken from the king fight model.
 */
import { type Parts, Widget } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import type { HideRule } from './KingFightLimitRuleItem';
import { KingFightModel } from './KingFightModel';

export const KingFightArrayRulesComSkin = {
  self: { is: 'Self', width: 330 },
  list: { is: 'List', left: 0, right: 0, rowClass: 'KingFightLimitRuleItem', column: { gap: 6 } },
} satisfies Parts;

/** Which teams of the defence opponents don't see. */
export class KingFightArrayRulesCom extends Widget<typeof KingFightArrayRulesComSkin> {
  static override skin: object = KingFightArrayRulesComSkin;

  /** A rule for each team. */
  setRule(): void {
    // The order of defenceTypes numbers the teams: index 0 becomes team 1, while battle_type keeps
    // the type by which the team is known.
    this.ui.list.rows.replaceAll(KingFightModel.ins().defenceTypes.map((battle_type, i): HideRule => {
      return { lan: Lang.KF_LIMIT_ARRAY_HIDE, teamIdx: i + 1, battle_type };
    }));
  }
}
