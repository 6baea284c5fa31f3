import type { role } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { call } from '../../framework/event/features';
import { genv } from '../../framework/res/genv';
import { AppVars } from '../../framework/util/AppVars';
import { SNo } from '../../framework/util/PathUtil';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { FightModel } from '../../battle/flow/FightModel';
import type { ArrayDisplay, EnemyData } from './ArrayDisplay';
import { BORROWED, type OfferedHero } from './OfferedHero';

/** Somebody in a line-up; an empty place is nobody. */
type Placed = { readonly id: number; readonly teamNo?: number | undefined } | null | undefined;

/** Who is drawn on the field: the name of a skeleton, and whether it is the small figure. */
export interface ArrayModel {
  model: string;
  isQmod: boolean;
}

/** What all line-up screens share. */
export class ArraySystemHelper {
  /** Those who are placed last come first. */
  static readonly careerPro: readonly number[] = [3, 4, 2, 1];

  // What a screen opens with

  /** The saved line-up of a fight type; there is one for both sides. */
  static getArrayDisplayData(battle_type: number, _side: number, limit?: number, enemy?: EnemyData): ArrayDisplay {
    const { owarlist, assist, oelflist = [], otrees_grade, hidden } = FightModel.ins().getArrayData(battle_type);
    const own = { battle_type, owarlist, limit, own_assist: { hero_id: assist }, oelflist: [...oelflist], otrees_grade, hidden };
    if (!enemy) return own as ArrayDisplay;
    return {
      ...own, ewarlist: enemy.enemy, emagiclist: enemy.enemyMagic, tscore: enemy.enemyScore, eelflist: enemy.enemyElf,
      etrees_grade: enemy.enemytreeGrade, magicBoxUnlockInfo: enemy.magicBoxUnlock,
    } as ArrayDisplay;
  }

  /** The answer to the question for a saved line-up. */
  static parseGetformation2Display(battle_type: number, saved: role.S2c_get_formation): ArrayDisplay {
    const { battle_bg, owarlist = [], assist_id, oelflist, otrees_grade } = saved;
    return { battle_type, battle_bg, owarlist, own_assist: { hero_id: assist_id }, oelflist, otrees_grade } as ArrayDisplay;
  }

  // The list of heroes

  /** Marks who is chosen, and who may not be chosen now. */
  static parseHeroList<T extends OfferedHero>(
    fightType: number, heroes: T[], lineup: readonly Placed[], all: Readonly<Record<number, HeroItemInfo>>,
    assists: readonly Placed[] = [],
  ): T[] {
    const fighters = byId(lineup), helpers = byId(assists);
    // The list may show only some of them.
    const used = new Set([...fighters.keys(), ...helpers.keys()].map((id) => all[id]?.HeroNo));
    for (const hero of heroes) {
      const helper = helpers.get(hero.Id), entry = fighters.get(hero.Id) ?? helper;
      hero.isChoose = !!entry;
      hero.assistType = helper ? 1 : 0;
      if (entry) hero.teamNo = entry.teamNo;
    }
    const borrowed = lineup.findLast((entry) => entry && all[entry.id]?.isMercenary === BORROWED)?.id;
    const mostUses = Conf.HeroTrialBattles[fightType]?.MaxUse;
    for (const hero of heroes) {
      hero.isLock = !hero.isChoose && used.has(hero.HeroNo);
      if (hero.isLock) continue;
      if (hero.isTrial && mostUses !== undefined) hero.isLock = hero.trialBattleCnt >= mostUses;
      if (!hero.isLock && hero.isMercenary === BORROWED && hero.Id !== borrowed) {
        hero.isLock = call('MercenaryModel.isCanBattelFigtht', fightType, hero.Id, borrowed !== undefined);
      }
    }
    return heroes;
  }

  // Orders of automatic line-ups

  static sortByScore(this: void, a: HeroItemInfo, b: HeroItemInfo): number {
    return b.Score - a.Score;
  }

  static sortPos(this: void, a: HeroItemInfo, b: HeroItemInfo): number {
    return priorityOf(b) - priorityOf(a);
  }

  // Figures

  /** Small figures are not drawn everywhere. */
  static getArrayModelData(no: number, skin = 0): ArrayModel {
    const hero = Conf.HeroData[no], monster = Conf.MonsterData[no];
    const hasSmall = !AppVars.isMiniGame && !AppVars.isH5SDK && !genv.isIOS;
    const small = hasSmall && (hero?.Qmod || (monster?.Modle_Q && monster.Modle_Q + SNo(skin)));
    const name = small || hero?.Modle || monster?.Modle || '';
    return { model: monster ? name : name + SNo(skin), isQmod: !!small };
  }
}

/** The first entry of each hero. */
function byId(entries: readonly Placed[]): Map<number, NonNullable<Placed>> {
  const found = new Map<number, NonNullable<Placed>>();
  for (const entry of entries) if (entry && !found.has(entry.id)) found.set(entry.id, entry);
  return found;
}

const priorityOf = ({ HeroNo }: HeroItemInfo) => ArraySystemHelper.careerPro.indexOf(Conf.HeroData[HeroNo]?.Career ?? 0);
