/*
 * Compares the engine with bare PixiJS in a browser page. Both scenes move the same 2000 pictures
 * and come as a function of the turn, so that they can be drawn in alternation and the medians of
 * their times divided. The second figure is the number of draw calls added when half of 400
 * pictures turn grey. It uses the same stage as the first, so it has to come after it and clears
 * what that left.
 */
import { Container, Sprite, Texture, WebGLRenderer } from 'pixi.js';
import { frames, Group, ImageTexture, Picture, stage } from '../../src/engine';
import { startScreen } from '../../src/engine/browser';
import { median, type Bench } from './figures';

const COUNT = 2000;
const SHARED = 400;
/** The first third is not counted: until then the browser still compiles what it runs. */
const ROUNDS = 1500;

/** Small, because without a graphics card the processor fills the pictures and the scripts wait for it. */
const SIDE = 4;

function image() {
  const canvas = new OffscreenCanvas(SIDE, SIDE);
  const context = canvas.getContext('2d')!;
  context.fillStyle = '#e08040';
  context.fillRect(0, 0, SIDE, SIDE);
  return canvas.transferToImageBitmap();
}

/**
 * Both scenes take their places from here, so they draw the same. The sine keeps x within 60 to
 * 660 of the 720 wide screen, the cosine y within 40 to 1240 of 1280.
 */
const placeX = (i: number, turn: number) => 360 + Math.sin(i + turn * 0.05) * 300;
const placeY = (i: number, turn: number) => 640 + Math.cos(i * 1.7 + turn * 0.03) * 600;

/** The same moving pictures with nothing but PixiJS. */
async function bareScene() {
  const renderer = new WebGLRenderer();
  await renderer.init({ width: 720, height: 1280, preferWebGLVersion: 2 });
  document.body.append(renderer.canvas);
  const scene = new Container();
  const texture = Texture.from(image());
  const sprites = Array.from({ length: COUNT }, () => scene.addChild(new Sprite(texture)));
  return (turn: number) => {
    for (let i = 0; i < COUNT; i++) {
      sprites[i]!.x = placeX(i, turn);
      sprites[i]!.y = placeY(i, turn);
    }
    renderer.render(scene);
  };
}

function ownScene(texture: ImageTexture) {
  const scene = stage.add(new Group());
  const pictures = Array.from({ length: COUNT }, () => scene.add(new Picture(texture)));
  return (turn: number) => {
    for (let i = 0; i < COUNT; i++) {
      pictures[i]!.x = placeX(i, turn);
      pictures[i]!.y = placeY(i, turn);
    }
    frames.frame(1000 / 60);
  };
}

/** Turns about, so that what slows the machine down slows both. */
function ratio(own: (turn: number) => void, bare: (turn: number) => void) {
  const times: [number[], number[]] = [[], []];
  for (let turn = 0; turn < ROUNDS; turn++) {
    // The index from entries() picks the list of times: 0 for the engine, 1 for bare PixiJS.
    for (const [i, draw] of [own, bare].entries()) {
      const began = performance.now();
      draw(turn);
      // With 1500 rounds, turns 0 to 500 are dropped and 501 to 1499 leave 999 times for each
      // scene.
      if (turn > ROUNDS / 3) times[i]!.push(performance.now() - began);
    }
  }
  return median(times[0]) / median(times[1]);
}

function drawCalls() {
  const gl = WebGL2RenderingContext.prototype;
  // Replaced on the prototype, so that a context made long before is counted too. Draws through
  // other methods of WebGL are not.
  const { drawElements } = gl;
  let calls = 0;
  gl.drawElements = function (...order) {
    calls++;
    drawElements.apply(this, order);
  };
  frames.frame(0);
  gl.drawElements = drawElements;
  return calls;
}

function greyPasses(texture: ImageTexture) {
  stage.clear();
  const pictures = Array.from({ length: SHARED }, () => stage.add(new Picture(texture)));
  pictures.forEach((picture, i) => (picture.x = i));
  const before = drawCalls();
  // Every other picture, so that grey and plain ones take turns in drawing order. If each change
  // broke a batch, the calls would rise by hundreds; at the aim of 0 they stay as they were.
  for (let i = 0; i < SHARED; i += 2) pictures[i]!.greyed = true;
  return drawCalls() - before;
}

export const bench: Bench<'scene.vs_bare' | 'grey.passes'> = {
  figures: {
    'scene.vs_bare': { unit: 'x', reach: 1.3, aim: 1.1 },
    'grey.passes': { unit: 'calls', reach: 2, aim: 0 },
  },
  async measure() {
    const bare = await bareScene();
    await startScreen();
    const texture = new ImageTexture(SIDE, SIDE, image());
    return { 'scene.vs_bare': ratio(ownScene(texture), bare), 'grey.passes': greyPasses(texture) };
  },
};
