/*
 * Draws one place of a hero: locked, empty with a plus, or filled with a piece, and opens what
 * fits that state when tapped. New data redraws everything, while news of the slot renews just the
 * red point. A piece strengthened by the hero's grid also flashes at intervals. That timer starts
 * with the data or on return to the stage and has to end when the item leaves it. Subclasses
 * change the lock, the tap and the source of the effect by overriding the protected members.
 */
import { BagModel } from '../../../bag/BagModel';
import { TipWin } from '../../../bag/TipWin';
import { playOnce } from '../../../framework/anim/playOnce';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { Log } from '../../../framework/util/Log';
import { PathUtil } from '../../../framework/util/PathUtil';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { Vopen } from '../../../framework/view/ViewMgr';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { ItemKind } from '../../../records/itemKinds';
import { Toast } from '../../../ui/toast/Toast';
import { GameGirdHelper } from '../../GameGirdHelper';
import { HeroModel } from '../../HeroModel';
import { PotentialEqItemSkin } from './PotentialEqItemSkin';
import { ePotentialRedType } from './PotentialHelp';
import { PotentialModel } from './PotentialModel';

/** A place of a hero, and what he wears there. */
export interface PotentialPlace {
  heroId: number;
  place: number;
  piece?: BagItemInfo | undefined;
  /** The grid of another player's hero. */
  gameGird?: unknown;
}

/**
 * Grounds by rarity; a piece of another rarity gets none.
 */
const grounds: Readonly<Record<number, string>> = {
  4: 'img_yingxiong_zidi_png', 6: 'img_yingxiong_chengdi_png', 8: 'img_yingxiong_fendi_png', 12: 'img_yingxiong_huangdi_png',
};
/**
 * Half of the item's width and height of 84, so the animation sits in its centre.
 */
const MIDDLE = 42;
const PAUSE = 5000;

/** A place for something that a hero has learnt. */
export class PotentialEqItem extends BaseItemRender<PotentialPlace, typeof PotentialEqItemSkin> {
  static override skin: object = PotentialEqItemSkin;
  /**
   * Name of the animation that is running, empty for none.
   */
  private effect = '';

  /** The level at which the hero can learn here. */
  protected get openGrade(): number {
    // Each place shown needs a row in PotentialOpen; without one this throws.
    return Conf.PotentialOpen[this.data.place]!.Hero;
  }

  protected get isLocked(): boolean {
    // A hero who isn't among the player's own counts as level 0.
    return (HeroModel.ins().heroInfo[this.data.heroId]?.Grade ?? 0) < this.openGrade;
  }

  protected override addEvents(): void {
    this.addTouchEvent(this, () => this.onTap());
    this.refreshOn(this.showRed, PotentialModel.ins().postSlot);
    // Leaving the stage has stopped the effect, so an item that comes back with its data starts it
    // again.
    if (this.data) this.showEffect();
  }

  protected override dataChanged(): void {
    const { isLocked } = this, { piece } = this.data;
    const { imgLock, labLock, imgAdd } = this.ui;
    imgLock.visible = labLock.visible = isLocked;
    labLock.text = StringUtils.format(Lang.POTENTIAL_EQ_OPEN_TIPS, this.openGrade);
    imgAdd.visible = !isLocked && !piece;
    this.showPiece(piece);
    this.showRed();
    this.showEffect();
  }

  protected override leftStage(): void {
    super.leftStage();
    // Also clears the remembered name; otherwise playEffect would take the same effect for a
    // running one on return.
    this.playEffect('');
  }

  protected showRed(): void {
    const { heroId, place } = this.data;
    this.ui.imgRed.visible = PotentialModel.ins().getRedPoint(ePotentialRedType.slot, heroId, place);
  }

  protected onTap(): void {
    const { heroId, place, piece } = this.data;
    if (this.isLocked) return Toast.popTip(StringUtils.format(Lang.PO_NO_OPEN, this.openGrade));
    // Place and hero are noted in the models before a window opens, so that it can find them
    // there.
    PotentialModel.ins().poSeIndex = place;
    HeroModel.ins().currentHeroId = heroId;
    if (piece) TipWin.showItemTips(piece, true);
    else Vopen('PotentialSelectView', place);
  }

  /** The animation of a grid that makes this stronger. */
  protected gridEffect({ ItemNo }: BagItemInfo): string {
    const { heroId } = this.data;
    if (!GameGirdHelper.checkRuneSkillIsAct(heroId, ItemNo)) return '';
    const [grid] = BagModel.ins().getEquipArrByHeroId(heroId, [ItemKind.GRID]);
    // Without a grid the lookup falls through to rarity 0, and a rarity that has no animation
    // gives an empty name.
    return GameGirdHelper.GameGirdSmallEff[Conf.ItemData[grid?.ItemNo ?? 0]?.Rare ?? 0] ?? '';
  }

  private showPiece(piece: BagItemInfo | undefined) {
    const { imgRare, imgIcon, imgLogo } = this.ui;
    for (const part of [imgRare, imgIcon, imgLogo]) part.visible = !!piece;
    if (!piece) return;
    const row = Conf.ItemData[piece.ItemNo];
    if (!row) return console.error(Log.LangLog[1129], piece.ItemNo);
    imgRare.source = grounds[piece.Rare || row.Rare] ?? null;
    imgIcon.source = PathUtil.getIconPath(piece.ItemNo);
    imgLogo.source = row.Logo?.[0] || null;
  }

  private showEffect() {
    const { piece } = this.data;
    this.playEffect(piece ? this.gridEffect(piece) : '');
  }

  private playEffect(name: string) {
    // Data often arrives unchanged, and the running rhythm shouldn't start over each time.
    if (name === this.effect) return;
    this.effect = name;
    // The old timer goes before a new one is set, so that two never flash the same item.
    TimerMgr.ins().remove(this.flash, this);
    if (!name) return;
    this.flash();
    TimerMgr.ins().doTimer(PAUSE, 0, this.flash, this);
  }

  private flash() {
    playOnce(this, { dbName: this.effect, aniName: 'effect', x: MIDDLE, y: MIDDLE });
  }
}
