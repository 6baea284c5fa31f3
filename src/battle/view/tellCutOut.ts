import { resHooks } from '../../framework/res/resHooks';
import { layers } from '../../framework/view/layers';
import type { FightView } from './FightView';

/** The developers want to know which battles there are when one of the adventure goes behind. */
export function tellCutOut(): void {
  const { LAYER_FIGHT: layer } = layers;
  const types = Array.from({ length: layer.count }, (_, i) => `--fightType${(layer.at(i) as FightView).getFightType()}`);
  resHooks.reportError(`当大冒险战斗被切出时，战斗层的战斗类型${types.join('')}`);
}
