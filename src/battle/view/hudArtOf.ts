import { Conf } from '../../framework/config/Conf';
import { PathUtil } from '../../framework/util/PathUtil';
import type { Battle } from '../sim/Battle';

/** What plays around the field only now and then. */
export const HUD_SKELETONS: readonly string[] = [
  'cwzd_quan', 'dibanlanse', 'dibanzise', 'dibanchengse', 'kapainuqi_nuqi', 'kapainuqi_keshifang', 'kapainuqi_keshifangbeibu',
];

/** The pictures that come up around the field in the course of a battle: of its spirits and assists. */
export function hudArtOf({ elfMgr, entityMgr }: Battle): string[] {
  const sides = [false, true];
  const elfs = sides.flatMap((isB) => elfMgr.getElfList(isB)).map(({ info }) => PathUtil.getSpititDraw(info._heroId));
  const assists = sides.flatMap((isB) => entityMgr.getAssistData(isB)).map(({ info: { _heroId, _fashionNo } }) => {
    const { Paint = '' } = Conf.HeroData[_heroId] ?? Conf.MonsterData[_heroId] ?? {};
    return PathUtil.getFightHeroIconPath(Paint, _fashionNo);
  });
  return [...elfs, ...assists];
}
