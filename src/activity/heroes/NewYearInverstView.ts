/*
 * Shows one of two invest tiers at a time, with its days as rows and a button that leads to the
 * purchase. The server's answer reaches `refresh`, a tap on a tab reaches `choose`, and both end
 * in `showTier`, which reads the tier anew through `tierOf`. The fields remember what was shown
 * before, so that `showTier` can tell a fresh purchase from a mere change of tab.
 */
import { createDB } from '../../framework/anim/createDB';
import { Lang } from '../../framework/config/Lang';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { Vopen } from '../../framework/view/ViewMgr';
import { full, onPaper } from '../../ui/kit/look';
import { eventPage } from '../theme/eventPage';
import { ThemeActBase } from '../theme/ThemeActBase';
import { type InvestEntry, tierOf } from './NewYearInverstItem';

const skin = eventPage({
  tabs: { is: 'BoxTabs', left: 20, right: 20, top: 16 },
  labDesc: { is: 'Label', ...onPaper.note, midX: 0, top: 94 },
  scroll: { is: 'ListBox', left: 20, right: 20, top: 128, bottom: 112, parts: {
    list: { is: 'List', rowClass: 'NewYearInverstItem', column: { gap: 12 } },
  } },
  btnCharge: { is: 'GoldButton', midX: 0, bottom: 22 },
  grpFire: { is: 'Group', ...full, touchable: false, childrenTouchable: false },
}, '一份投入，整个活动都有回礼');

/** The tiers, and the server's red points of their tabs. */
const TIERS = [{ title: '新春豪礼', redNo: 26701 }, { title: '至臻豪礼', redNo: 26702 }];
const SWITCH = 100;

/** Two tiers that are bought once each, and bring something on many days of the event. */
export class NewYearInverstView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;
  /** The tier that is shown, and whether it was bought then. */
  private tier = 0;
  /**
   * Undefined means that nothing was shown yet, which differs from 0, shown and not bought.
   */
  private wasBought: number | undefined;
  /** The tiers whose days have come in already. */
  private readonly seen = new Set<number>();

  override onAdded(): void {
    super.onAdded();
    const { tabs, btnCharge } = this.ui;
    // The fields are reset each time the page is added, so memories of an earlier showing cannot
    // set off the fireworks or skip the first fill.
    this.seen.clear();
    this.wasBought = undefined;
    this.tier = 0;
    tabs.rows.replaceAll(TIERS);
    tabs.selectedIndex = 0;
    btnCharge.label = Lang.NEYYEAR_INVEST_GET;
    this.setActTitleImg();
    this.addEUIEvent(tabs, 'selected', ({ data }: { data: number }) => this.choose(data));
    // `tier` is read at the tap, so the window opens for the tab chosen by then.
    this.addTouchEvent(btnCharge, () => Vopen('NewYearInvestDeView', this.tier));
    this.refreshOn(this.refresh, this._model.postNewYearInverstUI);
    this.sentViewUiMsg();
  }

  private refresh() {
    this.showTier(false);
    this.updateTime();
  }

  private choose(tier: number) {
    // A tap on the open tab makes no sound and leaves the list as it is.
    if (tier === this.tier) return;
    SoundMgr.ins().playSoundById(SWITCH);
    this.tier = tier;
    this.showTier(true);
  }

  /**
   * `isSwitch` tells a change of tab from new data. Once the tier is bought, its days are sorted
   * by falling status: ready (2), waiting (1), taken (0). Before that the server's order stays. If
   * the tier is unknown, everything is left as it was.
   */
  private showTier(isSwitch: boolean) {
    const { ui: { grpFire, list, labDesc, btnCharge }, tier, seen } = this, found = tierOf(tier);
    if (!found) return;
    const { is_buy, desc = '', iinfo = [] } = found;
    grpFire.clear();
    // Plays only when the same tier went from unbought to bought: a first answer finds `wasBought`
    // undefined, and going from an unbought tab to a bought one is held back by `isSwitch`.
    if (is_buy && this.wasBought === 0 && !isSwitch) createDB({ dbName: 'chunjiezhanling_yanhua', loopTime: 1 }, 344, 300, grpFire);
    this.wasBought = is_buy;
    // What can be taken comes first, once it was bought.
    if (is_buy) iinfo.sort((a, b) => b.status - a.status);
    // Each row carries its tier, because a claim must look up that tier's purchase and pay id.
    const rows = iinfo.map((row): InvestEntry => ({ ...row, tier }));
    // `fillList` serves the first showing of a tier; later updates replace the rows directly.
    if (seen.has(tier)) list.rows.replaceAll(rows);
    else this.fillList(list, rows);
    seen.add(tier);
    labDesc.text = desc;
    btnCharge.visible = !is_buy;
  }
}
