import { type Group, type Parts, Tween, type Visual } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { playOnce } from '../../framework/anim/playOnce';
import { ResCleaner } from '../../framework/res/ResCleaner';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { PathUtil } from '../../framework/util/PathUtil';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import type { TakeCardInfo } from '../../records/TakeCardInfo';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { full, onPicture } from '../../ui/kit/look';
import { TakeCardActionView } from './TakeCardActionView';
import { lightOf } from './TavernConst';
import { TavernModel } from './TavernModel';

const WIDTH = 164;
const HEIGHT = 286;
const FRAME = 1000 / 60;
/** So long one looks at a card before its hero presents himself. */
const LOOK = 40 * FRAME;
/** A golden card shakes: where to, and in how many frames. */
const SHAKES = [[3, 3, 6], [-4, -4, 4], [-3, 1, 4], [4, 1, 4], [2, -3, 2], [3, -3, 2], [0, 0, 2]] as const;
const IN_FRONT = 10;

const middle = { x: WIDTH / 2, y: HEIGHT / 2 } as const;
const whole = { is: 'Picture', ...full } as const;

const skin = {
  self: { is: 'Self', width: WIDTH, height: HEIGHT, anchorX: middle.x, anchorY: middle.y, touchable: true, childrenTouchable: false },
  container: { is: 'Group', ...middle, width: WIDTH, height: HEIGHT, anchorX: middle.x, anchorY: middle.y, parts: {
    imgBg: { ...whole, source: 'img_zhaohuan_blue_png' },
    grpCard: { is: 'Group', ...full, parts: {
      imgCard: { is: 'Picture', midX: 0, bottom: 22, width: 152, height: 236 },
    } },
    imgRareFrame: { ...whole, source: 'img_zhaohuan_blue_2_png' },
    imgCampBg: { is: 'Picture', left: 4, top: 6, width: 50, height: 50, source: 'kit/glow' },
    imgCamp: { is: 'Picture', left: 10, top: 12, width: 38, height: 38 },
    labName: { is: 'Label', ...onPicture.strong, size: 22, midX: 0, bottom: 18, maxWidth: 146 },
    imgNew: { is: 'Badge', right: -8, top: -6, text: '新', visible: false },
    imgBackCard: { ...whole, source: 'img_zhaohuan_back_png' },
    grpEffect: { is: 'Group', ...middle },
  } },
  grpCradDB: { is: 'Group', ...middle },
} satisfies Parts;

/** A drawn hero, who lies on his face at first. */
export class TavernCardItem extends BaseItemRender<TakeCardInfo, typeof skin> {
  static override skin: object = skin;
  /** Does a tap tell more of him? */
  isClick = false;
  isShowCard = false;
  /** Does it turn now? */
  isShowActionCard = false;
  /** The window that it lies in. */
  viewName = '';
  private loop: BaseUIEntity | null = null;
  /** Has his turn ended, and has he presented himself or been passed over? */
  private isOver = false;

  protected override addEvents(): void {
    this.addTouchEvent(this, () => this.isClick && Vopen('HeroIllustrationHeroMainView', this.data.HeroNo, true, false));
  }

  protected override dataChanged(): void {
    const { imgCard, imgBg, imgRareFrame, imgCamp, labName } = this.ui, { Rare, CardIcon, Camp, Name } = this.data;
    const { frame } = lightOf(Rare);
    this.isShowCard = this.isShowActionCard = this.isOver = false;
    // img_zhaohuan_{blue,purple,orange}{,_2}_png avata_com_camp_b_{1..6}_png
    imgBg.source = `img_zhaohuan_${frame}_png`;
    imgRareFrame.source = `img_zhaohuan_${frame}_2_png`;
    imgCard.source = PathUtil.getTavernHeroIconPath(CardIcon);
    imgCamp.source = `avata_com_camp_b_${Camp}_png`;
    labName.text = Name;
    this.showFace(false);
  }

  /** Begins its turn. */
  showCardAction(): void {
    const parent = this.parent as Group, { container, grpCradDB, imgCard } = this.ui;
    parent.add(this, Math.min(IN_FRONT, parent.count - 1));
    this.isShowActionCard = true;
    imgCard.visible = true;
    if (!lightOf(this.data.Rare).isGolden) return this.flip();
    const shake = Tween.of(container);
    for (const [x, y, frames] of SHAKES) shake.to({ x: middle.x + x, y: middle.y + y }, frames * FRAME);
    playOnce(grpCradDB, { dbName: 'jin_chuxian1', done: this.unlessNew(() => this.isShowCard || this.flip()) });
  }

