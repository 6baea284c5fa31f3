/*
 * Describes, by battle type, how each battle of guilds and legions is asked for, lined up, shown
 * and left. The table is plain data for the battle flow; the functions above it build the parts
 * that several types share. Controllers and models are reached by name through call, tell and
 * feature, without importing them. Types fought by several teams share a key in section.keep: 106,
 * 107 and 108 all keep under 106, at 0, 1 and 2, and there only the first has a show.
 */
import { call, feature } from '../../framework/event/features';
import { Vopen } from '../../framework/view/ViewMgr';
import type { FightCtrl } from '../../battle/flow/FightCtrl';
import type { Mode, Modes, Params, Replay } from '../../battle/flow/Mode';
import { curtain } from '../../battle/flow/curtain';
import { behindCurtain, display, displays, each, record, tell } from '../../battle/flow/pieces';

/**
 * Renames changeType for the message and drops the other fields. Type 12 needs the same object
 * twice, to send it and to check the reply.
 */
const relicWar = ([{ changeType: dif_type, uid }]: Params) => ({ dif_type, uid });

/**
 * OreModel hears of the battle before the request is built. The result of displays is itself an
 * ask, so it is called at once with the same arguments.
 */
const askOre: Mode['ask'] = (fight, params, type) => {
  const [oreBattleInfo] = params;
  tell('OreModel', { oreBattleInfo });
  displays(1272, ([ore]) => fight.oreOf(ore))(fight, params, type);
};

/**
 * A first parameter with a fid means a recorded battle; otherwise the second and third give the
 * position. The first may be missing altogether.
 */
const askTower: Mode['ask'] = (fight, params, type) => {
  const ask = params[0]?.fid ? record() : display(958, ([, pos_x, pos_y]) => ({ pos_x, pos_y }));
  ask(fight, params, type);
};

/**
 * The common part of types 103 to 108, which spread it and add their own section. A customParam of
 * three entries, such as [1, 2, 3], gives map_type 1, map_no 2, pass_no 3 and star_cnt 0.
 */
const legionBoss: Mode = {
  ask: displays(1905, ([{ customParam: [map_type, map_no, pass_no, star_cnt = 0] }]) => {
    return { map_type, map_no, pass_no, star_cnt };
  }),
  array: 'LegionBossArrayView',
  arrayCloses: ['LegionBossChallengeView1', 'LegionBossChallengeView2'],
  home: () => Vopen('LegionBossMapInfoView'),
};
/** The legion has something to say before its battle. */
const openBoss = (type: number) => () => {
  // Without the feature the name of the view is returned for the flow to open. With it the
  // controller opens the view itself, and undefined leaves nothing more to show.
  if (!feature('LegionBossCtrl')) return 'LegionBossFightView' as const;
  call('LegionBossCtrl.openFightView', type);
  return undefined;
};

/** Either of two teams may arrive first: the window opens when both are there. */
function watchMatch(_: Replay, fight: FightCtrl) {
  // 12 is the key under which both 144 and 145 keep their battles. While one is missing the result
  // is undefined, and the call for the later one finds both, whichever that is.
  const [first, second] = fight.getModel().getQueueRp(12);
  return first && second && { ...behindCurtain('GuildMatchFight2View', 'GuildRelicQueueArrayView'), args: [first] };
}

/** A stage that is won may pay; the big boss shows its rewards itself. */
const payStage: Mode['after'] = (won, view) => {
  // The view may be missing, and views other than the legion's have no isBigBoss, which then
  // counts as false.
  if (won && view && !(view as { isBigBoss?: boolean }).isBigBoss) call('LegionBossCtrl.checkPassRewardView');
};

/**
 * Shared by types 146 to 148, one for each team; only 146 opens the view.
 */
const lightWar: Mode = {
  ask: displays(2641, ([, shipId, equipId]) => ({ shipId, equipId })),
  array: 'LegionLightWarArrayView',
  // The side that attacks.
  arrayArgs: [false, undefined, 1],
  record: { view: 'LegionLightWarFightView', event: 'EVENT_LEGNIOLIGHTWAR_NEXT' },
  home: () => Vopen('LegionLightWarMainView'),
};

/** Battles of guilds and legions. */
export default {
  6: {
    ask: display(272, ([bossId]) => ({ bossId })),
    array: 'GuildBossArrayView',
    start: 'GuildBossFightView',
    refused: (code) => call('GuildCtrl.judgeErrorCode', code),
  },
  12: {
    // The reply decides whether this is a battle of several teams, which is why type 12 has start,
    // section and whole side by side.
    ask: (fight, params) => fight.send(782, relicWar(params), (reply) => fight.checkIsQueueFight(reply, relicWar(params))),
    confirm: () => curtain.fall(),
    start: behindCurtain('GuildRelicFightView', 'GuildRelicArrayView'),
    section: { show: behindCurtain('GuildMatchFightView', 'GuildRelicArrayView') },
    whole: behindCurtain('GuildMatchFightView', 'GuildRelicArrayView'),
    home: () => Vopen('GuildRelicMapView'),
  },
  24: { confirm: () => curtain.fall() },
  144: { section: { keep: [12, 0], show: watchMatch } },
  145: { section: { keep: [12, 1], show: watchMatch } },
  35: {
    ask: askTower,
    // Chosen when the line-up opens: a battle_state other than 0 leads to the guild's own window,
    // and a missing $arg to the common one.
    array: ({ $arg }) => ($arg?.battle_state ? 'ArrayGuildAdvView' : 'ArrayView'),
    section: { show: 'GuildAdvMonFightView' },
    whole: 'GuildAdvMonFightView',
    record: { view: 'GuildAdvTowerFightView', event: 'EVENT_GUI_ADV_TOWER', closes: ['ArrayGuildAdvView'] },
    home: () => Vopen('GuildAdvView'),
  },
  36: { ask: display(998), array: 'GuildBountyArrayView', start: 'GuildBountyFightView' },
  55: {
    ask: askOre,
    array: 'OreArrayView',
    section: { keep: [55, 0], show: behindCurtain('OreFightView', 'OreArrayView') },
    after: () => call('OreModel.dispatch', 'CHALLENGE_SUCCESS_EFFECT'),
  },
  56: { ask: askOre, array: 'OreArrayView', section: { keep: [55, 1] } },
  103: { ...legionBoss, section: { keep: [103], show: openBoss(103) } },
  104: { ...legionBoss, section: { keep: [104, 0], show: openBoss(104) }, after: payStage },
  105: { ...legionBoss, section: { keep: [104, 1] } },
  106: { ...legionBoss, section: { keep: [106, 0], show: openBoss(106) }, after: payStage },
  107: { ...legionBoss, section: { keep: [106, 1] } },
  108: { ...legionBoss, section: { keep: [106, 2] } },
  ...each([112, 113, 114, 115, 116, 117, 118, 119, 120], {
    ask: display(1961, ([id]) => ({ id })), start: 'LegionStationFightView',
  }),
  146: { ...lightWar, section: { keep: [146, 0], show: 'LegionLightWarFightView' } },
  147: { ...lightWar, section: { keep: [146, 1] } },
  148: { ...lightWar, section: { keep: [146, 2] } },
} satisfies Modes;
