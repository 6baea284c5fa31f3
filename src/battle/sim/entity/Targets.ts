/*
 * Turns a list of numbers from the tables into the fighters that an action is meant for. The first
 * number picks the rule, and the meaning of the others changes with it. Candidates come mostly
 * from the entity manager, already narrowed by skill, side and career, and are then ranked, cut to
 * an area or drawn by chance. Two entry points share the rules: one gives a single fighter with
 * few allocations, the other a list, and each hands some types to the other.
 */
import { BuffType } from '../buff/BaseBuff';
import type { SkillRow } from '../rows/SkillRow';
import { SkillType } from './EntityInfo';
import { inArea } from './areas';
import type { BaseEntity } from './BaseEntity';
import type { EntityMgr } from './EntityMgr';
import { inTableOrder } from './SideTable';
import { getFarthestOne, getNearestOne, type Measure, Measures, ranked, selectEntitysByRow } from './ranks';

const justOne = (entity: BaseEntity | null | undefined) => (entity ? [entity] : []);

/** Chooses whom to act on, by lists [type, A1, A2, …] of the tables. */
export class Targets {
  /** Candidates of one choice; a choice never begins another one while it reads them. */
  private readonly found: BaseEntity[] = [];

  constructor(private readonly mgr: EntityMgr) {}

  /** The first of those whom a list names. AIs ask in every step: the usual kinds make no list. */
  first(caster: BaseEntity, list: readonly number[], skill: SkillRow | null, skillType: number): BaseEntity | null {
    const isB = caster.info._isMonster;
    if (list[0] === 2) {
      return getNearestOne(caster, this.mgr.getTargets(!!skill, skillType, list[1] === 1 ? isB : !isB, this.found));
    }
    if (list[0] === 7) return !skill || caster.info._isSelect4Skill ? caster : null;
    if (list[0] === 3) return this.mostHated(caster, this.mgr.getTargets(!!skill, skillType, !isB, this.found));
    // Types 2 and 3 come back here from byType, but they are answered above, so the two methods
    // cannot call each other without end.
    return this.byType(caster, list, skill, skillType)[0] ?? null;
  }

