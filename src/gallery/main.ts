import { Label, stage } from '../engine';
import { startScreen } from '../engine/browser';

async function start() {
  await startScreen({ background: 0x1b3a57 });
  const title = stage.add(new Label());
  Object.assign(title, { text: '天空群岛', size: 48, colour: 0xffffff, midX: 0, midY: 0 });
}

void start();
