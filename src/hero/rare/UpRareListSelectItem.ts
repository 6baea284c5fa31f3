/*
 * Plays three effects on a list row: the light of a rank, a single flash and a mark that comes and
 * goes. The light and the mark ignore a call that changes nothing, so a row may be told its state
 * again and again without a stutter, while the flash starts over each time. When the row leaves
 * the stage all three end.
 */
import { Tween } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { SoundId } from '../../framework/sound/SoundId';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { HeroRareRendererSkin } from './tileSkin';

const FLICKER = 600;

/** A hero or a card that can be chosen as material for a star rank. */
export class UpRareListSelectItem extends BaseItemRender<HeroItemInfo | null, typeof HeroRareRendererSkin> {
  static override skin: object = HeroRareRendererSkin;
  private effectRare = 0;
  private flash: BaseUIEntity | null = null;

  constructor() {
    super();
    this.tapSound = SoundId.TAP;
  }

  getEffRare(): number {
    return this.data?.Rare ?? 0;
  }

  /** The light of a rank plays around it. */
  showRareEffect(on: boolean): void {
    // Rank 0 means no light, so switching off and having no data take the same way.
    const rare = on ? this.getEffRare() : 0;
    if (rare === this.effectRare) return;
    this.effectRare = rare;
    const { grpEff } = this.ui;
    // Counting down stays right even if a released child drops out of the group at once.
    for (let i = grpEff.count - 1; i >= 0; i--) (grpEff.at(i) as BaseUIEntity).release();
    const row = Conf.HeroColor[rare];
    if (row) createDB({ dbName: row.dbName, aniName: row.dbEffName }, 0, 0, grpEff, 0.8, 0.8);
  }

  isCanPut2TargetIndex(place: number): boolean {
    return place !== 0;
  }

  /** Flashes if it could go to that place. */
  playCanSelectEffect(place: number): void {
    if (this.isCanPut2TargetIndex(place) && this.state === 'canSelectState') this.playCanSelectEffect2();
  }

  playCanSelectEffect2(): void {
    const options = { dbName: 'kapaishanguang', aniName: 'effect', loopTime: 1, onLoop: () => this.hideCanSelectEffect() };
    // One flash is kept for the row and played again; at the end of its loop it is hidden, not
    // released.
    if (this.flash) this.flash.refresh(options, true);
    else this.flash = createDB(options, this.width / 2, this.width / 2, this);
    this.flash.visible = true;
  }

  hideCanSelectEffect(): void {
    if (this.flash) this.flash.visible = false;
  }

  /** The mark around it comes and goes. */
  protected flicker(on: boolean): void {
    const { imgSelect } = this.ui;
    if (on === Tween.moves(imgSelect)) return;
    Tween.stop(imgSelect);
    imgSelect.alpha = 1;
    if (on) Tween.of(imgSelect, { loop: true }).to({ alpha: 0.25 }, FLICKER, 'sineInOut').to({ alpha: 1 }, FLICKER, 'sineInOut');
  }

  protected override leftStage(): void {
    super.leftStage();
    this.flicker(false);
    // This also sets effectRare back to 0, without which the same rank would get no light on the
    // next showing.
    this.showRareEffect(false);
    this.hideCanSelectEffect();
  }
}
