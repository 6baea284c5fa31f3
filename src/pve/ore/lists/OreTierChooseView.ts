/*
 * Offers the places a player can go to: the tiers up to a little above his own and, when opened
 * from a tier, the areas of that tier on a second tab. open and turn send the requests, the
 * model's two events call show, and show draws whichever tab is chosen from what the model holds.
 * A card at the top tells of the player's own place in the same terms as the rows.
 */
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { EuiUtils } from '../../../framework/util/EuiUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { across, onPaper } from '../../../ui/kit/look';
import { OreConst } from '../OreConst';
import { OreCtrl } from '../OreCtrl';
import { OreHelper } from '../OreHelper';
import { OreModel } from '../OreModel';
import { OreAreaChooseItem } from './OreAreaChooseItem';
import { type OrePlace, OreTierChooseItem } from './OreTierChooseItem';
import { heldWords, hourlyWords, tierIcon } from './placeWords';

/**
 * These two are also the indexes of the tabs, as 'selected' reports them.
 */
const TIERS = 0;
const AREAS = 1;

const line = { is: 'Group', row: { gap: 8, alignY: 'middle' } } as const;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1040, title: '选择境界', parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84, visible: false },
      labHint: { is: 'Label', ...onPaper.note, midX: 0, top: 102, text: '可前往高出自己两层以内的境界' },
      cardOwn: { is: 'Card', ...across, top: 160, height: 136, parts: {
        imgIcon: { is: 'Picture', left: 22, midY: 0, width: 92, height: 92 },
        grpOwn: { is: 'Group', left: 130, midY: 0, column: { gap: 8 }, parts: {
          labOwn: { is: 'Label', ...onPaper.heading },
          grpLines: { is: 'Group', row: { gap: 30, alignY: 'middle' }, parts: {
            grpEarn: { ...line, in: { area: { absent: true } }, parts: {
              labEarnTip: { is: 'Label', ...onPaper.note }, labEarn: { is: 'Label', ...onPaper.strong, size: 22 },
            } },
            grpHeld: { ...line, parts: {
              labHeldTip: { is: 'Label', ...onPaper.note }, labHeld: { is: 'Label', ...onPaper.strong, size: 22 },
            } },
          } },
        } },
      } },
      scroll: { is: 'ListBox', ...across, top: 310, bottom: 128, parts: { list: { is: 'List', column: { gap: 10 } } } },
      btnReturn: { is: 'PaperButton', midX: 0, bottom: 34 },
    },
  },
} satisfies Parts<'area'>;

