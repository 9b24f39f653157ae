/*
 * Lists the languages of the settings table and switches the game to the one that is tapped. Each
 * row compares its code with the current setting while it is drawn, so a redraw of the list is
 * enough to move the mark. A change is then announced by an event, on which the main settings
 * window redraws its own texts.
 */
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import type { RowOf } from "../../zdb/catalogue";
import { EGameEvent } from "../QGameEvent";
import { BUTTON_SKINS } from "../tools/buttonSkins";

type LanguageCell = Cell<"scene/gamesetting_language", "lst_lang">;

export class UISettingLanguage extends UIController {
  readonly name = "UISettingLanguage";

  Initialize(): void {
    this.AddSceneEx("scene/gamesetting_language.scene", UISettingLanguageScene);
    this.OnWaitOpen(EGameEvent.SettingLanguageOpen, g_game, g_game.RequestGameData, []);
    this.On(EGameEvent.SettingLanguageClose, this.Close);
  }
}

class UISettingLanguageScene extends UIScene<Layout<"scene/gamesetting_language">> {
  override OnInitialize(): void {
    this.SetCloseFun(this.ui.btn_close, this, () =>
      g_game.message.Send(EGameEvent.SettingLanguageClose),
    );
    this.ListUpdateCallback(this.ui.lst_lang, this._ShowLanguage);
  }

  override OnOpen(): void {
    this.ui.rlb_title.text = TR("Setting_language_select_title");
    // A copy, so that the list does not hold the table's own array.
    this.ui.lst_lang.array = [...g_game.zdb.setting_language.rows];
  }

  private _ShowLanguage(cell: LanguageCell, _index: number, row: RowOf<"setting_language">): void {
    const button = cell.btn_lang;
    const isChosen = row.Text === g_game.setting.GetLanguageKey();
    button.label = row.Language;
    button.skin = isChosen ? BUTTON_SKINS.primary : BUTTON_SKINS.neutral;
    cell.img_select.visible = isChosen;
    UIScene.EasySetNormalClick(button, this, this._Choose, [row.Text]);
  }

  /** Changes nothing if the texts of the language are missing. */
  private _Choose(code: string): void {
    // The order matters: the current language is not set up again, and a code is stored only after
    // its setup has succeeded.
    if (code === g_game.setting.GetLanguageKey() || !g_game.language.SetupLanguage(code)) return;
    g_game.setting.SetLanguageKey(code);
    // Draws the title and the rows again with the new texts.
    this.OnOpen();
    g_game.message.Send(EGameEvent.SettingLanguageChange);
  }
}
