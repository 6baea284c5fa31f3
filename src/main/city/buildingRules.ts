import { call, feature } from '../../framework/event/features';
import { members } from '../../framework/event/names';

interface Rule {
  /** `login`: the building has a red point of this login, which it has not lost yet. */
  isOn(login: boolean): unknown;
  /** What makes it look again: the announcements of models. */
  hears: readonly string[];
}

const red = (model: string, ...path: (number | string)[]) => !!feature(model)?.getRedPoint(...path);
const anyOf = (models: readonly string[], ...path: number[]): Rule => ({
  isOn: () => models.some((model) => red(model, ...path)),
  hears: models.map((model) => `${model}.postTotal`),
});

/** Heroes of this class are raised many at a time. */
const BATCH_CLASS = 2;

/** What else lights the boards of buildings, by what they lead to. */
export const rules: Readonly<Record<string, Rule>> = {
  QUEEN: anyOf(['MagicModel', 'RelicModel']),
  ADVANCE: {
    isOn: (login) =>
      (call('HeroRareModel.getBatchHeroLists', true, BATCH_CLASS)?.canLen ?? 0) > 0 ||
      (login && Object.values(feature('HeroRareModel')?.rpMap4UpRare ?? {}).some(Boolean)),
    hears: members('HeroRareModel.postUpRareRP'),
  },
  FORGE_HORSE: {
    isOn: () => feature('BagModel')?.getEquipHouseRedPoint?.(0) || red('GodEquipModel', 3),
    hears: members('BagModel.postEquipHouse', 'GodEquipModel.postTabStrength', 'GodEquipModel.postTabCompose'),
  },
  HOLYTEMP: anyOf(['HolyTempleModel']),
  CIRCLEFATE: anyOf(['MYZLModel'], 0),
  BADGE: anyOf(['BadgeModel']),
  SPIRIT: {
    isOn: () => red('SpiritTreeModel', 1) || red('SpiritTreeModel', 2) || red('SoulSpulseModel', 0),
    hears: members('SpiritTreeModel.postTreeRed', 'SpiritTreeModel.postItemRed', 'SoulSpulseModel.postTotal'),
  },
  SOURCE_WARE: {
    isOn: () => call('SourceWareModel.getEntranceRed'),
    hears: members('SourceWareModel.postTotal'),
  },
  ARMY_CLUB: anyOf(['LegionBossModel', 'HolySealModel'], 0),
};
