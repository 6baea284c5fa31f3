import { Conf } from '../../framework/config/Conf';
import type { Battle } from '../sim/Battle';
import { SkillConfig } from '../sim/rows/SkillConfig';
import { skillRows } from '../sim/rows/SkillRow';

/** The burst before a rage skill. */
const BURST = 'baoqi';

/** The skeletons of all effects that a battle can show: those of its fighters' skills, and of buffs. */
export function effectsOf({ entityMgr, elfMgr, magicMgr }: Battle): Set<string> {
  const shows = new Set(Object.values(Conf.BuffData).map(({ ShowConf }) => ShowConf));
  const helpers = [false, true].flatMap((isB) => [...elfMgr.getElfList(isB), ...magicMgr.getMagicList(isB)]);
  for (const { info } of [...entityMgr.getAllEntitysIncludeAssist(), ...helpers]) {
    const { _commonAckIds, _skillIds, _rageSkillIds, _elfCmnSkill, _elfAwakeSkill } = info;
    for (const id of [..._commonAckIds, ..._skillIds, ..._rageSkillIds, ..._elfCmnSkill, ..._elfAwakeSkill]) {
      shows.add(skillRows.get(id)?.conf.ShowConf);
    }
  }
  const effects = new Set([BURST]);
  for (const name of shows) {
    const { attack = [], hurt = [], fxHurt = [] } = (name && SkillConfig.find(name)) || {};
    for (const { res } of [...attack, ...hurt, ...fxHurt]) effects.add(res);
  }
  return effects;
}
