/*
 * Lays out the window of the guild's trial: scenery and boss figure behind, two rank buttons at
 * the upper right, and a panel below with tabs, skills, prizes and the battle button.
 * GuildBossView takes its parts from here by key, so a renamed key must be changed there too.
 */
import type { Parts } from '../../engine';
import { onInk, onPicture } from '../../ui/kit/look';

const round = { is: 'IconButton', width: 84, height: 112 } as const;

/**
 * The battle button and labWait share the foot of the panel. The view shows at most one of them,
 * and labWait starts hidden so that they do not overlap before the first refresh.
 */
export const GuildBossSkin = {
  imgBg: { is: 'Scenery', midY: 0, source: 'ui2/bg/guild_boss.jpg' },
  grpFigure: { is: 'Group', midX: 0, midY: 10, scale: 2, touchable: false, childrenTouchable: false },
  labBoss: { is: 'Label', ...onPicture.title, midX: 0, top: 108 },
  labEnds: { is: 'Label', ...onPicture.strong, midX: 0, top: 160 },
  grpUpper: {
    is: 'Group', right: 18, top: 104, column: { gap: 12 }, parts: {
      btnPlayers: { ...round, icon: 'icon/funcicons/rank.png', label: '成员' },
      btnGuilds: { ...round, icon: 'icon/funcicons/guild.png', label: '帮派' },
    },
  },
  grpDown: {
    is: 'Ink', left: 24, right: 24, bottom: 118, height: 440, touchable: true, parts: {
      tabs: { is: 'InkTabs', left: 16, right: 16, top: 16 },
      labHurt: { is: 'Label', ...onInk.body, x: 24, y: 92 },
      labRank: { is: 'Label', ...onInk.body, right: 24, y: 92 },
      listSkills: { is: 'List', rowClass: 'SkillTile', x: 16, y: 136, row: { gap: 8 } },
      listPrize: { is: 'List', rowClass: 'BasePropItem', x: 24, y: 264, scale: 0.8, row: { gap: 14 } },
      labLeft: { is: 'Label', ...onInk.body, right: 24, y: 292 },
      btnFight: { is: 'GoldButton', midX: 0, bottom: 14, label: '挑 战' },
      labWait: { is: 'Label', ...onInk.strong, midX: 0, bottom: 38, visible: false },
    },
  },
  comTopView: { is: 'TopStrip', title: '帮派试炼', moneys: [0, 2] },
  backBtn: { is: 'BackButton', left: 18, bottom: 18 },
} satisfies Parts;
