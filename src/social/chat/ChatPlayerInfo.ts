import type { ChatItemInfo } from './ChatItemInfo';

/** Who he is, without what was said. */
export type Partner = Omit<ChatPlayerInfo, 'ChatRecords' | 'ChatNum' | 'LeaveTime'>;

/** Somebody with whom the player talks alone. Without a number it is the empty row below all others. */
export class ChatPlayerInfo {
  /** What was said, the newest last. */
  ChatRecords: ChatItemInfo[] = [];
  /** How much of it was not read. */
  ChatNum = 0;
  /** What is older was read. */
  LeaveTime = 0;

  constructor(
    readonly Uid: number | null,
    readonly Name = '',
    readonly Photo: number | string = 0,
    readonly Grade = 0,
    readonly Frame = 0,
    readonly Sex = 0,
    /** Who spoke last. */
    public TalkUid: number | null = null,
    /** Does he play on another server? */
    readonly isCross = false,
    readonly serName = '',
  ) {}
}
