/*
 * Draws one rectangle with Pixi alone, without the engine, and changes the title once it is
 * rendered, so that a test can wait for it.
 */
import { Container, Graphics, WebGLRenderer } from 'pixi.js';

async function draw() {
  const renderer = new WebGLRenderer();
  await renderer.init({ width: 720, height: 1280, background: 0x102030 });
  document.body.append(renderer.canvas);
  const stage = new Container();
  stage.addChild(new Graphics().rect(100, 200, 300, 400).fill(0xe04020));
  renderer.render(stage);
  document.title = 'drawn';
}

void draw();
