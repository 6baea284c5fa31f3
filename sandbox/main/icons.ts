import type { Player } from '../Player';
import { handlers } from '../rules';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    /** Until when icons of the main screen count down, in seconds. */
    iconEnds: Record<number, number>;
  }
}

export const iconEnds = slice('iconEnds', () => ({}));

/** No seconds take the countdown away. */
export function countDown(player: Player, icon: number, seconds: number): void {
  player.state.iconEnds[icon] = player.world.now + seconds;
  player.push(1288, { icon_id: icon, left_time: seconds });
}

export default handlers({
  enters(player) {
    const { state: { iconEnds }, world } = player;
    for (const [icon, end] of Object.entries(iconEnds)) {
      if (end > world.now) player.push(1288, { icon_id: Number(icon), left_time: end - world.now });
    }
  },
});
