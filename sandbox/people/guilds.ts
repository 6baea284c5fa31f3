import { SERVERS } from '../login/servers';

export const serverName = (id: number): string => SERVERS.find(({ server_id }) => server_id === id)?.name ?? `s${id}`;

/** A guild of players whom nobody plays. */
export interface MadeUpGuild {
  id: number;
  name: string;
  grade: number;
  /** The emblem: a picture on a frame. */
  photo: number;
  frame: number;
  serverId: number;
}

const names = ['云海阁', '听潮会', '落星谷', '长风盟', '醉月楼', '青鸟社', '踏浪行', '山海集', '渡舟人', '九霄殿'];

export const GUILDS: readonly MadeUpGuild[] = names.map((name, i) => ({
  id: 900 + i, name, grade: 10 - i, photo: 1 + (i % 8), frame: 1 + (i % 5), serverId: i % 4 === 3 ? 2 : 1,
}));

/** By a chance from 0 to 1: the first guilds are the largest. */
export const guildOf = (chance: number): MadeUpGuild => GUILDS[Math.floor(chance * chance * GUILDS.length)]!;
