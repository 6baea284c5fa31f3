import { Conf } from '../../../framework/config/Conf';
import { allies, baseAck, baseHp, capped, give } from './fxTerms';
import type { PassiveFuncs } from './PassSkillFuncX';
import { Var } from './PassiveVar';

/** Effects that give and remove buffs. */
export const buffFx: PassiveFuncs = {
  /** Removes: [how many, 0 all; buff] */
  7(_owner, [, count = 0, buffId = 0], targets) {
    for (const { buff } of targets) buff.removeBuffByID(buffId, count);
  },

  /** Removes by chance, and gives one for each: [1 control, 2 what stops them, 3 harmful, 4 helpful; most, buff] */
  13(owner, [, mode, most = 0, buffId = 0], targets) {
    for (const one of targets) {
      const { buff } = one;
      const gone = mode === 1 ? buff.removeCtrlBuff(most)
        : mode === 2 ? buff.removeUnableBuff(most)
          : mode === 3 || mode === 4 ? buff.removeDisperBuff(mode === 3 ? 2 : 1, most) : 0;
      if (buffId) give(owner, one, buffId, gone);
    }
  },

  /** While his skill has enough targets: [how many, buff] */
  25(owner, [, least = 0, buffId = 0], targets) {
    if (owner.skill.getBeHitEntitys().length < least) return;
    for (const one of targets) give(owner, one, buffId);
  },

  /** [buff, milliseconds longer, how often at most] */
  29(_owner, [, buffId = 0, ms = 0, most = 0], targets) {
    for (const { buff } of targets) buff.extendBuffTime(buffId, ms, most);
  },

  /** [1 attack, else hit points; per ten thousand, more for each stack, buff, buff whose stacks count] */
  36(owner, [, base, rate = 0, perStack = 0, buffId = 0, stackId = 0]) {
    const whole = base === 1 ? baseAck(owner) : baseHp(owner), stacks = owner.buff.getBuffNumByID(stackId);
    give(owner, owner, buffId, 1, (whole * (rate + stacks * perStack)) / 10000);
  },

  /** Once for each amount of damage that he has taken in all: [amount, buff, amount, buff, …] */
  43({ info, buff }, fx) {
    for (let i = 1; i < fx.length; i += 2) {
      const answered = info.getPassiveVar(Var.ANSWERED).v1 ?? [], amount = fx[i]!;
      if (info._totalDamage <= amount || answered.includes(amount)) continue;
      info.setPassiveVar(Var.ANSWERED, { v1: [...answered, amount] });
      buff.addBuff(info._owner, fx[i + 1] ?? 0);
    }
  },

  /** By what the skill has healed them: [buff, percent] */
  47(owner, [, buffId = 0, percent = 0], targets, _passive, { heals }) {
    for (const one of targets) {
      const amount = heals.get(one.info._objectId);
      if (amount) give(owner, one, buffId, 1, (amount * percent) / 100);
    }
  },

  /** The buff of the highest rarity that he reaches, whose id ends with it: [beginning of the id, rarity, …] */
  50(owner, [, base = 0, ...rarities], targets) {
    const rarity = rarities.findLast((one) => owner.info._rare >= one);
    if (rarity !== undefined) for (const one of targets) give(owner, one, Number(`${base}${rarity}`));
  },

  /** For each friend of a camp: [camp, buff, stacks, most] */
  64(owner, [, camp, buffId = 0, each = 0, most = 0]) {
    const friends = [...allies(owner), ...owner.battle.entityMgr.getAssistData(owner.info._isMonster)];
    const count = each * friends.filter((one) => one !== owner && one.info._camp === camp).length;
    give(owner, owner, buffId, most ? Math.min(count, most) : count);
  },

  /** Turns one into another: [buff, buff] */
  67(owner, [, from = 0, to = 0]) {
    if (!owner.buff.isExistBuffById(from)) return;
    owner.buff.removeBuffByID(from, 1, false);
    give(owner, owner, to);
  },

  /** With enough cards he throws kinds off, and refuses the next one of them: [cards, kind, …] */
  68({ buff, info }, [, least = 0, ...kinds]) {
    if (Conf.HeroCfgData.CardBuffIds.filter((id) => buff.isExistBuffById(id)).length < least) return;
    for (const kind of kinds) {
      buff.removeBuffByKind(kind);
      info.setPassiveVar(Var.REFUSED_KINDS, { v1: [...(info.getPassiveVar(Var.REFUSED_KINDS).v1 ?? []), kind] });
    }
  },

  /** Removes by chance: [most, 1 kinds, else sets of kinds; 1 only what can be dispelled, which, …] */
  73(_owner, [, most = 0, mode, breakableOnly = 0, ...list], targets) {
    for (const { buff } of targets) {
      for (const which of list) {
        if (mode === 1) buff.removeBuffByKind(which, most, !breakableOnly);
        else buff.removeDebuffSet(which, most, !breakableOnly);
      }
    }
  },

  /** By the hit points of all of them: [percent, cap, buff] */
  75(owner, [, percent = 0, cap = 0, buffId = 0], targets) {
    let sum = 0;
    for (const one of targets) sum += (baseHp(one) * percent) / 100;
    give(owner, owner, buffId, 1, capped(sum, baseAck(owner), cap));
  },

  /** For each buff that hurts them at intervals: [buff, most, kind that does not count] */
  82(owner, [, buffId = 0, most = 0, kind = 0], targets) {
    for (const one of targets) give(owner, one, buffId, Math.min(most, one.buff.getIntervalBuffFilterKindCnt(kind)));
  },
};
