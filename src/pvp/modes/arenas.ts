/*
 * Describes the battles between players to the battle flow, as a table from a battle's number to
 * its mode: what to ask the server, which window shows it, and where to go afterwards. The
 * functions above the table hold steps that several modes share. Where such a function gives back
 * a window's name, that window is to be shown; where it gives undefined, it names none, because
 * one is already there or the battle is skipped.
 */
import { call, feature } from '../../framework/event/features';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import type { FightCtrl } from '../../battle/flow/FightCtrl';
import type { Mode, Modes, Replay, Start } from '../../battle/flow/Mode';
import { pressure } from '../../battle/flow/pressure';
import { skipTeams } from '../../battle/flow/skipTeams';
import { behindCurtain, display, displays, each, record, tell, withArg, withParams } from '../../battle/flow/pieces';

/** After a matching the first record opens the window; the others wait for it in the list. */
const matched = (model: string, types: readonly number[], array?: 'ChooseArrayView') => (replay: Replay, fight: FightCtrl) => {
  // Without the feature, or without a value in it, `resBack` counts as true, so the first record
  // may open the window.
  const { resBack = true } = feature(model) ?? {};
  if (!resBack || fight.getFightTypesExist(types)) return undefined;
  // The parameters kept under the first type go along with the replay, whichever of the types it
  // has.
  replay.extParams = fight.getParams(types[0]!)?.[0];
  // This is what makes the first record the only one to open the window: the next call finds false
  // and stops at the check above.
  tell(model, { resBack: false });
  return behindCurtain('ChooseFightView', ...(array ? [array] : []));
};

const STARS = [86, 87, 88];
/**
 * If the helper gives nothing, the place in `STARS` is used: 87 gives 1, so its section keeps [86,
 * 1].
 */
const starPlace = (type: number): number => call('StarArenaHelper.getBattleTypeIndex', type) ?? STARS.indexOf(type);

// The fight for the throne

const isSkipped = () => !!feature('KingFightArrayView')?.isJumpFight;

/**
 * The first parameter decides: with a `fid` in it a stored record is fetched, otherwise a new
 * battle is asked for with the second and third parameters as `rid` and `seat`.
 */
const askKing: Mode['ask'] = (fight, params, type) => {
  if (params[0]?.fid) return fight.requestPveRecord(params[0].fid, type);
  displays(1640, ([, rid, seat]) => ({ rid, seat }))(fight, params, type);
};

/**
 * The window for the line-up closes in either case. When skipping, all starts go to `skipTeams`,
 * which is not waited for, and no window is named.
 */
function fightForThrone(starts: readonly Start[]) {
  Vclose('KingFightArrayView');
  if (!isSkipped()) return 'KingFtFightView' as const;
  void skipTeams(starts);
  return undefined;
}

/**
 * A function and not a fixed name, so that the player's choice to skip is read anew whenever the
 * window is needed.
 */
const kingView = () => (isSkipped() ? 'KingFtSkipQueueFightView' : 'KingFtQueueFightView');

function watchThrone(replay: Replay) {
  Vclose('KingFightArrayView');
  // The teams are put on the replay before the window's name is given back, so the window can find
  // them there.
  replay.isQueenFight = feature('KingFightModel')?.mainUI?.teams;
  return kingView() as ReturnType<typeof kingView>;
}

/**
 * Shared by 84, 85 and 140 as it is. 139 and 83 spread it first and then replace `section` as a
 * whole, which is why they have to repeat `keep`.
 */
const king: Mode = {
  ask: askKing, array: 'KingFightArrayView', queue: fightForThrone, section: { keep: [83] }, home: () => Vopen('KingFightMainView'),
};