/** The tiers that the player can reach; opened from an area also those beside it. */
export class OreTierChooseView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /**
   * The tier whose areas are offered; 0 when the window was opened without one, and then there are
   * no tabs.
   */
  private tier = 0;
  private tab = TIERS;

  override initUI(): void {
    super.initUI();
    const { tabs, btnReturn, labEarnTip, labHeldTip } = this.ui, model = OreModel.ins();
    tabs.items = Lang.ORE_CHOOSE_TAB.join('|');
    labEarnTip.text = Lang.ORE_CHOOSE_TITLE2;
    labHeldTip.text = Lang.ORE_CHOOSE_TITLE1;
    btnReturn.label = Lang.BAG_BACK;
    this.addTouchEvent(btnReturn, () => this.goBack());
    this.addEUIEvent(tabs, 'selected', ({ data }) => this.turn(data));
    // Both events lead to the same method, so an answer that comes after the tab was changed
    // redraws the chosen tab and does not put the other one's rows into it.
    this.observe(model.postGetTierChoose, () => this.show());
    this.observe(model.postGetAreaChoose, () => this.show());
  }

  override open(tier = 0): void {
    super.open();
    const { tabs, labHint } = this.ui;
    // The fields are reset before selectedIndex is set, so that a 'selected' event for the first
    // tab finds it already chosen and turn does nothing.
    Object.assign(this, { tier, tab: TIERS, state: '' });
    tabs.visible = !!tier;
    labHint.visible = !tier;
    tabs.selectedIndex = TIERS;
    OreCtrl.ins().sendTierChooseInfo();
  }

  private turn(tab: number) {
    if (tab === this.tab) return;
    this.tab = tab;
    this.state = tab === AREAS ? 'area' : '';
    // Areas are requested each time their tab is chosen and drawn when the answer comes. The tiers
    // were requested by open, so going back to them draws at once from the model.
    if (tab === AREAS) OreCtrl.ins().sendAreaChooseInfo(this.tier);
    else this.show();
  }

  private show() {
    this.ui.imgIcon.source = tierIcon(this.ownTier);
    if (this.tab === AREAS) this.showAreas();
    else this.showTiers();
  }

  /**
   * Falls back to the first tier as long as no tier info has come.
   */
  private get ownTier(): number {
    return OreModel.ins().tierInfo?.tier_cnt ?? 1;
  }

  private showTiers() {
    const { labOwn, labEarn, list } = this.ui, { ownTier } = this, { tier_info = [] } = OreModel.ins().tierChooseInfo ?? {};
    // Puts a row together from the server's counts and the config. A tier without counts shows
    // none held, and a missing or zero total is worked out instead: 10 pillars in each of 4 areas
    // make 40.
    const placeOf = (TierNum: number): OrePlace => {
      const { occ_cnt = 0, all_cnt = 0 } = tier_info.find(({ tier_cnt }) => tier_cnt === TierNum) ?? {};
      const { MaxOreCnt = 0, MinAreaCnt = 0 } = OreHelper.getOreTierCnf()[TierNum] ?? {};
      return { TierNum, OccupyNum: occ_cnt, MaxOreNum: all_cnt || MaxOreCnt * MinAreaCnt };
    };
    // The own tier plus those allowed above it, but never more than there are: with 2 allowed and
    // 12 tiers, 4 gives 6 and 11 gives 12.
    const highest = Math.min(ownTier + OreConst.TIER_SHOW_TOP_NUM, OreHelper.getShowTierAry().length);
    labOwn.text = OreHelper.getTierName(ownTier);
    labEarn.runs = TextFlow(hourlyWords(OreHelper.getTierPutEarn(ownTier)));
    this.showHeld(placeOf(ownTier));
    // Counts down from the highest, so the list ends with tier 1.
    EuiUtils.setList(list, Array.from({ length: highest }, (_, i) => placeOf(highest - i)), OreTierChooseItem);
  }

  private showAreas() {
    const { areaChooseInfo: info, areaInfo } = OreModel.ins(), { labOwn, list } = this.ui, { tier: TierNum } = this;
    // Until the answer is there, what is on screen stays.
    if (!info) return;
    const { MaxOreCnt = 0 } = OreHelper.getOreTierCnf()[TierNum] ?? {};
    // The number of rows comes from areaInfo, not from the answer, so areas the answer leaves out
    // are listed too, with none held. Without areaInfo the list is empty.
    const areas = Array.from({ length: areaInfo?.max_area ?? 0 }, (_, i): OrePlace => {
      // Unlike with the tiers, only a missing total is replaced by the config's; a 0 that was sent
      // stays 0.
      const { occ_cnt = 0, all_cnt = MaxOreCnt } = info.area_info.find(({ area_no }) => area_no === i + 1) ?? {};
      return { TierNum, AreaNum: i + 1, OccupyNum: occ_cnt, MaxOreNum: all_cnt };
    });
    // The card takes tier and area from the answer. Its earnings are not set here, as the 'area'
    // state hides them.
    labOwn.text = StringUtils.format(Lang.ORE_AREA_NAME2, OreHelper.getTierName(info.tier_cnt), info.area_no);
    this.showHeld({ OccupyNum: info.occ_cnt, MaxOreNum: info.all_cnt });
    EuiUtils.setList(list, areas, OreAreaChooseItem);
  }

  private showHeld({ OccupyNum, MaxOreNum }: Pick<OrePlace, 'OccupyNum' | 'MaxOreNum'>) {
    this.ui.labHeld.runs = TextFlow(heldWords(OccupyNum, MaxOreNum));
  }

  /**
   * Closes this window and opens the map again: from the areas tab at the place the answer named,
   * otherwise, or if no answer has come, at the player's own tier in area 1.
   */
  private goBack() {
    const { areaChooseInfo: area } = OreModel.ins();
    this.closeSelf();
    if (this.tab === AREAS && area) Vopen('OreAreaView', area.tier_cnt, area.area_no);
    else Vopen('OreAreaView', this.ownTier, 1);
  }
}
