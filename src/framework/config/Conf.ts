import type { Tables } from '../../../build/types/tables';
import { CfgDecoder1 } from './CfgDecoder1';

/** The game's tables by name: `Conf.HeroData[1001]?.Name`. A table is unpacked when it is first read. */
export const Conf = {} as Readonly<Tables>;

/** Puts the tables of a packed file into `Conf`. */
export async function fillConf(archive: Uint8Array): Promise<void> {
  const decoder = new CfgDecoder1();
  await decoder.unzip(archive, (index) => {
    for (const name of Object.keys(index)) {
      Object.defineProperty(Conf, name, {
        configurable: true,
        enumerable: true,
        get() {
          const value = decoder.getConf(name);
          Object.defineProperty(Conf, name, { value });
          return value;
        },
      });
    }
  });
}
