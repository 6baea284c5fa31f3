/*
 * Describes for each fight type how its battle is asked for, set up, shown and left. Requests name
 * their fields by the position of the parameters, so callers must keep that order. Types 58 and 94
 * name 57 in `keep` and have no window of their own, and so it is with 96 and 150 towards 95 and
 * 149.
 */
import { call, feature } from '../../framework/event/features';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import type { FightCtrl } from '../../battle/flow/FightCtrl';
import type { Mode, Modes, Params, Replay, Start } from '../../battle/flow/Mode';
import { behindCurtain, display, displays, record, tell } from '../../battle/flow/pieces';

/**
 * Both adventures share the request and the flag `setBattleStart`, which is raised on confirming
 * and taken down at the start. Only `MapAdventureFightView` gets the quality of the monster as a
 * second argument.
 */
const adventure = (view: 'MapAdventureFightView' | 'MapAdventureDayFightView'): Mode => ({
  ask: display(364, ([map_id, x, y]) => ({ map_id, x, y })),
  array: 'AdventureArrayView',
  confirm: () => call('MapAdventureModel.setBattleStart', true),
  start: (start: Start) => {
    const args = view === 'MapAdventureFightView' ? [start, feature('MapAdventureModel')?.monQuality] : [start];
    call('MapAdventureModel.setBattleStart', false);
    return { view, args };
  },
});

const askRealm: Mode['ask'] = (fight, [ectype_type, ectype_lev]) => {
  // Kept before the request goes out: `home` of type 19 reads it back to open `RealmView` with the
  // same type.
  tell('RealmModel', { fightingType: ectype_type });
  const refused = (code: number) => call('RealmCtrl.battleRefused', code);
  // Sent from here directly, so that the code of a refusal reaches `RealmCtrl`; a reply takes the
  // way through `onRequestDisplay`.
  fight.send(461, { ectype_type, ectype_lev }, (reply) => fight.onRequestDisplay(reply), refused);
};

function watchForeign(replay: Replay, fight: FightCtrl) {
  // Only the first battle opens the window and closes the line-ups. Once it is there, the replay
  // is handed on as the next of the queue under type 57, and no window is returned.
  if (!Vmgr.getView('ForeignQueueFightView')) return { view: 'ForeignQueueFightView', closes: ['ArrayQueueView'] } as const;
  fight.getModel().nextFightQueue(replay, 57);
  return undefined;
}

function watchRunes(_: Replay, fight: FightCtrl) {
  // Both must hold to go on in the same window: the model expects a next fight, and the window is
  // still open.
  const isNext = feature('RuneSpiritModel')?.isNextFight && Vmgr.getView('RuneSpiritFightView');
  if (!isNext) return behindCurtain('RuneSpiritFightView', 'RuneSpiritArrayView');
  // Taken down before the event goes out, so the flag counts for one battle and has to be raised
  // again for the next.
  tell('RuneSpiritModel', { isNextFight: false });
  fight.getModel().dispatch('EVENT_NEXT_FIGHT_QUEUE149');
  return undefined;
}

/**
 * Shared by types 149 and 150. The first parameter is skipped: [9, 1, 2, 3] asks for diff_no 1,
 * chap_no 2 and pass_no 3.
 */
const rune: Mode = {
  ask: displays(2677, ([, diff_no, chap_no, pass_no]: Params) => ({ diff_no, chap_no, pass_no })),
  array: 'RuneSpiritArrayView',
  home: () => Vopen('RuneSpiritMainView'),
};

/** Whoever has lost there chooses his teams anew. */
const chooseAnew: Mode['after'] = (won) => {
  if (!won) call('ForeignModel.dispatch', 'ARRAY_BACK_RESET');
};

/** Long ways with many battles. */
export default {
  5: {
    ask: display(193, ([chapterId, passId]) => ({ chapterId, passId })), array: 'MazeArrayView', start: 'MazeFightView',
    home: () => call('MazeCtrl.mazeMainUI', true),
  },
  10: adventure('MapAdventureFightView'),
  22: adventure('MapAdventureDayFightView'),
  19: { ask: askRealm, start: 'RealmFightView', home: () => Vopen('RealmView', feature('RealmModel')?.fightingType) },
  20: { ask: record(), record: { view: 'DungeonFloorFightView' } },
  23: {
    ask: (_, [buff, lineup, queen]) => call('EndLessTrialCtrl.requestEndlessFight', buff, lineup, queen),
    array: 'ArrayEndlessTrailView',
    arrayArgs: [true],
  },
  41: {
    ask: (_, [buff, lineup, queen, assist]) => call('EndLessCampCtrl.requestEndlessFight', buff, lineup, queen, assist),
    array: 'ArrayEndlessCampView',
    arrayArgs: [true],
  },
  57: {
    ask: displays(1270, ([, chapter_no, gate_no]) => ({ chapter_no, gate_no })),
    queue: behindCurtain('ForeignFightView', 'ArrayQueueView'),
    section: { keep: [57, 0], show: watchForeign },
    after: chooseAnew,
  },
  58: { section: { keep: [57, 1] }, after: chooseAnew },
  94: { section: { keep: [57, 2] }, after: chooseAnew },
  92: {
    ask: (_, [one, two, three]) => call('ExpeditionCtrl.sendConfirmFight', one, two, three), array: 'ExpeditionArrayView',
  },
  95: { section: { keep: [95], show: (_, fight) => (fight.getFightViewByType(95) ? undefined : 'DawnUnrealFightView') } },
  96: { section: { keep: [95] } },
  149: { ...rune, section: { keep: [149, 0], show: watchRunes } },
  150: { ...rune, section: { keep: [149, 1] } },
  135: {
    ask: display(2281, ([{ customParam }]) => ({ boosId: customParam.bossId })),
    section: { show: 'ExpeditionArenaFightView' },
  },
} satisfies Modes;
