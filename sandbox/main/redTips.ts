import type { Player } from '../Player';
import { handlers } from '../rules';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    /** The red points that are on. */
    redTips: number[];
  }
}

export const redTips = slice('redTips', () => []);

export function tellRedTips(player: Player): void {
  player.push(1783, { infos: player.state.redTips.map((redtips_no) => ({ redtips_no, isshow: 1 })) });
}

export function setRedTip(player: Player, no: number, isOn: boolean): void {
  const others = player.state.redTips.filter((other) => other !== no);
  player.state.redTips = isOn ? [...others, no] : others;
  player.push(16, { redtips_no: no, isshow: isOn ? 1 : 0 });
}

/** The same, told only where it changes. */
export function showRedTip(player: Player, no: number, isOn: boolean): void {
  if (player.state.redTips.includes(no) !== isOn) setRedTip(player, no, isOn);
}

/** The same for several, by their numbers. */
export function showRedTips(player: Player, on: Readonly<Record<number, boolean>>): void {
  for (const [no, isOn] of Object.entries(on)) showRedTip(player, Number(no), isOn);
}

export default handlers({
  /** The player has seen it. */
  3150: (player, { redtips_no }) => setRedTip(player, redtips_no, false),
});
