/*
 * Shows the rewards of encounters that still wait, with a button to take them, above the list of
 * finds, newest first. Both come from OreModel, where one report of this type replaces the list
 * and the rewards together. That is why drawing the records draws the rewards too.
 */
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { onPaper, small } from '../../../ui/kit/look';
import { ReportType } from '../OreConst';
import { OreCtrl } from '../OreCtrl';
import { OreModel } from '../OreModel';
import { OreRecordPane } from './OreRecordPane';

/**
 * The list starts at 182, which is the card's height of 168 and a gap of 14.
 */
const skin = {
  self: { is: 'Self', percentWidth: 100 },
  cardReward: { is: 'Card', left: 0, right: 0, top: 0, height: 168, parts: {
    labReward: { is: 'Label', ...onPaper.strong, left: 22, top: 14 },
    scrReward: { is: 'Scroller', left: 20, right: 186, top: 52, height: 100, scrollsY: false, parts: {
      listReward: { is: 'List', rowClass: 'BasePropItem', row: { gap: 10 } },
    } },
    labNone: { is: 'Label', ...onPaper.note, left: 22, top: 88, text: '暂时没有可领取的奖励' },
    btnTake: { is: 'GreenButton', ...small, right: 20, midY: 16 },
  } },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 182, bottom: 0, parts: { list: { is: 'List', rowClass: 'OreMeetItem', column: { gap: 10 } } },
  },
} satisfies Parts;

/** What the player has found on his way up, and what of it still waits. */
export class OreMeetTabPanel extends OreRecordPane<typeof skin> {
  static override skin: object = skin;
  protected override readonly type = ReportType.MEET;

  override onAdded(): void {
    const { labReward, btnTake } = this.ui;
    super.onAdded();
    labReward.text = Lang.ORE_MEET_REW;
    btnTake.label = Lang.PICK;
    // Only sends the request; the card changes when showRewards next runs on replaced
    // oreMeetRewards.
    this.addTouchEvent(btnTake, () => OreCtrl.ins().sendGetMeetReward());
    // Fills the card from what the model already holds, so that it does not depend on a new
    // report.
    this.showRewards();
  }

  protected override showRecords(): void {
    const { scroll, list } = this.ui;
    this.showRewards();
    scroll.empty = Lang.ORE_MEET_EMPTY;
    // This reorders the model's own array, as sort works in place.
    this.fillList(list, OreModel.ins().oreMeetList.sort((a, b) => b.log_time - a.log_time));
    scroll.askCommit();
  }

  private showRewards() {
    const { listReward, labNone, btnTake } = this.ui, { oreMeetRewards: rewards } = OreModel.ins();
    listReward.rows.replaceAll(rewards);
    // The note lies in the same area as the rewards, so it may show only when there are none; the
    // button is disabled in that same case.
    labNone.visible = !rewards.length;
    btnTake.enabled = rewards.length > 0;
  }
}
