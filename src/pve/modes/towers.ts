/*
 * Describes the battles of towers and their kin by fight type, with common builders where several
 * types behave alike. The towers 13 to 17 have one window for a battle that is started and another
 * for a replay, and `isUnder` in `TowerModel` is set to tell which of them runs. Where a window
 * may already be up, the functions either hand it the next battle or name it in `replaces`.
 */
import { call, feature } from '../../framework/event/features';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { TowerMatchType } from '../../battle/sim/fightTypes';
import type { FightCtrl } from '../../battle/flow/FightCtrl';
import type { Display, Mode, Modes, Params, Replay, Start } from '../../battle/flow/Mode';
import { behindCurtain, display, displays, each, isCutOut, tell, withArg, withParams } from '../../battle/flow/pieces';

/** Of a display that names no tower. */
const LAST_KIND = 5;

/**
 * A third parameter that is set asks with 1316 through `displays`, otherwise it is 210 through
 * `display`; lv and kind are sent both times.
 */
const askTower: Mode['ask'] = (fight, params, type) => {
  const floor = ([lv, kind]: Params) => ({ lv, kind });
  const ask = params[2] ? displays(1316, floor) : display(210, floor);
  ask(fight, params, type);
};

function limitCamps(display: Display) {
  // A kind of 0 or none counts as 5. A tower without a config, or one without `Camp`, gets an
  // empty list, so that readers find a list in any case.
  display.limitCamps = call('TowerHelper.getTowOpenConfByKind', display.towerKind || LAST_KIND)?.Camp ?? [];
}

/**
 * Serves a single battle and a queue: `start` wraps its battle in a list and `queue` hands its
 * list on, so the window gets a list both times.
 */
function climb(starts: readonly Start[]) {
  tell('TowerModel', { isUnder: false });
  return { view: 'TowerFightView', args: [starts] } as const;
}

/** The server has fought the floor: its window takes the place of the other one. */
function watchFloor(replay: Replay, fight: FightCtrl) {
  tell('TowerModel', { isUnder: true });
  // An open window takes the replay as the next of its queue. Only without one is the choice of
  // line-ups closed and the window opened.
  if (Vmgr.getView('TowerFight2View')) {
    fight.getModel().nextFightQueue(replay, replay.fightType);
    return undefined;
  }
  Vclose('ChooseArrayView');
  return { view: 'TowerFight2View', args: [replay, isCutOut('TowerFightView')], replaces: 'TowerFightView' } as const;
}

const tower = (type: number): Mode => ({
  ask: askTower,
  prepare: limitCamps,
  start: (start) => climb([start]),
  queue: climb,
  section: { keep: [type, 0], show: watchFloor },
});

/** The next layer goes on in the window of the last one, if that can show it. */
function climbSpiritTower(start: Start, fight: FightCtrl) {
  // The order of the tests counts. Without a next layer the window simply opens; with one, a
  // record window that is cut out is replaced, and otherwise the battle goes on in the window that
  // is there.
  if (!feature('TowerYLModel')?.isNextLayer) return 'TowerSpiritFightView' as const;
  if (isCutOut('TowerSpiritFightRecordView')) {
    return { view: 'TowerSpiritFightView', replaces: 'TowerSpiritFightRecordView' } as const;
  }
  fight.getModel().nextFight(start, start.battle_type);
  return undefined;
}

function watchSpiritTower() {
  // The counterpart of `climbSpiritTower`: the record replaces the window of the battle only if
  // both the next layer and the cut-out window are given.
  const view = 'TowerSpiritFightRecordView', takesPlace = feature('TowerYLModel')?.isNextLayer && isCutOut('TowerSpiritFightView');
  return takesPlace ? { view, replaces: 'TowerSpiritFightView' } as const : view;
}

/**
 * Type 1 sends `act_type` alone. Type 2 adds the parameters, so [7, 3] becomes act_type 2, uid 7
 * and star_cnt 3; spreading `false` adds no field.
 */
const relic = (act_type: number) => display(1180, ([uid, star_cnt]) => ({ act_type, ...(act_type === 2 && { uid, star_cnt }) }));
const crack = ([mon_type, tier_cnt, pass_way, pass_no]: Params) => ({ mon_type, tier_cnt, pass_way, pass_no });

const toRelic = () => Vopen('RelicMainView');
const toGuards = () => Vopen('RelicGuardView');
const relicTower: Mode = { ask: relic(1), array: 'ArrayRelicTowerView', start: 'RelicTowerFightView', home: toRelic };

/**
 * Types 13 to 16 take their `towerKind` from the second parameter, the same that `askTower` sends
 * as `kind`.
 */
export default {
  ...each([13, 14, 15, 16], (type) => ({ ...tower(type), towerKind: ([, kind]) => kind })),
  17: tower(17),
  ...each([59, 60, 61, 62, 63], (type) => ({ section: { keep: [TowerMatchType[type]!, 1] } })),
  21: {
    ask: display(587, ([one]) => ({ type: one?.customParam?.isRestart === true ? 1 : 0 })),
    array: 'TowerSpiritArrayView',
    // The same test as in `ask`, and both must agree: only a real `true` is a restart, while a
    // missing parameter sends type 0 and keeps false here.
    prepare: (_, [one]) => tell('TowerYLModel', { isRestartFight: one?.customParam?.isRestart === true }),
    start: climbSpiritTower,
    section: { show: watchSpiritTower },
    home: () => call('TowerYLCtrl.openView'),
  },
  40: {
    ask: display(
      1111, ([temple, level]) => ({ temple, level }), ([temple, level, canSkip]) => ({ temple, level, canSkip }),
    ),
    array: 'FateTempleArrayView',
    prepare: withArg,
    start: 'FateTempleFightView',
  },
  ...each([43, 44, 45, 50, 51, 52], relicTower),
  46: { ...relicTower, onResult: () => call('RoleCtrl.provingRefreshTime2') },
  53: { ask: relic(2), array: 'RelicGuardArrayView', start: 'RelicGuardFightView', home: toGuards },
  54: {
    ask: relic(2),
    array: 'RelicGuardArrayView',
    start: behindCurtain('FightView', 'RelicGuardArrayView'),
    section: { show: { view: 'RelicGuardRecordView', closes: ['RelicGuardArrayView'] } },
    whole: behindCurtain('RelicGuardRecordView', 'RelicGuardArrayView'),
    home: toGuards,
  },
  ...each([72, 74, 75, 76, 77, 78, 79, 80], {
    ask: display(1542, crack, crack), array: 'SkyCrackArrayView', prepare: withParams, start: 'SkyCrackFightView',
  }),
  126: {
    ask: display(2079, ([boss]) => ({ boss })),
    array: 'StellarTowerArrayView',
    start: 'StellarTowerFightView',
    after: (won) => won && call('StellarTowerCtrl.returnFromFight'),
  },
  138: {
    ask: display(2361, ([difficulty]) => ({ difficulty })), array: 'RelicFinalArrayView', start: 'RelicTowerFinalFightView',
    home: toRelic,
  },
} satisfies Modes;