  /** All whom a list names, in order. Without a caster only the types that need none answer. */
  byType(
    caster: BaseEntity | null, list: readonly number[], skill: SkillRow | null = null,
    skillType: number = SkillType.NONE,
  ): BaseEntity[] {
    // A3 has no default on purpose of ranking: left out, it reaches ranked as undefined and means
    // everybody, so [41, 2, 1] lists the whole side and [41, 2, 1, 0] nobody.
    const [type, A1 = 0, A2 = 0, A3, A4 = 0, A5 = 0, A6 = 0, A7 = 0, A8 = 0] = list;
    const { mgr } = this, forSkill = !!skill;
    // Each call passes a new list and not the shared one, because results are handed out and
    // getRandoms takes fighters out of them.
    const side = (isB: boolean, withAssists = false, withDead = false, career = 0) => {
      return mgr.getTargets(forSkill, skillType, isB, [], withAssists, withDead, career);
    };

    // These types name a side outright, 2 being side B, and so work without a caster. Those after
    // the check below see sides from the caster.
    switch (type) {
      case 18: return mgr.getAllEntitys().slice();
      case 19: return side(A2 === 2).filter(({ info }) => info._camp === A1);
      case 20: return side(A2 === 2).filter(({ info }) => info._career === A1);
      case 21: return side(A2 === 2).filter(({ info }) => info._posId === A1);
      case 22: return side(A2 === 2).filter(({ info }) => info._modelId === `${A1}`);
      case 23: return this.getRandoms(side(A2 === 2), A1);
      // Drawing 99 from a shorter list returns all of it in a random order.
      case 26: return this.getRandoms(selectEntitysByRow(side(A1 === 2), A2 === 2 ? 2 : 1), 99);
    }
    if (!caster) return [];

    const { info } = caster, isB = info._isMonster;
    const relative = (flag: number | undefined) => side(flag === 1 ? isB : !isB);
    // With a skill, a fighter whose _isSelect4Skill is off is dropped here; without one, being
    // there is enough.
    const allowed = (entity: BaseEntity | null | undefined) => {
      return justOne(entity && (!forSkill || entity.info._isSelect4Skill) ? entity : null);
    };
    const rank = (measure: Measure, all: BaseEntity[]) => ranked(all, measure, A1 === 1, A3, A4);

    switch (type) {
      case 1: {
        const all = relative(A1);
        // The caster leaves before the row is chosen. If he stands alone in front, [1, 1, 1, 2, 1]
        // finds that row empty and draws from all the others.
        const list = A4 === 1 ? all.filter((one) => one !== caster) : all;
        return this.getRandoms(selectEntitysByRow(list, A2), A3 ?? 0);
      }
      case 2:
      case 3: return justOne(this.first(caster, list, skill, skillType));
      case 4: return allowed(info._aiTarget);
      case 5: {
        const all = side(!isB);
        // Turning comes before the area is measured, since the shapes ahead of the caster depend
        // on the way he faces.
        if (A1) turnToMost(caster, all);
        return skill ? inArea(caster, all, skill.conf, skill.id) : [];
      }
      case 6: {
        const all = this.filterOneSide(A2, caster, forSkill, skillType, A6, !!A7);
        return rank(A5 ? Measures.baseAck : Measures.ack, all);
      }
      case 7: return allowed(caster);
      case 8: {
        // A1 is 0 for everyone hit, 1 for those of the caster's side and 2 for those of the other;
        // above 2 nobody is named.
        const hit = caster.skill.getBeHitEntitys();
        if (A1 === 0) return hit.slice();
        return A1 > 2 ? [] : hit.filter((one) => (one.info._isMonster === isB) === (A1 === 1));
      }
      case 9: return allowed(mgr.getEntityByObjID(info._curAckerId));
      case 10: {
        let all = side(A2 === 2 ? !isB : isB, !!A7, false, A6);
        if (A2 === 3) all = all.filter((one) => one !== caster);
        // Unless A5 is 2, the share of hit points counts; with 2, A8 picks the starting maximum
        // (2), the present maximum (1) or the hit points left.
        const measure = A5 !== 2
          ? Measures.hpPercent
          : A8 === 2 ? Measures.initMaxHp : A8 === 1 ? Measures.maxHp : Measures.hp;
        return rank(measure, all);
      }
      case 11: return rank(Measures.ragePercent, this.filterOneSide(A2, caster, forSkill, skillType));
      case 12: return this.getRandoms(side(!isB, A2 === 1, A3 === 1), A1);
      case 13: return this.getRandoms(side(isB, A2 === 1, A3 === 1), A1);
      case 14: return justOne(getFarthestOne(caster, side(!isB)));
      case 15: return justOne(getFarthestOne(caster, caster.skill.getBeHitEntitys()));
      case 17: return mgr.getOneSideInCircle(caster, side(!isB), A1);
      case 24: return relative(A2).filter(({ info }) => info._modelId === `${A1}`);
      // The copy matters: getRandoms splices its argument and would otherwise take the drawn ones
      // out of the list it was given.
      case 25: return this.getRandoms(mgr.getDieOneSide(isB).slice(), A1);
      case 27: return side(isB, A1 === 1).filter((one) => one !== caster);
      case 28: {
        // How many comes from battle.random, who they are from battle.chance, so this type moves
        // both streams.
        const count = caster.battle.random.whole(A1, A2);
        return this.getRandoms(relative(A3), count);
      }
      case 29: return this.getRandoms(caster.skill.getBeHitEntitys().slice(), A1);
      case 30: {
        const measure = A1 === 1 ? Measures.hpPercent : Measures.ack;
        return ranked(caster.skill.getBeHitEntitys(), measure, A2 === 2, A3);
      }
      case 31: {
        const count = this.countByWeight(caster, list);
        return this.getRandoms(side(!isB), count);
      }
      case 33: {
        const facing = mgr.getEntityByPos(info._posId, !isB);
        // With nobody opposite, the rest of the list is read as a choice of its own: [33, 7]
        // becomes [7], the caster. The skill is not passed on, so _isSelect4Skill does not count
        // there.
        return facing ? [facing] : this.byType(caster, list.slice(1));
      }
      case 34: return this.getRandoms(relative(A1).filter(({ buff }) => buff.isExistBuffType(BuffType.HARM)), A2);
      case 35: {
        const struck = caster.skill.getBeHitEntitys().filter(({ info }) => info._isCrit);
        // Here a count of 0 means all who took a critical hit, not nobody.
        return A1 ? this.getRandoms(struck, A1) : struck;
      }
      case 36: return this.preferCareers(side(!isB), A1, list.slice(2));
      case 38: return rank(Measures.rage, this.filterOneSide(A2, caster, forSkill, skillType));
      case 39: {
        const all = side(isB);
        return this.preferCareers(A2 === 1 ? all.filter((one) => one !== caster) : all, A1, list.slice(3));
      }
      case 40: return rank(Measures.haste, this.filterOneSide(A2, caster, forSkill, skillType));
      case 41: return rank(Measures.power, this.filterOneSide(A2, caster, forSkill, skillType));
      case 42: {
        const list = this.filterOneSide(A3 === 2 || A3 === 3 ? A3 : 1, caster, forSkill, skillType);
        const all = ranked(list, Measures.power, false);
        const without = all.filter(({ buff }) => !buff.isExistBuffById(A2));
        // Those who already have the buff use up places. With A1 = 3 and two holders, one more is
        // named, the most powerful without it; with three holders, none.
        return without.slice(0, Math.max(0, A1 - (all.length - without.length)));
      }
      case 43: {
        const all = skill ? inArea(caster, side(isB), skill.conf, skill.id) : [];
        return ranked(all, A1 === 1 ? Measures.hpPercent : Measures.ack, A2 === 2, A3);
      }
      case 44: {
        // Ids whose count has dropped to 0 are skipped, and so are those for which no entity is
        // found.
        const ids = [...info._rageReducers].filter(([, count]) => count).map(([id]) => id);
        return inTableOrder(ids.flatMap((id) => justOne(mgr.getEntityByObjID(id))));
      }
      case 46: return justOne(caster.battle.magicMgr.getMainMagic(A1 === 1 ? isB : !isB));
      default: return [];
    }
  }

