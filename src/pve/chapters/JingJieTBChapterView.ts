import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { across } from '../../ui/kit/look';
import { JingJieTBCtrl } from './JingJieTBCtrl';
import { JingJieTBModel } from './JingJieTBModel';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 860, title: '战 绩', parts: {
      scroll: { is: 'ListBox', ...across, top: 84, bottom: 36, empty: '还没有战绩', parts: {
        list: { is: 'List', rowClass: 'JingJieTBFightItem', column: { gap: 12 } },
      } },
    },
  },
} satisfies Parts;

/** The latest wins of a section, to be seen again. */
export class JingJieTBChapterView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(chapter: number, section: number): void {
    super.open();
    this.setTitle(`${StringUtils.format(Lang.JINGJIE_TB_SECTION_TITLE2, chapter, section)}战绩`);
    const model = JingJieTBModel.ins(), rules = Conf.JingjieFightSectionCnf[chapter]?.[section]?.Stars ?? [];
    const show = () => {
      const fights = model.sectionInfoMap[chapter]?.sections[section - 1]?.fights ?? [];
      this.ui.list.rows.replaceAll(fights.map((fight) => ({ fight, rules: model.parseRuleStars(rules, fight.stars) })));
    };
    this.refreshOn(show, model.postSections);
    JingJieTBCtrl.ins().sendSectionsUI(chapter, false);
  }
}
