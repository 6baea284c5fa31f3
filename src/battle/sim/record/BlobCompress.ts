import { deflate, inflate } from '../../../engine/device/compress';
import type { BattleRecord } from './FightRecord';

/** Battle records as they are sent and stored. */
export const BlobCompress = {
  /** Makes the JSON text of a record small. */
  async Compress(text: string): Promise<Uint8Array> {
    return deflate(text);
  },

  /** The record that the bytes hold; null where they hold none. */
  async Decompress(data: Uint8Array): Promise<BattleRecord | null> {
    try {
      const { readRecord } = await import('./readRecord');
      return readRecord(JSON.parse(new TextDecoder().decode(inflate(data))));
    } catch {
      return null;
    }
  },
};
