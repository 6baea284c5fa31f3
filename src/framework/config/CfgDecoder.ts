import { frames, time } from '../../engine';
import { ValueStream } from './ValueStream';

/** How long a frame may be used, in milliseconds. */
const BUDGET = 100;

/** Unpacks a whole file of tables, a slice at a time, so that frames keep coming. */
export class CfgDecoder {
  /** Reads an archive; a later frame hands its tables to `done`. A damaged file is an error, and `done` stays uncalled. */
  async decode(archive: Uint8Array, done: (tables: Record<string, unknown>) => void, sliceSize = 524288): Promise<void> {
    const { values } = ValueStream.unpack(archive);
    const step = () => {
      const began = time.exact();
      let isPaused = false;
      try {
        while (!isPaused && !values.read(values.position + sliceSize)) isPaused = time.exact() - began > BUDGET;
      } finally {
        if (!isPaused) frames.drop(step);
      }
      if (!isPaused) done(values.root);
    };
    frames.every(step);
  }
}
