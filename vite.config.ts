import { defineConfig } from 'vite';

/** The windows of one feature are one file of the build. */
function folderOf(id: string) {
  const [, folder] = /\/src\/((?:ui|battle|login)\/[^/]+|(?!gallery)[^/]+)\/.*\.ts$/.exec(id) ?? [];
  return folder?.replace('/', '-') ?? null;
}

export default defineConfig({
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
      input: ['index.html', 'gallery.html'],
      output: {
        keepNames: true,
        codeSplitting: {
          // What a captured file imports comes along with it, unless an earlier group has it.
          groups: [
            { name: 'pixi', test: /\/node_modules\/pixi\.js\//, priority: 40 },
            { name: 'core', test: /\/src\/(engine|framework)\//, priority: 30 },
            // The first screen and, behind it, the login: neither waits for the features of the game.
            { name: 'start', test: /\/src\/login\/start\/Main\.ts$/, priority: 26 },
            { name: 'login', test: /\/src\/login\/(screens|enter)\//, priority: 24 },
            { name: 'game', test: /\/src\/.*(Ctrl|Model|Helper)\.ts$/, priority: 20 },
            // Elsewhere it would come along with the first folder that uses it.
            { name: 'kit', test: /\/src\/ui\/kit\//, priority: 15 },
            { name: folderOf, debugName: 'folder', priority: 10 },
          ],
        },
      },
    },
  },
});
