/*
 * Turns the tables below game/tables, each a `.ts` file of types beside a `.json` file of rows,
 * into the packed files and one declaration file that types them by name. readTables gathers all
 * tables before it checks the first one, because check gets the whole map and the shared types
 * along with its own table. Any Mistake on the way is thrown, so buildTables returns all its files
 * or none.
 */
import { check } from './check';
import { Mistake } from './Mistake';
import { pack } from './pack';
import { readShapes, type Shapes } from './schema';
import { filesIn, isThere, nameOf, readJson, readOnce } from './sources';
import type { Files } from './write';

const KINDS = 'game/tables/kinds.ts';
/** Types that several tables use. */
const SHARED = 'game/tables/shared.ts';

/**
 * The order matters: a table without a literal `Pack` type goes into the first. Each name gets a
 * file, even when no table has chosen it.
 */
const PACKS = ['config.cfg', 'fight/a_skill_conf.cfg', 'fight/a_buff_conf.cfg'];

export interface Table {
  name: string;
  file: string;
  rows: any;
  shapes: Shapes;
  /** The packed file that it goes into. */
  pack: string;
}

/** Tables that are packed apart say so in their file: `export type Pack = 'fight/a_buff_conf.cfg'`. */
function readTable(file: string): Table {
  const shapes = readOnce(file, readShapes), name = nameOf(file);
  const data = file.replace(/ts$/, 'json');
  if (!shapes[name] && !shapes['Table']) throw new Mistake(`${file}: there is no type ${name}`);
  if (!isThere(data)) throw new Mistake(`${file}: its rows in ${data} are missing`);
  const mark = shapes['Pack'], into = mark?.is === 'literal' ? String(mark.value) : PACKS[0]!;
  if (!PACKS.includes(into)) throw new Mistake(`${file}: there is no packed file ${into}`);
  return { name, file: data, rows: readJson(data), shapes, pack: into };
}

/** All tables, checked, and the pictures, skeletons and sounds that they name. */
export function readTables(): { tables: Table[]; art: string[] } {
  const shared = isThere(SHARED) ? readOnce(SHARED, readShapes) : {};
  const tables = new Map<string, Table>();
  for (const file of filesIn('game/tables', '.ts')) {
    if (file === KINDS || file === SHARED) continue;
    const table = readTable(file), other = tables.get(table.name);
    // The bare name is the key in the packed file and in `Tables`, so two folders cannot both hold
    // a table of one name, not even in different packs.
    if (other) throw new Mistake(`${file}: there is a table ${table.name} already, in ${other.file}`);
    tables.set(table.name, table);
  }
  const art = [...tables.values()].flatMap((table) => [...check(table, tables, shared)]);
  return { tables: [...tables.values()], art };
}

/** Packs all tables, and says what types they have. */
export function buildTables(): Files {
  const { tables } = readTables();
  const files: Files = { 'types/tables.d.ts': typesOf(tables) };
  for (const name of PACKS) {
    const packed = tables.filter((table) => table.pack === name);
    files[`public/${name}`] = pack(Object.fromEntries(packed.map((table) => [table.name, table.rows])));
  }
  return files;
}

function typesOf(tables: Table[]): string {
  const lines = [
    `import type { ById } from '../../game/tables/kinds';`,
    `export type * from '../../game/tables/kinds';`,
    `export type * from '../../game/tables/shared';`,
  ];
  const members: string[] = [];
  for (const { name, file, shapes } of tables) {
    // Two steps up lead from build/types to the root: `game/tables/pve/CampaignData.json` becomes
    // `'../../game/tables/pve/CampaignData'`.
    const from = `'../../${file.replace(/\.json$/, '')}'`;
    if (shapes[name]) lines.push(`import type { ${name} } from ${from};`, `export type { ${name} };`);
    // A `Table` type describes the whole table and wins; otherwise the type named like the file
    // goes through `ById`.
    members.push(`  ${name}: ${shapes['Table'] ? `import(${from}).Table` : `ById<${name}>`};`);
  }
  return [...lines, '', 'export interface Tables {', ...members, '}', ''].join('\n');
}
