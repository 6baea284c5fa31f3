import { Attr } from '../attributes';
import { ack, addShield, baseAck, baseHp, maxHp, others } from './fxTerms';
import type { PassiveFuncs } from './PassSkillFuncX';

/** Effects that change shields, the most hit points, and attack. */
export const attrFx: PassiveFuncs = {
  /** [percent of their hit points] */
  30(_owner, [, percent = 0], targets) {
    for (const one of targets) one.info.changeMaxHp((baseHp(one) * percent) / 100);
  },

  /** Shield: [percent, 1 of hit points, else of attack; more, 0 of the owner] */
  51(owner, [, percent = 0, base, more = 0, whose = 0], targets) {
    for (const one of targets) {
      const subject = whose ? one : owner;
      addShield(one, ((base === 1 ? maxHp(subject) : ack(subject)) * percent) / 100 + more);
    }
  },

  /** Shield: [percent of attack] */
  53(owner, [, percent = 0], targets) {
    for (const one of targets) addShield(one, (ack(owner) * percent) / 100);
  },

  /** A larger shield, full by as much: [percent, 2 of the owner's hit points, more] */
  57(owner, [, percent = 0, whose, more = 0], targets) {
    for (const one of targets) {
      const { info, battle } = one, amount = (baseHp(whose === 2 ? owner : one) * percent) / 100 + more;
      const shield = info.getAttribute(Attr.Shield) + amount;
      info._com._lShieldHp += amount;
      const shadow = info._twinSign === 1 && battle.entityMgr.getTwin(info._objectId, true);
      for (const body of shadow ? [info, shadow.info] : [info]) {
        body.setAttribute(Attr.Shield, shield);
        body.setAttribute_f(Attr.Shield, shield);
        body.setHP(body._com._curHp, body._com._lShieldHp);
      }
    }
  },

  /** By the owner's own: [percent, 0 the most hit points, 1 attack] */
  72(owner, [, percent = 0, which = 0], targets) {
    for (const { info } of targets) {
      if (which === 0) info.changeMaxHp((baseHp(owner) * percent) / 100);
      else if (which === 1) info.changeAttribute_fix(Attr.Ack, (baseAck(owner) * percent) / 100);
    }
  },

  /** Shield for each enemy who has a buff: [buff, percent of attack] */
  81(owner, [, buffId = 0, percent = 0], targets) {
    const count = others(owner).filter(({ buff }) => buff.isExistBuffById(buffId)).length;
    for (const one of targets) addShield(one, (ack(owner) * percent * count) / 100);
  },
};
