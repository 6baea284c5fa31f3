/*
 * Shows what the player's pillar yields in an hour, split into base, guild and title, above a
 * scrolling text of the rules. Everything is read once on opening from OreModel, OreHelper and the
 * table; the class itself sends no request and observes nothing, so a later change shows at the
 * next opening.
 */
import type { Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseWin } from '../../../framework/view/BaseWin';
import { across, onPaper } from '../../../ui/kit/look';
import { hourlyWords } from '../lists/placeWords';
import { OreHelper } from '../OreHelper';
import { OreModel } from '../OreModel';

/**
 * Spread into the three lower rows of the card, which differ only in text and top: 92, 136 and
 * 180.
 */
const name = { is: 'Label', ...onPaper.body, left: 30 } as const;
const value = { is: 'Label', ...onPaper.strong, right: 30 } as const;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 700, parts: {
      cardSum: { is: 'Card', ...across, top: 84, height: 232, parts: {
        labSumTip: { is: 'Label', ...onPaper.heading, left: 30, top: 22, text: '总收益' },
        labSum: { is: 'Label', ...onPaper.heading, right: 30, top: 22 },
        line: { is: 'Divider', left: 20, right: 20, top: 70 },
        labBaseTip: { ...name, top: 92, text: '境界基础' }, labBase: { ...value, top: 92 },
        labGuildTip: { ...name, top: 136, text: '帮派加成' }, labGuild: { ...value, top: 136 },
        labTitleTip: { ...name, top: 180, text: '称号加成' }, labOfTitle: { ...value, top: 180 },
      } },
      scroll: { is: 'Scroller', left: 44, right: 44, top: 338, bottom: 36, scrollsX: false, parts: {
        labRules: { is: 'Label', ...onPaper.body, size: 22, lineGap: 10, maxWidth: 572 },
      } },
    },
  },
} satisfies Parts;

/** What the player's pillar yields, and by which rules. */
export class OreEarnRuleView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'com1_helpTitle_png';

  override open(): void {
    super.open();
    const { tierInfo, areaInfo } = OreModel.ins(), { tier_cnt: tier = 1, club_index = 0, ore_grade = 0 } = tierInfo ?? {};
    const { labSum, labBase, labGuild, labOfTitle, labRules } = this.ui;
    // The total is not added up from the rows below it but taken from areaInfo, and is 0 while
    // none is known. The other three are worked out from the tier, the guild's level and the
    // title's grade.
    const earned = [
      [labSum, areaInfo?.sum_rate ?? 0], [labBase, OreHelper.getTierPutEarn(tier)],
      [labGuild, OreHelper.getGuildPutEarn(tier, club_index)], [labOfTitle, OreHelper.getTitlePutEarn(tier, ore_grade)],
    ] as const;
    for (const [label, count] of earned) label.runs = TextFlow(hourlyWords(count));
    labRules.runs = TextFlow(Conf.OreBattleBase.RuleDesc);
  }
}
