/*
 * Says for the fight types 1, 2 and 37 how a battle is asked for, prepared and shown. Types 2 and
 * 37 name the fields of their requests by the position of the parameters, while type 1 chooses its
 * window only at the start, by the current level.
 */
import { call, feature } from '../../framework/event/features';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { FightModel } from '../../battle/flow/FightModel';
import type { Modes, Shown, Start } from '../../battle/flow/Mode';
import { display, following, withParams } from '../../battle/flow/pieces';
import { campaignResult } from '../campaign/campaignLines';

/** Some levels are part of the guide: there the battle is a scene. */
function campaignView(start: Start): Shown {
  const level = feature('BattleModel')?.currLevelId, guide = call('GuideConfigsHelp.commonCnf');
  const ofReview = CommonUtils.IsMiniGameShield ? '261' : '';
  for (const scene of ['firstBattle', 'RechargeBid']) {
    // Without a level nothing may match, even where a scene has no `bid` either. The key of the
    // scene may get an ending: `firstBattle` becomes `firstBattle261`.
    if (level && guide?.[scene]?.bid === level) return { view: 'RechargeFightView', args: [start, guide[scene + ofReview]] };
  }
  if (guide?.diaBattle?.includes(level)) return { view: 'DialogFightView', args: [start, level] };
  return { view: 'CharpterFightView' };
}

/** The campaign, and what is played along its chapters. */
export default {
  1: {
    ask: display(173),
    next: following(1067),
    confirm({ owarlist, ...rest }) {
      // The line-up is kept with `id` where the message says `hero_id`; the fields beside
      // `owarlist` stay as they are.
      FightModel.ins().fightFormation = { owarlist: owarlist.map(({ hero_id: id, pos }) => ({ id, pos })), ...rest };
    },
    start: campaignView,
    onResult: campaignResult,
  },
  2: {
    ask: display(172, ([map_id, x, y, id]) => ({ map_id, x, y, id })),
    array: 'AdventureArrayView',
    start: 'StroyFightView',
  },
  37: {
    ask: display(1050, ([chapter, section]) => ({ chapter, section })),
    next: following(1290, ([chapter, section]) => ({ chapter, section })),
    array: 'JingJieArrayView',
    prepare: withParams,
    start: 'JingJieFightView',
  },
} satisfies Modes;
