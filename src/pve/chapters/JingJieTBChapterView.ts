/*
 * Lists the recorded wins of one section for `JingJieTBFightItem`, joining each fight with the
 * section's rules so that a row can count its stars. A chapter or section not yet known gives an
 * empty list, and the answer of the server fills it later.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { JingJieTBCtrl } from './JingJieTBCtrl';
import { JingJieTBModel } from './JingJieTBModel';

const skin = listWindow('战 绩', 860, 'JingJieTBFightItem', '还没有战绩\n在这一节获胜后，可以在这里回看');

/** The latest wins of a section, to be seen again. */
export class JingJieTBChapterView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(chapter: number, section: number): void {
    super.open();
    this.setTitle(`${StringUtils.format(Lang.JINGJIE_TB_SECTION_TITLE2, chapter, section)}战绩`);
    const model = JingJieTBModel.ins(), rules = Conf.JingjieFightSectionCnf[chapter]?.[section]?.Stars ?? [];
    const show = () => {
      // Sections count from 1 and the array from 0: section 3 is at index 2.
      const fights = model.sectionInfoMap[chapter]?.sections[section - 1]?.fights ?? [];
      this.ui.list.rows.replaceAll(fights.map((fight) => ({ fight, rules: model.parseRuleStars(rules, fight.stars) })));
    };
    this.refreshOn(show, model.postSections);
    // With `false` the answer only brings the data and doesn't change which chapter the player is
    // looking at.
    JingJieTBCtrl.ins().sendSectionsUI(chapter, false);
  }
}
