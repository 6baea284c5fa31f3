/*
 * Draws one hero's card around a battle and turns a tap on it into a 'rage' order for that battle.
 * Each tick compares the hero with what was last drawn and sets the bars only where something
 * differs, so a change of hero first puts the remembered values back to zero. The glow of full
 * rage and the two cast effects share the card: while either effect plays, the tick leaves the
 * glow alone. The effects are made when the card is built, and the cast methods rely on them. A
 * new cast and leaving the stage both clear away what the last cast left pending.
 */
import { frames } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { Conf } from '../../../framework/config/Conf';
import { call } from '../../../framework/event/features';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { PathUtil } from '../../../framework/util/PathUtil';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { Attr } from '../../sim/attributes';
import type { EntityInfo } from '../../sim/entity/EntityInfo';
import { CARD_WIDTH, FightCharacterSkin } from './FightCharacterSkin';

const THIRD = 100 / 3;
const HIGH_RARE = 20;
const CAST_DELAY = 90;
const FULL_HIDES = 600;

/** The card of one of the player's heroes: a tap on it casts his rage skill. */
export class FightUICharItem extends BaseItemRender<EntityInfo, typeof FightCharacterSkin> {
  static override skin: object = FightCharacterSkin;
  fightType = 0;
  /** What was last drawn. */
  private _curHPValue = 0;
  private _curRageValue = 0;
  private isDead = false;
  /** The effects of a cast play: behind the card, and in front of it. */
  private eff1Playing = false;
  private eff2Playing = false;
  private _effect1!: BaseUIEntity;
  private _effect2!: BaseUIEntity;
  /**
   * Handles of the delayed start of the effects and of the delayed hiding of the glow, kept so
   * that stopCast can cancel both.
   */
  private casting = 0;
  private fullHides = 0;

  protected override built(): void {
    this.initEffect();
  }

