/*
 * Registers the engine's classes under the names that a skin gives in `is`, and adds types for
 * them to `Kinds`. It works by being imported: until it has run, `kindOf` throws for these names.
 */
import { Clip } from '../anim/Clip';
import { Group } from '../display/Group';
import { Picture } from '../display/Picture';
import { Shape } from '../display/Shape';
import { BitmapLabel } from '../text/BitmapLabel';
import { Label } from '../text/Label';
import { TextInput } from '../text/TextInput';
import { Button } from './Button';
import { CheckBox } from './CheckBox';
import { registerKind } from './kinds';
import { List } from './List';
import { Plate } from './Plate';
import { ProgressBar } from './ProgressBar';
import { Row } from './Row';
import { Scroller } from './Scroller';
import { Slider } from './Slider';
import { TabBar } from './TabBar';
import { Widget } from './Widget';

declare module './skin' {
  interface Kinds {
    Clip: Clip;
    Widget: Widget;
    Plate: Plate;
    Button: Button;
    CheckBox: CheckBox;
    ProgressBar: ProgressBar;
    Scroller: Scroller;
    Slider: Slider;
    Row: Row;
    List: List;
    TabBar: TabBar;
  }
}

/**
 * The keys become the names, not each class's own `name`, so a build that shortens class names
 * changes nothing for skins.
 */
const kinds = {
  Group,
  Picture,
  Shape,
  Label,
  BitmapLabel,
  TextInput,
  Clip,
  Widget,
  Plate,
  Button,
  CheckBox,
  ProgressBar,
  Slider,
  Row,
  List,
  TabBar,
  Scroller,
};
for (const [name, kind] of Object.entries(kinds)) registerKind(name, kind);
