import type { Life } from '../Life';

/** The adventure arena: whoever stands nearest. Its places are paid by mail. */
export default function adventureArena(life: Life): void {
  for (let main = life.ask('adventure arena', 4841); main?.left_battlecnt > 0; main = life.ask('adventure arena', 4841)) {
    const { uid: t_uid = 0 } = main.places.at(-1);
    if (!life.ask('adventure arena', 4842, { t_uid })) return;
  }
}
