import { type Parts, Widget } from '../../engine';
import { playOnce } from '../../framework/anim/playOnce';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { onInk } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100, touchable: false, childrenTouchable: false },
  grpFire: { is: 'Group', midX: 0, midY: -260, scale: 1.1 },
  grpWords: {
    is: 'Ink', midX: 0, midY: -60, height: 58, parts: { labWords: { is: 'Label', ...onInk.strong, left: 28, right: 28, midY: 0 } },
  },
} satisfies Parts;

/** Fireworks over everything: somebody has sent a red packet. They let touches through and end by themselves. */
export class NyRedPackYanHuaView2 extends Widget<typeof skin> {
  static override skin: object = skin;
  private static last: NyRedPackYanHuaView2 | null = null;

  /** `name` is who has sent it. New ones take the place of those that still burn. */
  constructor(private readonly sender: string) {
    super();
  }

  protected override enteredStage(): void {
    super.enteredStage();
    NyRedPackYanHuaView2.last?.removeSelf();
    NyRedPackYanHuaView2.last = this;
    this.ui.labWords.text = StringUtils.format(Lang.REDPACK_FIRE, this.sender);
    playOnce(this.ui.grpFire, { dbName: 'yuanxiaoqiandao_lihua', done: () => this.removeSelf() });
  }

  protected override leftStage(): void {
    super.leftStage();
    if (NyRedPackYanHuaView2.last === this) NyRedPackYanHuaView2.last = null;
  }
}
