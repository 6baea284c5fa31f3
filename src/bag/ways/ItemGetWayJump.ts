import type { ItemWayData } from '../../../build/types/tables';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { call, feature } from '../../framework/event/features';
import { ThemeJumps } from './ThemeJumps';
import { THEMES } from './themes';
import { Func } from '../../gate/Func';

/** The stages of the daily realm. A battle that still runs there comes back. */
const REALM: readonly number[] = [1038, 1042, 1043, 1044, 1045, 1046, 1202];
const REALM_FIGHT = 19;
/** The tower that is there before the others. */
const FIRST_TOWER = 5;

/** Brings the player to where a thing is to be had. */
export class ItemGetWayJump extends ThemeJumps {
  private static itemNo: number | string | undefined;

  /** What the player was looking for; whoever reads it takes it. */
  static get jumpItemNo(): number | string | undefined {
    const { itemNo } = ItemGetWayJump;
    ItemGetWayJump.itemNo = undefined;
    return itemNo;
  }

  static jumpFun(way: ItemWayData): void {
    const { FuncOpenNo: id, ViewOpen } = way;
    if (!id) return ViewOpen && ActivateUtils.viewOpen(ViewOpen);
    if (id === Func.TOWER) ItemGetWayJump.towerJump(way);
    else if (id === Func.LINK_THEME || THEMES.includes(id)) ItemGetWayJump.ThemeJump(way);
    else if (id === Func.LIGHT_WAR) openLightWar();
    else if (openSearching(id) && REALM.includes(id)) call('FightCtrl.returnFightView', REALM_FIGHT);
  }

  static towerJump({ FuncOpenNo = Func.TOWER }: ItemWayData): void {
    if (ActivateUtils.checkIsOpen(Func.SUB_TOWERS)) return void Vmgr.jump2ViewById(FuncOpenNo);
    if (!ActivateUtils.checkIsOpen(Func.TOWER, true)) return;
    feature('TowerCtrl')?.getModel().setSelectKind(FIRST_TOWER);
    call('TowerCtrl.requestTowerMain');
    call('TowerCtrl.requestChooseTower', FIRST_TOWER);
  }
}

/** The window can ask what the player is looking for. */
function openSearching(id: number): boolean {
  ItemGetWayJump['itemNo'] = Vmgr.getView('ItemGetWayView')?.propDa?.ItemNo;
  const opens = Vmgr.jump2ViewById(id);
  if (!opens) ItemGetWayJump['itemNo'] = undefined;
  return opens;
}

function openLightWar() {
  if (!ActivateUtils.checkIdAndTip(Func.LEGION_BOSS)) return;
  if (feature('LegionLightWarModel')?.entranceInfo) Vmgr.jump2ViewById(Func.LIGHT_WAR);
  else Vopen('LegionMainView');
}
