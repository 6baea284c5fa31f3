import { type FSWatcher, readdirSync, statSync, watch } from 'node:fs';
import { join, relative } from 'node:path';

/**
 * Tells the files that change below a folder. Each folder is watched for itself: that also hears of a file that an
 * editor puts in the place of the old one. The answer ends it.
 */
export function watchFolder(root: string, heard: (file: string) => void): () => void {
  const watchers = new Map<string, FSWatcher>();
  const look = (folder: string) => {
    watchers.get(folder)?.close();
    const watcher = watch(folder, (_, name) => {
      const path = join(folder, String(name));
      if (statSync(path, { throwIfNoEntry: false })?.isDirectory()) look(path);
      heard(relative(root, path));
    });
    // It is gone; another one of its name is a new one.
    watcher.on('error', () => watcher.close());
    watchers.set(folder, watcher);
    for (const entry of readdirSync(folder, { withFileTypes: true })) {
      if (entry.isDirectory()) look(join(folder, entry.name));
    }
  };
  look(root);
  return () => {
    for (const watcher of watchers.values()) watcher.close();
  };
}
