/*
 * Shows the places of one line-up, given by fight type and side, and the saved plans below them.
 * Opening it draws what the model already holds and asks for the plans; the answer arrives through
 * told, which draws both lists again. Changes to plans lead to a new request, while changes to the
 * line-up or the tree only redraw the places. Tapping an open place leads to SpiritChooseView for
 * the same fight type and side.
 */
import type { elfformation } from '../../../build/types/messages';
import { ATTACK } from '../../battle/sim/fightTypes';
import type { Parts, RowTap } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { across } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { SpiritHelper } from '../spirit/SpiritHelper';
import { SpiritChooseView } from './SpiritChooseView';
import type { PlaceEntry } from './SpiritPlace';
import type { PlanEntry } from './SpiritPlanRow';
import { SpiritTreeCtrl } from './SpiritTreeCtrl';
import { type SpiritPreset, SpiritTreeModel, TREE } from './SpiritTreeModel';

const REST = 600;
/**
 * With this many plans the button for a new one is disabled.
 */
const MOST_PLANS = 5;

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1060, title: '灵宠阵容', parts: {
      headNow: { is: 'Heading', top: 78, text: '当前阵容' },
      list: { is: 'List', midX: 0, top: 128, rowClass: 'SpiritPlace', row: { gap: 14 } },
      headPlans: { is: 'Heading', top: 316, text: '我的方案' },
      scroll: { is: 'ListBox', ...across, top: 366, bottom: 126, empty: '还没有保存方案，可把当前阵容存为新方案', parts: {
        listPlans: { is: 'List', rowClass: 'SpiritPlanRow', reuse: false, column: { gap: 10 } },
      } },
      btnNew: { is: 'BlueButton', midX: 0, bottom: 30, label: '新建方案' },
    },
  },
} satisfies Parts;

/** The spirits of a line-up, and the plans that the player has saved for all of them. */
export class SpiritAdjustView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  /**
   * Fight type and side together name the line-up. Every lookup, request and row here takes them
   * from these two fields.
   */
  private fightType = TREE;
  private side = ATTACK;
  private presets: readonly elfformation.Preset[] = [];

  override initUI(): void {
    super.initUI();
    const { list, btnNew } = this.ui, model = SpiritTreeModel.ins();
    this.addTouchList(list, this.placeTapped);
    this.addTouchEvent(btnNew, () => {
      btnNew.rest(REST);
      SpiritTreeCtrl.ins().sendNewPreset();
    });
    this.observe(model.postGetPresetInfo, this.told);
    const plans = [model.postNewPreset, model.postPresetName, model.postBattleAsPreset, model.postChangePreset];
    // The news of a changed plan isn't worked into the list here. The whole list is fetched again,
    // so what is shown comes from one kind of answer only.
    for (const news of plans) this.observe(news, this.ask);
    for (const news of [model.postChangeBattle, model.postUsePreset, model.postTreeInfoBack]) this.observe(news, this.showPlaces);
  }

  /** Each team has a fight type of its own. */
  override open(fightType = TREE, side = ATTACK, _teamNo = 1): void {
    super.open();
    // Plans of the line-up shown before are dropped at once, so they can't be seen or tapped while
    // the new answer is on its way.
    Object.assign(this, { fightType, side, presets: [] });
    this.showPlaces();
    this.showPlans();
    // Without tree info the grade counts as 0 and places may look locked. The answer, observed as
    // postTreeInfoBack, draws them again.
    if (!SpiritTreeModel.ins().treeInfo) SpiritTreeCtrl.ins().sendTreeInfo();
    this.ask();
  }

  private ask() {
    SpiritTreeCtrl.ins().sendGetPreset(this.fightType, this.side);
  }

  /**
   * An answer for another fight type is ignored, as it may belong to a request sent before the
   * window was opened anew. An answer without presets counts as an empty list.
   */
  private told({ battleType, presets = [] }: SpiritPreset) {
    if (battleType !== this.fightType) return;
    this.presets = presets;
    this.showPlaces();
    this.showPlans();
  }

  private showPlaces() {
    const model = SpiritTreeModel.ins(), grade = model.treeInfo?.trees_grade ?? 0;
    // Holds the grade that a locked place still needs, or 0 for an open one. At grade 3, limits of
    // 1, 3 and 5 become 0, 0 and 5.
    const limits = SpiritHelper.treePlotInfos().map(({ openLim }) => (openLim > grade ? openLim : 0));
    const forms = SpiritHelper.setSpiritForm(model.teamOf(this.fightType, this.side)?.forms);
    // Places and limits are matched by index, so setSpiritForm and treePlotInfos have to list the
    // places in the same order.
    this.ui.list.rows.replaceAll(forms.map(({ pos, bagInfo }, i): PlaceEntry => ({ pos, bagInfo, needs: limits[i]! })));
  }

  private showPlans() {
    const { fightType, side, presets, ui: { listPlans, btnNew } } = this;
    listPlans.rows.replaceAll(presets.map((plan): PlanEntry => ({ plan, fightType, side })));
    btnNew.enabled = presets.length < MOST_PLANS;
  }

  /**
   * Any needs other than 0 means locked, and the same number goes into the message.
   */
  private placeTapped({ item: { pos, needs } }: RowTap<PlaceEntry>) {
    if (needs) Toast.popTip(StringUtils.format(Lang.SPIRIT_TREE_LIM, needs));
    else Vopen(SpiritChooseView, pos, this.fightType, this.side);
  }
}
