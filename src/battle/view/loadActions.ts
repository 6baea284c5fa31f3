import { assets } from '../../engine';
import { DBConfig } from '../sim/rows/DBConfig';

const FILES = ['config/dbSke.json', 'config/dbSke_ui.json'];
let isRead = false;

/** Brings the times of all actions, before the first battle. */
export async function loadActions(): Promise<void> {
  if (isRead) return;
  const [battle, ui] = await Promise.all(FILES.map((file) => assets.fetch(file, 'json')));
  DBConfig.init(battle, ui);
  isRead = true;
  for (const file of FILES) assets.release(file);
}
