import { ChampionChatItemView } from './ChampionChatItemView';

/** The same where nobody guesses: without the level. */
export class ChatItemNoGuess extends ChampionChatItemView {
  protected override readonly hasLevel = false;
}
