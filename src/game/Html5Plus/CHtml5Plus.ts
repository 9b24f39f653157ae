import { shell } from "../../shell";
import { TR } from "../globals";

export class CHtml5Plus {
  /** The runtime's own alert box. It shows the title only together with a button label. */
  static Alert(text: string, dismissed: () => void, button?: string, title?: string): void {
    const label = button ?? TR("Button_confirm");
    shell.webShellRuntime?.nativeUI?.alert(text, dismissed, button && title, label);
  }
}