/** Against other players, for ranks or for fun. */
export default {
  3: {
    ask: display(187, ([{ type, battle_state = 1, fid }]) => ({ type, battle_state, uid: fid })),
    prepare: withParams,
    section: { show: { view: 'ArenaFightView', closes: ['ArrayView'] } },
    whole: behindCurtain('ArenaFightView', 'ArrayView'),
  },
  7: {
    ask: display(293, ([{ fid }]) => ({ t_uid: fid })),
    section: { show: { view: 'CadvArenaFightView', closes: ['ArrayView'] } },
    whole: behindCurtain('CadvArenaFightView', 'ArrayView'),
  },
  11: { ask: display(382, ([uid]) => ({ uid })), start: 'FriendBattleView' },
  32: {
    ask: record(),
    start: 'FightView',
    section: { show: (replay, fight) => void fight.getModel().serData(replay) },
    record: { view: 'TeamArenaFightView', event: 'EVENT_TEAM_RESTAR' },
    home: () => Vopen('TeamArenaView'),
  },
  38: { ask: display(1056, ([tuid]) => ({ tuid })), section: { show: 'FightRecordView' }, whole: 'FightRecordView' },
  49: {
    ask: (_, [uid, server, name, again]) => call('RoleCtrl.requestChatPK', uid, server, name, again === true),
    // A repeated request carries the same three values with `true` as the fourth. The check above
    // is strict, so any other value in that place counts as a first request.
    again: ([uid, server, name]) => [uid, server, name, true],
    prepare: () => call('RoleCtrl.closeConfirmWin'),
    start(start, fight) {
      const model = fight.getModel();
      // With a `_pressureCnt` the start goes to `pressure`, which runs on by itself, and no fight
      // window is named.
      if (!model._pressureCnt) return 'ChatPKFightView';
      void pressure(start, model);
      return undefined;
    },
    onResult: (result) => result.showShareBtn(),
  },
  66: {
    ask: record(),
    section: { keep: [66, 0], show: matched('ChooseModel', [66], 'ChooseArrayView') },
    record: { view: 'ChooseFightView', event: 'NEXT_FIGHT' },
    home: () => Vopen('ChooseMainView'),
  },
  69: { record: { view: 'SkyPeakFightView', event: 'SKYPEAK_NEXT_FIGHT' }, home: () => Vopen('SkyPeakMainView') },
  ...each([84, 85, 140], king),
  139: { ...king, section: { keep: [83], show: watchThrone } },
  83: { ...king, section: { keep: [83], show: watchThrone }, record: { view: kingView, event: 'EVENT_KINGFIGHT_NEXT' } },
  ...each(STARS, (type) => ({
    ask: record(),
    // The first team may be the one that is empty.
    section: { keep: () => [86, starPlace(type)], show: matched('StarArenaModel', STARS) },
    record: { view: 'StarArenaFightView', event: 'NEXT_FIGHT' },
    home: () => Vopen('StarArenaView'),
  })),
  ...each([89, 90, 91], { record: { view: 'StarKingFightView', event: 'EVENT_NEXT_FIGHT_QUEUE' } }),
  ...each([156, 157, 158], { record: { view: 'PeakFightView', event: 'EVENT_NEXT_FIGHT_QUEUE' } }),
  93: { ask: record(([{ fids }]) => fids[0]), record: { view: 'ShareQueueFightView', event: 'EVENT_NEXT_FIGHT_QUEUE' } },
  136: {
    start: 'FightView',
    section: { show: (replay, fight) => void fight.getModel().serWorldTeamData(replay) },
    home: () => Vopen('WorldTeamMainView'),
  },
  137: { record: { view: 'TopTeamFight', event: 'EVENT_NEXT_FIGHT_QUEUE' } },
  154: {
    ask: display(2762, ([{ pos, uid }]) => ({ match_pos: pos, uid })),
    array: 'AbattoirArrayView',
    section: { show: () => (feature('AbattoirModel')?.skip ? undefined : 'AbattoirFightView') },
  },
  155: {
    array: 'CloudTopArrayView',
    prepare: withArg,
    section: { keep: [155], show: behindCurtain('CloudFightView', 'CloudTopArrayView') },
  },
} satisfies Modes;
