import type { role } from '../../../build/types/messages';
import type { Group } from '../../engine';
import { feature } from '../../framework/event/features';

interface LegionFlag extends Group {
  setFlagHead(frame?: number, photo?: string): void;
}

const NAME = 'flag';

/** Shows the flag of a legion behind whatever the group holds, or takes away the last one. There is none before there are legions. */
export function drawFlag(group: Group, legion?: role.MonumentRank, scale = 0.6): void {
  const type = feature<new () => LegionFlag>('LegionFlagItem');
  let flag: LegionFlag | undefined;
  for (let i = 0; i < group.count; i++) if (group.at(i)!.name === NAME) flag = group.at(i) as LegionFlag;
  if (!legion) flag?.removeSelf();
  else if (!flag && type) flag = group.add(Object.assign(new type(), { name: NAME, scale }), 0);
  if (legion) flag?.setFlagHead(legion.HeadFrame, legion.Photo);
}
