/*
 * Lists the season's competitions and sends the message that opens the window of the tapped one.
 * The entries come from the schedule manager and are set when the scene is prepared, on opening
 * and at every update of the schedule. The red dots are attached once, by position in the list.
 * The league can be entered at any time, while the two cups first check the schedule and show a
 * message if they haven't got far enough.
 */
import { Application } from "../../game/Application";
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import { whenUnlocked } from "../common/whenUnlocked";
import type { CScheduleCenter } from "../data/season/CScheduleCenter";
import {
  PromptCupMatch,
  PromptLastMatch,
  PromptNationalCupMatch,
} from "../prompt/competitionPrompts";
import { type PromptClass, PromptGroup } from "../prompt/PromptGroup";
import {
  ELeagueEventTab,
  EMatchType,
  ENationalMatchTab,
  EScheduleCenterType,
  EUnlockFunction,
} from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { RefreshCountryFlag } from "../tools/flags";
import { FIRST_LISTED_ROUND } from "./UIMatchEventCupMain";

/** The season's competitions, each leading to its own window. */
export class UIMatchEventCenter extends UIController {
  readonly name = "UIMatchEventCenter";

  Initialize(): void {
    this.AddSceneEx("scene/gamecenter.scene", UIMatchEventCenterScene);
    this.OnWaitOpen(
      EGameEvent.MatchEventCenterOpen,
      this,
      whenUnlocked(EUnlockFunction.MatchCentre),
      [g_game.mgr_schedule],
    );
    this.On(EGameEvent.MatchEventCenterClose, this.Close);
  }
}

type EntryCell = Cell<"scene/gamecenter", "lst_event">;

/** The red dots of the first entries in the list, in the same order. */
const ENTRY_PROMPTS: PromptClass[] = [PromptLastMatch, PromptCupMatch, PromptNationalCupMatch];

class UIMatchEventCenterScene extends UIScene<Layout<"scene/gamecenter">> {
  override OnInitialize(): void {
    this.SetCloseFun(this.ui.btn_close, this, () =>
      g_game.message.Send(EGameEvent.MatchEventCenterClose),
    );
    this.ListUpdateCallback(this.ui.lst_event, this._DrawEntry);
    this.On(EGameEvent.ScheduleDataUpdate, this._Fill);
    // The list gets its entries before its cells are looked up by index below.
    this._Fill();
    const prompts = new PromptGroup();
    // The position alone ties a dot to its entry: `PromptCupMatch` goes to the cell at index 1. If
    // the order of the schedule's entries changes, `ENTRY_PROMPTS` has to change with it.
    for (const [index, Prompt] of ENTRY_PROMPTS.entries()) {
      prompts.Add(Prompt, (this.ui.lst_event.getCell(index) as EntryCell | undefined)?.img_prompt);
    }
  }

  override OnOpen(): void {
    this._Fill();
  }

  private _Fill(): void {
    this.ui.lst_event.array = g_game.mgr_schedule.GetScheduleCenterData();
  }

  private _DrawEntry(cell: EntryCell, _index: number, entry: CScheduleCenter): void {
    const { is_cn_strict, mgr_role_info } = g_game;
    // Once the national cup has begun, its description gives way to the country's flag. For other
    // competitions this is false, so their description stays visible.
    const showsCountry = entry.Id === EScheduleCenterType.NationCup && hasNationalCupBegun();
    cell.img_bg.skin = entry.texture_name ?? "";
    cell.lb_name.text = is_cn_strict ? "新" : "NEW";
    cell.rlb_title.text = entry.matchName ?? "";
    cell.rlb_desc.text = entry.desc ?? "";
    cell.rlb_desc.visible = !showsCountry;
    // Set on every draw, so a reused cell loses the flag of an earlier entry. In strict Chinese
    // mode the flag stays hidden even when the description is hidden too.
    cell.spt_country.visible = showsCountry && !is_cn_strict;
    if (cell.spt_country.visible) RefreshCountryFlag(mgr_role_info.country, cell.img_country);
    // The conditions for entering are checked at the tap and not here, so a cell drawn earlier
    // still follows the current state of the schedule.
    UIScene.EasySetNormalClick(cell, this, () => enter(entry.Id));
  }
}

/**
 * Asks the schedule each time instead of keeping the answer, so that drawing and entering follow
 * the same rule.
 */
function hasNationalCupBegun(): boolean {
  return g_game.mgr_schedule.CheckHaveTypeMatch(EMatchType.COUNTRY_CUP_GROUP);
}

function enter(competition: EScheduleCenterType): void {
  const { message, mgr_schedule } = g_game;
  switch (competition) {
    case EScheduleCenterType.League:
      message.Send(EGameEvent.MatchEventLeagueOpen, ELeagueEventTab.LeagueRank);
      break;
    case EScheduleCenterType.NationCup:
      if (hasNationalCupBegun())
        message.Send(EGameEvent.MatchEventNationCupOpen, ENationalMatchTab.Schedule);
      else Application.MessageBoxOk("", TR("Tip_nation_cup_game_not_start"));
      break;
    case EScheduleCenterType.Cup:
      // The cup's window lists nothing before this round, so it isn't opened earlier: in round 4
      // the message appears, in round 5 the window opens.
      if (mgr_schedule.GetCurrentRoundByMatchType(EMatchType.CUP) >= FIRST_LISTED_ROUND)
        message.Send(EGameEvent.MatchEventCupOpen);
      else Application.MessageBoxOk("", TR("Tip_cup_game_not_start"));
  }
}
