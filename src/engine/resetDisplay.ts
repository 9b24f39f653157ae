/*
 * Prepares the display for a host platform, and can be run again to start over. The names that
 * scene files use are tied to their classes first, then the host's text functions are handed on,
 * and last the state shared across modules is reset.
 */
import { Button } from "./controls/Button";
import { RadioGroup, Tab } from "./controls/ButtonGroup";
import { ComboBox } from "./controls/ComboBox";
import { HSlider } from "./controls/HSlider";
import { List } from "./controls/List";
import { Panel } from "./controls/Panel";
import { ProgressBar } from "./controls/ProgressBar";
import { FrameAnimation } from "./display/FrameAnimation";
import { recent } from "./display/recent";
import { Box, Image, Sprite } from "./display/Sprite";
import { stage, type WindowSize } from "./display/stage";
import { pointer } from "./input/pointer";
import { registerClass } from "./scene/createNode";
import { Dialog, Scene, View } from "./scene/Scene";
import { setTranslator } from "./scene/translate";
import { type MeasureText, setTextMeasurer } from "./text/fonts";
import { Label } from "./text/Label";
import { setTextEditor, type TextEditor, TextInput } from "./text/TextInput";

/** What the display needs of the platform it runs on. */
export interface DisplayHost {
  measureText: MeasureText;
  editor?: TextEditor;
  windowSize?: WindowSize;
}

/**
 * Each key is the `type` that a scene file writes: a node of type "Label" becomes a `new Label()`.
 * `instantiate` throws for a name that nobody has registered.
 */
const CLASSES = {
  Sprite,
  Box,
  Image,
  FrameAnimation,
  Label,
  TextInput,
  Scene,
  View,
  Dialog,
  Button,
  Tab,
  RadioGroup,
  ComboBox,
  ProgressBar,
  HSlider,
  Panel,
  List,
};

/** Starts the display afresh, with an empty stage. */
export function resetDisplay(host: DisplayHost): void {
  // A repeated call just overwrites these entries. Classes registered under other names stay, as
  // the registry is not emptied.
  for (const [name, type] of Object.entries(CLASSES)) registerClass(name, type);
  setTextMeasurer(host.measureText);
  setTextEditor(host.editor);
  // Until a translator is set, bound texts keep the values from their props; `Scene.open` looks
  // them up again later.
  setTranslator(undefined);
  pointer.reset();
  stage.reset(host.windowSize);
  recent.reset();
}
