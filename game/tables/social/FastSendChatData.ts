/** Ready phrases for the world chat. */
export interface FastSendChatData {
  Msg: string;
}
