// Starts a tool of this folder on a machine that has only Node and npm: `node tools/run.mjs NAME ARGUMENTS…`
import { spawnSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';

const [, , name, ...args] = process.argv;

function packages(file) {
  return existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')).packages : {};
}

function isInstalled() {
  const there = packages('node_modules/.package-lock.json');
  return Object.entries(packages('package-lock.json')).every(
    ([path, wanted]) => path === '' || (there[path] ? there[path].version === wanted.version : wanted.optional),
  );
}

process.chdir(fileURLToPath(new URL('..', import.meta.url)));
if (!isInstalled()) {
  const how = [...(existsSync('node_modules') ? ['install', '--no-save'] : ['ci']), '--no-fund', '--loglevel=error'];
  console.log(`npm ${how.join(' ')}`);
  const { status } = spawnSync('npm', how, { stdio: 'inherit', shell: process.platform === 'win32' });
  if (status !== 0) {
    console.error('The packages could not be installed: see the lines above.');
    process.exit(1);
  }
}

const { register } = await import('tsx/esm/api');
register();
const { main, HELP } = await import(`./${name}.ts`);
const isWrongWord = ({ name, code }) => name === 'WrongWord' || /^ERR_PARSE_ARGS/.test(code);
try {
  if (args.includes('--help') || args.includes('-h')) console.log(HELP);
  else process.exitCode = await main(args);
} catch (error) {
  // A mistake in a source file is said in one line, and so is a wrong word; anything else is a fault of the tool.
  if (isWrongWord(Object(error))) console.error(`${error.message.split('. ')[0]}\n\n${HELP}`);
  else console.error(error?.name === 'Mistake' ? error.message : error);
  // What it had started would keep it alive.
  process.exit(1);
}
