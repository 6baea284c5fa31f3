import type { BaseEntity } from '../entity/BaseEntity';
import { buffRows } from '../rows/BuffRow';
import { SkillConfig, SNo } from '../rows/SkillConfig';
import type { BaseBuff } from './BaseBuff';

/** No effect of its own: the body turns grey. */
const PETRIFIED = 'debuff_shihua';
/** `FashionNo`: the effect goes by the fashion of the giver, else by that of the owner. */
const GIVER = 1;

/**
 * Decides which effects of buffs a fighter shows. Buffs that name the same effect share it, unless each shows its own
 * (`Overlay`). An effect that is playing is known by a number.
 */
export class BuffEffects {
  private static lastPlay = 0;
  /** By effect name: what plays until its buffs have left, the oldest first. */
  private readonly _effects = new Map<string, number[]>();
  /** By effect name: the buffs that share it. */
  private readonly _effNameDic = new Map<string, Set<number>>();

  constructor(private readonly _entity: BaseEntity) {}

  /** A buff comes; so many of its id are there already. */
  onAdd({ row: { id, conf }, _originer: originer }: BaseBuff, held: number): void {
    const { ShowConf: name, Overlay, FashionNo } = conf;
    if (!name) return;
    if (held && !Overlay && conf.IsRepeat) {
      if (conf.EffNum) this.playEffectNum(id, Math.min(held + 1, conf.MaxNum || Infinity));
      return;
    }
    const sharers = this._effNameDic.get(name);
    if (!Overlay && sharers?.size) {
      sharers.add(id);
      return;
    }
    const { info } = FashionNo === GIVER ? originer : this._entity, fashionNo = FashionNo ? info._fashionNo : 0;
    this.playEffecByName(id, name, fashionNo);
    this.battle.record.setBuffEffData(this.objectId, id, name, { fashionNo });
  }

  /** A buff has left; so many of its id are still there. */
  onRemove({ row: { id, conf } }: BaseBuff, held: number): void {
    const { ShowConf: name, Overlay } = conf;
    if (!name) return;
    if (held && !Overlay) {
      if (conf.EffNum) this.playEffectNum(id, held);
      return;
    }
    const sharers = this._effNameDic.get(name);
    sharers?.delete(id);
    if (!Overlay && sharers?.size) return;
    if (this.removeEffByName(name)) this.battle.record.setBuffEffData(this.objectId, id, name, { removed: true });
  }

  /** Plays the effect of a buff, or another one in its place. */
  playEffecByName(buffId: number, effName = '', fashionNo = 0): void {
    const conf = buffRows.get(buffId)?.conf, name = effName || conf?.ShowConf;
    if (!conf || !name) return;
    if (name === PETRIFIED) {
      this.share(name, buffId);
      this._entity.body?.setGray(true);
      return;
    }
    const { port } = this.battle, ofFashion = name + SNo(fashionNo);
    const shown = SkillConfig.find(ofFashion) ? ofFashion : name, show = SkillConfig.find(shown);
    if (!show) port.log(1287, buffId, name);
    if (!show?.hurt?.length) return;
    const play = ++BuffEffects.lastPlay;
    port.playBuffEffet(play, this._entity, buffId, shown);
    if (conf.EffNum) port.playEffectNum(play, 1);
    if (!conf.IsRepeat) return;
    if (!conf.Overlay) this.share(name, buffId);
    const plays = this._effects.get(name);
    if (plays) plays.push(play);
    else this._effects.set(name, [play]);
  }

  private share(name: string, buffId: number) {
    const sharers = this._effNameDic.get(name);
    if (sharers) sharers.add(buffId);
    else this._effNameDic.set(name, new Set([buffId]));
  }

  /** Shows how many of a buff there are. */
  playEffectNum(buffId: number, count: number): void {
    const plays = this.playsOf(buffId);
    if (!plays.length) return;
    for (const play of plays) this.battle.port.playEffectNum(play, count);
    this.battle.record.setBuffEffData(this.objectId, buffId, buffRows.get(buffId)!.conf.ShowConf!, { count });
  }

  /** Ends the oldest play of an effect; false where there is none. */
  removeEffByName(name: string): boolean {
    if (name === PETRIFIED) {
      this._entity.body?.setGray(false);
      return true;
    }
    const play = this._effects.get(name)?.shift();
    if (play !== undefined) this.battle.port.onRemoveEffect(play);
    return play !== undefined;
  }

  /** Shows or hides the effect of a buff. */
  setEffectVisible(buffId: number, isVisible: boolean): void {
    const plays = this.playsOf(buffId);
    if (!plays.length) return;
    for (const play of plays) this.battle.port.setEffectVisible(play, isVisible);
    this.battle.record.setBuffEffVisible(this.objectId, buffId, isVisible);
  }

  /** Ends them all. */
  clear(): void {
    for (const plays of this._effects.values()) for (const play of plays) this.battle.port.onRemoveEffect(play);
    if (this._effNameDic.get(PETRIFIED)?.size) this._entity.body?.setGray(false);
    this._effects.clear();
    this._effNameDic.clear();
  }

  private playsOf(buffId: number): readonly number[] {
    return this._effects.get(buffRows.get(buffId)?.conf.ShowConf ?? '') ?? [];
  }

  private get battle() {
    return this._entity.battle;
  }

  private get objectId() {
    return this._entity.info._objectId;
  }
}
