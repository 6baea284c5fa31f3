/** Windows that are named already and still to be built. Opening one says so. A window leaves the list when it is there. */
export const coming = [
  'AirShipView',
  'CharpterFightView',
  'ComGroupTop',
  'ConfirmOfflineView',
  'DialogFightView',
  'FightRecordView',
  'GuideView',
  'HeadSkinActivateView',
  'ItemGetWayView',
  'MainBottomNavBar',
  'MainUIView',
  'OneOtherHeroView',
  'QrCodeView',
  'RechargeFightView',
  'VersionLoginView',
  'VipUpgradePanel',
] as const satisfies readonly string[];
