import type { Label } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { Span } from '../../framework/util/timeStyles';
import { utilHooks } from '../../framework/util/utilHooks';
import { colours } from '../../ui/kit/look';

/** How long the season still lasts, from now on; `done` asks how the next one begins. */
export function showSeasonLeft(label: Label, seconds: number, done: () => void): void {
  const words = `${Lang.ARENA_SEASON_COUNTDOWN}|C=${colours.paper.good}&T={0}|`;
  showTimeLeft(label, utilHooks.serverTime() + seconds, { words, style: Span.TWO_UNITS, done });
}
