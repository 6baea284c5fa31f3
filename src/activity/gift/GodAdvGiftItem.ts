/*
 * Draws one slot: its chosen reward, a shine by rarity, a badge once it is won, and a button to
 * change what it holds. The board hands it a slot and later tells it to be lit or to celebrate.
 * The slot is remembered, because the taps and the celebration come later and depend on it. A tap
 * leads to the window for choosing, or to a notice if the prize is already gone.
 */
import type { godadventure_gift } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { playOnce } from '../../framework/anim/playOnce';
import { Lang } from '../../framework/config/Lang';
import { BaseView } from '../../framework/view/BaseView';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropType } from '../../records/PropType';
import { full } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import type { WheelCell } from '../../ui/wheel/LotteryDrawer';

const skin = {
  self: { is: 'Self', width: 150, height: 150 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  grpLit: {
    is: 'Group', ...full, visible: false, touchable: false, parts: {
      imgGold: { is: 'Picture', ...full, source: 'kit/row-own' },
      imgRing: { is: 'Picture', left: -10, right: -10, top: -10, bottom: -10, source: 'kit/chosen' },
    },
  },
  icon: { is: 'BasePropItemBig', midX: 0, midY: 0 },
  grpLight: { is: 'Group', midX: 0, midY: 0, touchable: false, childrenTouchable: false },
  imgGot: { is: 'Badge', midX: 0, bottom: -6, height: 34, colour: 'green', text: '已获得', visible: false, touchable: false },
  btnChange: { is: 'IconButton', right: -14, top: -14, width: 84, height: 84, scale: 0.6, icon: 'icon/funcicons/refresh.png', visible: false },
  grpEffect: { is: 'Group', midX: 0, midY: 0, touchable: false, childrenTouchable: false },
} satisfies Parts;

const GREAT = 1;
/** From so many on the slot counts them so. */
const MANY = 10_000;
/** So many slots, from the first on, shine by the rarity of what they hold. */
const SHINING = 3;

/**
 * Rarity 8 and above share one light, while 6 and 4 must match exactly. A 5 or a 7 gives the empty
 * name, which means no light.
 */
function lightOf(rare: number): string {
  if (rare >= 8) return 'xinglutanbao_hongjiangli';
  return rare === 6 ? 'xinglutanbao_chengjiangli' : rare === 4 ? 'xinglutanbao_zijiangli' : '';
}

/** A slot of the board. What it holds can be chosen before it is drawn. */
export class GodAdvGiftItem extends BaseView<typeof skin> implements WheelCell {
  static override skin: object = skin;
  private slot: godadventure_gift.GiftSlot | undefined;
  private light: BaseUIEntity | null = null;

  setItemSelect(on: boolean): void {
    this.ui.grpLit.visible = on;
  }

  /** It was drawn. */
  celebrate(): void {
    // The first slot has an effect of its own; the others share the smaller one.
    playOnce(this.ui.grpEffect, { dbName: this.slot?.idx === GREAT ? 'xinglutanbao_dajiang' : 'xinglutanbao_xiaojiang' });
  }

  show(slot: godadventure_gift.GiftSlot): void {
    const { icon, imgGot, btnChange, grpLight } = this.ui, isDrawn = slot.status === 1;
    const { idx, reward_no = [], select_reward = 0, can_change } = slot;
    this.slot = slot;
    // select_reward counts from 1 and 0 means nothing chosen, so both 0 and 1 show the first
    // reward. If the list has no such place, reward 0 is looked up instead.
    icon.data = PropType.getFirstRewardList(reward_no[Math.max(0, select_reward - 1)] ?? 0)[0];
    const { Num: count = 0 } = icon.data ?? {};
    // Rounded to one decimal: 15000 becomes 15, then 1.5, and 10000 becomes plain 1. Smaller
    // counts are left as the icon shows them.
    if (count >= MANY) icon.setPropNum(`${Math.round((10 * count) / MANY) / 10}${Lang.TEN_THOUSAND}`);
    icon.greyed = grpLight.greyed = isDrawn;
    imgGot.visible = isDrawn;
    // The button follows can_change alone; the picture behind the icon can be tapped even without
    // it.
    btnChange.visible = !!can_change;
    // Slots from the fourth on pass the empty name, which also removes a light.
    this.shine(idx <= SHINING ? lightOf(icon.data?.Rare ?? 0) : '');
  }

  private shine(dbName: string) {
    // The same light is left running, so a refresh of the board does not start it anew.
    if (this.light?.dbName === dbName) return;
    // The old light is released before another takes its place, otherwise both would shine in the
    // group.
    this.light?.release();
    this.light = dbName ? createDB({ dbName, loopTime: 0 }, 0, 0, this.ui.grpLight) : null;
  }

  protected override addEvents(): void {
    const { btnChange, imgBack } = this.ui;
    this.addTouchEvent(btnChange, () => this.change());
    // A tap on the slot itself does something only if there is more than one reward to look at.
    this.addTouchEvent(imgBack, () => (this.slot?.reward_no?.length ?? 0) > 1 && this.change());
  }

  /** A great prize that was won can still be looked at beside the others. */
  private change() {
    const { slot } = this;
    if (!slot) return;
    if (slot.status === 1 && slot.idx !== GREAT) Toast.popTip(Lang.GOD_ADV_GIFT_TIPS7);
    else Vopen('GodAdvChangeRewardView', slot);
  }
}
