/*
 * Reads game tables from JSON files on demand and keeps them, so later changes on disk go unseen.
 * Callers share the kept object and must not alter it.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

type Row = Record<string, any>;

const folder = fileURLToPath(new URL('../../game/tables', import.meta.url));
const tables = new Map<string, Record<string, Row>>();
let files: Map<string, string> | null = null;

/** The rows of a table by key, none while there is no such table. */
export function rowsOf(table: string): Record<string, Row> {
  let rows = tables.get(table);
  if (!rows) {
    rows = {};
    files ??= listFiles();
    const file = files.get(table);
    if (file) rows = JSON.parse(readFileSync(file, 'utf8')) as Record<string, Row>;
    tables.set(table, rows);
  }
  return rows;
}

function listFiles() {
  try {
    const found = readdirSync(folder, { recursive: true, encoding: 'utf8' }).filter((file) => file.endsWith('.json'));
    // Tables are known by file name without folder; of two alike, the later one found wins.
    return new Map(found.map((file) => [file.replace(/^.*[\\/]|\.json$/g, ''), join(folder, file)]));
  } catch {
    return new Map<string, string>();
  }
}
