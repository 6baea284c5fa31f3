import type { Parts } from '../../engine';
import { FightModel } from '../../battle/flow/FightModel';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onInk, onPicture, small } from '../../ui/kit/look';
import { TowerHelperYL } from './TowerHelperYL';
import type { TowerInfoYL } from './TowerInfoYL';
import { TowerYLConst } from './TowerYLConst';
import { TowerYLModel } from './TowerYLModel';

const { PASS, BATTLE, UNLOCK, TOP } = TowerYLConst.TowerStatus;
/** The window that replays the fights. */
const KEY = 'TowerViewYL';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 128 },
  imgBack: { is: 'Ink', ...full },
  imgGlow: { is: 'Picture', x: -8, y: -8, width: 144, height: 144, source: 'kit/glow', visible: false },
  imgRing: { is: 'Picture', x: 16, y: 16, width: 96, height: 96, source: 'kit/round-gold' },
  imgMask: { is: 'Picture', x: 22, y: 22, width: 84, height: 84, source: 'kit/round-gold' },
  imgFace: { is: 'Picture', x: 22, y: 22, width: 84, height: 84 },
  labNum: { is: 'Label', ...onInk.strong, x: 136, y: 20 },
  labName: { is: 'Label', ...onInk.heading, x: 232, y: 17 },
  labPower: { is: 'Label', ...onInk.note, x: 136, y: 70 },
  barHp: { is: 'Bar', x: 136, y: 70, width: 330, height: 30, colour: 'red' },
  imgDone: { is: 'Badge', right: 24, midY: 0, colour: 'green', text: '已通关' },
  btnData: { is: 'InkButton', ...small, width: 110, right: 20, midY: 0, label: '录像' },
  labTop: { is: 'Label', ...onPicture.title, midX: 0, midY: 0 },
} satisfies Parts;

/** A floor of the spirit tower: its boss, and what is left of the one who is next. */
export class TowerItemYL extends BaseItemRender<TowerInfoYL, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnData, () => FightModel.ins().postRequestFightRecord(this.data.fid!, KEY));
  }

  protected override dataChanged(): void {
    const { ui, data: { TowerNum, Status, fid } } = this, { imgFace, barHp, labPower } = ui, model = TowerYLModel.ins();
    const isFloor = Status !== TOP, isNext = Status === BATTLE, isWon = Status === PASS;
    for (const part of [ui.imgBack, ui.imgRing, ui.imgMask, imgFace, ui.labNum, ui.labName]) part.visible = isFloor;
    ui.labTop.text = isFloor ? '' : Lang.TOWERYL_TOP;
    ui.imgGlow.visible = barHp.visible = isNext;
    ui.imgDone.visible = isWon && !fid;
    ui.btnData.visible = isWon && !!fid;
    labPower.visible = isFloor && !isNext;
    if (!isFloor) return;
    const { Name = '', Icon = 0 } = Conf.MonsterData[model.getMonsters(TowerNum)?.first ?? 0] ?? {};
    ui.labNum.text = StringUtils.format(Lang.TOWER_NUM, TowerNum);
    ui.labName.text = Name;
    const { RecommendPower } = TowerHelperYL.getTowerDataYLByKey(TowerNum)!;
    labPower.text = StringUtils.format(Lang.TOWERYL_POWER, CommonUtils.transNum(RecommendPower));
    imgFace.source = Icon ? PathUtil.getAvatarSmallImgPath(Icon) : null;
    imgFace.clip = ui.imgMask;
    imgFace.greyed = Status === UNLOCK;
    const { maxHp, left_hp } = model.getHpValues();
    barHp.max = maxHp;
    barHp.value = left_hp;
  }
}
