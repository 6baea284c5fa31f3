import { Conf } from '../../framework/config/Conf';
import type { Battle } from '../sim/Battle';
import { DBConfig } from '../sim/rows/DBConfig';
import { SkillConfig, SNo } from '../sim/rows/SkillConfig';
import { skillRows } from '../sim/rows/SkillRow';

/** The burst before a rage skill: dragon/effect/baoqi */
const BURST = 'baoqi';

/** The skeletons of all effects that a battle can show: those of its fighters' skills and actions, of buffs and passives. */
export function effectsOf({ entityMgr, elfMgr, magicMgr }: Battle): Set<string> {
  const shared = [...Object.values(Conf.BuffData), ...Object.values(Conf.PassiveFxData)].map(({ ShowConf }) => ShowConf);
  const shows = new Set(shared), fashions = new Set<number>();
  const helpers = [false, true].flatMap((isB) => [...elfMgr.getElfList(isB), ...magicMgr.getMagicList(isB)]);
  for (const { info } of [...entityMgr.getAllEntitysIncludeAssist(), ...helpers]) {
    const { _commonAckIds, _skillIds, _rageSkillIds, _elfCmnSkill, _elfAwakeSkill, _fashionNo } = info;
    fashions.add(_fashionNo);
    for (const id of [..._commonAckIds, ..._skillIds, ..._rageSkillIds, ..._elfCmnSkill, ..._elfAwakeSkill]) {
      shows.add(skillRows.get(id)?.conf.ShowConf);
    }
    for (const { events } of Object.values(DBConfig.find(info._dbName) ?? DBConfig.find(`${info._modelId}`) ?? {})) {
      for (const { name } of events) if (name.startsWith('eff')) shows.add(name);
    }
  }
  return effectsIn(shows, fashions).add(BURST);
}

/** Those of single skills. */
export const effectsOfSkills = (ids: readonly number[]): Set<string> =>
  effectsIn(ids.map((id) => skillRows.get(id)?.conf.ShowConf));

/** A fashion may have effects of its own. */
function effectsIn(shows: Iterable<string | undefined>, fashions: Iterable<number> = []): Set<string> {
  const effects = new Set<string>();
  for (const name of shows) {
    for (const fashion of name ? [0, ...fashions] : []) {
      const { attack = [], hurt = [], fxHurt = [] } = SkillConfig.find(name + SNo(fashion)) ?? {};
      for (const { res } of [...attack, ...hurt, ...fxHurt]) effects.add(res);
    }
  }
  return effects;
}