  /** Code 4 side A, 5 side B, 2 the other side, 3 the own one without the caster, else the own one. */
  private filterOneSide(
    code: number, caster: BaseEntity, forSkill: boolean, skillType: number, career = 0, withAssists = false,
  ): BaseEntity[] {
    const { mgr } = this, { info } = caster;
    const isB = code === 4 ? false : code === 5 ? true : code === 2 ? !info._isMonster : info._isMonster;
    const all = mgr.getTargets(forSkill, skillType, isB, [], withAssists, false, career);
    if (code !== 3) return all;
    // A caster with _twinSign 2 is left out together with his twin; for others main is null and
    // removes nobody.
    const main = info._twinSign === 2 ? mgr.getTwin(info._objectId, false) : null;
    return all.filter((one) => one !== caster && one !== main);
  }

  /** So many of them by chance, in the order drawn. Takes them out of the list. */
  getRandoms(list: BaseEntity[], count: number): BaseEntity[] {
    const picked: BaseEntity[] = [], { chance } = this.mgr.battle;
    while (picked.length < count && list.length) {
      // Splicing keeps anyone from being drawn twice. With four left, a draw of 0.6 gives index 2,
      // and the next draw is among three.
      picked.push(...list.splice(Math.floor(chance.next() * list.length), 1));
    }
    return picked;
  }

  /** Those of the careers first; only what they lack is filled by chance. */
  private preferCareers(all: BaseEntity[], count: number, careers: readonly number[]): BaseEntity[] {
    const listed = all.filter(({ info }) => careers.includes(info._career));
    // With enough of the careers, chance decides among them. With two listed and a count of 3,
    // both stay in their order and one other is drawn.
    if (listed.length >= count) return this.getRandoms(listed, count);
    const others = all.filter(({ info }) => !careers.includes(info._career));
    return [...listed, ...this.getRandoms(others, count - listed.length)];
  }

  /** The list holds pairs of a count and its weight from A1 on. */
  private countByWeight(caster: BaseEntity, list: readonly number[]): number {
    let total = 0;
    for (let i = 2; i < list.length; i += 2) total += list[i]!;
    // For [31, 1, 30, 2, 70] the total is 100: a draw of 30 or less gives 1, a draw of 45 passes
    // the first sum and gives 2.
    const draw = caster.battle.random.between(0, total);
    let sum = 0;
    for (let i = 2; i < list.length; i += 2) {
      sum += list[i]!;
      if (sum >= draw) return list[i - 1]!;
    }
    // Reached when the list has no pairs, as then the loop has nothing to add up.
    return 1;
  }

  /** The most hated one alive. The candidates only refresh the distances; who is gone is hated no more. */
  private mostHated(caster: BaseEntity, candidates: readonly BaseEntity[]): BaseEntity | null {
    const { info } = caster, rows = info._hateEntitys;
    info.setDistanceHate(caster._x, caster._ry, candidates);
    // Nearly always in order already: this moves only what changed, and keeps the order of equals.
    for (let i = 1; i < rows.length; i++) {
      const row = rows[i]!;
      let at = i;
      for (; at > 0 && isBefore(row, rows[at - 1]!); at--) rows[at] = rows[at - 1]!;
      rows[at] = row;
    }
    let gone = 0;
    // Rows are sorted first, so this strips the dead and gone from the front until a living one
    // leads. Those further back stay until they get there.
    while (gone < rows.length && (rows[gone]!.entity._isGone || rows[gone]!.entity.info._isDied)) gone++;
    if (gone) rows.splice(0, gone);
    return rows[0]?.entity ?? null;
  }
}

type HateRow = BaseEntity['info']['_hateEntitys'][number];

/**
 * The higher sum of both values leads, then the shorter distance, then the lower position. Full
 * equals give false both ways, which keeps their order in the sort.
 */
function isBefore(a: HateRow, b: HateRow) {
  const more = a.DisValue + a.AckValue - b.DisValue - b.AckValue || b.Distance - a.Distance || b.PosId - a.PosId;
  return more > 0;
}

/** He turns to the side on which more of them stand. */
function turnToMost(caster: BaseEntity, all: readonly BaseEntity[]) {
  let left = 0, right = 0;
  for (const { _x } of all) {
    if (_x < caster._x) left++;
    else if (_x > caster._x) right++;
  }
  // Fighters at the caster's own x count for neither side, and on a tie he keeps facing as he did.
  if (left !== right) caster.body?.setDBFlip(left > right);
}
