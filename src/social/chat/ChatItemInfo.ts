/** A line in a chat. */
export interface ChatItemInfo {
  /** A time between others, a line of the system, or one of a player: see `ChatConst.CHAT_TYPE`. */
  ChatType: number;
  /** 1 and 3 a line of the system, 4 one with a ground of its own, 2 of a player in a contest. */
  MsgType?: number;
  /** As styled text, or the code of a face; what players wrote is read by `ChatHelper.flowOf`. */
  Message: string;
  /** A time between others has none itself. */
  Time?: number;
  Channel?: number;
  Id?: number;
  Uid?: number;
  Name?: string;
  Photo?: number;
  Frame?: number;
  Grade?: number;
  Sex?: number;
  VipGrade?: number;
  /** 1 shows the VIP grade. */
  vip_state?: number;
  NameTitle?: number;
  NameTitle2?: number;
  priv_title?: number;
  ServerId?: number;
  ServerName?: string;
  /** Where he lives; both count from 1. */
  proNo?: number;
  cityNo?: number;
  guessGrade?: number;
  /** Known to reports. */
  CorpId?: number;
  Account?: string;
  ArmyPhoto?: number;
  ArmyIcon?: number;
  /** 0 member, 1 elite, 2 vice head, 3 head. */
  ArmyPost?: number;
  PlatformDan?: number;
  PlatformRank?: number;
  bubble?: number;
  /** The ready phrase that it is. */
  FastSendId?: number;
  IsTranslate?: boolean;
  /** Of a team of all servers. */
  isLeader?: boolean;
  mType?: number;
  /** In the contest of the own server nobody needs the server's name. */
  isPaiwei?: boolean;
}
