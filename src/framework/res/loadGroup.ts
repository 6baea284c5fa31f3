import { assets } from '../../engine';
import { ResCleaner } from './ResCleaner';

/** Loads a group of resources. None of its pictures is cleaned away before all are there. */
export async function loadGroup(name: string, priority?: number): Promise<void> {
  const { filterPaths } = ResCleaner.ins();
  const urls = assets.group(name).map(({ url }) => url);
  filterPaths.push(...urls);
  try {
    await assets.loadGroup(name, priority);
  } finally {
    for (const url of urls) filterPaths.splice(filterPaths.indexOf(url), 1);
  }
}
