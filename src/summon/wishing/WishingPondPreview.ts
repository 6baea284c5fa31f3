/*
 * Shows the chances of one camp at a time, as groups of equal rarity. Choosing a tab or opening
 * the window leads to `showCamp`, which sorts the camp's rate rows into groups and hands each to a
 * `WishingPondPreviewRender`, which in turn lists the single items.
 */
import type { WishingRateData } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { across, onPaper } from '../../ui/kit/look';
import { WishingPondHelper } from './WishingPondHelper';
import type { PreviewGroup } from './WishingPondPreviewRender';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 680, height: 796, parts: {
      heading: { is: 'Heading', top: 76 },
      labDesc: { is: 'Label', ...onPaper.body, ...across, top: 126, lineGap: 8 },
      tabs: { is: 'BoxTabs', ...across, top: 216 },
      scroll: {
        is: 'ListBox', ...across, top: 290, bottom: 34, parts: {
          list: { is: 'List', rowClass: 'WishingPondPreviewRender', reuse: false, column: { gap: 12, pad: { top: 12, bottom: 12 } } },
        },
      },
    },
  },
} satisfies Parts;

/** The camps, as their tabs stand. */
const CAMPS = [3, 2, 1, 5];

/** What the wishing pond can give, by camp and rarity, and how likely that is. */
export class WishingPondPreview extends BaseWin<typeof skin> {
  static override skin = skin;
  static override readonly keepUnderVisible = true;
  override titNameSource = 'img_biaoti_zhsm_ysz_png';

  override initUI(): void {
    super.initUI();
    const { heading, labDesc, tabs } = this.ui;
    heading.text = Lang.HELP_DESC;
    labDesc.runs = TextFlow(Conf.RuleData[WishingPondHelper.WishingPondCnf.Rule1]?.RuleDesc ?? '');
    // These labels must stand in the same order as `CAMPS`, since a tab's index is what picks the
    // camp.
    tabs.rows.replaceAll(Lang.TAKE_CAMP_TAB);
    this.addEUIEvent(tabs, 'selected', this.showCamp);
  }

  override open(camp = 0): void {
    super.open();
    // Camp 1 gives index 2. A camp without a tab, such as the default 0, gives -1 and is raised to
    // the first tab.
    this.ui.tabs.selectedIndex = Math.max(0, CAMPS.indexOf(camp));
    this.showCamp();
  }

  private showCamp() {
    const { tabs, list, scroll } = this.ui, camp = CAMPS[tabs.selectedIndex]!;
    // An item missing from the item table counts as rarity 0 and so lands in the last group.
    const rows = Conf.WishingRateData[camp] ?? [], rareOf = ({ ItemNo }: WishingRateData) => Conf.ItemData[ItemNo]?.Rare ?? 0;
    // Each rarity once, highest first: 4, 6, 4, 2 becomes 6, 4, 2.
    const rares = [...new Set(rows.map(rareOf))].sort((a, b) => b - a);
    // Without this a new camp would appear at the scroll position of the one before.
    scroll.scrollY = 0;
    list.rows.replaceAll(rares.map((rare): PreviewGroup => ({ camp, rare, itemAry: rows.filter((row) => rareOf(row) === rare) })));
  }
}
