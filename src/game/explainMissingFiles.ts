import { loader } from "../engine";
import { Application } from "./Application";
import { TR } from "./globals";
import { askForNewVersion, loadPageAnew } from "./newVersion";
import { untilRestart } from "./untilRestart";

/**
 * Tells the user why a load has failed. Offers the new version if it has replaced the missing
 * files.
 */
export function explainMissingFiles(): void {
  const blameLine = () => Application.MessageBoxOk("", TR("Network_disconnected_Tips1"));
  const offerVersion = () => {
    const [text, restart] = [TR("loading_tip1"), TR("loading_button1")];
    Application.MessageBoxOkCancel("", text, restart, undefined, loadPageAnew);
  };
  const explain = (isThere: boolean) => (isThere ? offerVersion() : blameLine());
  if (loader.lacksFiles) askForNewVersion(untilRestart(explain));
  else blameLine();
}
