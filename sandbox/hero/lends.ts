import type { sent } from '../../build/types/messages';
import type { Player } from '../Player';

type Hero = sent.hero.HeroInfo;

export class Lender {
  constructor(readonly to: (player: Player, type?: number) => readonly Hero[]) {}
}

/** Declares whom a feature lets fight for the player without being his; where a fight type is given, only who may there. */
export const lends = (to: Lender['to']) => new Lender(to);

/** Who may fight for the player in battles of that type without being his; in any, where none is given. */
export const lentTo = (player: Player, type?: number): readonly Hero[] => player.world.rules.lenders.flatMap(({ to }) => to(player, type));
