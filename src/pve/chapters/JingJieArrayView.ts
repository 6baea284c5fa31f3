/*
 * Adds to the common line-up screen a panel with the star rules of the section to be fought.
 * Whenever the heroes' power is refreshed, the chapter and section are looked up through
 * FightCtrl, the current line-up is rated by the model's rule helper, and the resulting stars go
 * to the panel.
 */
import { ArrayView } from '../../hero/formation/ArrayView';
import { Conf } from '../../framework/config/Conf';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { JingJieTBFightRulesCom } from './JingJieTBFightRulesCom';
import { STAR_FIGHT } from './JingJieTBHelp';
import { JingJieTBModel } from './JingJieTBModel';
import type { RatedHero } from './RatedHeroes';

const RULES_Y = 146;
const WHOLE = 1;

/** The line-up for a section of the star chapters. It shows which of its rules these heroes can keep. */
export class JingJieArrayView extends ArrayView {
  private rules: JingJieTBFightRulesCom | null = null;

  /**
   * Without parameters or a row for the section it stops after the base refresh. The panel is made
   * once, by the first refresh that finds rules, and reused by later ones.
   */
  override refreshHeroFP(): void {
    super.refreshHeroFP();
    const [chapter, section] = FightCtrl.ins().getParams(STAR_FIGHT) ?? [], Stars = Conf.JingjieFightSectionCnf[chapter]?.[section]?.Stars;
    if (!Stars) return;
    this.rules ??= this.ui.up.add(Object.assign(new JingJieTBFightRulesCom(false), { midX: 0, y: RULES_Y }));
    // Before the battle nobody is hurt, so current and greatest hit points are both 1: a share of
    // 1 / 1, full health, whatever the hero's real figures.
    const heroes = new Map(this._curArray.map(({ id, bagHero: { HeroNo } }): [string, RatedHero] => {
      const { Career = 0, Camp = 0 } = Conf.HeroData[HeroNo] ?? {};
      return [`${id}`, { Career, Camp, CurHp: WHOLE, MaxHp: WHOLE }];
    }));
    this.rules.updateView(Stars, JingJieTBModel.ins().ruleHelper.CalBattleStars(Stars, heroes, 0).stars, false);
  }
}
