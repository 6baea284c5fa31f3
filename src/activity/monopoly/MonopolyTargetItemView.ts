/*
 * Shows one target of the round: the coins it needs, how far the player is, the prizes, and one of
 * three endings. Those are a button that leads back to the game, a button that takes the prize, or
 * a badge once it is taken. The rows come from targetRows of MonopolyModel, and taking goes
 * through MonopolyCtrl.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vclose } from '../../framework/view/ViewMgr';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { full, onPaper, small } from '../../ui/kit/look';
import { MonopolyCtrl } from './MonopolyCtrl';

export interface TargetRow {
  Need: number;
  Have: number;
  Reward: readonly PropItemInfo[];
  /** Was it taken? */
  State: boolean;
  /**
   * Set for the last target of the list, which gets another back.
   */
  isSpecial: boolean;
}

/**
 * Both buttons share one place, which works because dataChanged never shows them together.
 */
const button = { ...small, right: 20, bottom: 26 } as const;

const MonopolyTargetItemSkin = {
  self: { is: 'Self', percentWidth: 100, height: 186 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row', in: { special: { source: 'kit/row-own' } } },
  labDesc: { is: 'Label', ...onPaper.strong, left: 22, top: 16 },
  bar: { is: 'Bar', right: 22, top: 18, width: 220, colour: 'gold' },
  scroll: {
    is: 'Scroller', left: 20, right: 190, bottom: 12, height: 108, parts: {
      list: { is: 'List', rowClass: 'BasePropItem', row: { gap: 10 } },
    },
  },
  btnGo: { is: 'BlueButton', ...button },
  btnGet: { is: 'GoldButton', ...button, red: true },
  imgTaken: { is: 'Badge', right: 40, bottom: 42, text: '已领取', colour: 'green' },
} satisfies Parts;

/** So many coins, and the prize for them. */
export class MonopolyTargetItemView extends BaseItemRender<TargetRow, typeof MonopolyTargetItemSkin> {
  static override skin: object = MonopolyTargetItemSkin;

  protected override addEvents(): void {
    const { btnGo, btnGet } = this.ui;
    this.addTouchEvent(btnGo, () => Vclose('MonopolyTargetView'));
    // The data is read at the tap, so the button asks for the row shown then and not for the one
    // it began with.
    this.addTouchEvent(btnGet, () => MonopolyCtrl.ins().sendGetTargetMsg(this.data.Need));
  }

  protected override dataChanged(): void {
    const { labDesc, bar, scroll, list, btnGo, btnGet, imgTaken } = this.ui, { Need, Have, Reward, State, isSpecial } = this.data;
    // With 100 needed, 40 coins show btnGo and 120 show btnGet; once State is true both are
    // hidden.
    const isReached = Have >= Need;
    this.state = isSpecial ? 'special' : '';
    labDesc.text = StringUtils.format(Lang.MONOPOLY_REWARD_SCORE_DESC, Need);
    // Coins beyond the need don't overfill the bar: 120 of 100 is shown as 100.
    Object.assign(bar, { max: Need, value: Math.min(Have, Need) });
    list.rows.replaceAll(Reward);
    // Other data may come to a row that was scrolled, and its prizes should be seen from the
    // first.
    scroll.scrollX = 0;
    Object.assign(btnGo, { visible: !State && !isReached, label: Lang.GOBTN });
    Object.assign(btnGet, { visible: !State && isReached, label: Lang.PICK });
    imgTaken.visible = State;
    ItemRendererEffect.pullDownAuto(this);
  }
}
