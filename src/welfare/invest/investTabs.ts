import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { Func } from '../../gate/Func';
import type { TabEntry } from '../../ui/tab/TabEntry';
import { InvestType } from './InvestHelp';

/** What the tabs of the investments show. */
export const InvestViewType = { GENERAL: 0, SUPER: 1, PASS: 2, REACH: 5, TOWER: 7 } as const;

export interface InvestViewCnf {
  readonly viewType: number;
  readonly redNos: readonly number[];
  readonly fundId?: number;
}

/** In the order of the tabs, which is that of their words. */
export const InvestViewCnfs: readonly InvestViewCnf[] = [
  { viewType: InvestViewType.REACH, redNos: [11109], fundId: Func.INVEST },
  { viewType: InvestViewType.TOWER, redNos: [11105], fundId: Func.INVEST },
  { viewType: InvestViewType.PASS, redNos: [11101, 11110, 11107, 11111, 11108, 11112], fundId: Func.INVEST },
  { viewType: InvestViewType.GENERAL, redNos: [11103], fundId: Func.FUND },
  { viewType: InvestViewType.SUPER, redNos: [11104], fundId: Func.FUND_SUPER },
];

/** The panes by what they show. */
export const investPanes: Readonly<Record<number, string>> = {
  [InvestViewType.GENERAL]: 'GeneralFundView', [InvestViewType.SUPER]: 'SuperFundView', [InvestViewType.PASS]: 'PassinvestView',
  [InvestViewType.REACH]: 'FundReachView', [InvestViewType.TOWER]: 'TowerInvestView',
};

/** The investment behind what is shown. The tower has none: its record is its own. */
export const InvestToPassType: Readonly<Record<number, number>> = {
  [InvestViewType.GENERAL]: InvestType.GENERAL, [InvestViewType.SUPER]: InvestType.SUPER, [InvestViewType.REACH]: InvestType.REACH,
  [InvestViewType.PASS]: InvestType.PASS, 3: InvestType.PASS_SECOND, 4: InvestType.PASS_THIRD,
};

/** The tiers of the investment in levels share a tab: what they show, their tasks, and the tasks that cost nothing. */
export const PassInvestViewTypes: readonly number[] = [InvestViewType.PASS, 3, 4];
export const PassInvestTaskTypes: readonly number[] = [32, 33, 34];
export const TaskTypeToFreeType: Readonly<Record<number, number>> = { 32: 35, 33: 36, 34: 37 };

/** By the tiers: what they cost, and the words that praise them. */
export const passInvestRow = (tier: number) => [Conf.PassInvestCnf, Conf.PassInvestTwoCnf, Conf.PassInvestThreeCnf][tier]![1]!;

export interface InvestTab extends TabEntry {
  /** The place in `InvestViewCnfs`. */
  readonly index: number;
  readonly viewCnf: InvestViewCnf;
}

export const investTab = (viewCnf: InvestViewCnf, index: number): InvestTab =>
  ({ index, title: Lang.INVEST_TAB_NAME[index]!, redArr: viewCnf.redNos, viewCnf });
