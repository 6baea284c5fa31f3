/*
 * Stages a short battle around one hero. The constructor keeps the hero and his fashion, and
 * makeBattle turns them into two teams, taken from the table of demo battles or, where it has no
 * row for him, from a fixed line-up. When the fight ends the view closes itself.
 */
import { type Group, Random } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Vclose } from '../../../framework/view/ViewMgr';
import { Battle } from '../../../battle/sim/Battle';
import { ParseFightData } from '../../../battle/sim/data/ParseFightData';
import { FightView } from '../../../battle/view/FightView';

const GRADE = 100;
const RARE = 6;
const MS = 30_000;
const RAGE = 1000;
/** Who has no battle of his own stands alone against these. */
const targets = [{ No: 5001, Pos: 1 }, { No: 5002, Pos: 2 }, { No: 5003, Pos: 4 }];
/** They stand there to be hit. */
const STURDY = { MaxHp: 4_000_000, Attack: 1 };
const DEMO = { battle_type: 100 };

/** A hero shows what he can do, to those who think about getting him. */
export class RoleDemoFightView extends FightView {
  static override readonly fightType = 100;

  /**
   * Fields declared as parameters are set only once super has returned, so the base constructor
   * must not call makeBattle: it would find no heroNo.
   */
  constructor(parent: Group | null, private readonly heroNo: number, private readonly fashionNo = 0) {
    super(parent, DEMO, {});
  }

  override open(heroNo: number, fashionNo?: number): void {
    super.open(heroNo, fashionNo);
  }

  protected override makeBattle(): Battle {
    const { heroNo, fashionNo, port } = this, common = { grade: GRADE, rare: RARE };
    // A row replaces both sides at once; own heroes and foes from table and fallback are not
    // mixed.
    const { Own, Foes } = Conf.BattleData[heroNo] ?? { Own: [{ No: heroNo, Pos: 2 }], Foes: targets };
    const own = Own.map(({ No: heroId, Pos: posId }, i) => {
      // Only the shown hero gets his fashion and starts with rage; for his companions the spread
      // of false adds nothing.
      return { objectId: i + 1, heroId, posId, ...common, ...(heroId === heroNo && { fashionNo, curRage: RAGE }) };
    });
    // Numbers run on after the own team, so that no two fighters share one: a lone hero is 1 and
    // the three targets are 2, 3 and 4.
    const foes = Foes.map(({ No: heroId, Pos: posId }, i) => ({ objectId: own.length + i + 1, heroId, posId, attri: STURDY, ...common }));
    const data = ParseFightData.createTeamsByConfig({ teamA: own, teamB: foes });
    return new Battle(data, { random: new Random(null), fightType: RoleDemoFightView.fightType, time: MS, port });
  }

  override onFightEnd(): void {
    Vclose(this);
  }
}
