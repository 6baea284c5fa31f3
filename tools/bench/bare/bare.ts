/*
 * Draws one short white text with PixiJS on a 720 by 1280 canvas, once and without interaction.
 */
import { Container, Text, WebGLRenderer } from 'pixi.js';

async function draw() {
  const renderer = new WebGLRenderer();
  await renderer.init({ width: 720, height: 1280 });
  document.body.append(renderer.canvas);
  const stage = new Container();
  stage.addChild(new Text({ text: '你好', style: { fill: 0xffffff } }));
  renderer.render(stage);
}

void draw();
