/*
 * Describes the full-screen presentation of a hero as data: scenery, the painting, layers for
 * effects, and a panel of words and buttons at the lower edge. HeroCardView fills and animates the
 * parts by their names, so a part renamed here has to be renamed there too. The groups grpLight,
 * grpDB and grp_eff begin empty and receive animations while a hero is shown.
 */
import type { Parts } from '../../engine';
import { full, onPicture } from '../../ui/kit/look';

/** Where he stands, from the lower edge of the screen. */
const FEET = 400;
const mark = { width: 54, height: 54 } as const;

/**
 * FEET fixes both the lower end of the air and the foot of the painting, so the two move together.
 * The scale of 1.5 on grpStand multiplies the one the view animates on grpPaint: a start at 2
 * looks like 3, and the end at 1 looks like 1.5. The badge for a trial and the button for sharing
 * begin hidden, and the view decides when they appear.
 */
export const HeroCardSkin = {
  rect: { is: 'Plate', ...full, colour: 0x1b2047 },
  imgBack: { is: 'Scenery', midY: 0, source: 'bg_zhanhuan_beijing5_jpg' },
  grpLight: { is: 'Group', ...full, touchable: false, childrenTouchable: false },
  air: { is: 'HeroAir', left: 0, right: 0, top: 0, bottom: FEET },
  grpStand: { is: 'Group', midX: 0, bottom: FEET, scale: 1.5, touchable: false, parts: { grpPaint: { is: 'HeroPainting' } } },
  grpDB: { is: 'Group', ...full, touchable: false, childrenTouchable: false },
  imgEffBg: { is: 'Picture', right: 14, bottom: 396, width: 168, height: 168, source: 'kit/glow', alpha: 0.8 },
  grp_eff: { is: 'Group', right: 23, bottom: 392, width: 150, height: 170, touchable: false },
  grpOther: {
    is: 'Group', left: 20, right: 20, bottom: 40, height: 330, parts: {
      band: { is: 'Ink', ...full, alpha: 0.92 },
      imgNewHero: { is: 'Badge', left: 22, top: -20, scale: 1.4, text: '新英雄' },
      imgCore: { is: 'Badge', right: 22, top: -20, scale: 1.4, colour: 'gold', text: '核 心' },
      grpTexts: {
        is: 'Group', left: 0, right: 0, top: 34, column: { gap: 12, alignX: 'middle' }, parts: {
          grpName: {
            is: 'Group', row: { gap: 12, alignY: 'middle' }, parts: {
              imgCamp: { is: 'Picture', ...mark },
              lblName: { is: 'Label', ...onPicture.title, size: 52 },
            },
          },
          grpCareer: {
            is: 'Group', row: { gap: 12, alignY: 'middle' }, parts: {
              imgCareer: { is: 'Picture', width: 44, height: 44 },
              lblCareer: { is: 'Label', ...onPicture.heading },
              stars: { is: 'Stars', size: 42 },
              lblLocation: { is: 'Label', ...onPicture.strong, size: 26, colour: 0xffe492 },
            },
          },
          lblInfo: { is: 'Label', ...onPicture.note, maxWidth: 610, alignX: 'middle', lineGap: 6 },
        },
      },
      btnShowSkill: { is: 'InkButton', left: 20, bottom: 18, width: 150, height: 64, label: '技 能' },
      lblClose: { is: 'Label', ...onPicture.note, midX: 0, bottom: 36 },
      btnShare: { is: 'InkButton', right: 20, bottom: 18, width: 150, height: 64, label: '分 享', visible: false },
      trialInfoCom: { is: 'Badge', midX: 0, top: -20, scale: 1.4, colour: 'purple', text: '试 用', visible: false },
    },
  },
} satisfies Parts;
