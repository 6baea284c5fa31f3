import { beforeEach, expect, test } from 'vitest';
import { type Game, play } from '../../../tests/kit/play';
import { Seen } from '../../../tests/kit/Seen';
import { tellSetback } from '../../framework/net/setback';
import { Vready } from '../../framework/view/ViewMgr';
import { price } from '../cost/price';
import { ConfirmBuyUseMonWin } from '../dialog/ConfirmBuyUseMonWin';
import { type Refund, RefundWin } from './RefundWin';

let heard: Partial<Record<'preview' | 'send', Parameters<Refund['preview']>[0]>>;
let game: Game;

class SampleRefundWin extends RefundWin {
  override open(needNum: number) {
    const question = '花费{0}重置？';
    this.offer({ question, price: price('realyuanbao', needNum), preview: (show) => (heard.preview = show), send: (done) => (heard.send = done) });
  }
}

beforeEach(async () => {
  game = await play({ role: { numbers: { RealYuanBao: 100 } } });
  heard = {};
});

async function open(cost: number) {
  const opening = Vready(SampleRefundWin, cost);
  await game.settle();
  return (await opening)!;
}

async function agree() {
  game.tap('btnDo');
  await game.settle();
  new Seen(ConfirmBuyUseMonWin.ins()!.btns[1]!).tap();
  await game.settle();
}

const things = [{ tagtype: 'item', no: 10001, count: 3 }];

test('what comes back is shown before, and after it has come', async () => {
  const { ui } = await open(100);
  expect(ui.btnDo.enabled).toBe(false);
  heard.preview!(things);
  await agree();
  expect([ui.list.rows.length, ui.btnDo.enabled]).toEqual([1, false]);
  tellSetback();
  expect(ui.btnDo.enabled).toBe(true);
  await agree();
  heard.send!(things);
  await game.settle();
  expect([game.front, SampleRefundWin.ins()]).toEqual(['RewardView', undefined]);
});

test('nothing is sent for a player who cannot pay, or has not seen what comes back', async () => {
  await open(101);
  heard.preview!(things);
  await agree();
  expect([heard.send, game.told]).toEqual([undefined, ['钻石不足']]);
  await open(100);
  tellSetback();
  expect(SampleRefundWin.ins()).toBeUndefined();
});
