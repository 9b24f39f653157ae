import { shell } from "../../shell";
import { TR } from "../globals";

export class CHtml5Plus {
  /** The runtime's own alert box. The title is shown only if `button` is given too. */
  static Alert(text: string, dismissed: () => void, button?: string, title?: string): void {
    const label = button ?? TR("Button_confirm");
    shell.webShellRuntime?.nativeUI?.alert(text, dismissed, button && title, label);
  }
}
