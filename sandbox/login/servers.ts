const BUSY = 2;
export const MAINTENANCE = 3;

const server = (server_id: number, name: string, zone_id = 1, server_status = 1) =>
  ({ server_id, name, zone_id, zone_name: zone_id === 1 ? '群岛' : '远海', server_status });

/** That of all who play here. */
export const OWN_SERVER = 1;

/** All of them lead into the same world. */
export const SERVERS = [
  server(OWN_SERVER, '云海'),
  server(2, '星河', 1, BUSY),
  server(3, '长风', 1, MAINTENANCE),
  server(101, '听潮', 2),
  server(102, '落霞', 2, BUSY),
];

export const ZONES = [1, 2].map((zone_id) => {
  const { zone_name } = SERVERS.find((one) => one.zone_id === zone_id)!;
  return { zone_id, zone_name };
});

/** The server of that number; the first one where there is none. */
export const serverOf = (id: number | string) => SERVERS.find(({ server_id }) => server_id === Number(id)) ?? SERVERS[0]!;
