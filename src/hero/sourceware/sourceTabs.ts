/*
 * Defines the tabs of the source ware pages, which of them are on show, and when one carries a red
 * dot. Entries carry their own tab number, and the red dot is asked for by that number, not by a
 * place in the filtered list.
 */
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Func } from '../../gate/Func';
import { RedPointModel } from '../../role/RedPointModel';
import type { TabEntry } from '../../ui/tab/TabEntry';
import { SourceWareModel } from './SourceWareModel';

export const SourceTab = { WARES: 0, CUBE: 1, BAG: 2, COMPOUND: 3, RESEARCH: 4 } as const;

const COPIES = 30400;
const RESEARCH = 29301;

export interface SourceTabEntry extends TabEntry {
  tab: number;
  /** The number of its rules. */
  helpId: number;
}

/**
 * Research stands last, so hiding it moves no other tab.
 */
const tabs: readonly SourceTabEntry[] = [
  { tab: SourceTab.WARES, title: '武 魂', darkImg: 'icon_yeqian_wuhun', helpId: 201 },
  { tab: SourceTab.CUBE, title: '魔 方', darkImg: 'icon_yeqian_sg', helpId: 201 },
  { tab: SourceTab.BAG, title: '背 包', darkImg: 'icon_yeqian_whbb', helpId: 201 },
  { tab: SourceTab.COMPOUND, title: '合 成', darkImg: 'icon_yeqian_whhc', helpId: 201 },
  { tab: SourceTab.RESEARCH, title: '探 测', darkImg: 'icon_yeqian_tc', helpId: 215 },
];

/** Research is not to be seen before it is open. */
export const sourceTabs = (): SourceTabEntry[] =>
  tabs.filter(({ tab }) => tab !== SourceTab.RESEARCH || ActivateUtils.checkIsOpen(Func.CHIP_RESEARCH));

/** Does something wait behind that tab? */
export function isTabRed(tab: number): boolean {
  const model = SourceWareModel.ins(), server = RedPointModel.ins();
  // Either the server's point or one of the model's three slots is enough.
  if (tab === SourceTab.WARES) return server.getSysRP(COPIES) || [1, 8, 9].some((slot) => model.getRedPoint(slot));
  if (tab === SourceTab.CUBE) return model.getRedPoint(5);
  // The bag and compound tabs end here with false, so they show no dot.
  return tab === SourceTab.RESEARCH && (server.getServerRP(RESEARCH) || model.getRedPoint(6));
}