  /** Makes its effects anew. */
  initEffect(): void {
    const { gpFull, gpRun1, gpRun2 } = this.ui, middle = CARD_WIDTH / 2;
    for (const group of [gpFull, gpRun1, gpRun2]) {
      // Emptied first, so that calling this again replaces the effects instead of stacking them.
      group.clear();
      group.visible = false;
    }
    createDB({ dbName: 'kapainuqi_nuqi', aniName: 'effect', invisibleClean: false }, middle, 106, gpFull);
    // Each effect reports its own end and hides its own group; the glow comes back under the
    // tick's control only when both have ended.
    const cast = (dbName: string, onLoop: () => void) => ({ dbName, aniName: 'effect', loopTime: -2, invisibleClean: false, onLoop });
    this._effect1 = createDB(cast('kapainuqi_keshifangbeibu', () => this.endCast1()), middle, 40, gpRun1);
    this._effect2 = createDB(cast('kapainuqi_keshifang', () => this.endCast2()), middle, 40, gpRun2);
    this.ui.imgMask1.visible = false;
  }

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.gpCard, this.onTouch.bind(this));
  }

  protected override dataChanged(): void {
    const { data: info, ui: { imgAvatar, racebg, rare, imgAssist, imgMask, hpBar, rageBar } } = this;
    const { _heroId, _fashionNo, _sId, _rare, _isAssist, _isJoinAssist } = info;
    const paint = (Conf.HeroData[_heroId] ?? Conf.MonsterData[_heroId])?.Paint ?? '';
    // A special rarity wins over the hero's own; where there is none, or it is 0, _rare is used.
    const shown = call('HeroModel.specialRare', this.fightType, _sId, _rare) || _rare;
    const star = Conf.HeroColor[shown || 1]?.HeroBagStar;
    // These go back to zero before the tick below, so any life or rage above zero counts as a
    // change and is drawn. With isDead false, a hero who is already dead passes through onDied in
    // that same tick.
    this._curHPValue = this._curRageValue = 0;
    this.isDead = this.greyed = false;
    imgAvatar.source = PathUtil.getFightHeroIconPath(paint, _fashionNo);
    racebg.source = CommonUtils.getBgBoxImgByRare1(shown);
    // The ending is cut off and added again, so that 'x' and 'x_png' both give 'x_png'.
    rare.source = star ? `${star.replace(/_png$/, '')}_png` : null;
    rare.bottom = shown >= HIGH_RARE ? 35 : 42;
    imgAssist.visible = _isAssist;
    imgMask.visible = _isAssist && !_isJoinAssist;
    hpBar.reset(0);
    rageBar.value = rageBar.value1 = rageBar.value2 = 0;
    this.tick(0);
    // The card stays hidden until its picture has come, so the previous hero's face is not seen. A
    // picture that fails to load shows the card too.
    this.visible = false;
    const show = () => (this.visible = true);
    Promise.resolve(this.waitRes(imgAvatar)).then(show, show);
  }

  /** Is his rage skill ready? */
  get isFull(): boolean {
    return this.ui.gpFull.visible;
  }

  /** Shows how he is now. */
  tick(ms: number): void {
    const { data: info, ui: { hpBar, imgMask } } = this;
    if (!info) return;
    if (info._isDied !== this.isDead) {
      if (info._isDied) this.onDied();
      else this.onRelive();
    }
    // Runs before the return for the dead, so that the bar can still move down to zero after a
    // death.
    hpBar.tick(ms);
    if (this.isDead) return;
    // Life below zero counts as zero, and a maximum of 0 gives an empty bar instead of a division
    // by zero.
    const { _curHp, _curRage } = info._com, most = info.getAttribute_f(Attr.MaxHp), hp = most ? Math.max(_curHp, 0) / most : 0;
    if (hp !== this._curHPValue) hpBar.setProgress((this._curHPValue = hp));
    if (_curRage !== this._curRageValue) this.showRage((this._curRageValue = _curRage));
    if (info._isJoinAssist && imgMask.visible) imgMask.visible = false;
    if (!this.eff1Playing && !this.eff2Playing) this.showFull(info._isRunRageState);
  }

  /** Three thirds, one after the other. */
  private showRage(rage: number) {
    // The three values are capped one above the other, not split. With a need of 1000, rage 500
    // gives about 33.3, 50 and 50, and rage 900 gives about 33.3, 66.7 and 90. Rage beyond the
    // need stops at 100; a need of 0 draws nothing.
    const { rageBar } = this.ui, need = this.data._needRageValue, share = need ? (100 * Math.max(rage, 0)) / need : 0;
    rageBar.value = Math.min(share, THIRD);
    rageBar.value1 = Math.min(share, 2 * THIRD);
    rageBar.value2 = Math.min(share, 100);
  }

  private showFull(on: boolean) {
    this.ui.gpFull.visible = on;
  }

  /** Casts his rage skill, when the player decides and there is rage enough. */
  onTouch(): void {
    const { _owner: { battle }, _isAssist, _isJoinAssist, _com, _needRageValue, _objectId: objectId } = this.data;
    // An assist who has not joined cannot cast, and in auto mode taps do nothing. Rage equal to
    // the need is enough: with a need of 1000, 999 is refused and 1000 goes through. Nothing is
    // drawn here; the cast is shown by onRunRageSkill.
    if ((_isAssist && !_isJoinAssist) || battle.isAuto || _com._curRage < _needRageValue) return;
    battle.command({ do: 'rage', objectId });
  }

  /** He casts his rage skill. */
  onRunRageSkill(): void {
    // Ends an earlier cast first; otherwise its timers could still start or hide things in the
    // middle of this one.
    this.stopCast();
    this.casting = frames.after(CAST_DELAY, () => {
      const { gpRun1, gpRun2 } = this.ui;
      // The flags rise only now, so during the delay the tick still sets the glow from the hero's
      // state.
      this.eff1Playing = this.eff2Playing = gpRun1.visible = gpRun2.visible = true;
      this._effect1.play('effect', 1);
      this._effect2.play('effect', 1);
    });
    // The glow needs a timer of its own, since the tick does not touch it while the effects play.
    this.fullHides = frames.after(FULL_HIDES, () => this.showFull(false));
    const skill = this.timeline('skill');
    // The end of the timeline closes both effects, even if one of them has not reported its loop.
    skill.onEnd = () => {
      this.endCast1();
      this.endCast2();
    };
    skill.play();
  }

  private stopCast() {
    frames.cancel(this.casting);
    frames.cancel(this.fullHides);
    this._effect1.stop();
    this._effect2.stop();
    this.endCast1();
    this.endCast2();
  }

  private endCast1() {
    this.eff1Playing = this.ui.gpRun1.visible = false;
  }

  private endCast2() {
    this.eff2Playing = this.ui.gpRun2.visible = false;
  }

  onDied(): void {
    const { hpBar, rageBar } = this.ui;
    this.isDead = this.greyed = true;
    hpBar.setProgress(0);
    rageBar.value = rageBar.value1 = rageBar.value2 = 0;
    this.showFull(false);
    // Zeroed along with the bars, so that after a revival life and rage differ from these and are
    // drawn again, in the same tick that calls onRelive.
    this._curHPValue = this._curRageValue = 0;
  }

  onRelive(): void {
    this.isDead = this.greyed = false;
  }

  protected override leftStage(): void {
    super.leftStage();
    this.stopCast();
    this.timeline('skill').stop();
  }
}
