import { fileURLToPath, pathToFileURL } from 'node:url';
import { buildAnimations } from './animations';
import { buildFiles } from './files';
import { buildMessages } from './messages';
import { Mistake } from './Mistake';
import { Past } from './Past';
import { buildTables } from './tables';
import { buildErrors, buildLogs, buildTexts } from './texts';
import { buildWindows } from './windows';
import { watchFolder } from './watchFolder';
import { type Files, write } from './write';

/** What builds each folder of `game/`, and the types of the windows in `src/`. */
const builders: Record<string, () => Files> = {
  messages: buildMessages,
  tables: buildTables,
  texts: buildTexts,
  errors: buildErrors,
  logs: buildLogs,
  anim: buildAnimations,
  files: buildFiles,
  windows: buildWindows,
};

/** Builds into `build/` what does not stand there already. A mistake in a source is an error of one line. */
export async function buildData(): Promise<void> {
  const past = new Past();
  for (const [folder, build] of Object.entries(builders)) past.renew(folder, build);
  past.save();
}

/** Builds again what a change touches, and names the files that became different. The answer ends it. */
export function watchData(onChange: (changed: string[]) => void): () => void {
  const touched = new Set<string>();
  let timer: NodeJS.Timeout | undefined;
  const ends = ['game', 'src'].map((root) =>
    watchFolder(root, (file) => {
      touched.add(root === 'src' ? 'windows' : file.split(/[\\/]/)[0]!);
      clearTimeout(timer);
      timer = setTimeout(build, 30);
    }),
  );
  function build() {
    const changed: string[] = [];
    for (const folder of touched) {
      try {
        if (builders[folder]) changed.push(...write(builders[folder]()));
      } catch (error) {
        console.error(error instanceof Mistake ? error.message : error);
      }
    }
    touched.clear();
    if (changed.length) onChange(changed);
  }
  return () => {
    clearTimeout(timer);
    for (const end of ends) end();
  };
}

if (process.argv[1] && import.meta.url === pathToFileURL(process.argv[1]).href) {
  process.chdir(fileURLToPath(new URL('../..', import.meta.url)));
  buildData().catch((error) => {
    console.error(error instanceof Mistake ? error.message : error);
    process.exitCode = 1;
  });
}
