/*
 * Lays out the bar: a strip at the foot with six equal tabs and the campaign in the middle. The
 * part names are a contract with MainBottomNavBar, which looks the buttons up by them.
 */
import type { Parts } from '../../engine';

/**
 * Distance between tab centres: place -3 lies at -309, place 3 at 309, and 0 is left to the
 * campaign.
 */
const STEP = 103;
const tab = (place: number, label: string, icon: string) =>
  ({ is: 'NavButton', midX: place * STEP, bottom: 0, label, icon: `icon/funcicons/${icon}.png` }) as const;

export const MainBottomNavBarSkin = {
  grpBar: {
    is: 'Group', left: 0, right: 0, bottom: 0, height: 136, touchable: true, tapSound: 0, parts: {
      imgBar: { is: 'BottomStrip' },
      grpTabs: {
        is: 'Group', left: 0, right: 0, top: -30, bottom: 0, parts: {
          btnAirShip: tab(-3, '主城', 'city'),
          btnHero: tab(-2, '英雄', 'hero'),
          btnBag: tab(-1, '背包', 'bag'),
          btnExperience: tab(1, '历练', 'trials'),
          btnAdVebture: tab(2, '竞技', 'arena'),
          btnGuild: tab(3, '帮派', 'guild'),
          campaignEffect: { is: 'Group', midX: 0, top: 4, width: 98, height: 114, childrenTouchable: false },
          btnCampaign: { is: 'CampaignButton', midX: 0, bottom: 0, label: '战役' },
        },
      },
    },
  },
} satisfies Parts;
