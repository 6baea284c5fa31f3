import { expect, test } from 'vitest';
import { frames } from '../core/FrameClock';
import { Sound } from './Sound';
import { soundLength } from './soundLength';

/** A WAV file of that many bytes of sound, 8000 a second. */
function wave(size: number): ArrayBuffer {
  const bytes = Buffer.alloc(44 + size);
  bytes.write('RIFF', 0);
  bytes.write('WAVEfmt ', 8);
  bytes.writeUInt32LE(16, 16);
  bytes.writeUInt32LE(8000, 28);
  bytes.write('data', 36);
  bytes.writeUInt32LE(size, 40);
  return new Uint8Array(bytes).buffer;
}

function mp3(count: number): ArrayBuffer {
  // Frames of 128 kbit at 44,100 samples a second, behind a tag of 20 bytes.
  const frame = Buffer.alloc(417);
  frame.writeUInt32BE(0xfffb9000);
  const tag = Buffer.from([0x49, 0x44, 0x33, 3, 0, 0, 0, 0, 0, 10, ...Array(10).fill(0xff)]);
  return new Uint8Array(Buffer.concat([tag, ...Array<Buffer>(count).fill(frame)])).buffer;
}

test('knows how long a file lasts', () => {
  expect(soundLength(wave(4000))).toBe(0.5);
  expect(soundLength(mp3(100))).toBeCloseTo((100 * 1152) / 44100);
  expect(soundLength(new ArrayBuffer(3))).toBe(0);
  expect(soundLength(new ArrayBuffer(300))).toBe(0);
});

test('ends on time without being heard, also at volume 0', async () => {
  const sound = await Sound.read(wave(4000));
  const play = sound.play(0.1, 2);
  play.volume = 0;
  let ends = 0;
  play.onEnd = () => ends++;
  frames.frame(600);
  expect(play.position).toBeCloseTo(0.2);
  frames.frame(290);
  expect(ends).toBe(0);
  frames.frame(20);
  frames.frame(1000);
  expect(ends).toBe(1);
  expect(play.position).toBe(0.5);
});

test('what repeats for ever never ends; what is stopped or released ends without a notice', () => {
  const sound = new Sound(0.5);
  const ends: string[] = [];
  const start = (name: string, times: number) => {
    const play = sound.play(0, times);
    play.onEnd = () => ends.push(name);
    return play;
  };
  const music = start('music', 0);
  const voice = start('voice', 1);
  frames.frame(400);
  voice.stop();
  frames.frame(60_000);
  expect(music.position).toBeCloseTo(0.4);
  start('tap', 1);
  sound.dispose();
  frames.frame(1000);
  expect(ends).toEqual([]);
});

test('a sound that could not be read ends with the next frame', async () => {
  const play = (await Sound.read(new ArrayBuffer(20))).play();
  let ended = false;
  play.onEnd = () => (ended = true);
  frames.frame(16);
  expect(ended).toBe(true);
});
