/*
 * Draws one title in the list of titles. The row's data is a number, the first grade of that
 * title, and everything else is looked up from it in the grade table and compared with the grade
 * the role holds now. That comparison settles the greying and the colours, while the badge asks
 * whether the current grade lies within the title's own run of grades.
 */
import { Conf } from '../../../framework/config/Conf';
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { ColorUtil } from '../../../framework/util/ColorUtil';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';
import { onPaper, rowBack } from '../../../ui/kit/look';
import { OreHelper } from '../OreHelper';
import { percent } from './titleOf';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 112 },
  imgBack: rowBack,
  grpTitle: { is: 'Group', left: 16, midY: 0, width: 200, height: 80, parts: {
    imgFrame: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/slot' },
    imgTitle: { is: 'Picture', midX: 0, midY: 0 },
  } },
  grpWords: { is: 'Group', left: 234, midY: 0, column: { gap: 4 }, parts: {
    labName: { is: 'Label', ...onPaper.strong },
    labRate: { is: 'Label', ...onPaper.note, size: 20 },
    labReached: { is: 'Label', ...onPaper.note, size: 20 },
  } },
  flagNow: { is: 'Badge', right: 12, top: 12, width: 76, text: '当前', colour: 'green', visible: false },
} satisfies Parts;

/** A title by its first grade: what it adds, and from when on the player has it. */
export class OreTitleItem extends BaseItemRender<number, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { grpTitle, imgTitle, labName, labRate, labReached, flagNow } = this.ui, { data: first } = this;
    const { AddRate, GradeName, NameIcon } = Conf.OreBattleGrade[first]!, grade = RoleModel.ins().getAttrValue(RoleAttr.OreGrade);
    // A title stays reached once the player has moved past it. With a first grade of 3, grades 3,
    // 4 and 12 count as reached and grade 2 does not.
    const isReached = grade >= first, { NEW_COMMON_GRAY1: gray, NEW_COMMON_GREEN: green, NEW_COMMON_25: faint } = ColorUtil;
    imgTitle.source = NameIcon;
    grpTitle.greyed = !isReached;
    labName.text = GradeName;
    // The table holds hundredths of a percent: an AddRate of 250 is written as "+2.5%".
    labRate.text = `${Lang.ORE_WORK}+${percent(AddRate)}`;
    labRate.colour = isReached ? gray : faint;
    labReached.text = StringUtils.format(Lang.GAIN_CONDITION, StringUtils.format(Lang.ORE_TITLE_ACT_COND, first));
    labReached.colour = isReached ? green : faint;
    // Being reached is not enough here, or earlier titles would carry the badge too.
    flagNow.visible = OreHelper.getTitleGradeSecion(first).includes(grade);
  }
}
