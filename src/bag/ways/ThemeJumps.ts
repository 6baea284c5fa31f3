import type { ItemWayData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { Log } from '../../framework/util/Log';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import type { WindowRef } from '../../framework/view/windows';
import { Toast } from '../../ui/toast/Toast';
import { type ThemeModel, type ThemeWay, themeModel } from './themes';

/** What came of trying one family of themes. */
const Tried = { NO_THEME: 1, NO_WAYS: 2, JUMPED: 3, CLOSED: 4, UNLISTED: 5 } as const;
/** The family of linked themes has no window of its own. */
const LINKED = 3;
/** Of an activity: it stands alone, or shares its scene. */
const ALONE = 1;
const SHARED = 2;
/** This way leads on into a shop. */
const ADVENTURE_WAY = 147;
const SETTLED = 3;

/** Leads to the activity of a running theme. */
export class ThemeJumps {
  /** Tries one family after the other; where none of them leads there the player is told. */
  static ThemeJump(way: ItemWayData): void {
    const tried: number[] = [];
    for (const family of [1, 2, LINKED]) {
      const result = ThemeJumps.ThemeJumpOne(way, family);
      if (result === Tried.JUMPED) return;
      tried.push(result);
    }
    const both = (result: number) => tried[0] === result && tried[1] === result;
    if (!both(Tried.NO_WAYS)) Toast.popTip(Lang.ACT_NOT_OPEN);
    if (both(Tried.UNLISTED)) console.error(Log.LangLog[1128], way.Id, way.Title);
  }

  static ThemeJumpOne(way: ItemWayData, family: number): number {
    const model = themeModel(family);
    const theme = model?.getThemeMainCfg();
    if (!model || !theme) return Tried.NO_THEME;
    if (!theme.iway) return Tried.NO_WAYS;
    const listed = theme.iway.filter(({ id }) => id === way.Id);
    const open = listed.find(({ actType, subType }) => model.themeIsOpen(actType, subType));
    if (!open) return listed.length ? Tried.CLOSED : Tried.UNLISTED;
    enter(model, family, open);
    return Tried.JUMPED;
  }

  /** The scene that the activity is part of. */
  static themeActJump(model: ThemeModel, base: WindowRef, scene: number, actType: number, subType: number): void {
    const { Sort } = Conf.ThemeactivitySence[scene] ?? {};
    if (!Sort) return;
    // Of those that share it, only the running ones count.
    const there = Sort.filter(({ ActId, SibId, Single }) => Single !== SHARED || model.getThemeActInfo(ActId, SibId));
    const isAlone = there.findLast(({ ActId }) => ActId === actType)?.Single === ALONE;
    const shared = there.filter(({ Single }) => Single === SHARED);
    const tabs = shared.map(({ ActId, SibId }) => model.getThemeActInfo(ActId, SibId)!.tab_no);
    openWith(base, isAlone ? [actType, subType, true] : [actType, subType, false, tabs]);
  }

  /** The scene of a linked theme; from an open one the player goes straight on. */
  static linkThemeActJump(scene: number, actType: number, subType: number): void {
    const row = Conf.LinkActivityScene[scene];
    if (!row) return;
    if (!Vmgr.getView(row.SceneCls as WindowRef)) return openWith(row.SceneCls, [scene, actType, subType]);
    if (!actType || !call('LinkThemeActivityModel.checkIsDuring', actType)) return;
    for (const { ActId, OpenView } of row.EnterId) if (ActId.includes(actType)) openWith(OpenView, [actType, subType, ActId]);
  }

  /** The ways to some activities lead on from there. */
  static themeOpenedFunc({ id }: ThemeWay): void {
    if (id === ADVENTURE_WAY) TimerMgr.ins().setDelayFrame(SETTLED, () => Vopen('GuildAdvShopView'), ThemeJumps, []);
  }
}

const openWith = (window: WindowRef | string, args: readonly unknown[]) => void Vmgr.openNamed(window, args);

function enter(model: ThemeModel, family: number, way: ThemeWay) {
  const { actType, subType } = way;
  const { ActBtnNo = 0 } = model.getThemeTabCfg(model.getThemeActInfo(actType, subType)?.tab_no ?? 0) ?? {};
  const base: WindowRef | undefined = call('ThemeActHelper.getActBaseView', family);
  const scene = model.getSceneType(ActBtnNo);
  if (family === LINKED) {
    if (!scene) return Toast.popTip(Lang.ACT_NOT_OPEN);
    ThemeJumps.linkThemeActJump(scene, actType, subType);
  } else if (base && scene) ThemeJumps.themeActJump(model, base, scene, actType, subType);
  else if (base) openWith(base, family === 1 ? [actType, subType, false, model.enterActList?.[ActBtnNo]] : [actType, subType]);
  ThemeJumps.themeOpenedFunc(way);
}
