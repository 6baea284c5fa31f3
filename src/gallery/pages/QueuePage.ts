/*
 * Shows the multi-team line-up screens with made-up data. When the page adds its events, it first
 * fills the hero and line-up models and calls meetOpponents, then ties one opener to each button.
 * With a first tab in the address, the matching opener also runs at once in that same call, so the
 * data has to be in place before it. The openers hand over enemy teams from teamsOf, or go through
 * the king-fight model for the defence.
 */
import type { kingsfight } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { ChooseArrayView } from '../../pvp/choose/ChooseArrayView';
import { KingFightArrayView } from '../../pvp/kingfight/KingFightArrayView';
import { KingFightModel } from '../../pvp/kingfight/KingFightModel';
import { line } from '../../framework/net/line';
import { utilHooks } from '../../framework/util/utilHooks';
import { Vopen } from '../../framework/view/ViewMgr';
import { FightModel } from '../../battle/flow/FightModel';
import { HeroModel } from '../../hero/HeroModel';
import { HeroItemInfo } from '../../records/HeroItemInfo';
import { onPaper } from '../../ui/kit/look';
import { meetOpponents, teamsOf } from './opponents';
import { Page } from './Page';
import { room, sheet } from './sheet';

/**
 * These are values of Id from makeHeroes, not of HeroNo, so each number must stay within 1 to 15.
 */
const TEAMS = [[1, 2, 3, 4, 5], [6, 7, 8], [9, 10]];
const DEFENCE = [83, 84, 85];
const SECONDS = 60;
const wide = { width: 420, height: 76 } as const;

const skin = {
  paper: {
    ...sheet, parts: {
      tab0: {
        is: 'Group', ...room, parts: {
          labHint: { is: 'Label', ...onPaper.note, midX: 0, top: 60, text: '对手都是虚构的' },
          buttons: {
            is: 'Group', midX: 0, top: 120, column: { gap: 24 }, parts: {
              btnTower: { is: 'GoldButton', ...wide, label: '两队爬塔' },
              btnMatch: { is: 'GoldButton', ...wide, label: '匹配对战' },
              btnSeat: { is: 'GoldButton', ...wide, label: '争夺席位' },
              btnDefence: { is: 'GoldButton', ...wide, label: '守卫王座' },
              btnBoss: { is: 'GoldButton', ...wide, label: '军团首领' },
            },
          },
        },
      },
    },
  },
} satisfies Parts;

/** The line-up screens of several teams. `&tab=1` to `5` opens one of them at once. */
export class QueuePage extends Page<typeof skin> {
  static override skin = skin;

  protected override addEvents(): void {
    super.addEvents();
    const { btnTower, btnMatch, btnSeat, btnDefence, btnBoss } = this.ui;
    this.makeHeroes();
    meetOpponents();
    const screens = [
      [btnTower, () => Vopen('ArrayQueueView', teamsOf([17, 63], TEAMS))],
      [btnMatch, () => ChooseArrayView.open(utilHooks.serverTime() + SECONDS, 1, false)],
      [btnSeat, () => Vopen('KingFightArrayView', teamsOf(DEFENCE, TEAMS, 0))],
      [btnDefence, () => this.defend()],
      [btnBoss, () => Vopen('LegionBossArrayView', teamsOf([103], TEAMS))],
    ] as const;
    for (const [button, open] of screens) this.addTouchEvent(button, open);
    // A first tab of 1 picks index 0, the tower. With 0 the index is -1, the lookup gives
    // undefined and nothing is opened.
    screens[this.firstTab - 1]?.[1]();
  }

  private defend() {
    // Only these three fields are filled; the cast hides from the type checker that the rest of
    // the lobby message is absent.
    KingFightModel.ins().mainUI = { teams: DEFENCE.length, room: { rid: 1, players: [] }, conquer: [] } as unknown as kingsfight.S2c_lobby;
    KingFightArrayView.isMulti = true;
    KingFightArrayView.showDefArrayView();
  }

  /** There is no server: what it is asked to keep is kept. */
  private makeHeroes() {
    // A connection that is already set is kept. This one answers request 846 alone, by handing the
    // sent body straight back as the reply.
    line.to ??= { isAsking: false, send: (id, body, reply) => id === 846 && reply?.(body), listen() {}, unlisten() {} };
    const nos = [1001, 1002, 1004, 1006, 1008, 1009, 1015, 1016, 1003, 1005, 1007, 1010, 1011, 1012, 1013];
    nos.forEach((HeroNo, i) => {
      // The first four heroes also get an army place, 1 to 4. Grades climb by 10 from 60 to 200,
      // while Rare cycles through 4 to 8.
      const hero = { Id: i + 1, HeroNo, Grade: 60 + 10 * i, Rare: 4 + (i % 5), ...(i < 4 && { ArmyHeroUpPos: i + 1 }) };
      HeroModel.ins().heroInfo[hero.Id] = Object.assign(HeroItemInfo.trans2Struct(hero), { Score: 50_000 - 900 * i });
    });
    // Types 83, 84 and 85 take the three teams in order; 66 comes fourth, finds no team and falls
    // back to the first.
    DEFENCE.concat(66).forEach((type, i) => {
      FightModel.ins().setArrayFormationData(type, (TEAMS[i] ?? TEAMS[0]!).map((hero_id, at) => ({ hero_id, pos: at + 1 })));
    });
  }
}
