import { takeRage } from '../buff/takeRage';
import { ack, allies, give } from './fxTerms';
import type { PassiveFuncs } from './PassSkillFuncX';

const PERCENT = 1;

/** Effects that give and take rage. */
export const rageFx: PassiveFuncs = {
  /** [amount, 1 percent of theirs, 1 without a notice] */
  5(owner, [, amount = 0, mode, isQuiet], targets) {
    for (const one of targets) {
      const rage = mode === PERCENT ? (one.info._com._curRage * amount) / 100 : amount;
      if (rage < 0) takeRage(one, -rage, owner, isQuiet !== 1);
      else one.onRageChange(rage, isQuiet !== 1);
    }
  },

  /** Steals: [amount, 1 percent of theirs, 1 for himself, else for his side; most in all, most from each] */
  9(owner, [, amount = 0, mode, whose, most = 0, each = 0], targets) {
    let total = 0;
    for (const one of targets) {
      const rage = mode === PERCENT ? (one.info._com._curRage * amount) / 100 : amount;
      const isTaken = takeRage(one, each ? Math.min(rage, each) : rage, owner);
      if (isTaken || one.info._isDied) total += rage;
    }
    if (total <= 0) return;
    if (most) total = Math.min(total, most);
    const takers = whose === 1 ? [owner] : allies(owner);
    for (const one of takers) one.onRageChange(total / takers.length);
  },

  /** Strikes down the weaker: [rage, buff for who lacks it, how many, buff for the owner if they are stronger] */
  60(owner, [, rage = 0, poor = 0, count = 0, buffId = 0], targets) {
    for (const one of targets) {
      if (ack(owner) < ack(one)) give(owner, owner, buffId, count);
      else {
        if (one.info._com._curRage < rage) give(owner, one, poor);
        takeRage(one, rage, owner);
      }
    }
  },

  /** For each stack that the owner has: [buff, rage] */
  78(owner, [, buffId = 0, rage = 0], targets) {
    const stacks = owner.buff.getBuffNumByID(buffId);
    for (const one of targets) one.onRageChange(stacks * rage);
  },
};
