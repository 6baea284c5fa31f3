/** A server as the web service lists it. */
export interface ServerRow {
  server_id: number | string;
  name: string;
  zone_id: number | string;
  zone_name: string;
  /** 2: busy, 3: in maintenance. */
  server_status: number | string;
}

export const BUSY = 2;
export const MAINTENANCE = 3;

/** The lamp of a server: 1 busy, 2 free, 3 in maintenance. */
export const lampOf = (status?: number | string) => (Number(status) === BUSY ? 1 : Number(status) === MAINTENANCE ? 3 : 2);

/** A role of the account, with the server where it lives. */
export interface ActorRow extends ServerRow {
  available?: number;
  mergeid?: number | string;
  online?: number;
  level?: number;
  actorname?: string;
}

/** A group of servers. */
export interface ZoneRow {
  zone_id: number | string;
  zone_name: string;
}

/** The first word of the web service. */
export interface ServerListReply {
  lastserver?: { last_server?: ServerRow[]; default_server?: ServerRow };
  server_zone_info?: Record<string, ZoneRow> | ZoneRow[];
  /** Goes back to the web service behind a server's number. */
  params?: string;
  chid?: number | string;
  isBan?: number | string;
  sdkParams?: unknown;
}

export interface Notice {
  title?: string;
  content?: string;
  /** 1: not for new players. */
  ban?: number | string;
}
