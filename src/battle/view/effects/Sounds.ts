import { frames } from '../../../engine';
import { SoundMgr } from '../../../framework/sound/SoundMgr';
import type { BaseEntity } from '../../sim/entity/BaseEntity';

/** What a blow sounds like, by the number of the sound. */
export const Sound = { HIT: 140, SHIELD: 141, CRIT: 142, FALL: 143 } as const;

/** Blows that fall nearer together are heard as one. */
const APART_MS = 70;

/** What is heard of a battle. */
export class Sounds {
  /** When each kind of blow was last heard. */
  private readonly heard = new Map<number, number>();

  playSkillEffect({ info }: BaseEntity, skillType: number): void {
    SoundMgr.ins().playSkillEffect(info._modelId, info._fashionNo, skillType);
  }

  playVoice({ info }: BaseEntity): void {
    SoundMgr.ins().playCViewSound('bigskill', info._modelId, info._fashionNo);
  }

  playSoundById(id: number): void {
    SoundMgr.ins().playSoundById(id);
  }

  /** A blow falls: one of `Sound`. */
  hit(sound: number): void {
    const { now } = frames;
    if (now - (this.heard.get(sound) ?? -APART_MS) < APART_MS) return;
    this.heard.set(sound, now);
    this.playSoundById(sound);
  }

  stop(): void {
    SoundMgr.ins().stopBattleEffects();
  }
}
