import {
  clock,
  type FontDescription,
  loader,
  loadScene,
  pointer,
  type Scene,
  setApplicationFont,
} from "../engine";
import { perPage, shell } from "../shell";
import { untilLoaded } from "../utils/untilLoaded";
import { DeviceInfo } from "./DeviceInfo";
import { EStageOrder } from "./EStageOrder";
import { Game } from "./Game";
import { EGameBaseEvent } from "./GameBaseEvent";
import type { TextArgument } from "./globals";
import { MessageBox, type MessageBoxChoice } from "./MessageBox";

const DEFAULT_FONT_FILE = "font/app.ttf";

const BOXES = {
  _messagebox_sysok_ui: { file: "shell/messagebox_ok.scene", order: EStageOrder.SystemMessageBox },
  _messagebox_ok_ui: { file: "shell/messagebox_ok.scene", order: EStageOrder.MessageBox },
  _messagebox_ok_cancel_ui: {
    file: "shell/messagebox_ok_cancel.scene",
    order: EStageOrder.MessageBox,
  },
  _messagebox_3btn_ui: { file: "shell/messagebox_3buttons.scene", order: EStageOrder.MessageBox },
};

type BoxKind = keyof typeof BOXES;
type Callback = () => void;

interface Kept {
  _game?: Game;
  font?: FontDescription;
  boxes: Map<BoxKind, MessageBox>;
  /** For `MessageBoxInTurn`: a place for the open OK box, and then those that wait for its end. */
  turns: Callback[];
}

const kept = perPage((): Kept => ({ boxes: new Map(), turns: [] }));

/**
 * Starts and restarts the game object, and shows message boxes. Their titles and contents are rich
 * texts, already translated.
 */
export class Application {
  /** The native shell's own font, where it has one. */
  static get font(): FontDescription | undefined {
    return kept().font;
  }

  static Initialize(game = new Game()): void {
    if (kept()._game) throw new Error("init app more than one times!");
    kept()._game = game;
    loadShellFont(() => loadBoxes(Application.Run));
  }

  static Game(): Game | undefined {
    return kept()._game;
  }

  static Run(): void {
    const { _game: game } = kept();
    if (!game) throw new Error("The application runs only after its Initialize");
    game.Initialize();
    clock.frameLoop(1, game, game.Tick);
  }

  /** Reloads the client where the shell can, and starts the game over in place elsewhere. */
  static Restart(): void {
    const { _game: game, boxes, turns } = kept();
    if (DeviceInfo.instance.Restart() || !game) return;
    clock.clear(game, game.Tick);
    // A drag that is under way must not end in the new game.
    pointer.cancel();
    // Closes the old game's boxes: an answer to one must not reach the new game.
    turns.length = 0;
    for (const each of boxes.values()) each.Dismiss();
    game.Destroy();
    Application.Run();
  }

  /** Restarts the native shell itself. If it returns false, callers use `Restart` instead. */
  static Reboot(): boolean {
    return Boolean(shell.native?.doReboot?.());
  }

  /** Like `TR`, but answers with the key while the game has no language manager yet. */
  static Text(key: string, ...args: TextArgument[]): string {
    return kept()._game?.language?.TextArray(key, args) ?? key;
  }

  static MessageTip(text: string): void {
    kept()._game?.message_tip?.AddText(text);
  }

  /**
   * Shows a message that blocks the game, in a box above the waiting mask. Sends no events. Returns
   * a function that closes the box unanswered.
   */
  static MessageBoxSystemOk(title: string, content: string, okLabel?: string, onOk?: Callback) {
    return box("_messagebox_sysok_ui").Show(title, content, [button("btn_ok", okLabel, onOk)]);
  }

  static IsSystemBoxOpen(): boolean {
    return box("_messagebox_sysok_ui").ui.parent !== undefined;
  }

