import { type Life, MENUS } from '../Life';

/** The star arena, on its days. */
export default function starArena(life: Life): void {
  let main = life.ask('star arena', 4860);
  while (main?.left > 0) {
    main = life.ask('star arena', 4862, { uid: main.rivals.at(-1).role.uid });
    life.pass(MENUS);
  }
}
