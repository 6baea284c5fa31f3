// What the host wants to know of the player, as `NativeJSBridge` and `Reporter` number it.

export const RoleAction = { LEVEL: 1, RECORD: 3, POWER: 7, RECHARGE: 8 } as const;

export const AdjustEvent = {
  LEVEL: 2, RECHARGE: 3, GUILD: 5, LEGENDS: 6, PASS: 7, FEATURE: 8, GUIDE: 9, COUNT: 10,
  FIRST_PAY: 11, VIP: 13, FIRST_DAY_PAYS: 14, SECOND_DAY_PAY: 15, PAY_RETENTION: 16,
} as const;

export const PageEvent = { LEVEL: 3, GUILD: 4, FEATURE: 5, PASS: 6, LEGENDS: 7, NAME: 8 } as const;
