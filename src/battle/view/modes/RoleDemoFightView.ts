/*
 * Sets one hero against three targets in a battle put together here from fixed values instead of a
 * record handed in. The constructor keeps his number and fashion, and makeBattle builds both teams
 * from them. The end of the battle simply closes the window.
 */
import { type Group, Random } from '../../../engine';
import { Vclose } from '../../../framework/view/ViewMgr';
import { Battle } from '../../sim/Battle';
import { ParseFightData } from '../../sim/data/ParseFightData';
import { FightView } from '../FightView';

const GRADE = 100;
const RARE = 6;
const MS = 30_000;
/** They stand there to be hit. */
const TARGETS = [[5001, 1], [5002, 2], [5003, 4]] as const;
/**
 * Much life and hardly any attack, so that the targets last under his blows and barely hurt him.
 */
const STURDY = { MaxHp: 4_000_000, Attack: 1 };
const DEMO = { battle_type: 100 };

/** A hero shows what he can do, to those who think about getting him. */
export class RoleDemoFightView extends FightView {
  static override readonly fightType = 100;

  constructor(parent: Group | null, private readonly heroNo: number, private readonly fashionNo = 0) {
    super(parent, DEMO, {});
  }

  override open(heroNo: number, fashionNo?: number): void {
    super.open(heroNo, fashionNo);
  }

  protected override makeBattle(): Battle {
    const { heroNo: heroId, fashionNo, port } = this, common = { grade: GRADE, rare: RARE };
    // He starts with 1000 rage already gathered.
    const hero = { objectId: 1, heroId, posId: 2, fashionNo, curRage: 1000, ...common };
    // Object ids must differ within the battle: the hero has 1, so the three targets get 2, 3 and
    // 4.
    const targets = TARGETS.map(([no, posId], i) => ({ objectId: i + 2, heroId: no, posId, attri: STURDY, ...common }));
    const data = ParseFightData.createTeamsByConfig({ teamA: [hero], teamB: targets });
    return new Battle(data, { random: new Random(null), fightType: RoleDemoFightView.fightType, time: MS, port });
  }

  override onFightEnd(): void {
    Vclose(this);
  }
}
