/*
 * Draws one level of a temple with its rewards and leads the player into it, by battle or by
 * sweep. The data of the row decides which of two buttons is shown, and both end in enter. There
 * the free challenges are looked at first, then the item that pays for one more; only then does
 * the battle open or the sweep go to the server.
 */
import type { Parts } from '../../engine';
import { BagModel } from '../../bag/BagModel';
import { ItemGetWayView } from '../../bag/ways/ItemGetWayView';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { lockUntil } from '../../framework/util/lockUntil';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Func } from '../../gate/Func';
import { PropType } from '../../records/PropType';
import { ConfirmCheckWin } from '../../ui/dialog/ConfirmCheckWin';
import { full, onPaper, small } from '../../ui/kit/look';
import { FateTempleCtrl } from './FateTempleCtrl';
import { FateTempleHelper } from './FateTempleHelper';
import { FateTempleModel } from './FateTempleModel';

/** A level of a temple. */
export interface TempleLevel {
  /** The temple. */
  id: number;
  level: number;
  /**
   * False locks the row: it is dimmed, the fight button is disabled and the condition is written
   * below it.
   */
  canChall: boolean;
  /** 1 is the best; above all others where it was not passed yet. */
  bestRating: number;
}

const FIGHT = 40;
const PERFECT = 1;
/** From this rating on a battle may be skipped. */
const SKIPPABLE = 3;
/** "Not again today" of both questions. */
const QUESTION = 7;
/**
 * Values of y for the buttons; a locked row moves them up by 10 to make room for the words at 108.
 */
const BUTTON = { alone: 45, overWords: 35 };

const button = { ...small, right: 16 } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 154 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  labLevel: { is: 'Label', ...onPaper.title, size: 32, letterGap: 0, left: 10, width: 136, midY: 0, alignX: 'middle' },
  list: { is: 'List', rowClass: 'BasePropItemBig', left: 152, midY: 0, scale: 0.74, row: { gap: 10 } },
  imgMask: { is: 'Plate', left: 4, right: 4, top: 4, bottom: 6, corner: 12, colour: 0x3a2418, alpha: 0.16, touchable: false },
  btnFight: { is: 'GoldButton', ...button },
  btnSweep: { is: 'BlueButton', ...button },
  labLock: { is: 'Label', ...onPaper.bad, size: 18, right: 12, y: 108 },
} satisfies Parts;

/** A level: what it brings, and the way into it. */
export class FateTempleFloorItem extends BaseItemRender<TempleLevel, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { btnFight, btnSweep } = this.ui;
    // One handler serves both, since enter works out from the rating whether to fight or to sweep.
    for (const one of [btnFight, btnSweep]) this.addTouchEvent(one, this.enter);
  }

  protected override dataChanged(): void {
    const { labLevel, list, imgMask, btnFight, btnSweep, labLock } = this.ui, { id, level, canChall, bestRating } = this.data;
    // The table is keyed by temple, then by level, and a pair it lacks throws here. PrevRating may
    // be missing and then adds nothing to the lock text.
    const { ShowReward, PrevRating = '' } = Conf.FateTempleBattleCnf[id]![level]!, rewards = PropType.getFirstRewardList(ShowReward);
    // Called before the list gets the rewards, so that anything it sets on them is there when the
    // rows are filled.
    call('BackHelper.setRewDoubleTag', rewards, Func.FATE_TEMPLE);
    labLevel.text = FateTempleHelper.getLevelName(level);
    labLevel.colour = FateTempleHelper.getLevelColor(level);
    list.rows.replaceAll(rewards);
    // Sweeping needs an open level and the best rating: a rating of 1 on a locked level still
    // shows the disabled fight button, and a rating of 2 on an open one means another battle.
    btnSweep.visible = canChall && bestRating === PERFECT;
    btnFight.visible = !btnSweep.visible;
    btnSweep.label = Lang.SWEEP;
    btnFight.label = Lang.CHALLENGE;
    btnFight.enabled = canChall;
    btnFight.y = btnSweep.y = canChall ? BUTTON.alone : BUTTON.overWords;
    imgMask.visible = labLock.visible = !canChall;
    // The condition names the level before this one, so a locked level 4 points to level 3.
    labLock.text = canChall ? '' : StringUtils.format(Lang.FATETEMPLE_OPEN_DESC, FateTempleHelper.getLevelName(level - 1), PrevRating);
  }

  private enter() {
    const { id, level, bestRating } = this.data, isPerfect = bestRating === PERFECT, { FItemNo } = Conf.FateTempleCnf;
    // Both kinds of free challenges count together: 0 and 1 left is still free. The numbers are
    // read at the tap, not when the row was drawn.
    const { battleTimes, privTimes } = FateTempleModel.ins().templeInfo, isFree = battleTimes + privTimes > 0;
    // With no free challenge and none of the items in the bag, the player is shown where to get
    // them, and nothing starts.
    if (!isFree && !BagModel.ins().getGoodsNumByNo(FItemNo)) return ItemGetWayView.showView(FItemNo);
    // Kept as a function because it runs either at once or only after the question is confirmed. A
    // battle may be skipped with ratings 1 to 3, so a best rating of 4 has to be fought.
    const go = () => {
      // A second tap would use up the next challenge.
      if (isPerfect) FateTempleCtrl.ins().sendSweepMsg(id, level, lockUntil(this));
      else FightCtrl.ins().openFight(FIGHT, id, level, bestRating <= SKIPPABLE);
    };
    if (isFree) return go();
    const { ItemName, Rare } = Conf.ItemData[FItemNo]!, question = isPerfect ? Lang.FATETEMPLE_COST_SWEEP : Lang.FATETEMPLE_COST_PROP;
    // Reached only when the challenge costs an item. The text names the item in the colour of its
    // quality, and the wording differs for a sweep and a battle.
    ConfirmCheckWin.showDaily(QUESTION, StringUtils.format(question, ColorUtil.getColorByQuality(Rare), `${ItemName}*1`), go);
  }
}
