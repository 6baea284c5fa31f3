import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { ROOT } from '../data';
import { isCalled, launchData, VERSION } from '../login/web';
import { pages } from '../rules';

/** What the client knows before it asks anybody. A "<" could end the script that this stands in. */
const written = (data: unknown) => JSON.stringify(data).replaceAll('<', '\\u003c');

const common = { loginAPI: './', res: '', lang: '' };

/** Hosts that log their players in by themselves. */
const kits: Readonly<Record<string, object>> = { kit: { isH5SDK: 1 }, miniGame: { isMiniGame: 1 } };

/** Such a host also brings the font: what the first screens show at once, the rest when the player has come in. */
const FONT = `
function bringFont(part) {
  for (const weight of ['400', '700']) {
    document.fonts.add(new FontFace('Game Sans', 'url("font/' + part + '-' + weight + '.woff2")', { weight }));
  }
  void document.fonts.load('1em "Game Sans"');
  void document.fonts.load('bold 1em "Game Sans"');
}
bringFont('first');
var enterGame = () => bringFont('game');`;

/** A mini-game host asks its player before it sends him messages, and lets him in again; this one takes a yes for granted. */
const miniGame = (account: string) => `
var platform = ${written({ openId: 'mini', loginParams: `&account=${encodeURIComponent(account)}` })};
platform.subscribeMessage = (no, agreed) => agreed();
platform.onReLoginGame = () => location.reload();`;

/** The native shell, as a script that takes its place on a page. */
function shell(account: string, guide: object) {
  const baseVersion = isCalled(account, 'old') ? VERSION - 1 : VERSION;
  const versions = { baseVersion, versions: {}, locales: [], bundleBuild: 1, bundleVersion: '1.0.0' };
  const device = { machine: 'Simulator', screenSize: [720, 1280], langCode: '', regionNo: 0, safeArea: [0, 0, 0, 0] };
  return `${readFileSync(join(ROOT, 'sandbox/host/shell.js'), 'utf8')}
startShell(${written({ account, version: VERSION, start: [{ ...common, ...guide }, versions, device] })});`;
}

export default pages({
  /** What stands on the page before the client: its launch data, or with `?host=shell` a native shell that has them. */
  'launch.js': ({ account = 'dev', host: kind = '', skipGuide, open, games }, world, host) => {
    // Who only looks at a window need not create a role first.
    if (open) world.player(account).state.role.texts.Name ||= account;
    const guide = { ...(skipGuide && { skipGuide: 1 }), ...(games && { casualGameList: games.split(',').map(Number) }) };
    if (kind === 'shell') return shell(account, guide);
    const vars = written({ ...launchData(world, account, host), ...common, ...guide, ...kits[kind] });
    return `var AppVars = ${vars};${kits[kind] ? FONT : ''}${kind === 'miniGame' ? miniGame(account) : ''}`;
  },
});
