/*
 * Lays out the bounty window: a stage with hunters and boss, a panel for the life above, and one
 * for skills, prizes and the battle below. GuildBountyMainView fills the parts by their keys and
 * decides which of the hidden ones appear.
 */
import type { Parts } from '../../engine';
import { full, onInk, onPicture } from '../../ui/kit/look';

/**
 * Spread into the stage so that neither it nor the figures on it take touches.
 */
const still = { touchable: false, childrenTouchable: false } as const;

/**
 * The negative scaleX mirrors the boss. The label of a blow starts transparent and is seen only
 * while its tween runs. The text in labNews stands until the first blow replaces it. The battle
 * button and labState share the foot of the panel, and the view shows one or the other.
 */
export const GuildBountySkin = {
  imgBg: { is: 'Scenery', midY: 0, source: 'ui2/bg/guild_bounty_ruins.jpg' },
  grpStage: {
    is: 'Group', midX: 0, midY: 0, width: 720, height: 1280, ...still, parts: {
      grpHunters: { is: 'Group', ...full },
      grpBoss: { is: 'Group', x: 536, y: 740, scaleX: -1.9, scaleY: 1.9 },
      labBlow: { is: 'Label', ...onPicture.title, midX: 180, y: 400, alpha: 0 },
    },
  },
  grpLife: {
    is: 'Ink', left: 18, right: 120, top: 100, height: 138, parts: {
      labBoss: { is: 'Label', ...onInk.heading, left: 22, top: 14 },
      labTime: { is: 'Label', ...onInk.body, size: 20, right: 20, top: 20 },
      barLife: { is: 'Bar', left: 20, right: 20, top: 56, height: 34, colour: 'red', max: 100 },
      labNews: { is: 'Label', ...onInk.note, size: 20, left: 22, right: 20, bottom: 14, text: '首领的生命由全帮共享，击败后人人有赏' },
    },
  },
  btnRank: { is: 'IconButton', width: 84, height: 112, right: 18, top: 104, icon: 'icon/funcicons/rank.png', label: '排行' },
  btnScope: { is: 'IconButton', width: 84, height: 112, right: 18, top: 226, icon: 'icon/funcicons/guild.png', label: '分组', visible: false },
  grpDown: {
    is: 'Ink', left: 24, right: 24, bottom: 118, height: 372, touchable: true, parts: {
      labDesc: { is: 'Label', ...onInk.body, size: 22, left: 24, right: 24, top: 20, lineGap: 6 },
      listSkills: { is: 'List', rowClass: 'SkillTile', x: 16, y: 96, row: { gap: 8 } },
      listPrize: { is: 'List', rowClass: 'BasePropItem', x: 24, y: 220, scale: 0.7, row: { gap: 14 } },
      labHurt: { is: 'Label', ...onInk.body, size: 22, right: 24, y: 222 },
      labLeft: { is: 'Label', ...onInk.body, size: 22, right: 24, y: 256 },
      btnFight: { is: 'GoldButton', midX: 0, bottom: 12, label: '讨 伐' },
      labState: { is: 'Label', ...onInk.strong, midX: 0, bottom: 34, visible: false },
    },
  },
  comTopView: { is: 'TopStrip', title: '帮派悬赏', moneys: [0, 2] },
  backBtn: { is: 'BackButton', left: 18, bottom: 18 },
} satisfies Parts;
