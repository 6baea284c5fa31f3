/*
 * Passes each call of a battle on to the part of the view that shows it: effects, floats, blows,
 * sounds, bodies or the layer around the field. It keeps no state but the view, and asks it at the
 * moment of the call whether anybody looks. That is not so while the view is invisible or cut out,
 * while the page is hidden, and while a skipped battle is played to its end in one go.
 */
import { Conf } from '../../framework/config/Conf';
import type { BattlePort } from '../sim/BattlePort';
import { dataHooks } from '../sim/data/dataHooks';
import type { BaseEntity, HPChange } from '../sim/entity/BaseEntity';
import type { ShowEffect } from '../sim/rows/SkillConfig';
import type { FightView } from './FightView';

/**
 * Hands what a battle tells to whom it is for. While nobody sees the battle, what lasts a moment is dropped; what stays
 * is told on, and drawn when the battle is seen again.
 */
export class FightPort implements BattlePort {
  /**
   * The view makes its port while it is itself being built, before it has its _UILayer. So the
   * constructor may only keep the view, and the methods look up its parts when they are called.
   */
  constructor(protected readonly view: FightView) {}

  // What lasts a moment

  playEffet(
    actor: BaseEntity, effect: ShowEffect, kind: number, targets: readonly BaseEntity[], ms: number, isRage: boolean,
  ): void {
    if (this.view.isSeen) this.view.effects.playEffet(actor, effect, kind, targets, ms, isRage);
  }

  playBombEffect(actor: BaseEntity, name: string): void {
    if (this.view.isSeen) this.view.effects.playBombEffect(actor, name);
  }

  playPassiveEffect(target: BaseEntity, name: string): void {
    if (this.view.isSeen) this.view.effects.playPassiveEffect(target, name);
  }

  setShakeType(kind: number): void {
    if (this.view.isSeen) this.view.shake.begin(kind);
  }

  floatFontMsg(kind: number, entity: BaseEntity, value: number): void {
    if (!this.view.isSeen) return;
    this.view.floats.floatFontMsg(kind, entity, value);
    this.view.blows.floatFontMsg(kind, entity);
  }

  floatHPMsg(entity: BaseEntity, value: number, how: HPChange): void {
    if (!this.view.isSeen) return;
    this.view.floats.floatHPMsg(entity, value, how);
    this.view.blows.floatHPMsg(entity, value, how);
  }

  playSkillEffect(entity: BaseEntity, skillType: number): void {
    // Without the question, skipping a battle would start the sounds of all its remaining skills
    // in one moment.
    if (this.view.isSeen) this.view.sounds.playSkillEffect(entity, skillType);
  }

  playVoice(entity: BaseEntity): void {
    if (this.view.isSeen) this.view.sounds.playVoice(entity);
  }

  playSoundById(id: number): void {
    if (this.view.isSeen) this.view.sounds.playSoundById(id);
  }

  onHPChange(entity: BaseEntity, hp: number, shield: number): void {
    // This goes to the view and not straight to its _UILayer, so that the view of a mode can
    // override it.
    if (this.view.isSeen) this.view.onHPChange(entity, hp, shield);
  }

  onRunRageSkill(entity: BaseEntity): void {
    if (this.view.isSeen) this.view._UILayer.onRunRageSkill(entity);
  }

  onRunElfSkill(entity: BaseEntity, isStarted: boolean, skillId: number): void {
    if (this.view.isSeen) this.view._UILayer.onRunElfSkill(entity, isStarted, skillId);
  }

  onRunMagicSkill(entity: BaseEntity, isStarted: boolean, skillId: number): void {
    if (this.view.isSeen) this.view._UILayer.onRunMagicSkill(entity, isStarted, skillId);
  }

  // What stays

  playBuffEffet(play: number, owner: BaseEntity, buffId: number, name: string): void {
    // A buff without a row counts as passing and may be flipped. While nobody looks, a lasting
    // buff still gets its effect and a passing one gets none.
    const { IsRepeat: isLasting, NotFlip: notFlip } = Conf.BuffData[buffId] ?? {};
    if (isLasting || this.view.isSeen) this.view.buffEffects.playBuffEffet(play, owner, name, !!isLasting, !!notFlip);
  }

  onRemoveEffect(play: number): void {
    // A lasting effect may end while nobody looks, and must not be there when the battle is seen
    // again.
    this.view.buffEffects.onRemoveEffect(play);
  }

  playEffectNum(play: number, count: number): void {
    this.view.buffEffects.playEffectNum(play, count);
  }

  setEffectVisible(play: number, isVisible: boolean): void {
    this.view.buffEffects.setEffectVisible(play, isVisible);
  }

  /** Bodies read it when they are drawn. */
  setGray(): void {}

  onInterrSkill(actor: BaseEntity): void {
    this.view.effects.onInterrSkill(actor);
  }

  onWinupAction(on: boolean, entity: BaseEntity, hide: boolean): void {
    this.view.bodies.onWinupAction(on, entity, hide);
  }

  onRunFight(): void {
    this.view._UILayer.onRunFight();
  }

  onDamageChange(total: number): void {
    // The sum so far is handed over and not the single hit, so a later call makes up for an
    // earlier one.
    this.view._UILayer.onDamageChange(total);
  }

  onEnemyDamage(total: number): void {
    this.view._UILayer.onEnemyDamage(total);
  }

  onAssist(entity: BaseEntity): void {
    this.view._UILayer.onAssist(entity);
  }

  onRelive(entity: BaseEntity): void {
    this.view._UILayer.onRelive(entity);
  }

  onEntityDie(entity: BaseEntity): void {
    if (this.view.isSeen) this.view.blows.onEntityDie(entity);
    // The view hears of it even unseen: modes may act on it, and the idle battle lays down an
    // award.
    this.view.onEntityDie(entity);
  }

  /** The picture stands still because the battle does. */
  onPause(): void {}

  onTriggerPassive(entity: BaseEntity, passiveSkillId: number): void {
    this.view.onTriggerPassive(entity, passiveSkillId);
  }

  onFightFinish(result: number): void {
    // The outcome must arrive unseen too, since a skipped battle reaches it while nothing is
    // drawn. The same holds for onEnd, by which the server comes to hear of it.
    this.view.onFightFinish(result);
  }

  onEnd(result: number): void {
    this.view.onFightEnd(result);
  }

  log(text: number, ...values: unknown[]): void {
    dataHooks.log(text, ...values);
  }
}
