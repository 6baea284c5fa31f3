/*
 * Lays out one scene with most of what the engine can draw: pictures, shapes, text, clips, colour
 * matrices, blur and snapshots. `start` waits for the screen and its fonts, then places everything
 * by fixed coordinates through `at`, largely from one shared texture. The order matters, because
 * the first snapshot holds only what is on the stage by then. The title changes last, as the sign
 * that the scene is complete.
 */
import { Group } from '../../../src/engine/display/Group';
import { ImageTexture } from '../../../src/engine/display/ImageTexture';
import { Picture } from '../../../src/engine/display/Picture';
import { Shape } from '../../../src/engine/display/Shape';
import { Snapshot } from '../../../src/engine/display/Snapshot';
import { stage } from '../../../src/engine/display/Stage';
import type { Visual } from '../../../src/engine/display/Visual';
import { startScreen } from '../../../src/engine/browser';
import { BitmapLabel } from '../../../src/engine/text/BitmapLabel';
import { Label } from '../../../src/engine/text/Label';
import { TextInput } from '../../../src/engine/text/TextInput';

/** A picture of four coloured quarters with a clear edge. */
function quarters() {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = 100;
  const context = canvas.getContext('2d')!;
  ['#ff0000', '#00ff00', '#0000ff', '#ffff00'].forEach((colour, i) => {
    context.fillStyle = colour;
    // Two columns and two rows: green, i = 1, goes to 50, 0 and blue, i = 2, to 0, 50.
    context.fillRect((i % 2) * 50, Math.floor(i / 2) * 50, 50, 50);
  });
  return new ImageTexture(100, 100, canvas);
}

/** White in the middle, clear at the edge. */
function glow() {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = 100;
  const context = canvas.getContext('2d')!;
  const gradient = context.createRadialGradient(50, 50, 20, 50, 50, 50);
  gradient.addColorStop(0, '#c06020');
  // The same colour with alpha 0, so only the opacity falls between radius 20 and 50. The corners
  // lie about 70 from the middle and stay clear.
  gradient.addColorStop(1, '#c0602000');
  context.fillStyle = gradient;
  context.fillRect(0, 0, 100, 100);
  return new ImageTexture(100, 100, canvas);
}

/**
 * Sets the place and the fields before the visual joins the stage. As `fields` come after x and y,
 * they win over them. Answers the visual itself, so that calls can be chained or parts added.
 */
function at<T extends Visual>(visual: T, x: number, y: number, fields: Partial<T> = {}): T {
  visual.x = x;
  visual.y = y;
  Object.assign(visual, fields);
  stage.add(visual);
  return visual;
}

async function start() {
  const screen = await startScreen({ background: 0x204060, fonts: '/font/' });
  await screen.fonts;
  const texture = quarters();
  at(new Picture(texture), 20, 20);
  at(new Picture(texture), 140, 20, { greyed: true });
  at(new Picture(texture), 310, 70, { rotation: 45, anchorX: 50, anchorY: 50 });
  at(new Picture(texture), 480, 20, { mirrored: true });
  at(new Picture(texture), 500, 20, { alpha: 0.5, width: 200 });
  // The slice leaves 40 on each side of the 100, so the edge between the colours, at 50, lies
  // inside its middle part.
  at(new Picture(texture), 20, 140, { slice: { x: 40, y: 40, width: 20, height: 20 }, width: 300, height: 120 });
  at(new Shape(), 340, 140).rect({ x: 0, y: 0, width: 100, height: 100 }, 0xff8800, 1, 20).pie({ x: 170, y: 50 }, 50, -90, 150, 0x88ff00);
  at(new Label('你好，世界 Hello 123'), 20, 280, { size: 32, edge: 3, edgeColour: 0x800000 });
  at(new Label(), 20, 340, { runs: [{ text: '获得 ' }, { text: '金币', colour: 0xffcc00, bold: true }, { text: ' ×100', underline: true }] });
  at(new BitmapLabel('12345'), 20, 400, { font: { size: 48, bold: true, colour: 0xffee00, edge: 4, edgeColour: 0x402000 } });
  const box = at(new Group(), 20, 480, { width: 150, height: 80, clip: 'box' });
  // Both pictures reach over the box of 150 by 80: this one begins 30 left of it, the second spans
  // 80 to 180 across and 30 to 130 down.
  box.add(new Picture(texture)).x = -30;
  const second = box.add(new Picture(texture));
  second.x = 80;
  second.y = 30;
  // Masks: a drawn shape, a picture, a pie that is nowhere on the stage.
  const hole = at(new Shape(), 200, 480).pie({ x: 50, y: 50 }, 50, 0, 360);
  // The shape that clips stands on the stage itself, at the same place as the picture. The star
  // below does too.
  at(new Picture(texture), 200, 480, { clip: hole });
  const star = at(new Picture(glow()), 320, 480);
  at(new Picture(texture), 320, 480, { clip: star });
  at(new Picture(texture), 440, 480, { clip: new Shape().pie({ x: 50, y: 50 }, 50, -90, 90) });
  const frozen = at(new Group(), 560, 480, { frozen: true });
  frozen.add(new Picture(texture));
  frozen.add(new Label('冻结')).size = 30;
  // Colours: half dark, bright, white, blue tint.
  const colours = [
    [0.5, 0, 0, 0, 0, 0, 0.5, 0, 0, 0, 0, 0, 0.5, 0, 0, 0, 0, 0, 1, 0],
    [1, 0, 0, 0, 100, 0, 1, 0, 0, 100, 0, 0, 1, 0, 100, 0, 0, 0, 1, 0],
    [1, 0, 0, 0, 255, 0, 1, 0, 0, 255, 0, 0, 1, 0, 255, 0, 0, 0, 1, 0],
    [0.5, 0, 0, 0, 0, 0, 0.5, 0, 0, 0, 0, 0, 1, 0, 80, 0, 0, 0, 1, 0],
  ];
  // Each matrix has four rows of five: factors for red, green, blue and alpha, then what is added.
  // The glow's red of 192 becomes 96 in the first; in the second it would be 292 and ends at 255.
  colours.forEach((matrix, i) => at(new Picture(glow()), 20 + i * 120, 600, { matrices: [matrix] }));
  at(new Picture(texture), 520, 600, { blur: 8 });
  const snapshot = new Snapshot();
  // Taken before its own picture is added, so it cannot contain itself.
  snapshot.draw(stage, { x: 0, y: 0, width: 720, height: 720 }, 0.5);
  at(new Picture(snapshot), 20, 740);
  const apart = new Group();
  apart.add(new Label('没有上台 off stage')).size = 30;
  apart.add(new Picture(texture)).y = 40;
  const second2 = new Snapshot();
  // This group never joins the stage: a snapshot must work without it.
  second2.draw(apart);
  at(new Picture(second2), 400, 740);
  at(new TextInput(), 400, 900, { prompt: '请输入名字', promptItalic: true, width: 300, height: 40, size: 28 });
  document.title = 'ready';
}

void start();
