import { Conf } from '../../framework/config/Conf';
import { ImmortalHelper } from './ImmortalHelper';
import { ImmortalModel } from './ImmortalModel';
import type { RunePageShow } from './ImmortalWenItem';

/** The pages of the hero whom the player looks at; those with a lit slot are active. */
export function runePages(): RunePageShow[] {
  const { runeMap } = ImmortalModel.ins(), pages = Conf.ImmortalAtlas[ImmortalHelper.getimmRuneNo()] ?? {};
  return Object.entries(pages).map(([id, Info]) => ({ id: Number(id), Info, isActive: !!runeMap[Number(id)] }));
}
