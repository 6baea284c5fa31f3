/*
 * Answers the battle simulation's questions about the own player from HeroModel, the soul points,
 * the role's attributes, the configuration tables and the log. Heroes pass through fighterOf on
 * their way out. A halo without a row counts as 0, and a log number without a text gives an empty
 * string.
 */
import type { hero } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { call, feature } from '../../framework/event/features';
import { Log } from '../../framework/util/Log';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import type { DataHooks } from '../sim/data/dataHooks';
import type { OwnHero } from '../sim/data/StartRecord';
import { BattleConfigsHelper } from './BattleConfigsHelper';

/**
 * A new object, so that adding Power leaves the hero that the client keeps unchanged.
 */
const fighterOf = (hero: HeroItemInfo): OwnHero => ({ ...hero, Power: hero.Score });

/** What battles ask about the player at this machine. */
export const answers: Partial<DataHooks> = {
  heroInfo(id) {
    const hero = feature('HeroModel')?.getHeroInfo2(Number(id));
    return hero && fighterOf(hero);
  },
  transHeroItemStruct: (lent) => fighterOf(call('HeroModel.transHeroItemStruct', lent as Partial<hero.HeroInfo>)),
  judgeCamp: (hero) => call('HeroModel.judgeCamp', hero as unknown as HeroItemInfo),
  haloAttributeNo: (halo) => BattleConfigsHelper.getHaloCnfMap()[halo]?.HaloAttributeNo ?? 0,
  soulPulseSkills() {
    // Without the feature there are no points. A point that has no row or no skills adds nothing,
    // and a skill that two points share comes twice.
    const points = feature('SoulSpulseModel')?.getMyAllSoulSpuPoints() ?? [];
    return points.flatMap((no) => Conf.SoulSpulsePointInfo[no]?.ElfTreeSkills ?? []);
  },
  roleName: () => RoleModel.ins().getAttrValue<string>(RoleAttr.Name),
  log: (text, ...values) => Log.print(text, ...values),
  logText: (text) => Log.LangLog[text] ?? '',
};
