import { BatcherPipe, Color, extensions, FilterPipe, FilterSystem, Ticker, WebGLRenderer } from 'pixi.js';
import { frames } from '../core/FrameClock';
import { camera } from '../display/Snapshot';
import { stage } from '../display/Stage';
import { exact } from '../display/Visual';
import { fonts, loadFonts } from '../text/fonts';
import { TextInput, typing } from '../text/TextInput';
import { VisualBatcherPipe } from './Batch';
import { Camera } from './camera';
import { covers } from './exact';
import { listenToFingers } from './fingers';
import { Keyboard } from './keyboard';
import { Mirror } from './Mirror';
import { NodePipe } from './Node';
import { texts } from './painters';
import { paintedUploader } from './TextSheet';

const FRAME = 1000 / 60;
/** How often time passes while nobody looks. */
const HIDDEN = 500;
/** More dots than this for each pixel of the stage nobody sees. */
const DENSEST = 2;

/** Reads how much of the page the device covers at the top and at the bottom. */
function coverReader(): () => [top: number, bottom: number] {
  const probe = document.createElement('div');
  probe.style.cssText =
    'position:fixed;visibility:hidden;padding:env(safe-area-inset-top,0px) 0 env(safe-area-inset-bottom,0px)';
  document.body.append(probe);
  const style = getComputedStyle(probe);
  return () => [parseFloat(style.paddingTop) || 0, parseFloat(style.paddingBottom) || 0];
}

export interface ScreenOptions {
  canvas?: HTMLCanvasElement;
  /** What the canvas fills; the page's body unless given. */
  parent?: HTMLElement;
  /** The colour behind everything. */
  background?: number;
  /** Where the game's font lies; null where `loadFonts` is called later, or never. */
  fonts?: string | null;
}

/** The stage as it is seen on the page. */
export class Screen {
  private readonly mirror = new Mirror(stage);
  private readonly keyboard: Keyboard;
  private readonly covered = coverReader();
  /** Is something else on the page than should be? */
  private stale = true;
  private width = 0;
  private due = 0;
  private last = performance.now();
  private sleeping = 0;

  constructor(
    readonly canvas: HTMLCanvasElement,
    private readonly parent: HTMLElement,
    private readonly renderer: WebGLRenderer,
    /** Is done when the game's own font is in. */
    readonly fonts: Promise<void>,
  ) {
    this.keyboard = new Keyboard(canvas);
  }

  start() {
    frames.draw = this.draw;
    const shots = new Camera(this.renderer, this.mirror);
    camera.shoot = (...order) => shots.shoot(...order);
    typing.open = (input) => this.keyboard.open(input);
    typing.close = () => this.keyboard.close();
    exact.covers = covers;
    this.fit();
    new ResizeObserver(this.fit).observe(this.parent);
    listenToFingers(this.canvas);
    document.addEventListener('visibilitychange', this.sleepOrWake);
    this.sleepOrWake();
    this.canvas.addEventListener('webglcontextrestored', () => {
      // PixiJS still believes that the textures of before are bound.
      this.renderer.resetState();
      this.paintAnew();
    });
    requestAnimationFrame(this.turn);
    texts().paintAnew = this.paintAnew;
    fonts.arrived = this.paintAnew;
  }

  private readonly draw = () => {
    if (this.mirror.update()) this.stale = true;
    this.keyboard.place();
    // What nobody sees, or what stands there already, needs no drawing.
    if (!this.stale || document.hidden || this.renderer.context.isLost) return;
    this.stale = false;
    texts().sheet.send();
    this.renderer.render(this.mirror.root);
  };

  private readonly turn = (now: number) => {
    requestAnimationFrame(this.turn);
    // Faster screens skip frames; a millisecond early is in time.
    if (now < this.due - 1) return;
    this.due = Math.max(this.due + FRAME, now);
    this.pass(now);
  };

  private pass(now: number) {
    const ms = Math.max(0, now - this.last);
    this.last = Math.max(this.last, now);
    // Nothing else runs PixiJS's clock, on which it looks for textures that nobody shows any more.
    if (frames.frames % 60 === 0) Ticker.system.update(now);
    frames.frame(ms);
  }

  private readonly sleepOrWake = () => {
    this.stale = true;
    frames.hidden = document.hidden;
    clearInterval(this.sleeping);
    if (frames.hidden) this.sleeping = window.setInterval(() => this.pass(performance.now()), HIDDEN);
  };

  private readonly fit = () => {
    const { clientWidth, clientHeight } = this.parent;
    if (!clientWidth || !clientHeight) return;
    // A keyboard of the device that takes room away must not squeeze the game.
    if (TextInput.focused && clientWidth === this.width) return;
    this.width = clientWidth;
    stage.fit(clientWidth, clientHeight, ...this.covered());
    const scale = Math.min(clientWidth / stage.width, clientHeight / stage.height);
    const density = Math.min(DENSEST, scale * Math.min(DENSEST, window.devicePixelRatio));
    this.renderer.resize(stage.width, stage.height, density);
    this.stale = true;
    const { style } = this.canvas;
    style.width = `${stage.width * scale}px`;
    style.height = `${stage.height * scale}px`;
    style.left = `${(clientWidth - stage.width * scale) / 2}px`;
    style.top = `${(clientHeight - stage.height * scale) / 2}px`;
    if (texts().density === density) return;
    texts().density = density;
    this.paintAnew();
  };

  /** The graphics card forgot what was painted, or needs it in another size. */
  private readonly paintAnew = () => {
    this.stale = true;
    texts().letterSets.forget();
    this.mirror.paintAnew();
  };
}

/** Shows the stage on the page and lets it run. */
export async function startScreen(options: ScreenOptions = {}): Promise<Screen> {
  const { parent = document.body, canvas = document.createElement('canvas'), background = 0, fonts: folder = 'font/' } = options;
  const loading = folder === null ? Promise.resolve() : loadFonts(folder);
  for (const ticker of [Ticker.system, Ticker.shared]) {
    ticker.autoStart = false;
    ticker.stop();
  }
  extensions.remove(BatcherPipe);
  extensions.add(VisualBatcherPipe, NodePipe, FilterSystem, FilterPipe, paintedUploader);
  const renderer = new WebGLRenderer();
  await renderer.init({
    canvas,
    width: stage.width,
    height: stage.height,
    background: new Color(background),
    preferWebGLVersion: 2,
    powerPreference: 'high-performance',
    skipExtensionImports: true,
  });
  canvas.style.position = 'absolute';
  canvas.style.touchAction = 'none';
  if (!canvas.isConnected) parent.append(canvas);
  const screen = new Screen(canvas, parent, renderer, loading);
  screen.start();
  return screen;
}
