import type { battle, role, sent } from '../../../build/types/messages';
import { time } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseController } from '../../framework/event/BaseController';
import { call } from '../../framework/event/features';
import { DateUtils } from '../../framework/util/DateUtils';
import { tellFailure } from '../../framework/view/loadResource';
import { viewCode } from '../../framework/view/ViewCode';
import { Vopen } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { Toast } from '../../ui/toast/Toast';
import { dataHooks } from '../sim/data/dataHooks';
import { ATTACK, clubMatchFightTypes, DEFENCE, FightType } from '../sim/fightTypes';
import { answers } from './answers';
import { FightModel } from './FightModel';

const BY_HAND = 1;
const BY_ITSELF = 2;

/** They count only after an hour. */
const LATER = [24, 25];
/** Monday, Wednesday and Friday. */
const WAR_DAYS = [1, 3, 5];

/** Those screens know themselves how they open; their code may still have to come. */
const own = (screen: string, open: string) => (...args: unknown[]) => {
  void viewCode.load(screen).then((isThere) => isThere && call(`${screen}.${open}`, ...args), tellFailure);
};

/** The defence screens that open when the line-ups of their types have come. */
const defences: readonly (readonly [readonly number[], (reply: Partial<role.S2c_get_more_formation>, type: number) => void])[] = [
  [[55, 56], own('OreArrayView', 'showArrayView')],
  [[69], own('SkyPeakArrayView', 'showArrayView')],
  [[83, 84, 85, 139, 140], own('KingFightArrayView', 'showDefArrayView')],
  [[86, 87, 88], own('StarArenaArrayView', 'openGuard')],
  [[89, 90, 91], own('StarKingArrayView', 'showArrayView')],
  [[121, 122, 123, 124, 125], own('LegionWarDefendArrayView', 'open')],
  [[137], own('TopTeamArray', 'showArrayView')],
  [[146, 147, 148], own('LegionLightWarArrayView', 'openView')],
];

/** What a screen hands over to be kept; the spirits and wares go with it on this side only. */
interface Lineup {
  readonly owarlist?: readonly battle.unit[];
  readonly assist_id?: number | undefined;
  readonly oelflist?: readonly battle.Elf[] | undefined;
  readonly otrees_grade?: number | undefined;
}

/** Keeps line-ups and how the player wants his battles. */
export class FightLineups extends BaseController<FightModel> {
  private showTip = true;
  /** By fight type: of which side the line-up in the model is. */
  private readonly sides = new Map<number, number>();

  constructor() {
    super(FightModel.ins());
    Object.assign(dataHooks, answers);
    this.listen(189, ({ bformation: owarlist = [], assist_id }) => (this.model.fightFormation = { owarlist, assist_id }));
  }

  // One line-up

  /** Asks for the line-up of a type, unless it is known. */
  arraySystemRequest(type: number = FightType.CAMPAIGN, side = ATTACK, force = false): void {
    const isKnown = this.model.hasArrayData(type) && (this.sides.get(type) ?? ATTACK) === side;
    if (!force && isKnown && type !== FightType.ARENA) return this.model.dispatch('ARRAYDATAEVENT', [type, side]);
    this.send(209, { ad_type: side, battle_type: type }, (reply) => {
      this.keepLineup(type, side, reply);
      if (type === FightType.APPOINTED) call('AppointFightModel.getArrayFormation', type, side, reply, true);
    });
  }

  /** Opens the arena's screen with the line-up that defends. */
  requestArenaDefauce(side: number, type: number = FightType.CAMPAIGN): void {
    this.send(209, { ad_type: side, battle_type: type }, (reply) => {
      const display = call('ArraySystemHelper.parseGetformation2Display', type, reply as role.S2c_get_formation);
      Vopen('ArrayView', display, true, type, side);
    });
  }

  arraySetFormation(
    type: number, owarlist: readonly battle.unit[], side = ATTACK, assist_id?: number, oelflist?: readonly battle.Elf[],
    otrees_grade?: number, _magics?: unknown, tells = true, refused?: () => void,
  ): void {
    this.send(204, { ad_type: side, battle_type: type, owarlist: [...owarlist], assist_id }, () => {
      if (tells && clubMatchFightTypes.includes(type)) this.showCclubTips();
      this.keepLineup(type, side, { owarlist, assist_id, oelflist, otrees_grade });
    }, (code) => {
      Toast.popError(code);
      refused?.();
    });
  }

