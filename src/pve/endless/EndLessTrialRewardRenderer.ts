/*
 * Draws one reward box in one of three ways: a tag with props, a tag with the words that there are
 * none, or only the words that everything is taken. The data decides: a box with props, a box with
 * an empty list, or null. All of it happens in showBox, which sets the changing parts anew each
 * time, so nothing of the former data stays when the box is used again.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { full, onInk } from '../../ui/kit/look';

/** Without a title the rewards stand higher. */
const BELOW_TITLE = 68;
const ALONE = 32;

const skin = {
  self: { is: 'Self', height: 224 },
  imgBack: { is: 'Ink', ...full },
  comTag: { is: 'Badge', midX: 0, top: -10, colour: 'gold', visible: false },
  labTittle: { is: 'Label', ...onInk.body, midX: 0, top: 28 },
  listReward: { is: 'List', rowClass: 'BasePropItem', midX: 0, top: 62, row: { gap: 14 } },
  labNoReward: { is: 'Label', ...onInk.note, midX: 0, top: 100 },
  lblPassed: { is: 'Label', ...onInk.body, left: 20, right: 20, midY: 0, alignX: 'middle', lineGap: 6 },
} satisfies Parts;

/** What waits for the player, and for what. */
export interface TrialReward {
  readonly labTag: string;
  /** Styled. */
  readonly labTittle?: string;
  readonly rewardList: readonly PropItemInfo[];
}

/** A box with rewards; without any data all of them are taken. */
export class EndLessTrialRewardRenderer extends BaseItemRender<TrialReward | null, typeof skin> {
  static override skin: object = skin;

  protected override partsReady(): void {
    super.partsReady();
    this.ui.labNoReward.text = Lang.ENDLESS_NO_RANK_REWARD_DESC;
    this.ui.lblPassed.text = Lang.ENDLESS_PASSED;
    // Empties the box on the same path as real data. The words for null are then hidden again,
    // since before the first data nothing is known to be taken.
    this.showBox(null);
    this.ui.lblPassed.visible = false;
  }

  protected override dataChanged(): void {
    this.showBox(this.data);
  }

  private showBox(box: TrialReward | null) {
    const { comTag, labTittle, listReward, labNoReward, lblPassed } = this.ui;
    const { labTag = '', labTittle: title = '', rewardList = [] } = box ?? {};
    comTag.visible = !!box;
    comTag.text = labTag;
    labTittle.runs = TextFlow(title);
    listReward.top = title ? BELOW_TITLE : ALONE;
    listReward.rows.replaceAll([...rewardList]);
    labTittle.visible = listReward.visible = !!box;
    // Null ends up with an empty list too, so the box itself has to be checked, or both texts
    // would show at once.
    labNoReward.visible = !!box && !rewardList.length;
    lblPassed.visible = !box;
  }
}
