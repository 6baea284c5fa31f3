import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    role: Role;
  }
}

/** The attributes of a role, called as the client calls them. Without a name there is no role yet. */
export interface Role {
  numbers: Record<string, number>;
  texts: Record<string, string>;
}

/** The heads that show the player as he has made himself, by sex. */
export const OWN_HEADS = [2, 1] as const;

const beginner = () => ({
  Uid: 0, Sex: 1, Grade: 1, Exp: 0, ExpMax: 60, Vip: 0, Cash: 1000, RealYuanBao: 500, HeroExp: 800,
  Photo: OWN_HEADS[1], HeadFrame: 1, Birthday: 0, CamAttackScore: 0, CamMaxScore: 0, HeroGridCnt: 100, HeroMaxGridCnt: 200, VipState: 1,
  OreGrade: 1, ...cube(1), SourceChipGrade: 0, SourceChipExp: 0,
});

const wealth = {
  Cash: 999_999_999, RealYuanBao: 9_999_999, HeroExp: 99_999_999, CamMaxScore: 5_000_000, PrivilegeTitle: 1, Title: 1, Title2: 2,
  FriendShip: 9999, StarPoint: 9999, WishingPoint: 9999, SoulPower: 500, EatSoulPower: 0,
  skycash: 9999, Renown: 2400, jetpower: 20_000, HeroCoin: 9999, OreCoin: 9999, PlatformLeagueCoin: 1200,
};
/** What the cube of the source wares brings at a level. */
const cube = (SourceCubeGrade: number) => ({ SourceCubeGrade, MaxSourceCnt: tables.SourceCubeGrade[SourceCubeGrade]!.MaxSourceCnt });
const atGrade = (Grade: number) => ({ Grade, ExpMax: tables.RoleUpGradeData[Grade]!.Exp });
const last = (table: object) => Math.max(...Object.keys(table).map(Number));

/** A VIP level, and what must have been paid for it. */
const noble = (Vip: number) => ({ Vip, TotalRechargeAmount: tables.VipLvl[Vip]?.Exp ?? 0 });

export const role = slice('role', () => ({ numbers: beginner(), texts: { Name: '', AdventureImage: '1001' } }), {
  rich: () => ({
    numbers: { ...beginner(), ...wealth, ...cube(4), ...atGrade(80), ...noble(10), CapsuleCash: 150 },
    texts: { Name: '富甲一方', AdventureImage: '1002' },
  }),
  /** A guild is waiting for him. */
  guild: () => ({
    numbers: { ...beginner(), ...wealth, ...cube(4), ...atGrade(80), ...noble(10), TheForce: 5000, ClubCash: 2000, LegionCoin: 600 },
    texts: { Name: '陆云舟', AdventureImage: '1002' },
  }),
  /** He holds a pillar, and may buy a few more occupations. */
  ore: () => ({
    numbers: { ...beginner(), ...wealth, ...cube(4), ...atGrade(80), ...noble(3), OreGrade: 4, OreCoin: 300 },
    texts: { Name: '守柱人', AdventureImage: '1003' },
  }),
  gods: () => ({
    numbers: {
      ...beginner(), ...wealth, ...cube(last(tables.SourceCubeGrade)), SourceChipGrade: last(tables.SourceChipGrade),
      ...atGrade(last(tables.RoleUpGradeData)), ...noble(last(tables.VipCampaignData)),
    },
    texts: { Name: '万法归一', AdventureImage: '1002' },
  }),
  /** Two more heroes find a place. */
  star: () => ({
    numbers: { ...beginner(), ...atGrade(60), ...noble(5), Cash: 5_000_000, RealYuanBao: 50_000, HeroExp: 2_000_000, HeroGridCnt: 28 },
    texts: { Name: '摘星人', AdventureImage: '1001' },
  }),
  /** His server is one of several that were merged. */
  merged: () => ({
    numbers: { ...beginner(), ...atGrade(60), Vip: 1, Cash: 5_000_000, RealYuanBao: 50, HeroExp: 2_000_000, UnionCoin: 80 },
    texts: { Name: '同庆人', AdventureImage: '1001' },
  }),
});

/** How much the player has of a money, or how high another number of his is. */
export const numberOf = (player: Player, key: string) => player.state.role.numbers[key] ?? 0;

export function setNumber(player: Player, key: string, value: number): void {
  player.state.role.numbers[key] = value;
  player.push(1, { key, value });
}

export function setText(player: Player, key: string, value: string): void {
  player.state.role.texts[key] = value;
  player.push(4, { key, value });
}

export function gain(player: Player, money: string, amount: number): void {
  setNumber(player, money, numberOf(player, money) + amount);
  for (const { gains } of player.world.rules.times) gains?.(player, money);
}

/** Takes money, or refuses. */
export function pay(player: Player, money: string, amount: number): void {
  const left = numberOf(player, money) - amount;
  if (left < 0) refuse(201);
  setNumber(player, money, left);
  for (const { spends } of player.world.rules.times) spends?.(player, money, amount);
}

export default handlers({
  191: ({ state: { role } }) => ({
    iinfo: Object.entries(role.numbers).map(([key, value]) => ({ key, value })),
    sinfo: Object.entries(role.texts).map(([key, value]) => ({ key, value })),
  }),
});
