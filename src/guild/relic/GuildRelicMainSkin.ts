/*
 * Lays out the season window: background, head strip, and a paper with the guild's card, the tabs,
 * the scrolled list and the button at the foot. GuildRelicMainView is typed by this object and
 * reaches the parts by their names, nested ones included, so renaming a key means changing the
 * view as well.
 */
import type { Parts } from '../../engine';
import { onPaper } from '../../ui/kit/look';

/**
 * The list's bottom of 112 leaves room for btnGo. The view sets the same value again whenever the
 * button is shown, so the two have to be changed together.
 */
export const GuildRelicMainSkin = {
  imgBack: { is: 'Picture', midX: 0, midY: 0, width: 1440, height: 1680, source: 'guild_hall_sky_jpg' },
  comTopView: { is: 'TopStrip', title: '圣灵争霸' },
  grpHead: { is: 'Group', left: 0, right: 0, top: 84, height: 146, parts: { head: { is: 'ContestHead' } } },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 244, bottom: 118, parts: {
      groupOwn: {
        is: 'Card', left: 20, right: 20, top: 20, height: 138, parts: {
          photo: { is: 'GuildPhotoItem', left: 18, midY: 0 },
          labName: { is: 'Label', ...onPaper.heading, left: 134, top: 16 },
          labDan: { is: 'Label', ...onPaper.strong, colour: 0x8f4c00, left: 134, top: 56 },
          labRecord: { is: 'Label', ...onPaper.note, left: 134, top: 92 },
          labRank: { is: 'Label', ...onPaper.strong, right: 22, top: 20 },
          labMerit: { is: 'Label', ...onPaper.note, right: 22, top: 92 },
        },
      },
      tabs: { is: 'BoxTabs', left: 20, right: 20, top: 174 },
      scroll: { is: 'ListBox', left: 20, right: 20, top: 246, bottom: 112, parts: { list: { is: 'List', column: { gap: 10 } } } },
      btnGo: { is: 'GoldButton', midX: 0, bottom: 20 },
    },
  },
  backBtn: { is: 'BackButton', left: 18, bottom: 18 },
} satisfies Parts;