  static MessageBoxOk(
    title: string,
    content: string,
    okLabel?: string,
    onOk?: Callback,
    closeOnBackground = false,
    picture?: string,
  ): void {
    const ok = button("btn_ok", okLabel, onOk);
    const background = { control: "spt_bg", onChosen: ok.onChosen } as const;
    const choices = closeOnBackground ? [ok, background] : [ok];
    const show = () => showAnnounced("_messagebox_ok_ui", title, content, choices, picture);
    if (isOkBoxOpen() && kept().turns.length > 0) kept().turns.push(show);
    else show();
  }

  /**
   * Calls `show`, which may open an OK box, once no OK box is open. Later OK boxes then wait until
   * it is their turn, instead of replacing the open one.
   */
  static MessageBoxInTurn(show: Callback): void {
    const { turns } = kept();
    // An OK box that is open already takes the first place.
    if (turns.length === 0) turns.push(() => {});
    turns.push(show);
    showNextInTurn();
  }

  static MessageBoxOkCancel(
    title: string,
    content: string,
    okLabel?: string,
    cancelLabel?: string,
    onOk?: Callback,
    onCancel?: Callback,
  ): void {
    showAnnounced("_messagebox_ok_cancel_ui", title, content, [
      button("btn_ok", okLabel, onOk),
      button("btn_cancel", cancelLabel, onCancel),
    ]);
  }

  static MessageBox3Btn(
    title: string,
    content: string,
    okLabel?: string,
    cancelLabel?: string,
    thirdLabel?: string,
    onOk?: Callback,
    onCancel?: Callback,
    onThird?: Callback,
  ): void {
    showAnnounced("_messagebox_3btn_ui", title, content, [
      button("btn_ok", okLabel, onOk),
      button("btn_cancel", cancelLabel, onCancel),
      button("third_btn", thirdLabel, onThird),
    ]);
  }
}

/** Loads the native shell's font. If that fails, the game starts without it. */
function loadShellFont(done: Callback): void {
  const { native } = shell;
  if (!native) {
    done();
    return;
  }
  const path = native.GetAppStr?.("app_font") || DEFAULT_FONT_FILE;
  loader.load(path, "font", (font) => {
    kept().font = font;
    setApplicationFont(font?.family);
    console.debug(font ? `Font: ${font.family}` : `Going on without the font ${path}`);
    done();
  });
}

function loadBoxes(done: Callback): void {
  const { boxes } = kept();
  const kinds = Object.keys(BOXES) as BoxKind[];
  for (const kind of kinds) {
    untilLoaded<Scene>(
      (loaded) => loadScene(BOXES[kind].file, loaded),
      (scene) => {
        scene.zOrder = BOXES[kind].order;
        boxes.set(kind, new MessageBox(scene));
        if (boxes.size === kinds.length) done();
      },
    );
  }
}

function box(kind: BoxKind): MessageBox {
  const found = kept().boxes.get(kind);
  if (!found) throw new Error("The message boxes have not loaded yet");
  return found;
}

function button(
  control: MessageBoxChoice["control"],
  label: string | undefined,
  callback: Callback | undefined,
): MessageBoxChoice {
  const defaultKey = control === "btn_cancel" ? "Button_cancel" : "Button_confirm";
  return { control, label: label || Application.Text(defaultKey), onChosen: () => callback?.() };
}

function showAnnounced(
  kind: BoxKind,
  title: string,
  content: string,
  choices: MessageBoxChoice[],
  picture?: string,
) {
  const isQuestion = choices.some(({ control }) => control === "btn_cancel");
  const announcing = choices.map((choice) => ({
    ...choice,
    onChosen() {
      choice.onChosen();
      const hasAgreed = isQuestion && choice.control !== "btn_cancel";
      kept()._game?.message?.Send(EGameBaseEvent.MessageBoxClose, hasAgreed);
      showNextInTurn();
    },
  }));
  box(kind).Show(title, content, announcing, picture);
  kept()._game?.message?.Send(EGameBaseEvent.MessageBoxOpen);
}

function showNextInTurn(): void {
  const { turns } = kept();
  while (turns.length > 0 && !isOkBoxOpen()) {
    turns.shift();
    turns[0]?.();
  }
}

function isOkBoxOpen(): boolean {
  return box("_messagebox_ok_ui").ui.parent !== undefined;
}
