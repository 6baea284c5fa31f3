/*
 * Decides whether a skipped pass can be fought with the saved line-ups or needs new ones. The
 * saved teams are put into one shape and tested against the star condition of the chapter. If they
 * meet it, a request with nothing but the place goes out. Otherwise the player is asked, and on
 * his consent teams are picked from the free heroes, tested again and sent along with the place.
 */
import type { rune_spirit_fight } from '../../../build/types/messages';
import { ATTACK } from '../../battle/sim/fightTypes';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { ASSIST } from '../../records/places';
import { AssistFightHelp } from '../../ui/head/AssistFightHelp';
import { AssistFightModel } from '../../hero/AssistFightModel';
import { HeroModel } from '../../hero/HeroModel';
import { SpiritTreeCtrl } from '../../summon/spirittree/SpiritTreeCtrl';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { Toast } from '../../ui/toast/Toast';
import { type Placed, RuneSpiritArrayHelper } from './RuneSpiritArrayHelper';
import { RuneSpiritCtrl } from './RuneSpiritCtrl';
import { RuneSpiritHelper } from './RuneSpiritHelper';
import { RuneSpiritModel } from './RuneSpiritModel';
import type { RuneSpiritLevelView } from './RuneSpiritLevelView';

export interface PassPlace {
  readonly diffNo: number;
  readonly chapNo: number;
  readonly no: number;
}

type Saved = Partial<rune_spirit_fight.S2c_formation>;

/**
 * The order matters: a pass with a single battle uses the first entry alone.
 */
export const TEAMS: readonly number[] = [149, 150];
/** The question that a player can tick away until the next login. */
const ONCE = 6;

const bodyOf = ({ diffNo, chapNo, no }: PassPlace) => ({ diff_no: diffNo, chap_no: chapNo, pass_no: no });
/**
 * A missing team becomes an empty list, which is what a pass with one battle sends as its second
 * line-up.
 */
const units = (team: readonly Placed[] = []) => team.map(({ id: hero_id, pos }) => ({ hero_id, pos }));

/**
 * Just one rule is handed over, so its result stands at index 0, and 1 there means that it is met.
 */
function keepsRule(rule: number, teams: readonly (readonly Placed[])[], assists: readonly { id: number }[] = []): boolean {
  const heroes = RuneSpiritArrayHelper.parse2ruleEntity(HeroModel.ins().heroInfo, teams, assists);
  return RuneSpiritModel.ins().ruleHelper.CalBattleStars([rule], heroes, 0).stars[0] === 1;
}

/** Lets the server fight for a pass with the saved line-ups, or asks whether others may take their place. */
export function skipPass(saved: Saved, place: PassPlace, view: RuneSpiritLevelView): void {
  // The assisting hero is saved apart from the others, so he is appended at the place ASSIST to be
  // counted by the rule as well.
  const rule = view.chapter.condition_no, teams = (saved.cinfo ?? []).map(({ owarlist = [], assist_id }) => {
    const team = owarlist.map(({ hero_id: id, pos }) => ({ id, pos }));
    return assist_id ? [...team, { id: assist_id, pos: ASSIST }] : team;
  });
  if (keepsRule(rule, teams)) return RuneSpiritCtrl.ins().sendSkipFight(bodyOf(place));
  ConfirmWin.show({
    content: Lang.RUNE_SPIRIT_ONE_TIPS, onceLoginType: ONCE, cbThisObj: view,
    // Any button but 1 ends the matter without a request.
    cbFun: (button) => button === 1 && skipWithOthers(saved, place, rule),
  });
}

function skipWithOthers({ cinfo = [], pinfo = [] }: Saved, place: PassPlace, rule: number) {
  const presets = new Map(pinfo.map((preset) => [preset.battle_type, preset])), heroes = HeroModel.ins();
  // Without a second battle in the table, or without a row for the pass, one team is built.
  const types = RuneSpiritHelper.getPassCnf(place.diffNo, place.chapNo, place.no)?.BattleNo2 ? TEAMS : TEAMS.slice(0, 1);
  const hasAssists = AssistFightModel.ins().isUnlocked && AssistFightHelp.canAssist(cinfo[0]?.battle_type ?? 0);
  const helper = new RuneSpiritArrayHelper(RuneSpiritModel.ins().ruleHelper);
  const candidates = heroes.heroes.filter((hero) => !heroes.judgeHeroState(hero));
  const { ruleHeros, upHeroAry } = helper.getRuneSpiritArrayHeros([rule], candidates, types.length, hasAssists ? cinfo.length : 0);
  const { queueTeam, queueAssist } = helper.oneUp(upHeroAry, ruleHeros, types, [...presets.values()]);
  const teams = Object.values(queueTeam), assists = Object.values(queueAssist);
  // The automatic choice may still miss the rule. This check has to stay ahead of the requests
  // below, so that a refusal changes nothing on the server.
  if (!keepsRule(rule, teams, assists)) return Toast.popTip(Lang.RUNE_SPIRIT_ARRAY_TIPS3);
  for (const type of types) {
    const preset = presets.get(Conf.HeroArrayName[type]?.PetSetBattleId ?? 0);
    // Slots without an id are empty and are left out.
    const forms = preset?.oelflist?.flatMap(({ pos, id }) => (id ? { pos, id } : []));
    if (preset) SpiritTreeCtrl.ins().sendChangeBattle(type, ATTACK, forms ?? [], false);
  }
  RuneSpiritCtrl.ins().sendSkipFight({
    ...bodyOf(place), owarlist1: units(teams[0]), owarlist2: units(teams[1]),
    assist_id1: `${assists[0]?.id ?? ''}`, assist_id2: `${assists[1]?.id ?? ''}`,
  });
}
