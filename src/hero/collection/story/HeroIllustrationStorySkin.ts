/*
 * Lays out the story window: a drawing over the whole screen, and above its lower part a slider
 * and a paper with tabs. The past, the voices and the note for a missing hero share the paper and
 * start hidden; the state history, voice or noHero shows one of them. The view moves the slider
 * and the closing hint by their bottom values, so their starting places here match its resting
 * ones.
 */
import type { Parts } from '../../../engine';
import { full, onPaper, onPicture } from '../../../ui/kit/look';
import { BAR } from '../../state/gradeSkin';

/**
 * The height of the words' group. That group stands at BAR + 8 and so ends at BAR + 348, which
 * leaves 4 below the resting slider at BAR + 352.
 */
const PAPER = 340;
/** How far the slider stands from the lower edge: above the words, and when they are gone. */
export const SLIDER = { rest: BAR + PAPER + 12, preview: 250 } as const;
const back = { is: 'Scenery', bottom: 0 } as const;

/**
 * The order of the parts matters for touches: middle covers the drawing, while the god button, the
 * slider and the paper come after it and so lie above it. The name group lets fingers through. The
 * tabs take the top of gpContent, and its paper begins 52 lower.
 */
export const HeroIllustrationStorySkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  imgBg: back,
  gpImage: { is: 'Group', x: 360, y: 720, parts: { gpDb: { is: 'HeroPainting' } } },
  /** Takes the fingers that scale and drag the drawing. */
  middle: { is: 'Group', ...full, touchable: true },
  grpName: {
    is: 'Group', left: 20, top: 28, touchable: false, parts: {
      imgCamp: { is: 'Picture', left: 0, top: 0, width: 52, height: 52 },
      imgCareer: { is: 'Picture', left: 0, top: 60, width: 52, height: 52 },
      labName: { is: 'Label', ...onPicture.title, left: 66, top: 4 },
      labTitle: { is: 'Label', ...onPicture.body, left: 66, top: 66 },
    },
  },
  gpGod: {
    is: 'Group', right: 18, top: 24, visible: false, parts: { btnGod: { is: 'IconButton', icon: 'icon/funcicons/wings.png', label: '神身' } },
  },
  gpSlider: {
    is: 'Group', midX: 0, bottom: SLIDER.rest, width: 420, height: 64, parts: {
      slider: { is: 'SlideBar', midX: 0, midY: 0, width: 340, min: 1, max: 100, value: 50 },
    },
  },
  gpContent: {
    is: 'Group', left: 12, right: 12, bottom: BAR + 8, height: PAPER, parts: {
      paper: { is: 'Paper', left: 0, right: 0, top: 52, bottom: 0 },
      comTab: { is: 'List', rowClass: 'StoryTabItem', midX: 0, top: 0, reuse: false, row: { gap: 8 } },
      comHistory: { is: 'HeroHistoryCom', left: 18, right: 18, top: 74, bottom: 16, visible: false, in: { history: { visible: true } } },
      scrVoice: {
        is: 'ListBox', left: 18, right: 18, top: 74, bottom: 16, visible: false, in: { voice: { visible: true } }, parts: {
          listVoice: { is: 'List', rowClass: 'HeroIllustrationVoiceRenderer', column: { gap: 8, pad: { bottom: 6 } } },
        },
      },
      labNone: {
        is: 'Label', ...onPaper.body, midX: 0, top: 178, text: '获得这位英雄后，才能读到他的往事', visible: false, in: { noHero: { visible: true } },
      },
    },
  },
  comClose: { is: 'ComClickBlankCloseView', midX: 0, bottom: -20, visible: false },
} satisfies Parts<'history' | 'voice' | 'noHero'>;
