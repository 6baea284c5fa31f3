/*
 * Tells a recorded battle as lines of text. `courseOf` first gives the fighters, spirits and wares
 * of both sides readable names, then goes through the frames in order and lets `say` word each
 * action. Actions with nothing to tell answer an empty string and drop out. Numbers that the
 * tables in `Conf` don't know are printed as they are.
 */
import { Float } from '../../src/battle/sim/BattlePort';
import { eActType } from '../../src/battle/sim/record/eActType';
import type { Act } from '../../src/battle/sim/record/FrameRecord';
import type { BattleRecord } from '../../src/battle/sim/record/FightRecord';
import { Conf } from '../../src/framework/config/Conf';

/** The name of whoever has that number. */
export function nameOf(no: number): string {
  return Conf.HeroData[no]?.Name ?? Conf.MonsterData[no]?.Name ?? Conf.ItemData[no]?.ItemName ?? `${no}`;
}

const skillName = (id: unknown) => Conf.HeroSkillDes[Number(id)]?.SkillName ?? `${id}`;
const buffName = (id: unknown) => `${id} (${Conf.BuffData[Number(id)]?.ShowConf ?? 'buff'})`;

/** The course of a battle in words, from its record alone. */
export function courseOf(record: BattleRecord): string[] {
  const { s2lMap } = record, names = new Map<string, string>();
  const { teamA, teamB, ownElfs, enemyElfs, ownMagics, enemyMagics } = record;
  for (const one of [...teamA, ...teamB, ...(record.assistA ?? []), ...(record.assistB ?? []),
    ...ownElfs, ...enemyElfs, ...ownMagics, ...enemyMagics]) {
    if (one) names.set(`${one.objectId}`, `${one.isMonster ? 'B' : 'A'} ${nameOf(one.heroId)}${'twin' in one && one.twin === 2 ? '²' : ''}`);
  }
  // Two steps: `s2lMap` turns the key of an action into an object id, and `names` turns that into
  // a name. A key missing from the map is tried as an object id itself.
  const who = (key: unknown) => names.get(s2lMap[String(key)] ?? String(key)) ?? String(key);

  /** What an action says; most are for the eye alone. */
  function say(act: Act): string {
    // What a place holds depends on the code: the one concerned is `a` for a skill, `f` for a
    // change of health and `c` for a message.
    const [code, a, b, c, d, e, f] = act;
    switch (code) {
      case eActType.SKILL: return `${who(a)} casts ${skillName(b)}${c === 3 ? '!' : ''}`;
      case eActType.FLOWHP: {
        const marks = [d && 'parried', c && 'critical', b && 'over time'].filter(Boolean).join(', ');
        // A gain of 120 shows as `+120`; a loss brings its own minus.
        return `    ${who(f)} ${Number(e) > 0 ? '+' : ''}${e}${marks ? ` ${marks}` : ''}`;
      }
      case eActType.FLOWMSG: {
        if (a === Float.DODGED) return `    ${who(c)} dodges`;
        return a === Float.IMMUNE ? `    ${who(c)} is immune` : '';
      }
      case eActType.BUFF: return d ? `    ${who(a)} gets buff ${buffName(c)} from ${who(b)}` : `    ${who(a)} loses buff ${buffName(c)}`;
      case eActType.STATE: return b === 11 ? `${who(a)} falls` : '';
      case eActType.RELIVE: return `${who(a)} rises again, by ${who(b)}`;
      case eActType.ASSIST: return `${who(c)} joins`;
      case eActType.EFF_SKILL: return names.has(String(a)) && c === 1 && d === 0 ? `${who(a)} casts ${skillName(b)}` : '';
      case eActType.END: return a === 0 ? 'The battle is decided' : 'The end';
      default: return '';
    }
  }
  // Actions of one frame share its time: 12340 ms puts `12.34` before each of their lines.
  return record.cmd.flatMap(({ t, a }) => {
    return a.map(say).filter(Boolean).map((line) => `${(t / 1000).toFixed(2).padStart(7)}  ${line}`);
  });
}
