import { SoundMgr } from '../../../framework/sound/SoundMgr';
import type { BaseEntity } from '../../sim/entity/BaseEntity';

/** What is heard of a battle. */
export class Sounds {
  playSkillEffect({ info }: BaseEntity, skillType: number): void {
    SoundMgr.ins().playSkillEffect(info._modelId, info._fashionNo, skillType);
  }

  playVoice({ info }: BaseEntity): void {
    SoundMgr.ins().playCViewSound('bigskill', info._modelId, info._fashionNo);
  }

  playSoundById(id: number): void {
    SoundMgr.ins().playSoundById(id);
  }

  stop(): void {
    SoundMgr.ins().stopBattleEffects();
  }
}
