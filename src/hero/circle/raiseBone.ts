/*
 * Leads a bone from the wish to raise it to the message that does so: gathers the bones that can
 * go, opens the window to choose them and, once that was confirmed, sends their ids. The selection
 * lies in MYZLModel under the Id of the bone, and putInIdx names the bone being raised, so both
 * are set before the window opens.
 */
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { Vopen } from '../../framework/view/ViewMgr';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { ItemKind } from '../../records/itemKinds';
import { Toast } from '../../ui/toast/Toast';
import { starOf } from './circleRules';
import { MYZLCtrl } from './MYZLCtrl';
import { MYZLHelp } from './MYZLHelp';
import { MYZLModel } from './MYZLModel';

/** Can it rise by a star at all? */
export const canRaise = (bone: BagItemInfo): boolean => !!MYZLHelp.getBaseAttrObj(bone.ItemNo, starOf(bone) + 1);

/** Lets the player choose the bones that go, and raises this one by a star. */
export function raiseBone(bone: BagItemInfo): void {
  const { Id, ItemNo } = bone, Star = starOf(bone), model = MYZLModel.ins(), needed = MYZLHelp.baseCnf.RaiseCnt;
  const { SubKind = 0, RelaKey } = Conf.ItemData[ItemNo] ?? {};
  const free = BagModel.ins().getBagArrByGoodsKindAndSubKind([ItemKind.STONE], [SubKind], true);
  // The bone itself cannot be given up, nor one with a lower star: a bone of star 2 takes others
  // from 2 upwards.
  const others = free.filter((other) => other.Id !== Id && starOf(other) >= Star);
  const [way = ItemNo] = MYZLHelp.getWayItemNo(RelaKey?.Limit?.[0] ?? 0);
  model.putInIdx = Id;
  model.setUpRareSelectDatas(Id, []);
  Vopen('MYZLUpStonePutInView', others, [], needed, Star, way, (isSaved) => {
    const chosen = model.getUpRareSelectDatas(Id).map((other) => other.Id);
    // Reset on cancelling too, hence before the check of isSaved; otherwise the cells would still
    // take a raise to be going on.
    model.putInIdx = NaN;
    if (!isSaved) return;
    if (chosen.length < needed) return Toast.popTip('所选魂骨不足');
    // Copied before sending, so that the success window can show the old star even if the record
    // has changed by then.
    const before = { ...bone, Star };
    MYZLCtrl.ins().sendUpRock(Id, chosen, () => Vopen('MYZLUpRockSucView', before, Star + 1));
  });
}
