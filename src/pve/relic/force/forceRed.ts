import { BagModel } from '../../../bag/BagModel';
import { Conf } from '../../../framework/config/Conf';
import { ActivateUtils } from '../../../framework/view/ActivateUtils';
import { Func } from '../../../gate/Func';
import type { BagItemInfo } from '../../../records/BagItemInfo';
import { GameSceneModel } from '../../../role/GameSceneModel';
import { MoneyType } from '../../../role/MoneyType';
import { RoleModel } from '../../../role/RoleModel';
import type { RelicModel } from '../RelicModel';
import { gradeCost } from './fires';
import { canRise, levelOf } from './starCost';

/** What red points of the relic force are about. */
export const eRelicForceRedType = { EquipWear: 1, EquipStreng: 2, Grow: 3, Bless: 4 } as const;

const isOpen = () => ActivateUtils.checkIsOpen(Func.RELIC_BLESSING);
const coins = () => RoleModel.ins().getMoneyValue(MoneyType.JetPower);
const starsOf = ({ Streng = 0 }: BagItemInfo) => Streng;

/** By sub-kind: what `isRed` says of the open slots. */
function byKind(model: RelicModel, isRed: (worn: BagItemInfo | undefined, subKind: number) => boolean) {
  if (!isOpen() || !model.jetPowerLv) return false;
  const open = Object.entries(Conf.MagicElfBaseData.Slots).filter(([, { Grade, Day }]) => {
    return levelOf() >= Grade && GameSceneModel.ins().serverOpenDay >= Day;
  });
  return Object.fromEntries(open.map(([slot, { SubKind }]) => {
    const [worn] = model.getTipEquip(model.magicEquip.filter((one) => one.slot === Number(slot)));
    return [SubKind, isRed(worn, SubKind)];
  }));
}

/** Is there a fire for an empty slot, or one with more stars? */
export const wearReds = (model: RelicModel) => byKind(model, (worn, subKind) => {
  return BagModel.ins().getEqArrBySubKind(subKind).some((one) => !worn || starsOf(one) > starsOf(worn));
});

/** Can what is worn have another star? */
export const starReds = (model: RelicModel) => byKind(model, (worn) => !!worn && canRise(worn));

/** Can the spirit be woken further, or rise? */
export function canGrow({ jetPowerLv: grade }: RelicModel): boolean {
  const cost = grade ? gradeCost(grade) : Conf.MagicElfBaseData.UnlockCost;
  return isOpen() && cost !== undefined && coins() >= cost;
}

export const canLearn = ({ blessPoint, magicList }: RelicModel): boolean => {
  const isFree = ([id, { Point }]: [string, { Point: number }]) => !magicList.includes(Number(id)) && Point <= blessPoint;
  return isOpen() && Object.entries(Conf.MagicBlessSkills).some(isFree);
};
