/*
 * Draws a row for a place in the contest, with its icon, its name, what it earns by the hour and
 * how many pillars are held, and leads there when its button is tapped. The row works from an
 * OrePlace that the list's owner has put together; only names, earnings and access are looked up
 * through OreHelper. The 'area' state of the skin makes the row lower and drops the line of
 * earnings.
 */
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { Vclose, Vopen } from '../../../framework/view/ViewMgr';
import { full, onPaper, small } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { Access, OreHelper } from '../OreHelper';
import { heldWords, hourlyWords, tierIcon } from './placeWords';

/** A tier, or an area of it, with how many of its pillars are held. */
export interface OrePlace {
  TierNum: number;
  /**
   * Absent when the row stands for a whole tier; go then leads to area 1.
   */
  AreaNum?: number;
  OccupyNum: number;
  /**
   * The total against which OccupyNum is shown: 3 of 40 reads 3/40, with the 3 in green.
   */
  MaxOreNum: number;
}

const line = { is: 'Group', row: { gap: 8, alignY: 'middle' } } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 132, in: { area: { height: 112 } } },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  imgIcon: { is: 'Picture', left: 16, midY: 0, width: 92, height: 92 },
  grpWords: { is: 'Group', left: 124, midY: 0, column: { gap: 8 }, parts: {
    labName: { is: 'Label', ...onPaper.heading, size: 26 },
    grpEarn: { ...line, in: { area: { absent: true } }, parts: {
      labEarnTip: { is: 'Label', ...onPaper.note, size: 20 }, labEarn: { is: 'Label', ...onPaper.strong, size: 20 },
    } },
    grpHeld: { ...line, parts: {
      labHeldTip: { is: 'Label', ...onPaper.note, size: 20 }, labHeld: { is: 'Label', ...onPaper.strong, size: 20 },
    } },
  } },
  btnGo: { is: 'GreenButton', ...small, right: 16, midY: 0 },
} satisfies Parts<'area'>;

/** A tier that the player can reach, and the way there. */
export class OreTierChooseItem extends BaseItemRender<OrePlace, typeof skin> {
  static override skin: object = skin;

  protected override partsReady(): void {
    super.partsReady();
    const { labEarnTip, labHeldTip, btnGo } = this.ui;
    labEarnTip.text = Lang.ORE_CHOOSE_TITLE2;
    labHeldTip.text = Lang.ORE_CHOOSE_TITLE1;
    btnGo.label = Lang.GOBTN;
  }

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnGo, () => this.go());
  }

  /**
   * Fills in the earnings in either state, since the skin alone takes that line away for an area.
   */
  protected override dataChanged(): void {
    const { imgIcon, labName, labEarn, labHeld } = this.ui, { TierNum, OccupyNum, MaxOreNum } = this.data;
    imgIcon.source = tierIcon(TierNum);
    labName.text = this.placeName();
    labEarn.runs = TextFlow(hourlyWords(OreHelper.getTierPutEarn(TierNum)));
    labHeld.runs = TextFlow(heldWords(OccupyNum, MaxOreNum));
  }

  /**
   * Kept apart from dataChanged, so that a subclass can name its place differently and still have
   * the rest of the row filled here.
   */
  protected placeName(): string {
    return OreHelper.getTierName(this.data.TierNum);
  }

  /**
   * Asks for access at the moment of the tap, not when the row is drawn, so a change in between
   * counts. A locked tier only brings up the reason and returns before the two calls below, which
   * leaves the list open for another choice.
   */
  protected go(): void {
    const { TierNum, AreaNum = 1 } = this.data, { access, told } = OreHelper.getAccess(TierNum);
    if (access === Access.LOCKED) return Toast.popTip(told);
    Vopen('OreAreaView', TierNum, AreaNum);
    Vclose('OreTierChooseView');
  }
}
