import type { ItemData } from '../../build/types/tables';
import { tables } from '../data';
import { lendSkin } from '../hero/fashion';
import { lifting } from '../hero/heroes';
import type { Player } from '../Player';
import { isVoice, learnVoice } from '../pvp/peak/set';
import { refuse } from '../Refusal';
import { slice } from '../slice';
import { handOver, type Reward } from './rewards';

declare module '../slice' {
  interface State {
    /** Items that have unlocked something for good. */
    unlocked: number[];
  }
}

const ADORNMENT = 112;
const SKIN = 120;

export const unlocked = slice('unlocked', () => []);

const bubbleOf = (no: number) => Object.entries(tables.BubbleData).find(([, { ActivationItem }]) => ActivationItem === no);

const titleOf = (no: number) => Object.entries(tables.NameTitleListCnf).find(([, { ActivationItem }]) => ActivationItem === no);

/** Does it unlock something in place of giving something? */
export const isUnlocked = (no: number, { SubKind, CanUse, RelaKey }: ItemData): boolean =>
  CanUse === 1 &&
  (SubKind === ADORNMENT || SubKind === SKIN || !!RelaKey?.EmoticonUnlock || !!bubbleOf(no) || !!titleOf(no) || isVoice(no));

/** Writes down what the player has now, once; a skin is only lent. Answers what he gets for one that is his already. */
export function unlock(player: Player, no: number, count: number): Reward[] {
  if (tables.ItemData[no]!.SubKind === SKIN) return handOver(player, lendSkin(player, no, count));
  if (isVoice(no)) {
    learnVoice(player, no, count);
    return [];
  }
  const { unlocked, looks } = player.state;
  const [bubble, needs] = bubbleOf(no) ?? [];
  const [title] = titleOf(no) ?? [];
  const isOwned = bubble ? looks.bubbles.includes(Number(bubble)) : unlocked.includes(no);
  if (isOwned || count !== (needs?.ActivationItemNum ?? 1)) refuse(213);
  if (bubble) looks.bubbles.push(Number(bubble));
  if (title) lifting(player, () => looks.titles.push(Number(title)));
  unlocked.push(no);
  return [];
}
