/*
 * Drives the sound manager through the real engine, with a fake reader that answers every address
 * with the same short sound or a 404. `read` collects the files that were asked for, `playing`
 * what sounds at the moment, and `remarks` how often the login was told that a remark ended. Loads
 * finish only when a test awaits `pass`, so a sound that is not in yet can be heard after that at
 * the earliest. One that is already loaded begins within the call.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { assets, frames, Group, HttpError, host, resetEngine, type Sound, stage, storage, trouble } from '../../engine';
import { Conf } from '../config/Conf';
import { dropAll } from '../event/Singleton';
import { layers } from '../view/layers';
import { viewHooks } from '../view/viewHooks';
import { soundHooks } from './soundHooks';
import { SoundMgr } from './SoundMgr';
import { startSounds } from './startSounds';

/** A WAV file of half a second. */
function wave(): Uint8Array {
  // A header of 44 bytes and 4000 bytes of data. At the 8000 bytes a second written at offset 28,
  // that lasts 500 ms.
  const bytes = Buffer.alloc(44 + 4000);
  bytes.write('RIFF', 0);
  bytes.write('WAVEfmt ', 8);
  bytes.writeUInt32LE(16, 16);
  bytes.writeUInt32LE(8000, 28);
  bytes.write('data', 36);
  bytes.writeUInt32LE(4000, 40);
  return new Uint8Array(bytes);
}

let read: string[];
/** What plays now: its file, and where it has come to in milliseconds. */
let playing: Map<string, () => number>;
let remarks: number;

beforeEach(() => {
  resetEngine();
  dropAll();
  read = [];
  playing = new Map();
  remarks = 0;
  soundHooks.remarkEnded = () => remarks++;
  // Number 2 in the table below, so the campaign plays `bg_city`.
  soundHooks.chapterMusic = () => 2;
  assets.read = async (address) => {
    read.push(address.replace('sound/', ''));
    if (address.includes('gone')) throw new HttpError(address, 404, 'status 404');
    return wave();
  };
  assets.onKeep = (asset, value) => listen(asset.url, value as Sound);
  // The place in the list is the number of the sound: 3 and 4 are the battle and boss music that
  // `SoundMgr` asks for, and 7 is a file that cannot be loaded.
  const rows = ['', 'bg_login', 'bg_city', 'bg_battle', 'bg_boss', 'effect_tap', 'start_1', 'start_gone', 'hv_1001'];
  Object.assign(Conf, { MusicCnfs: Object.fromEntries(rows.map((Res, id) => [id, { Res }])) });
});

afterEach(() => {
  // A battle left on the layer would choose the music in the next case.
  layers.LAYER_FIGHT.clear();
});

function listen(url: string, sound: Sound) {
  const play = sound.play.bind(sound);
  // Replaces `play` on each sound as it comes in, so every start is seen whichever channel asks
  // for it. The entry goes when the engine calls `$gone`, whose own work still has to be done.
  sound.play = (...args) => {
    const one = play(...args);
    const name = url.replace(/^sound\/|\.mp3$/g, '');
    playing.set(name, () => Math.round(one.position * 1000));
    const { $gone } = one;
    one.$gone = () => {
      playing.delete(name);
      $gone();
    };
    return one;
  };
}

const now = () => [...playing.keys()].join();
const pass = async (ms = 20) => {
  // The frames run first and pending loads settle afterwards, so a sound loaded by this call still
  // stands at its beginning when it returns.
  for (let t = 0; t < ms; t += 20) frames.frame(20);
  await new Promise(setImmediate);
};
/** The program was started anew on the same device. */
const restart = () => {
  dropAll();
  return SoundMgr.ins();
};

test('music goes on where it is asked for again; off it is chosen, and on it plays', async () => {
  const sounds = SoundMgr.ins();
  sounds.playSoundById(2);
  await pass();
  await pass(200);
  sounds.playSoundById(2);
  // Still at 200 ms, so the second request did not begin the piece anew.
  expect(playing.get('bg_city')!()).toBe(200);
  sounds.setBgOn(false);
  sounds.playSoundById(3);
  await pass();
  // While music is off, number 3 is only remembered: its file is not even read.
  expect([now(), read]).toEqual(['', ['bg_city.mp3']]);
  sounds.setBgOn(true);
  await pass();
  expect(now()).toBe('bg_battle');
  sounds.stopSoundById(3);
  sounds.playSoundById(3);
  // No `pass` is needed here, because the file is still in memory.
  expect(now()).toBe('bg_battle');
});

test('the background is silent, and the same music comes back', async () => {
  startSounds();
  viewHooks.playTopWinSound(1);
  await pass(100);
  expect(now()).toBe('bg_login');
  host.raise('pause');
  // A second pause must not overwrite what was noted at the first, or the resume would bring back
  // a silent state.
  host.raise('pause');
  SoundMgr.ins().playSoundById(5);
  await pass();
  expect(now()).toBe('');
  host.raise('resume');
  expect([now(), SoundMgr.ins().EffectOn]).toEqual(['bg_login', true]);
});

