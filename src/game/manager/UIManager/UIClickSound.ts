import { type PointerEvent, type Sprite, sound } from "../../../engine";
import { shell } from "../../../shell";

/** A method of `Caller` that takes its fixed arguments first and then the tap. */
export type ClickHandler<Caller, Fixed extends unknown[]> = (
  this: Caller,
  ...args: [...Fixed, PointerEvent]
) => unknown;

const SOUND_ENDING = /.\.(mp3|wav|ogg)$/i;

/** Click bindings that play a sound. A control has one at most: binding again replaces it. */
export class UIClickSound {
  private static _default: string | undefined;

  static SetDefaultClickSound(name: string): void {
    UIClickSound._default = withSoundEnding(name);
  }

  static GetDefaultClickSound(): string | undefined {
    return UIClickSound._default;
  }

  static EasySetClick<Caller, const Fixed extends unknown[] = []>(
    control: Sprite,
    soundName: string | undefined,
    caller: Caller,
    method: NoInfer<ClickHandler<Caller, Fixed>>,
    args?: Fixed,
  ): void {
    const act = (event: PointerEvent) => Reflect.apply(method, caller, [...(args ?? []), event]);
    control.on("click", UIClickSound, onClick, [soundName, act]);
  }

  static EasySetNormalClick<Caller, const Fixed extends unknown[] = []>(
    control: Sprite,
    caller: Caller,
    method: NoInfer<ClickHandler<Caller, Fixed>>,
    args?: Fixed,
  ): void {
    UIClickSound.EasySetClick(control, UIClickSound._default, caller, method, args);
  }

  /** Removes the click binding with a sound, and also the plain listener `method` if given. */
  static EasyUnsetClick(
    control: Sprite,
    caller?: unknown,
    method?: (...args: never[]) => unknown,
  ): void {
    if (method) control.off("click", caller, method);
    control.off("click", UIClickSound);
  }
}

function onClick(
  soundName: string | undefined,
  act: (event: PointerEvent) => void,
  event: PointerEvent,
): void {
  if (soundName) sound.play(withSoundEnding(soundName));
  act(event);
}

/** Adds the file ending if the name has none. The native shell plays uncompressed files. */
export function withSoundEnding(name: string): string {
  if (SOUND_ENDING.test(name)) return name;
  return name + (shell.native ? ".wav" : ".mp3");
}
