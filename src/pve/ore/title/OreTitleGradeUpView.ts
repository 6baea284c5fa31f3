/*
 * Shows the step from one title grade to the next when opened. The role already holds the new
 * grade by then, so the old one is read from the row just below it.
 */
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';
import { AttrSteps } from '../../../ui/attr/AttrSteps';
import { RiseView } from '../../../ui/reward/RiseView';
import { attrsOf, percent } from './titleOf';

const TITLE = { width: 210, height: 70 };

/** The player's title has risen by a grade. */
export class OreTitleGradeUpView extends RiseView {
  override open(): void {
    super.open();
    const grade = RoleModel.ins().getAttrValue(RoleAttr.OreGrade), after = Conf.OreBattleGrade[grade]!;
    // With no row below, the old picture is left out and attrsOf gives an empty set to count from.
    const before = Conf.OreBattleGrade[grade - 1], { grpBefore, grpAfter } = this.ui;
    this.show({
      ...(before && { before: before.NameIcon }), after: after.NameIcon, steps: AttrSteps.of(attrsOf(before), attrsOf(after)),
      skill: { name: after.GradeName, words: `${Lang.ORE_WORK}+${percent(after.AddRate)}` },
    });
    // An empty group is harmless: the size then lands on a throwaway object.
    for (const group of [grpBefore, grpAfter]) Object.assign(group.at(0) ?? {}, TITLE);
  }
}