  /** Shows it at once; `tells` whether it ends the draw if it is the last one. Answers whether it did. */
  showCard(tells = true): boolean {
    const { container, grpCradDB } = this.ui;
    endAll(grpCradDB);
    Tween.stop(container);
    Object.assign(container, { ...middle, scaleX: 1, scaleY: 1 });
    this.isShowCard = true;
    this.isShowActionCard = false;
    this.showFace(true);
    const { cardList } = TakeCardActionView.getViewParam(this.viewName) ?? {};
    if (!tells || !cardList || this.data.Index !== cardList.length - 1 || this.data.IsShowDesc) return false;
    this.tellEnd();
    return true;
  }

  /** Presents the hero, once. */
  present(): void {
    if (this.isOver) return;
    this.isOver = true;
    Vopen('HeroCardView', this.data);
    ResCleaner.ins().gc(0);
  }

  /** Ends all that moves on it. */
  removeDB(): void {
    const { container, grpCradDB, grpEffect } = this.ui;
    Tween.stop(this);
    Tween.stop(container);
    Object.assign(container, { ...middle, scaleX: 1, scaleY: 1 });
    endAll(grpCradDB);
    endAll(grpEffect);
    this.loop = null;
  }

  protected override leftStage(): void {
    super.leftStage();
    this.removeDB();
  }

  private flip() {
    const { sound } = lightOf(this.data.Rare), { container } = this.ui;
    Object.assign(container, middle);
    Tween.stop(container);
    Tween.of(container).set({ scaleX: 1, scaleY: 1 }).to({ scaleX: 0, scaleY: 1.3 }, 3 * FRAME)
      .call(() => {
        this.showFace(true);
        SoundMgr.ins().playSoundById(sound);
      })
      .set({ scaleX: 0.4, scaleY: 1.25 }).to({ scaleX: 1.2, scaleY: 1.2 }, 4.5 * FRAME).call(() => this.appear())
      .to({ scaleX: 1, scaleY: 1 }, 2 * FRAME).call(() => this.endTurn());
  }

  private appear() {
    if (this.isShowCard) return;
    const { tone, isGolden } = lightOf(this.data.Rare);
    // One who will present himself still turns while he is looked at.
    const done = this.unlessNew(() => {
      this.isShowCard = true;
      this.isShowActionCard = this.data.IsShowDesc && !this.isOver;
    });
    playOnce(this.ui.grpCradDB, { dbName: isGolden ? 'jin_chuxian2' : `${tone}_chuxian`, done });
  }

  /** The same for this hero; nothing once another one lies here. */
  private unlessNew(call: () => void) {
    const { data } = this;
    return () => void (data === this.data && call());
  }

  private endTurn() {
    if (!this.data.IsShowDesc) return this.tellEnd();
    Tween.of(this.ui.container).wait(LOOK).call(() => (isPassedOver() ? this.tellEnd() : this.present()));
  }

  private tellEnd() {
    if (this.isOver) return;
    this.isOver = true;
    TavernModel.ins().dispatch('SHOW_CARD_END');
  }

  private showFace(isOn: boolean) {
    const { imgCard, imgBg, imgRareFrame, imgCamp, imgCampBg, imgBackCard, grpEffect, labName, imgNew } = this.ui;
    const face: Visual[] = [imgCard, imgBg, imgRareFrame, imgCamp, imgCampBg, labName];
    for (const part of face) part.visible = isOn;
    imgNew.visible = isOn && this.data.IsNewHero;
    imgBackCard.visible = !isOn;
    // It stays while the window is covered: one comes back to cards that shine.
    if (isOn) this.loop ??= createDB({ dbName: `${lightOf(this.data.Rare).tone}_xunhuan`, aniName: 'loop', invisibleClean: false }, 0, 0, grpEffect);
  }
}

/** Does the player want to see no paintings? */
export const isPassedOver = (): boolean => RoleModel.ins().getAttrValue(RoleAttr.ShowHeroCT) === 1;

/** Ends the animations of a group; nobody hears of it. */
function endAll(group: Group) {
  while (group.count) (group.at(0) as BaseUIEntity).release();
}
