import type { ItemData } from '../../build/types/tables';
import { tables } from '../data';
import type { Player } from '../Player';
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
/** What a skin is worth that the player has already. */
const WORTH = 50;

export const unlocked = slice('unlocked', () => []);

const bubbleOf = (no: number) => Object.entries(tables.BubbleData).find(([, { ActivationItem }]) => ActivationItem === no);

const titleOf = (no: number) => Object.entries(tables.NameTitleListCnf).find(([, { ActivationItem }]) => ActivationItem === no);

/** Does it unlock something in place of giving something? */
export const isUnlocked = (no: number, { SubKind, CanUse, RelaKey }: ItemData): boolean =>
  CanUse === 1 && (SubKind === ADORNMENT || SubKind === SKIN || !!RelaKey?.EmoticonUnlock || !!bubbleOf(no) || !!titleOf(no));

/** Writes down what the player has now. Whoever has it already gets diamonds for a skin, and keeps everything else. */
export function unlock(player: Player, no: number, count: number): Reward[] {
  const { unlocked, looks } = player.state;
  const [bubble, needs] = bubbleOf(no) ?? [];
  const [title] = titleOf(no) ?? [];
  const isSkin = tables.ItemData[no]!.SubKind === SKIN;
  const isOwned = bubble ? looks.bubbles.includes(Number(bubble)) : unlocked.includes(no);
  if (count !== (needs?.ActivationItemNum ?? 1) && !isSkin) refuse(213);
  if (isOwned && !isSkin) refuse(213);
  if (bubble) looks.bubbles.push(Number(bubble));
  if (title) looks.titles.push(Number(title));
  if (!isOwned) unlocked.push(no);
  const spare = isOwned ? count : count - 1;
  return isSkin && spare ? handOver(player, [{ tagtype: 'realyuanbao', count: spare * WORTH }]) : [];
}
