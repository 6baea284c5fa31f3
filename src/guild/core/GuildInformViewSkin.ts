/*
 * Lays out the guild's page from top to bottom: a card that tells who the guild is, its notice, a
 * row of buttons, two column titles and the members. Positions down to the list are fixed numbers,
 * so a taller block means moving those below it; the list alone takes up the height that is left.
 */
import type { Parts } from '../../engine';
import { across, onPaper } from '../../ui/kit/look';

/**
 * The notice ends at 274 + 98 = 372, so top 384 leaves 12 between them. btnSetting is of another
 * kind and repeats 384 and the height; both places must change together.
 */
const tool = { is: 'PaperButton', width: 80, height: 64, top: 384 } as const;

/**
 * The row sets the figure 8 after its caption, however wide the caption is.
 */
const pair = { is: 'Group', row: { gap: 8 } } as const;
const caption = { is: 'Label', ...onPaper.body } as const;

/**
 * btnScope and btnLog share left 64. GuildMessageView moves the log aside when the scope button
 * shows, and picks the state cn or en that sizes the notice.
 */
export const GuildInformViewSkin = {
  groupWho: {
    is: 'Card', ...across, top: 24, height: 236, parts: {
      photo: { is: 'GuildPhotoItem', left: 22, top: 22, scale: 1.25 },
      labGuild: { is: 'Label', ...onPaper.strong, left: 6, width: 152, top: 150, alignX: 'middle' },
      labName: { is: 'Label', ...onPaper.heading, left: 168, top: 20 },
      labLeader: { is: 'Label', ...onPaper.body, left: 168, top: 62 },
      labGrade: { is: 'Label', ...onPaper.body, left: 168, top: 96 },
      grpNum: { ...pair, left: 300, top: 96, parts: { labMembers: { ...caption, text: '成员' }, labNum: { is: 'Label', ...onPaper.strong } } },
      grpDan: { ...pair, left: 168, top: 130, parts: { labLeague: { ...caption, text: '联赛' }, labDan: { is: 'Label', ...onPaper.strong } } },
      grpScore: { ...pair, left: 300, top: 130, parts: { labPoints: { ...caption, text: '积分' }, labDanScore: { is: 'Label', ...onPaper.strong } } },
      barExp: { is: 'Bar', left: 22, right: 22, bottom: 20 },
      btnChangeName: { is: 'PaperButton', width: 110, height: 64, right: 18, top: 18, label: '改名' },
      btnChangeHead: { is: 'PaperButton', width: 110, height: 64, right: 18, top: 92, label: '徽记' },
    },
  },
  groupNotice: {
    is: 'Inset', ...across, top: 274, height: 98, parts: {
      labNotice: { is: 'Label', ...onPaper.body, left: 20, right: 140, midY: 0, in: { cn: { size: 22 }, en: { size: 20 } } },
      btnNotice: { is: 'PaperButton', width: 110, height: 64, right: 14, midY: 0, label: '修改' },
    },
  },
  btnScope: { ...tool, left: 64, label: '跨服' },
  btnLog: { ...tool, left: 64, label: '日志' },
  btnGuildEmail: { ...tool, width: 150, right: 200, label: '全员邮件' },
  btnSetting: { is: 'BlueButton', width: 150, height: 64, top: 384, right: 34, label: '管 理' },
  groupTitles: {
    is: 'Group', ...across, top: 462, height: 30, parts: {
      labMember: { is: 'Label', ...onPaper.note, left: 18, text: '成员' },
      eArmyLab: { is: 'Label', ...onPaper.note, right: 150, text: '贡献' },
    },
  },
  scrollMember: { is: 'ListBox', ...across, top: 496, bottom: 24, parts: { listMember: { is: 'List', rowClass: 'GuildMemberRend', column: { gap: 10 } } } },
} satisfies Parts<'cn' | 'en'>;
