/** What the utilities ask of the game above them; its models and windows fill this in. */
export const utilHooks = {
  /** The server's clock in seconds since 1970, with a fraction; 0 before it is known. */
  serverTime: (): number => 0,
  /** The server's days since it opened. */
  serverOpenDay: (): number => 1,
  /** The player's id: attribute 1. */
  uid: (): number | string => 0,
  /** The hero and the skin of an adventure figure. */
  heroOfFigure: (_figure?: string): { heroNo: number; skin: number } => ({ heroNo: 0, skin: 0 }),

  /** Asks a question with one button; `go` runs when it is pressed. */
  ask: (_content: string, _button: string, _go: () => void, _title?: string): void => {},
  /** The tip of a currency, by its money type or its key. */
  showVirtualTips: (_money: number | string): void => {},
  showItemTipsByNo: (_itemNo: number): void => {},
};
