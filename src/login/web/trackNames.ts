/** The steps that are reported, by their numbers. */
export const TRACK_NAME: { readonly [id: number]: string } = {
  0: 'PREGAME', 1: 'STORY_BATTLE', 2: 'ROLE_CREATE_START', 3: 'ROLE_CREATE_BTN', 4: 'ROLE_CREATE_END', 5: 'FIGHT',
  6: 'FIGHT2', 7: 'TAVERN', 8: 'FIGHT3', 9: 'FIGHT4', 10: 'SignInGift', 11: 'SevenDay', 12: 'Welfare', 13: 'Activities',
  14: 'RewardOrder', 15: 'Recharge', 16: 'Recommend', 17: 'FirstPay', 18: 'DailyPay', 19: 'LimitGift',
  20: 'LimitActTip', 21: 'Guardian', 22: 'OpenServer', 23: 'LOADING0', 24: 'LOADING100', 25: 'POP_SDK',
  26: 'POP_NOTICE', 27: 'POP_SERVER', 28: 'SERVER_REQ', 29: 'SERVER_BACK', 30: 'SIEGE_TOWER_1', 31: 'SIEGE_TOWER_2',
  32: 'SIEGE_TOWER_3', 33: 'SKIP_DRAMA', 35: 'SMALL_GAME_END', 36: 'SMALL_GAME_SOLD',
};
