/*
 * Draws one row of the tower's list from a TowerInfoYL: a floor that is won, next or still locked,
 * or the end above the last floor. The row's Status decides which parts are seen; name, face and
 * power come from the tables by the floor's number, and the hit points from TowerYLModel. The
 * replay button passes the fight's id to FightModel, and TowerViewYL, which observes that request,
 * starts the replay.
 */
import type { Parts } from '../../engine';
import { FightModel } from '../../battle/flow/FightModel';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onPicture, small } from '../../ui/kit/look';
import { TowerHelperYL } from './TowerHelperYL';
import type { TowerInfoYL } from './TowerInfoYL';
import { TowerYLConst } from './TowerYLConst';
import { TowerYLModel } from './TowerYLModel';

const { PASS, BATTLE, UNLOCK, TOP } = TowerYLConst.TowerStatus;
/** The window that replays the fights. */
const KEY = 'TowerViewYL';

/**
 * labPower and barHp share one place, as do imgDone and btnData; dataChanged shows at most one of
 * each pair.
 */
const skin = {
  self: { is: 'Self', percentWidth: 100, height: 138 },
  imgBack: { is: 'Picture', ...full },
  grpFloor: {
    is: 'Group', left: 52, right: 52, top: 30, bottom: 0, parts: {
      imgGlow: { is: 'Picture', x: 4, y: -14, width: 136, height: 136, source: 'kit/glow', visible: false },
      imgRing: { is: 'Picture', x: 28, y: 10, width: 88, height: 88, source: 'kit/round-gold' },
      imgMask: { is: 'Picture', x: 33, y: 15, width: 78, height: 78, source: 'kit/round-gold' },
      imgFace: { is: 'Picture', x: 33, y: 15, width: 78, height: 78 },
      labNum: { is: 'Label', ...onPicture.strong, colour: 0xfdc44a, x: 134, y: 16 },
      labName: { is: 'Label', ...onPicture.heading, x: 222, y: 13 },
      labPower: { is: 'Label', ...onPicture.note, x: 134, y: 58 },
      barHp: { is: 'Bar', x: 134, y: 60, width: 330, height: 30, colour: 'red' },
      imgDone: { is: 'Badge', right: 24, midY: 0, colour: 'green', text: '已通关' },
      btnData: { is: 'InkButton', ...small, width: 110, right: 20, midY: 0, label: '录像' },
    },
  },
  labTop: { is: 'Label', ...onPicture.title, midX: 0, bottom: 12 },
} satisfies Parts;

/** A floor of the spirit tower: its boss, and what is left of the one who is next. */
export class TowerItemYL extends BaseItemRender<TowerInfoYL, typeof skin> {
  static override skin: object = skin;

  /**
   * The id is there whenever the button can be tapped, since dataChanged hides the button without
   * a fid.
   */
  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnData, () => FightModel.ins().postRequestFightRecord(this.data.fid!, KEY));
  }

  /**
   * Sets what is visible before anything else, so that a row which gets other data keeps no part
   * of its former state.
   */
  protected override dataChanged(): void {
    const { ui, data: { TowerNum, Status, fid } } = this, { imgFace, barHp, labPower } = ui, model = TowerYLModel.ins();
    const isFloor = Status !== TOP, isNext = Status === BATTLE, isWon = Status === PASS;
    // spirit_tower_{floor,lit,top}_png
    ui.imgBack.source = `spirit_tower_${isFloor ? (isNext ? 'lit' : 'floor') : 'top'}_png`;
    ui.grpFloor.visible = isFloor;
    ui.labTop.text = isFloor ? '' : Lang.TOWERYL_TOP;
    ui.imgGlow.visible = barHp.visible = isNext;
    // A won floor without a recorded fight gets the badge, one with a record gets the replay
    // button instead.
    ui.imgDone.visible = isWon && !fid;
    ui.btnData.visible = isWon && !!fid;
    labPower.visible = isFloor && !isNext;
    // The end has no boss and no table row, so the lines below, which look both up, must not run
    // for it.
    if (!isFloor) return;
    const { Name = '', Icon = 0 } = Conf.MonsterData[model.getMonsters(TowerNum)?.first ?? 0] ?? {};
    ui.labNum.text = StringUtils.format(Lang.TOWER_NUM, TowerNum);
    ui.labName.text = Name;
    // Every floor in the list needs a row in SpiritTowerData; a number without one would throw
    // here.
    const { RecommendPower } = TowerHelperYL.getTowerDataYLByKey(TowerNum)!;
    labPower.text = StringUtils.format(Lang.TOWERYL_POWER, CommonUtils.transNum(RecommendPower));
    imgFace.source = Icon ? PathUtil.getAvatarSmallImgPath(Icon) : null;
    imgFace.clip = ui.imgMask;
    imgFace.greyed = Status === UNLOCK;
    // These are the hit points of the boss who is next. Other floors set them too, but their bar
    // is hidden.
    const { maxHp, left_hp } = model.getHpValues();
    barHp.max = maxHp;
    barHp.value = left_hp;
  }
}
