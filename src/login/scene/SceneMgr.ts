/** Loading, login or the game itself. */
export interface Scene {
  enter(): void;
  exit(): void;
}

/** Shows one scene at a time. */
export class SceneMgr {
  static curScene: Scene | null = null;

  /** Leaves the scene that shows for another. Without `enter` the other is only the current one: somebody else shows it. */
  static show(scene: Scene | null, enter = true): void {
    if (scene === this.curScene) return;
    this.curScene?.exit();
    this.curScene = scene;
    if (enter) scene?.enter();
  }

  static getCurrentScene(): Scene | null {
    return this.curScene;
  }
}
