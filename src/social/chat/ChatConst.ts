/** What holds for all chats. Times are in seconds, lengths as `StringUtils.getStringLength` measures. */
export const ChatConst = {
  /** Of a tagged player's name. */
  SIGN_PLAYER_COLOR: 0x0033cc,
  /** So long a head is held to tag its player. */
  TOUCH_HEAD_TIME: 1,
  /** The highest count that is shown as a number. */
  MAX_SHOW_CHAT_NUM: 99,
  MAX_RECORDS_LENGTH: 5000,
  /** Between two records that have their time between them. */
  OEVER_TIME: 300,
  /** A step of the pause after a message. */
  SEND_LIMIT_TIME: 1,
  MAX_MESSAGE_LENGTH: 90,
  /** Records on a page of a chat. */
  REFRESH_CHAT_NUM: 10,
  /** From this VIP grade on a message shows an icon. */
  SHOW_VIP_CION_GRADE: 6,
  /** The kinds of records. */
  CHAT_TYPE: { TIME: 1, SYSTEM: 2, CHAT: 3 },
  /** A face is written as its head and so many characters. */
  EMOJI_CUTOUT: 3,
  EMOJI_HEAD: '/:',
  EMOJI_PHOTO: 'chat_emoji_',
} as const;

/** The chats of the client that the code knows by name. */
export const ChatType = {
  CROSS: 0, WORLD: 1, GUILD: 2, PRIVATE: 3, SYSTEM: 4, PROVINCE: 9, LEGION: 15, WORLD_TEAM: 22, MATCH: 27,
} as const;

/** The channels of the server. */
export const Channel = { WORLD: 1, PRIVATE: 2, GUILD: 3, CROSS: 5, PROVINCE: 10, LEGION: 15, WORLD_TEAM: 22, MATCH: 25 } as const;

/** In these channels privileges show at names. */
export const SpecialPrivilegeChannel: readonly number[] = [
  Channel.WORLD, Channel.PROVINCE, Channel.CROSS, Channel.PRIVATE, Channel.GUILD, Channel.LEGION, Channel.WORLD_TEAM,
];
