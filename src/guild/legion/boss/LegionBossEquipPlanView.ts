/*
 * Edits numbered plans of stones, one tab for each, and puts a plan on with a single tap. The
 * number of the chosen plan is the state that everything shares: the tabs set it, the lists of
 * stones and the buttons send it, and show draws by it. Changes go to the server, and the window
 * is redrawn when the model reports that one or more plans were updated.
 */
import type { Parts } from '../../../engine';
import { BaseWin } from '../../../framework/view/BaseWin';
import { Vopen } from '../../../framework/view/ViewMgr';
import { across, small } from '../../../ui/kit/look';
import { LegionBossCtrl, PlanChange } from './LegionBossCtrl';
import { LegionBossModel } from './LegionBossModel';
import type { Place } from './LegionStoneSlot';
import { CORE_PLACE, PLACES } from './starStones';

/**
 * The most tabs shown, the one for a new plan included.
 */
const MOST = 3;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 706, title: '星石方案', parts: {
      tabs: { is: 'BoxTabs', ...across, top: 84 },
      ring: { is: 'LegionStoneRing', midX: 0, top: 172 },
      grpEdit: {
        is: 'Group', midX: 0, bottom: 130, row: { gap: 14 }, parts: {
          btnWorn: { is: 'PaperButton', ...small, width: 180, label: '记录当前' },
          btnCopy: { is: 'PaperButton', ...small, width: 180, label: '复制方案' },
          btnClear: { is: 'PaperButton', ...small, width: 180, label: '清空' },
        },
      },
      btnApply: { is: 'GoldButton', midX: 0, bottom: 34, label: '启 用' },
    },
  },
} satisfies Parts;

/** Plans of star stones: each is put together by hand or taken over, and worn with one tap. */
export class LegionBossEquipPlanView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  private no = 1;

  override initUI(): void {
    super.initUI();
    const { tabs, ring, btnWorn, btnCopy, btnClear, btnApply } = this.ui, model = LegionBossModel.ins(), ctrl = LegionBossCtrl.ins();
    // Tabs count from 0 and plans from 1.
    this.addEUIEvent(tabs, 'selected', ({ data }) => this.turn(data + 1));
    ring.choose = (pos) => {
      if (pos === CORE_PLACE) Vopen('LegionBossEquipList4View', pos, this.no);
      else Vopen('LegionBossEquipList3View', pos, this.no);
    };
    // Copying what is worn, clearing and applying are the same request with a different kind of
    // change. Copying from another plan needs a choice first, so it opens a window instead.
    this.addTouchEvent(btnWorn, () => ctrl.sendUpdateEquipPlan(this.no, PlanChange.COPY));
    this.addTouchEvent(btnClear, () => ctrl.sendUpdateEquipPlan(this.no, PlanChange.DELETE));
    this.addTouchEvent(btnApply, () => ctrl.sendUpdateEquipPlan(this.no, PlanChange.APPLY));
    this.addTouchEvent(btnCopy, () => Vopen('LegionBossRecomTipsView', this.no));
    this.refreshOn(this.show, model.onManyEquipPlansUpdate, model.onOneEquipPlanUpdate);
  }

  private get plans() {
    return LegionBossModel.ins().equipPlanDict;
  }

  /** The tab behind the last plan makes another one. */
  private turn(no: number) {
    // The new number is chosen at once, before the server has made the plan. Until it arrives the
    // ring is empty and the buttons are locked, and the update event then redraws the window.
    if (!this.plans[no]) LegionBossCtrl.ins().sendActEquipPlan();
    this.no = no;
    this.show();
  }

  private show() {
    // Tabs are counted while plans are looked up by key, so the keys must run from 1 without gaps.
    const { tabs, ring, grpEdit, btnCopy, btnApply } = this.ui, count = Object.keys(this.plans).length, plan = this.plans[this.no];
    // With one plan there are min(3, 2) = 2 tabs, the plan and the one for a new plan. With three
    // plans all tabs are taken and none offers another.
    const names = Array.from({ length: Math.min(MOST, count + 1) }, (_, i) => (i < count ? `方案${i + 1}` : '新建方案'));
    if (tabs.items !== names.join('|')) tabs.items = names.join('|');
    tabs.selectedIndex = this.no - 1;
    ring.show(PLACES.map((pos): Place => ({ pos, itemNo: plan?.item_info?.find((one) => one.pos === pos)?.item_no ?? 0 })));
    // Locks the three editing buttons together while the chosen plan doesn't exist.
    grpEdit.childrenTouchable = !!plan;
    // Copying needs a second plan to take from.
    btnCopy.enabled = count > 1;
    // A plan without stones can't be applied.
    btnApply.enabled = !!plan?.item_info?.length;
  }
}
