const RATES = [44100, 48000, 32000];
const NEW_KBITS = [0, 32, 40, 48, 56, 64, 80, 96, 112, 128, 160, 192, 224, 256, 320];
const OLD_KBITS = [0, 8, 16, 24, 32, 40, 48, 56, 64, 80, 96, 112, 128, 144, 160];

/** How many seconds the bytes of an MP3 or WAV file last; 0 for anything else. */
export function soundLength(bytes: ArrayBuffer): number {
  const view = new DataView(bytes);
  if (view.byteLength < 12) return 0;
  return view.getUint32(0) === 0x52494646 ? waveLength(view) : mp3Length(view);
}

function waveLength(view: DataView): number {
  let bytesASecond = 0;
  for (let at = 12; at + 8 <= view.byteLength; ) {
    const kind = view.getUint32(at);
    const size = view.getUint32(at + 4, true);
    if (kind === 0x666d7420 && at + 20 <= view.byteLength) bytesASecond = view.getUint32(at + 16, true);
    if (kind === 0x64617461) return bytesASecond ? Math.min(size, view.byteLength - at - 8) / bytesASecond : 0;
    at += 8 + size + (size & 1);
  }
  return 0;
}

function mp3Length(view: DataView): number {
  let seconds = 0;
  let at = afterTag(view);
  while (at + 4 <= view.byteLength) {
    const head = view.getUint32(at);
    const version = (head >>> 19) & 3;
    const kbits = (version === 3 ? NEW_KBITS : OLD_KBITS)[(head >>> 12) & 15] ?? 0;
    const rate = (RATES[(head >>> 10) & 3] ?? 0) / (version === 3 ? 1 : version === 2 ? 2 : 4);
    if (head >>> 21 !== 0x7ff || version === 1 || ((head >>> 17) & 3) !== 1 || !kbits || !rate) {
      at++;
      continue;
    }
    const samples = version === 3 ? 1152 : 576;
    seconds += samples / rate;
    at += Math.floor((samples * 125 * kbits) / rate) + ((head >>> 9) & 1);
  }
  return seconds;
}

/** Where the sound begins behind the title, artist and cover that may stand before it. */
function afterTag(view: DataView): number {
  if (view.getUint32(0) >>> 8 !== 0x494433) return 0;
  const size = [6, 7, 8, 9].reduce((sum, i) => sum * 128 + (view.getUint8(i) & 127), 0);
  return 10 + size;
}
