/** How many heroes a draw brings. */
export const TavernConst = { ONCE_TAKE_CARD: 1, TEN_TAKE_CARD: 10, SOUND_RARE: 2 } as const;

/** What is drawn: `Type` of `LotteryTypeData`. */
export const TakeType = { BASIC: 1, FRIENDSHIP: 2, ADVANCED: 3, INTEGRAL: 4, WISHING: 6 } as const;

/** A cost that is paid with diamonds, friendship or integral points, where it is no item. */
export const Money = { DIAMONDS: 'realyuanbao', FRIENDSHIP: 'friendship', POINTS: 'integral' } as const;

/** The star rank of a drawn hero decides the colour of his light; other ranks are shown as the next lower one of these. */
const LIGHTS = [[4, 'jin', 'orange', 113], [2, 'zi', 'purple', 112], [0, 'lan', 'blue', 111]] as const;

export function lightOf(rare: number) {
  const [, tone, frame, sound] = LIGHTS.find(([from]) => rare >= from) ?? LIGHTS[2];
  return { tone, frame, sound, isGolden: tone === 'jin' };
}
