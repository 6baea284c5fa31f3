import type { Speaker } from '../../framework/sound/SoundMgr';
import type { Battle } from '../sim/Battle';
import { Sound } from './effects/Sounds';
import { RAGE_SOUND } from './hud/BaseFightUI';

/** All that can be heard in a battle: its fighters, and sounds by their numbers. */
export function soundsOf({ entityMgr }: Battle): { heroes: Speaker[]; ids: number[] } {
  const heroes = entityMgr.getAllEntitysIncludeAssist().map(({ info }) => ({ heroNo: info._modelId, skin: info._fashionNo }));
  return { heroes, ids: [...Object.values(Sound), RAGE_SOUND] };
}
