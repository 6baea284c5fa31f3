/*
 * Draws one step of a list of damage rewards: the damage it asks for, the items it brings and a
 * badge once it is reached. The row is given a HurtStep, and dataChanged copies its values into
 * the parts of the skin.
 */
import type { fateful_duel } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RewardHelp } from '../../records/RewardHelp';
import { onPaper, rowBack } from '../../ui/kit/look';

const SHORT = 2;

/** A reward for damage, and whether the player has done as much. */
export interface HurtStep extends fateful_duel.HurtReward {
  /**
   * Comes on top of the fields of the message, so whoever builds the rows has to work it out; the
   * row only reads it.
   */
  isReached: boolean;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 98 },
  imgBack: rowBack,
  labHurt: { is: 'Label', ...onPaper.strong, left: 22, midY: 0 },
  list: { is: 'List', rowClass: 'BasePropItem', right: 120, midY: 0, scale: 0.8, row: { gap: 12 } },
  imgGot: { is: 'Badge', right: 20, midY: 0, colour: 'green', text: '已获得', visible: false },
} satisfies Parts;

export class FateDuelHurtRow extends BaseItemRender<HurtStep, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { labHurt, list, imgGot } = this.ui, { hurt, rinfo, isReached } = this.data;
    labHurt.text = StringUtils.format(Lang.FATEDUEL_HURT_STEP, CommonUtils.transNum(hurt, SHORT));
    list.rows.replaceAll(RewardHelp.allRewardInfo(rinfo));
    // Set both ways, so a row that is given other data can lose the badge again.
    imgGot.visible = isReached;
  }
}
