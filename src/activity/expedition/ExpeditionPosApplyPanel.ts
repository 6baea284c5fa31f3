/*
 * Fills the tab of those who ask for the player's help. Showing the tab subscribes to the model
 * and sends a request; the answer comes back as a help event, whose body gives the rows, while the
 * remaining count is read from the model. When the tab goes, the requests are reported as seen.
 * The row builder is exported, since the tab for asking others makes its rows with it too.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { full, onPaper } from '../../ui/kit/look';
import { ExpeditionCtrl } from './ExpeditionCtrl';
import { type Assistant, ExpeditionModel } from './ExpeditionModel';
import { HelpRow, type HelpPlayer } from './ExpeditionPosApplyItem';

export const ExpeditionPosApplyPanelSkin = {
  self: { is: 'Self', ...full },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 0, bottom: 56, parts: {
      list: { is: 'List', rowClass: 'ExpeditionPosApplyItem', column: { gap: 10 } },
    },
  },
  comNone: { is: 'CommonNoMsgBar', midX: 0, midY: -40, visible: false },
  labCount: { is: 'Label', ...onPaper.body, midX: 0, bottom: 8 },
} satisfies Parts;

/** A row of the lists of this window. */
export const helpRow = (type: number, { is_new: isNew, ...player }: Assistant): HelpPlayer => ({ ...player, type, isNew });

/** Who wants the player's help. */
export class ExpeditionPosApplyPanel extends BaseTabPane<typeof ExpeditionPosApplyPanelSkin> {
  static override skin: object = ExpeditionPosApplyPanelSkin;

  override onAdded(): void {
    this.ui.comNone.initBar(Lang.EXPEDITION_NO_RECORD);
    // The listener stands before the request goes out, so that the answer finds it.
    ExpeditionModel.ins().onEv('EVENT_REFRESH_HELP', this.showApplies, this);
    ExpeditionCtrl.ins().sendApplyUI();
  }

  override onRemoved(): void {
    super.onRemoved();
    ExpeditionCtrl.ins().sendApplySeen();
  }

  private showApplies(body?: { readonly rinfo?: readonly Assistant[] }) {
    // An event without a body leaves rows and count as they are. A body without rinfo counts as an
    // empty list and brings up the bar.
    if (!body) return;
    const { list, comNone, labCount } = this.ui, rows = body.rinfo ?? [], left = ExpeditionModel.ins().surpHelpCount;
    this.fillList(list, rows.map((row) => helpRow(HelpRow.ASKS, row)));
    comNone.visible = !rows.length;
    // With 3 left the number is green, with 0 it is red; the markup below carries both colour and
    // number.
    const colour = left > 0 ? ColorUtil.NEW_COMMON_GREEN : ColorUtil.NEW_COMMON_RED;
    labCount.runs = TextFlow(`${Lang.EXPEDITION_SURP_HELP_COUNT}|C=${colour}&T=${left}|`);
  }
}
