/*
 * Draws the daily reward of one pass with a single button that either claims it or, while the
 * difficulty is locked, offers to unlock it. The button's label and its handler both depend on
 * isLocked, so they have to change together. A claim does not alter the row here: the reply goes
 * through the model, and RuneSpiritDayRewardView then fills its list again.
 */
import type { rune_spirit_fight } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropType } from '../../records/PropType';
import { full, onPaper, small } from '../../ui/kit/look';
import { RuneSpiritCtrl } from './RuneSpiritCtrl';
import { RuneSpiritHelper } from './RuneSpiritHelper';
import { RewardState } from './RuneSpiritModel';

/**
 * The lock belongs to the whole difficulty; the view copies it into each row.
 */
export interface DayRewardRow extends rune_spirit_fight.DayReward {
  readonly isLocked: boolean;
}

/**
 * The two states swap the button for the check mark in the same place, so only one of them is
 * seen.
 */
const skin = {
  self: { is: 'Self', percentWidth: 100, height: 150 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  labTitle: { is: 'Label', ...onPaper.strong, left: 20, top: 12 },
  list: { is: 'List', rowClass: 'BasePropItem', left: 20, top: 50, scale: 0.86, row: { gap: 10 } },
  btnGet: { is: 'GreenButton', ...small, right: 16, midY: 10, in: { get: { visible: true }, yetGet: { visible: false } } },
  imgGot: { is: 'Picture', right: 64, midY: 10, width: 52, height: 52, source: 'kit/check-on', visible: false, in: { yetGet: { visible: true } } },
} satisfies Parts<'get' | 'yetGet'>;

/** What a pass brings each day. */
export class RuneSpiritDayRewardItem extends BaseItemRender<DayRewardRow, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnGet, () => this.takeIt());
  }

  protected override dataChanged(): void {
    const { status, diff_no, chap_no, pass_no, isLocked } = this.data, { labTitle, list, btnGet } = this.ui;
    const { RewardTitle = '', RewardNo = 0 } = RuneSpiritHelper.getPassCnf(diff_no, chap_no, pass_no) ?? {};
    // A reward that is still too early also uses 'get': its button stays visible but is disabled
    // below.
    this.state = status === RewardState.TAKEN ? 'yetGet' : 'get';
    // Entry 0 is the label for claiming, entry 1 the one for a locked difficulty.
    btnGet.label = Lang.RUNE_SPIRIT_GET[isLocked ? 1 : 0]!;
    btnGet.enabled = status !== RewardState.EARLY;
    labTitle.text = RewardTitle;
    list.rows.replaceAll(PropType.getFirstRewardList(RewardNo));
  }

  private takeIt() {
    const { isLocked, diff_no, chap_no, pass_no, isLast = 0 } = this.data;
    // While locked no claim is sent, only the offer to unlock is made.
    if (isLocked) RuneSpiritHelper.showUnlockDayReward(diff_no);
    else RuneSpiritCtrl.ins().sendGetDayReward([{ diff_no, chap_no, pass_no }], isLast);
  }
}
