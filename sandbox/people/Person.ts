import { Random } from '../../src/engine/core/random';
import { drawHeroes } from '../battle/draw';
import { type Lineup, powerOfAll } from '../battle/Lineup';
import { ready } from '../battle/ready';
import { tables } from '../data';
import { guildOf, type MadeUpGuild } from './guilds';

/** From here on numbers of roles belong to nobody who has logged in. */
export const FIRST_UID = 10_000_000;
const HIGHEST_GRADE = 150;

let names: (typeof tables.CreateNameData)[number][] | undefined;

/** The first thing that chance says of anybody. */
export function drawName(random: Random): string {
  names ??= Object.values(tables.CreateNameData);
  return `${random.pick(names)!.Name1}${random.pick(names)!.Name2}`;
}

/** A player whom nobody plays. All that he is follows from his number, so all features meet the same one. */
export class Person {
  readonly name: string;
  readonly sex: number;
  readonly grade: number;
  readonly vip: number;
  readonly photo: number;
  readonly headFrame: number;
  readonly title: number;
  readonly serverId: number;
  readonly guild: MadeUpGuild | null;
  private readonly seed: number;
  private readonly drawn: Lineup[] = [];
  private strength?: number;

  constructor(readonly uid: number) {
    const random = new Random(uid);
    const keysOf = (rows: object) => Object.keys(rows).map(Number);
    this.name = drawName(random);
    this.sex = random.whole(0, 1);
    // Most have just begun, and some have come further than anybody will.
    this.grade = Math.max(1, Math.round(HIGHEST_GRADE * random.next() ** 1.6));
    this.vip = random.next() < 0.5 ? 0 : random.whole(1, Math.max(1, Math.round(this.grade / 10)));
    this.photo = random.pick(keysOf(tables.HeroData))!;
    this.headFrame = random.pick(keysOf(tables.HeadFrameData))!;
    this.title = random.next() < 0.3 ? random.pick(keysOf(tables.NameTitleListCnf))! : 0;
    this.serverId = random.next() < 0.8 ? 1 : 2;
    this.guild = random.next() < 0.8 ? guildOf(random.next()) : null;
    this.seed = random.whole(1, 1e9);
  }

  /** Whom he sends into battles. */
  get lineup(): Lineup {
    return this.teams(1)[0]!;
  }

  /** The same where so many teams fight: the first is his line-up, and no hero is in two of them. */
  teams(count: number): Lineup[] {
    ready();
    const { drawn, grade, seed } = this, rare = Math.min(14, 1 + Math.floor(grade / 10));
    while (drawn.length < count) {
      const without = drawn.flatMap(({ fighters, assist }) => [...fighters, ...(assist ? [assist] : [])].map(({ no }) => no));
      drawn.push(drawHeroes(new Random(seed + drawn.length), { grade, rare, without }));
    }
    return drawn.slice(0, count);
  }

  get power(): number {
    return (this.strength ??= powerOfAll(this.lineup));
  }
}
