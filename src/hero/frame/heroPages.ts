import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { feature } from '../../framework/event/features';
import { StringUtils } from '../../framework/util/StringUtils';
import { Func } from '../../gate/Func';
import { HeroConfigsHelper } from '../../records/HeroConfigsHelper';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleModel } from '../../role/RoleModel';
import { ePotentialRedType } from '../equip/potential/PotentialHelp';
import { HeroCtrl } from '../HeroCtrl';
import { HeroModel } from '../HeroModel';

/** The pages of the hero window by the numbers of their tabs. */
export const HeroPage = { state: 0, rare: 1, potential: 5, soulJade: 7, godEquip: 3, soulDisk: 9 } as const;

/** The pages of the handbook and of favour. */
export const BookPage = { hero: 2, story: 4, favour: 10, fashion: 11 } as const;

export interface Page {
  /** The number of its tab. */
  value: number;
  pane: string;
  /** How the window stands around it, and what lies behind it in place of the hero's home. */
  state?: 'soulJade' | 'holyDress' | 'soulDisk';
  back?: string;
  /** What the hero or the player lacks yet to have it; nothing where it is theirs. */
  lacks?: (hero: HeroItemInfo) => string | undefined;
  /** The function that must be open. */
  func?: number;
  isRed: (hero: HeroItemInfo | undefined, id: number) => boolean;
}

/** From this star rank on a hero can become more than a god. */
const DIVINE = 19;

const isOn = (...path: number[]) => HeroModel.ins().getRedPoint(...path);

/** In the order that their tabs stand in. */
export const heroPages: readonly Page[] = [
  { value: HeroPage.state, pane: 'HeroStateView', isRed: isStateRed },
  { value: HeroPage.rare, pane: 'HeroUpRareView', isRed: isRareRed },
  {
    value: HeroPage.potential, pane: 'HeroPotentialStateView', isRed: isPotentialRed,
    lacks: ({ Grade }) => needsGrade(Grade, Conf.PotentialConf.OpenGrade),
  },
  {
    value: HeroPage.soulJade, pane: 'HeroSoulJadeView', state: 'soulJade', isRed: (_, id) => isOn(6, id),
    lacks: ({ Grade }) => needsLevel() ?? needsGrade(Grade, Conf.HunYuConf.OpenGrade),
  },
  { value: HeroPage.godEquip, pane: 'GodEquipView', state: 'holyDress', func: Func.GOD_EQUIP, isRed: (_, id) => isOn(1, id, 5, 2) },
  {
    value: HeroPage.soulDisk, pane: 'ShenPoView', state: 'soulDisk', back: 'bg_shenpo_xingkong_jpg', func: Func.SOUL_DISKS,
    isRed: (_, id) => isOn(11, id) || isOn(10, id),
    lacks: ({ Rare }) => needsRank(Rare, Conf.GodSoulConf.OpenCondition.Rare),
  },
];

export const pageOf = (value: number): Page | undefined => heroPages.find((page) => page.value === value);

const needsGrade = (grade: number, open: number) => (grade < open ? StringUtils.format(Lang.HERO_OPEN_TIPS, open) : undefined);
const needsRank = (rank: number, open: number) =>
  rank < open ? StringUtils.format(Lang.SHENPO_OPENTIPS, HeroConfigsHelper.getRareName(open)) : undefined;

/** Soul jades come at a level of the player, or at a lower one once the server is old enough. */
function needsLevel(): string | undefined {
  const { Open1, Open2: [day, level] } = Conf.HunYuConf, { lv } = RoleModel.ins();
  const has = lv >= Open1 || (GameSceneModel.ins().serverOpenDay >= day && lv >= level);
  return has ? undefined : StringUtils.format(Lang.SOUL_JADE_NOT_OPEN_TIPS, Open1, day, level);
}

function isStateRed(hero: HeroItemInfo | undefined, id: number): boolean {
  const model = HeroModel.ins(), no = hero?.HeroNo ?? 0;
  const worn = isOn(1, id, 4) || isOn(1, id, 2) || isOn(1, id, 5, 1) || isOn(7, no);
  if (hero && model.judgeXkHero(hero)) return worn || !model.xuKongRed[no]?.isclick;
  return worn || isOn(1, id, 1) || isOn(1, id, 3) || (!!hero?.LinkCamp && model.getLianDongRed(no));
}

function isRareRed(hero: HeroItemInfo | undefined, id: number): boolean {
  return !!feature('HeroRareModel')?.rpHeroTabUpRare?.[id] || !!feature('GodStarModel')?.rpMap4Unlock?.[id] ||
    !!feature('MagicCanonModel')?.getRedPoint(1, id) || isOn(9, id) ||
    ((hero?.Rare ?? 0) > DIVINE && !!feature('ImmortalHelper')?.CheckWenIsCanUp(hero));
}

function isPotentialRed(hero: HeroItemInfo | undefined, id: number): boolean {
  const grid = feature('GameGirdModel');
  const isWaiting = !!feature('PotentialModel')?.getRedPoint(ePotentialRedType.slot, id) || isOn(8, id) ||
    !!grid?.getRedPoint(1, id) || !!grid?.getRedPoint(3) || !!grid?.getRedPoint(2, id);
  return isWaiting && HeroCtrl.cheRuneIsHide(hero);
}
