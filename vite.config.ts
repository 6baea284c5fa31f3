import { defineConfig, type Plugin, type Rolldown } from 'vite';
import { roomOf } from './src/framework/view/rooms.ts';

type Modules = Rolldown.ChunkingContext;

/** What behind the login screen all features begin with: the files that `featureFiles.ts` lists. */
const comesWithLogin = (id: string, modules: Modules) =>
  modules.getModuleInfo(id)?.dynamicImporters.some((by) => by.endsWith('/event/featureFiles.ts')) ? 'game' : null;

/** The widgets of the login screen, which loads them by itself: it waits for no others. */
const comesWithTitle = (id: string, modules: Modules) =>
  modules.getModuleInfo(id)?.dynamicImporters.some((by) => by.endsWith('/scene/LoginScene.ts')) ? 'kit' : null;

/** What one room takes from another must not bring that room's windows along. */
function isLent(id: string, modules: Modules) {
  const room = roomOf(id);
  const isWanted = modules.getModuleInfo(id)?.importers.some((by) => roomOf(by) !== room);
  return room && isWanted ? `${room.split('/')[0]}-lent` : null;
}

/** The engine only draws with PixiJS: it does without what that library adds by itself for touches, pages and files. */
const onlyDrawing: Plugin = {
  name: 'only-drawing',
  load: { filter: { id: /\/pixi\.js\/lib\/(accessibility|dom|events|filters|spritesheet)\/init\.mjs$/ }, handler: () => '' },
};

export default defineConfig({
  plugins: [onlyDrawing],
  base: './',
  publicDir: 'build/public',
  server: { watch: { ignored: ['**/build/!(public)/**'] } },
  optimizeDeps: { entries: ['index.html', 'gallery.html'] },
  build: {
    target: 'es2022',
    // What a page begins with is asked for at once; what it loads later it asks for itself.
    modulePreload: { polyfill: false, resolveDependencies: (_file, files, { hostType }) => (hostType === 'html' ? files : []) },
    chunkSizeWarningLimit: 2000,
    rolldownOptions: {
      // A window may be known to its folder as a class, and to all others by its name.
      checks: { ineffectiveDynamicImport: false },
      output: {
        keepNames: true,
        codeSplitting: {
          // What a captured file imports comes along with it, unless an earlier group has it.
          groups: [
            { name: 'pixi', test: /\/node_modules\/pixi\.js\//, priority: 40 },
            { name: 'engine', test: /\/src\/engine\//, priority: 31 },
            // Where all other code lies: the first screen does without that list.
            { name: 'files', test: /\/src\/framework\/.*Files\.ts$/, priority: 29 },
            // The first screen and, behind it, the login: neither waits for the features of the game.
            { name: 'start', test: /\/src\/login\/start\/Main\.ts$/, priority: 26 },
            { name: 'login', test: /\/src\/login\/(screens|enter)\//, priority: 24 },
            { name: comesWithLogin, debugName: 'game', priority: 20 },
            { name: comesWithTitle, debugName: 'kit', priority: 22 },
            // The widgets that all windows bring.
            { name: 'ui', test: /\/src\/(ui|framework)\//, priority: 12 },
            // The main screen comes first: what others take from it must not make it wait for them.
            { name: 'city', test: /\/src\/(main\/(city|bottom|top)|\w+\/icons)\//, priority: 11.5 },
            { name: isLent, debugName: 'lent', priority: 11 },
            { name: (id) => roomOf(id).replaceAll('/', '-') || null, debugName: 'rooms', priority: 10 },
          ],
        },
      },
    },
  },
});
