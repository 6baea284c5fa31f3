/** A guild of players whom nobody plays. */
export interface MadeUpGuild {
  id: number;
  name: string;
  grade: number;
}

const names = ['云海阁', '听潮会', '落星谷', '长风盟', '醉月楼', '青鸟社', '踏浪行', '山海集', '渡舟人', '九霄殿'];

export const GUILDS: readonly MadeUpGuild[] = names.map((name, i) => ({ id: 900 + i, name, grade: 10 - i }));

/** By a chance from 0 to 1: the first guilds are the largest. */
export const guildOf = (chance: number): MadeUpGuild => GUILDS[Math.floor(chance * chance * GUILDS.length)]!;