test('volumes outlive the program, 0 too; silent channels load nothing', async () => {
  SoundMgr.ins().cacheSettingVolumes({ volume: 0, etVolume: 0, ftVolume: 66.66 });
  const sounds = restart();
  // 66.66 percent becomes 666.6, is rounded to 667 and divided by 1000. A stored 0 counts as a
  // choice and does not fall back to the default.
  expect([sounds.getBgVolume(), sounds.getEffectVolume(), sounds.getHeroVolume()]).toEqual([0, 0, 0.667]);
  sounds.playBgSoundById(2);
  sounds.playSoundById(5);
  await pass();
  expect(read).toEqual([]);
  storage.remove('cacheSettingVolumes_volume');
  // Without a stored value, the initial 0.5 of the channel is read as 50 percent and turned back
  // into 0.5.
  expect(restart().getBgVolume()).toBe(0.5);
});

test('the login hears the end of an opening remark, however silent, and when there is no such file', async () => {
  vi.spyOn(trouble, 'report').mockImplementation(() => {});
  const sounds = SoundMgr.ins();
  sounds.setEffectOn(false);
  sounds.setStartEffectV(0);
  sounds.playSoundById(6);
  sounds.playSoundById(5);
  await pass();
  // Only the remark sounds: `playEffect` lets its channel through while effects are off, and that
  // channel also plays at volume 0. The tap is dropped.
  expect([now(), remarks]).toEqual(['OpeningRemarks/start_1', 0]);
  await pass(600);
  expect(remarks).toBe(1);
  sounds.playSoundById(7);
  await pass();
  // The missing file counts as a remark that has ended; otherwise the login would wait for ever.
  expect(remarks).toBe(2);
});

test('an effect ends with its owner, and one that was stopped while it loaded never begins', async () => {
  const sounds = SoundMgr.ins();
  const owner = stage.add(new Group());
  sounds.playCViewSound('win', 1001, 2, owner);
  await pass();
  expect(now()).toBe('s_cn/fight/win/hv_win_1001_s2');
  owner.removeSelf();
  expect(now()).toBe('');
  sounds.playCViewSound(0, 1001, 0, owner);
  sounds.playSoundById(5);
  sounds.stopBattleEffects();
  await pass();
  // All three files were read, but stopping emptied the waiting lists, so the last two came in
  // without being played.
  expect([now(), read.length]).toEqual(['', 3]);
});

test('idle sounds are released, but neither the music nor one that another channel needs', async () => {
  const sounds = SoundMgr.ins();
  sounds.playSoundById(2);
  sounds.playSoundById(8);
  sounds.playSoundById(5);
  await pass(1000);
  await pass(120000);
  // The hero channel needs a file that the effect channel loaded. Both share the time of last use,
  // so this call renews it.
  sounds.playCViewSound('hv', 1001);
  await pass(121000);
  const isIn = ['bg_city', 'effect_tap', 's_cn/hv/hv_1001'].map((name) => !!assets.peek(`sound/${name}.mp3`));
  // The tap was needed last after about one second, so the sweep at four minutes finds it some 239
  // seconds old, over the limit of 180. The voice is only about 119 seconds old by then, and the
  // music channel renews its own piece at each sweep.
  expect(isIn).toEqual([true, false, true]);
});

// Number 101 is the idle battle and a cut-out one is not on view, so both leave the choice to the
// campaign. Type 6 is a boss fight, and type 1 gets the common battle music.
test.each([
  [undefined, 'bg_city'],
  [{ type: 101 }, 'bg_city'],
  [{ type: 6 }, 'bg_boss'],
  [{ type: 1 }, 'bg_battle'],
  [{ type: 1, isCutOut: true }, 'bg_city'],
])('without a window of its own, the music over the battle %j is %s', async (battle, music) => {
  if (battle) layers.LAYER_FIGHT.add(Object.assign(new Group(), battle, { getFightType: () => battle.type }));
  SoundMgr.ins().playTopWinSound();
  // Three frames for the delay of `playTopWinSound`, then another turn for the file to come in.
  await pass(60);
  await pass();
  expect(now()).toBe(music);
});

test('a hero never says the same twice in a row', async () => {
  Object.assign(Conf, { MusicHeroCViewCnfs_CN: { 1001: { hv: 1, lose: 1, win: 1, win_tans: '胜了' } } });
  const kinds = SoundMgr.getCViewSoundTitles;
  // The order is that of `CViewSounds`, not of the row, and a hero without a row has no voices.
  expect([kinds(1001), kinds(5)]).toEqual([['hv', 'win', 'lose'], []]);
  expect([kinds(1001, true), kinds(1001, false, true)]).toEqual([['win'], ['hv', 'win']]);
  const said: string[] = [];
  for (let i = 0; i < 20; i++) {
    SoundMgr.ins().playHeroRandomSound(1001);
    await pass();
    said.push(now());
  }
  // Fails on a silent round as well as on a repeated one. The first line is compared with
  // `undefined`, which never matches.
  expect(said.some((line, i) => !line || line === said[i - 1])).toBe(false);
});
