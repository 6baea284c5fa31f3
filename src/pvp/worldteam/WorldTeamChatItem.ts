import { ChatItem } from '../../social/chat/ChatItem';

/** What somebody of the team says. */
export class WorldTeamChatItem extends ChatItem {}
