/*
 * Fills the global config that battle code reads with the sandbox's own tables and built files,
 * once per process. Each table missing from `Conf` gets a getter that looks it up in `tables` on
 * the first read and then gives way to the plain value. Texts and the two skeleton configs are
 * read from disk at once.
 */
import { readFileSync } from 'node:fs';
import type { Tables } from '../../build/types/tables';
import { DBConfig } from '../../src/battle/sim/rows/DBConfig';
import { Conf } from '../../src/framework/config/Conf';
import { fillLang, Lang } from '../../src/framework/config/Lang';
import { buildFile, tables } from '../data';
import { filesIn, nameOf } from '../../tools/data/sources';

const readBuilt = (name: string) => JSON.parse(readFileSync(buildFile(name), 'utf8')) as Record<string, unknown>;
let isReady = false;

/** Lets this process reckon battles. What a client in the same process has read already stays as it is. */
export function ready(): void {
  if (isReady) return;
  isReady = true;
  for (const name of filesIn('game/tables', '.json').map(nameOf)) {
    if (Object.hasOwn(Conf, name)) continue;
    Object.defineProperty(Conf, name, {
      configurable: true,
      enumerable: true,
      get() {
        const value = tables[name as keyof Tables];
        // Overwrites the getter with its value, so later reads skip the lookup; this works only
        // because the getter was defined as configurable.
        Object.defineProperty(Conf, name, { value, configurable: true, enumerable: true });
        return value;
      },
    });
  }
  if (!Lang.OPPONENT) fillLang(readBuilt('config/i18n_cn.json'));
  DBConfig.init(readBuilt('config/dbSke.json'), readBuilt('config/dbSke_ui.json'));
}