  arenaDefauceFormation(side: number, type: number, owarlist: readonly battle.unit[], assist_id?: number, tells = true): void {
    this.send(204, { ad_type: side, battle_type: type, owarlist: [...owarlist], assist_id }, () => {
      if (tells) Toast.popTip(Lang.ARRAYSAVESUCCESS);
      this.model.dispatch('EVENT_DEFAUCE_BACK');
    });
  }

  private keepLineup(type: number, side: number, { owarlist = [], assist_id, oelflist, otrees_grade }: Lineup) {
    const { model } = this;
    if (type === FightType.CAMPAIGN) {
      const places = owarlist.map(({ hero_id: id, pos }) => ({ id, pos }));
      model.fightFormation = { owarlist: places, assist_id, ...(oelflist && { oelflist }), ...(otrees_grade && { otrees_grade }) };
    }
    this.sides.set(type, side);
    model.setArrayFormationData(type, owarlist, assist_id, oelflist, otrees_grade);
    model.dispatch('ARRAYDATAEVENT', [type]);
  }

  // Several line-ups

  /** Asks for the line-ups of several types; `opens` names the type whose defence screen they are for. */
  arrayGetMoreFormation(types: readonly number[], side = ATTACK, opens?: number): void {
    this.arrayGetMoreFormation2(types.map((battle_type) => ({ battle_type, ad_type: side, owarlist: [] })), opens);
  }

  arrayGetMoreFormation2(more_foramtion: sent.role.Formation[], opens?: number): void {
    this.send(845, { more_foramtion }, (reply) => this.s2cArrayGetMoreFormation(reply, opens));
  }

  /** Line-ups have come, here or with what a mode asked. */
  s2cArrayGetMoreFormation(reply: Partial<role.S2c_get_more_formation>, opens?: number): void {
    const list = reply.more_foramtion ?? [];
    for (const { battle_type, ad_type = ATTACK, owarlist, assist_id, oelflist, otrees_grade, hidden, magicFormationInfo } of list) {
      this.sides.set(battle_type, ad_type);
      this.model.setArrayFormationData(battle_type, owarlist, assist_id, oelflist, otrees_grade, hidden, magicFormationInfo);
    }
    this.model.dispatch('ARRAYDATAEVENT', list.map(({ battle_type }) => battle_type));
    if (opens) defences.find(([types]) => types.includes(opens))?.[1](reply, opens);
  }

  /** Saves several at once; only the answer changes what the screens show. */
  arraySetMoreFormation(more_foramtion: sent.role.Formation[], tells = true, more: object = {}): void {
    this.showTip = tells;
    this.send(846, { more_foramtion, ...more }, this.savedMore, (code) => {
      Toast.popError(code);
      this.model.postArraySetMoreFormationError(code);
    });
  }

  private savedMore = ({ more_foramtion: list = [] }: Partial<role.S2c_more_formation>) => {
    const { model } = this;
    for (const { battle_type, ad_type = ATTACK, owarlist, assist_id, oelflist } of list) {
      this.sides.set(battle_type, ad_type);
      model.setArrayFormationData(battle_type, owarlist, assist_id, oelflist);
    }
    const { battle_type: type = 0, ad_type } = list[0] ?? {};
    if (this.showTip && clubMatchFightTypes.includes(type)) return this.showCclubTips();
    if (this.showTip) Toast.popTip(LATER.includes(type) ? Lang.ARRAYSAVESUCCESS2 : Lang.ARRAYSAVESUCCESS);
    model.dispatch('ARRAY_SUCCESS_EVENT');
    if (ad_type === DEFENCE && list.some(({ battle_type }) => battle_type === FightType.CHOOSE_ARENA)) {
      model.dispatch('CHOOSE_DEF_ARRAY_SUC_EVENT');
    }
  };

  /** While the guild war runs, a new defence counts from its next day on. */
  showCclubTips(): void {
    const { serverTime } = GameSceneModel.ins(), { h } = DateUtils.parseTime2Date(serverTime);
    const isWar = WAR_DAYS.includes(time.local(serverTime * 1000).getUTCDay()) && h >= Conf.CClubLeagueBaseData.CClubMatchTime;
    Toast.popTip(isWar ? Lang.FIGHT_FORMATION_EMPTY_CCLUBMATH : Lang.ARRAYSAVESUCCESS);
  }

  // Settings

  /** Keeps the speed of battles and whether they run by themselves; without them it only asks. */
  requestFightSetting(speed?: number, auto = false): void {
    const change = speed === undefined ? {} : { Speed: speed === 1 ? 1 : 2, Way: auto ? BY_ITSELF : BY_HAND };
    this.send(211, change, ({ Speed, Way }) => {
      this.model.fightTimeScale = Speed || 1;
      this.model.fightAuto = Way === BY_ITSELF;
    });
  }
}
