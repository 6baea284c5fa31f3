/*
 * Draws one card of the training menu from a row of Experience and takes the player into its mode.
 * dataChanged fills in picture, name and tips and hands the mode's number to comTitle, which looks
 * up the rest by itself. How the card comes in depends on ProvingUtils.isFirst, a static shared by
 * the cards, which ProvingWidget moves on when its timer runs out or the menu closes. A tap leads
 * to enter, which clears the new-function mark only if openView returns true.
 */
import type { Experience } from '../../../build/types/tables';
import { type Parts, Tween } from '../../engine';
import { playOnce } from '../../framework/anim/playOnce';
import { feature } from '../../framework/event/features';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Func } from '../../gate/Func';
import { RedPointModel } from '../../role/RedPointModel';
import { RoleModel } from '../../role/RoleModel';
import { onPicture } from '../../ui/kit/look';
import { MenuCard } from '../../ui/select/CardRow';
import { enter } from './entries';
import { Arrival, ProvingUtils } from './ProvingUtils';

/** When a card arrives, by its row and its place there; the first time, and from then on. */
const STEPS = [
  [[11], [13, 14], [15], [16, 17], [18]],
  [[8], [6, 4], [2], [4, 6], [8]],
] as const;
const FRAMES_A_STEP = 1.3;
const POP_MS = 250;
const RELIC = 11;
const ADVENTURE = 5;
/**
 * Null stands for no picture; a state without an entry here is ignored by showRelic.
 */
const RELIC_MARKS: Readonly<Record<number, string | null>> = { 0: null, 1: 'relictower_explore2_png', 2: 'relictower_explore1_png' };

const skin = {
  self: { is: 'Self', width: 688, height: 196 },
  grpCard: {
    is: 'Group', left: 0, right: 0, top: 0, bottom: 0, parts: {
      grpPicture: {
        is: 'Group', left: 0, right: 0, top: 0, bottom: 0, clip: 'box', childrenTouchable: false, parts: {
          imgBg: { is: 'Picture', midX: 0, top: 0, width: 688, height: 196 },
        },
      },
      imgFrame: { is: 'Picture', left: -2, right: -2, top: -2, bottom: -2, source: 'kit/card-frame', touchable: false },
      labName: { is: 'Label', ...onPicture.heading, left: 20, top: 16 },
      labTips: { is: 'Label', ...onPicture.note, left: 20, top: 58, right: 16 },
      imgRelic: { is: 'Picture', right: 14, top: 84, scale: 0.8, visible: false, touchable: false },
      comTitle: { is: 'ProvingWidgetTitleCom', left: 0, right: 0, top: 0, bottom: 0 },
    },
  },
  grpEffect: { is: 'Group', midX: 0, midY: 0, touchable: false },
} satisfies Parts;

/** A mode in the training menu: what it brings, and how it stands with it. A tap leads there. */
export class ProvingWidgetItemRenderer extends MenuCard<Experience, typeof skin> {
  static override skin: object = skin;

  /** Opens the mode of that number. */
  static openView(entry: number): boolean {
    return enter(entry);
  }

  /** Is that function open? The player learns why it is not. */
  static checnFunOpen(id: number): boolean {
    return ActivateUtils.checkIdAndTip(id);
  }

  protected override addEvents(): void {
    this.addTouchEvent(this, () => TimerMgr.ins().setDelayFrame(2, this.enter, this, []));
    this.refreshOn(this.showRelic, ...RoleModel.ins().on('UPDATE_RELIC'));
    if (this.data) this.arrive();
  }

  protected override dataChanged(): void {
    const { imgBg, labName, labTips, comTitle, grpPicture } = this.ui, { floor, BgImg, Name, Output, FuncNo } = this.data;
    comTitle.data = floor;
    imgBg.source = `proving_${BgImg}_jpg`;
    labName.text = Name;
    // Only the adventure names its next reward; without that feature, or with an empty name, the
    // text from the table stands.
    labTips.text = (floor === ADVENTURE && feature('MapAdventureModel')?.getRewardName()) || Output;
    // What it is and when it opens can still be read.
    grpPicture.greyed = !ActivateUtils.checkIsOpen(FuncNo);
    this.showRelic();
  }

  private showRelic() {
    const { imgRelic } = this.ui, { floor, FuncNo } = this.data;
    const isOn = floor === RELIC && ActivateUtils.checkIsOpen(FuncNo);
    // Other modes and a closed tower count as state 0, which hides a mark left from the card's
    // earlier data.
    const state = isOn ? (RoleModel.ins().provingRefreshTime?.finish_jet ?? 0) : 0;
    if (!(state in RELIC_MARKS)) return;
    imgRelic.source = RELIC_MARKS[state]!;
    imgRelic.visible = !!imgRelic.source;
  }

  private arrive() {
    const { grpCard, grpEffect } = this.ui, how = ProvingUtils.isFirst, { row, column } = this.place;
    Tween.stop(grpCard);
    // A stopped tween may leave the card faint or small, so it is put right before anything else,
    // also when no arrival follows.
    Object.assign(grpCard, { alpha: 1, scale: 1 });
    if (how === Arrival.NONE) return;
    // Steps become whole frames, rounded up, and then milliseconds at 60 frames a second: step 18
    // gives 23.4, so 24 frames or 400 ms. A row beyond the table gets step 0 and does not wait.
    const step = STEPS[how as 0 | 1][row]?.[column as 0] ?? 0, wait = Math.ceil(FRAMES_A_STEP * step) * (1000 / 60);
    grpCard.alpha = 0;
    // The first time a card just appears after its wait; on later visits it pops up, growing from
    // 0.8 to 1.1 and settling at 1.
    if (!step || how === Arrival.FIRST) return void Tween.of(grpCard).wait(wait).set({ alpha: 1 });
    Tween.of(grpCard).wait(wait).call(() => playOnce(grpEffect, { dbName: 'anniuchuxian' })).set({ scale: 0.8 })
      .to({ scale: 1.1, alpha: 1 }, POP_MS).to({ scale: 1 }, POP_MS);
  }

  private enter() {
    const { floor, FuncNo } = this.data;
    if (!ProvingWidgetItemRenderer.openView(floor)) return;
    // The realm's red point can stand for several functions, as isRed in ProvingWidgetTitleCom
    // shows, so opening the menu card does not clear it.
    if (FuncNo !== Func.REALM) RedPointModel.ins().removeNewFuncRP(FuncNo);
    // Comes after the removal, since updateRP reads the marks that are left.
    this.ui.comTitle.updateRP();
  }
}
