/*
 * Describes the tabs of the spirit screen as plain data: number, caption, name of the pane,
 * pictures, red points, rules and title picture. The entries stand in the order of the numbers in
 * SpiritTab, so an entry's index equals its tab.
 */
import type { TabEntry } from '../../ui/tab/TabEntry';

/**
 * The numbers start at 0 while the tab pictures start at 1. HATCH, which is 0, therefore gets
 * spirit_tab_1_1 and spirit_tab_1_2_ysz; a changed number changes the pictures too.
 */
export const SpiritTab = { HATCH: 0, TREE: 1, LOTTERY: 2, BLESSING: 3, ATLAS: 4, PULSE: 5 } as const;

export interface SpiritTabEntry extends TabEntry {
  tab: number;
  pane: string;
  /** The number of its rules. */
  helpId: number;
  /**
   * Written with its _png ending, unlike darkImg and lightImg.
   */
  titleImg: string;
}

// spirit_tab_{1..5}_{1,2}_ysz_png
const pictures = (tab: number) => ({ darkImg: `spirit_tab_${tab + 1}_1`, lightImg: `spirit_tab_${tab + 1}_2_ysz` });

export const spiritTabs: readonly SpiritTabEntry[] = [
  {
    tab: SpiritTab.HATCH, title: '孵 化', pane: 'HatchView', ...pictures(SpiritTab.HATCH), redArr: [24801], helpId: 156,
    titleImg: 'img_biaoti_lcfh_ysz_png',
  },
  {
    tab: SpiritTab.TREE, title: '树 屋', pane: 'SpiritTreeView', ...pictures(SpiritTab.TREE), helpId: 157,
    titleImg: 'img_biaoti_lcsw_ysz_png',
  },
  {
    tab: SpiritTab.LOTTERY, title: '召 唤', pane: 'LotteryView', ...pictures(SpiritTab.LOTTERY), redArr: [24802], helpId: 158,
    titleImg: 'img_biaoti_lczh_ysz_png',
  },
  {
    tab: SpiritTab.BLESSING, title: '祝 福', pane: 'BaptizeView', ...pictures(SpiritTab.BLESSING),
    redArr: [24803, 24804, 24805, 24806, 24807], helpId: 159, titleImg: 'img_biaoti_swzf_ysz_png',
  },
  {
    tab: SpiritTab.ATLAS, title: '图 鉴', pane: 'AtlasView', ...pictures(SpiritTab.ATLAS), redArr: [25701, 25702], helpId: 162,
    titleImg: 'img_biaoti_lctj_ysz_png',
  },
  {
    // icon_yeqian_lingtu2_ysz_png
    tab: SpiritTab.PULSE, title: '灵 图', pane: 'SoulSpulseMainView', darkImg: 'icon_yeqian_lingtu1', lightImg: 'icon_yeqian_lingtu2_ysz',
    helpId: 257, titleImg: 'img_biaoti_lingtu_ysz_png',
  },
];
