/*
 * Builds the part trees that line-up screens are laid out from, with one function and a flag for
 * whether an enemy stands opposite. Both trees hold the same part names, and the flag only sets
 * `visible` on the VS label and the enemy's parts. Code that writes to those parts through `ui`
 * therefore runs with either tree. ArrayPlans takes the first as its static skin and changes to
 * the other in its constructor when a line-up is only saved. What is set here is the starting
 * state: texts, and the places and visibility of spirits, assists and magic wares, are overwritten
 * by the view.
 */
import type { Parts } from '../../engine';
import { full, onInk, onPicture, small } from '../../ui/kit/look';

/** Where the lower part of a screen of 1440 is reckoned from. */
const LOW = 372;
/** Spirits and magic wares share a line above the heroes. */
const SMALL = 0.82;

/**
 * Spread into the power rows of both sides, where each sets `y` back to 0, because the row's group
 * already stands at 44. The `as const` keeps 'Picture' a literal type; as a plain string it would
 * not pass for a kind of part.
 */
const power = { is: 'Picture', y: 44, width: 30, height: 30, source: 'icon/funcicons/power.png' } as const;

/** The player's side to the left, the enemy to the right; where a line-up is only saved there is none. */
const skin = (hasEnemy: boolean) =>
  ({
    imgFar: { is: 'Picture', midX: 0, midY: -610 },
    clouds: { is: 'ArrayClouds' },
    imgField: { is: 'Picture', midX: 0, midY: 50 },
    middle: { is: 'Group', ...full, parts: {
      field: { is: 'ArrayField', midX: 0, midY: 227 },
    } },
    up: { is: 'Group', ...full, parts: {
      grpTop: { is: 'Ink', left: 8, right: 8, top: 6, height: 80, touchable: true },
      leftHalo: { is: 'ArrayHaloButton', left: 14, top: 10 },
      labName: { is: 'Label', ...onInk.strong, x: 98, y: 14 },
      leftFightTip: { is: 'Group', x: 98, y: 44, height: 34, touchable: true, childrenTouchable: false, row: { gap: 6, alignY: 'middle' }, parts: {
        imgPower: { ...power, y: 0 },
        labLeftFight: { is: 'Label', ...onInk.heading, size: 26 },
      } },
      labVs: { is: 'Label', ...onInk.title, midX: 0, top: 26, text: 'VS', visible: hasEnemy },
      labDes0: { is: 'Label', ...onInk.strong, x: 405, y: 14 },
      grpRightFight: { is: 'Group', x: 405, y: 44, height: 34, visible: hasEnemy, row: { gap: 6, alignY: 'middle' }, parts: {
        imgPower1: { ...power, y: 0 },
        labRightFight: { is: 'Label', ...onInk.heading, size: 26 },
        labSecret: { is: 'Label', ...onInk.note, text: '战力隐藏', visible: false },
      } },
      rightHalo: { is: 'ArrayHaloButton', right: 14, top: 10, visible: hasEnemy },
      leftSpirt: { is: 'ArraySpirtItemCon', left: 12, y: 96, scale: SMALL },
      grpSpRed: { is: 'Group', x: 166, y: 96, width: 20, height: 20, parts: { imgSpRed: { is: 'RedDot', visible: false } } },
      leftAssist: { is: 'ArrayAssistItemCon', left: 12, y: 91 },
      leftMagic: { is: 'ArrayMagicItemCon', left: 206, y: 96, scale: SMALL },
      rightSpirt: { is: 'ArraySpirtItemCon', right: 12, y: 96, scale: SMALL, visible: hasEnemy },
      rightAssist: { is: 'ArrayAssistItemCon', right: 12, y: 91, visible: hasEnemy },
      rightMagic: { is: 'ArrayMagicItemCon', right: 206, y: 96, scale: SMALL, visible: hasEnemy },
    } },
    grpLow: { is: 'Group', left: 0, right: 0, top: LOW, bottom: 0, parts: {
      down: { is: 'Group', left: 0, right: 0, bottom: -14, touchable: true, parts: {
        ground: { is: 'Ink', ...full, bottom: -126 },
        grpTeams: { is: 'Group', midX: 0, top: -44, visible: false, row: { gap: 8 }, parts: {
          tabTeam: { is: 'TabBar', row: { gap: 4 } },
          change: { is: 'InkButton', width: 72, height: 46, label: '换队' },
        } },
        scroller: { is: 'ListBox', left: 0, right: 0, top: 6, bottom: 194, empty: '没有可上阵的英雄', parts: {
          listHero: {
            is: 'List', rowClass: 'ArrayHeroItem', grid: { columns: 6, gap: 14, gapY: 14, pad: { left: 32, top: 14, bottom: 14 } },
          },
        } },
        btnOneDown: { is: 'InkButton', ...small, left: 16, bottom: 122, label: '全部下阵' },
        campTab: { is: 'ComCampCarRarTab', right: 12, bottom: 120 },
        backBtn: { is: 'BackButton', left: 14, bottom: 22 },
        fight: { is: 'GoldButton', midX: 0, bottom: 30, width: 280 },
        btnOnUp: { is: 'BlueButton', ...small, right: 88, bottom: 34, label: '一键上阵', visible: false, inLayout: false },
        btnTips: { is: 'HelpButton', right: 20, bottom: 36 },
      } },
    } },
  }) satisfies Parts;

/**
 * ArrayPlans also takes the type of its `ui` from this one. That fits the other skin too, since
 * both come from the same function, so a part added for one side of the flag must exist in both.
 */
export const ArraySkin = skin(true);
/**
 * Hiding the enemy here is not enough for spirits and magic wares: ArrayPlans assigns `visible` to
 * `rightSpirt` and `rightMagic` again, and has to ask for `isArena` there.
 */
export const ArenaArraySkin = skin(false);

/** Says something about a part of the screen while the player is new. */
export const hintLook = { ...onPicture.note, size: 22, colour: 0xffffff, edge: 2, edgeColour: 0x2b2b2b } as const;
