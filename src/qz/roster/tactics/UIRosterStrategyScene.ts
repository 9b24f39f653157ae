/*
 * Edits three options of a lineup (foul trouble, garbage time and defensive intensity) and shows
 * what each intensity gives and costs. OnOpen takes the lineup that is being edited, and RefreshUI
 * draws everything from it. A tab group's callback writes its value straight into that same object
 * through _Write, so there is no separate save step here. Bonus and morale are read from the
 * club's own lineup, while costs come from a data table. For a challenge lineup the intensity is
 * displayed but can't be changed.
 */
import type { Label } from "../../../engine";
import { g_game, TR } from "../../../game/globals";
import type { Layout } from "../../../ui";
import type { CRosterData } from "../../data/roster/CRosterData";
import { EDefensiveInstensity, ERosterType } from "../../QGameEnum";
import { EGameEvent } from "../../QGameEvent";
import { inGreen } from "../matchNotice";
import { RosterScene } from "../RosterScene";
import { UIRosterConfig } from "../UIRosterConfig";
import { type OptionBox, StrategyTabGroup } from "./StrategyTabGroup";

type IntensityBox = OptionBox & { rlb_def: Label };

const UNTINTED = 255;
const GREYED = 125;

/**
 * The keys are the Color values of the morale table's rows. A color without an entry yields
 * undefined, which is why the lookup needs a fallback.
 */
const MORALE_BARS: Partial<Record<string, string>> = {
  morale_1: "ui/basic/11progress.png",
  morale_2: "ui/basic/12progress.png",
  morale_3: "ui/basic/13progress.png",
  morale_4: "ui/basic/14progress.png",
  morale_5: "ui/basic/15progress.png",
};
const LOW_MORALE = ["morale_1", "morale_2", "morale_3"];

/** What to do about foul trouble and garbage time, and how hard to defend. */
export class UIRosterStrategyScene extends RosterScene<Layout<"scene/gameteam_tap03">> {
  /** The lineup being edited; undefined while the scene is closed. */
  private _roster?: CRosterData;
  private readonly _foul = new StrategyTabGroup((ignoreFoul) => this._Write({ ignoreFoul }));
  private readonly _garbage = new StrategyTabGroup((ignoreGarbageTime) =>
    this._Write({ ignoreGarbageTime }),
  );
  /**
   * The write comes before the message, so that whoever handles the message already finds the new
   * level in the lineup.
   */
  private readonly _intensity = new StrategyTabGroup((moraleLevel) => {
    this._Write({ moraleLevel });
    g_game.message.Send(EGameEvent.TeamRosterRefreshDefenceType);
  });

  override OnInitialize(): void {
    const { box_foul1, box_foul2, box_trush1, box_trush2 } = this.ui;
    // entries() numbers the boxes from 0, so the first box writes 0 into the lineup and the second
    // writes 1.
    for (const [value, box] of [box_foul1, box_foul2].entries()) this._foul.addTab(box, value);
    for (const [value, box] of [box_trush1, box_trush2].entries()) this._garbage.addTab(box, value);
    for (const [intensity, box] of this._IntensityBoxes()) this._intensity.addTab(box, intensity);
  }

  override OnOpen(): void {
    this._roster = UIRosterConfig.roster?.GetEditRosterData();
    this.RefreshUI();
  }

  override OnClose(): void {
    this._roster = undefined;
  }

  RefreshUI(): void {
    const roster = this._roster;
    if (!roster) return;
    const isFixed = UIRosterConfig.roster_type === ERosterType.ChallengeRoster;
    this._foul.selectTab(roster.ignoreFoul);
    this._garbage.selectTab(roster.ignoreGarbageTime);
    // The other two options already count from 0, but the intensity is counted from Relaxed here:
    // Relaxed selects 0, and a level one higher selects 1.
    this._intensity.selectTab(roster.moraleLevel - EDefensiveInstensity.Relaxed);

    const shade = isFixed ? GREYED : UNTINTED;
    for (const [intensity, box] of this._IntensityBoxes()) {
      // A challenge lineup gets neither mouse input nor full brightness on these boxes. The foul
      // and garbage tabs stay usable.
      box.mouseEnabled = !isFixed;
      box.setShade(shade, shade, shade);
      this._FillDefensiveDesc(box, intensity);
    }
    this.ui.box_tried.visible = !isFixed;
    this._RefreshDefensiveData();
  }

  private _Write(options: Partial<CRosterData>): void {
    // Changes the object that was taken on opening instead of replacing it, so its other holders
    // see the change too. While the scene is closed, the write is dropped.
    if (this._roster) Object.assign(this._roster, options);
  }

  /**
   * Describes what an intensity does. The effect depends on the morale of the club's own lineup,
   * whichever lineup is being edited.
   */
  private _FillDefensiveDesc(box: IntensityBox, intensity: EDefensiveInstensity): void {
    // An effect of 0 is treated like a missing one and shows the blank text. An effect of 5 shows
    // "+5%".
    const effect = g_game.mgr_roster.GetRosterData().GetDefenceMoraleEffect(intensity);
    box.rlb_def.text = TR(
      "Defensive_intensity_effect",
      effect ? inGreen(`+${effect}%`) : TR("common_blank"),
      costText(costOf(intensity)),
    );
  }

  private _RefreshDefensiveData(): void {
    const { lb_tried_desc, bar_tried, lb_morale_hint } = this.ui;
    const levels = g_game.zdb.defensive_intensity_morale;
    const level = g_game.mgr_roster.GetRosterData().GetDefenceMoraleId();
    lb_tried_desc.text = TR("Strategy_morale_title") + (level ? `${level}%` : TR("common_blank"));
    // One number serves as row id, as displayed percentage and as bar position. The bar is
    // measured against the number of rows in the table.
    this.SetPgb(bar_tried, level ?? 0, levels.rowCount);
    // Without a level the color is taken from row 0, if the table has one.
    const color = levels.GetData(level ?? 0)?.Color ?? "";
    if (bar_tried.bar) bar_tried.bar.skin = MORALE_BARS[color] ?? "";
    lb_morale_hint.text = TR(
      LOW_MORALE.includes(color) ? "roster_morale_low" : "roster_morale_hint",
      costOf(EDefensiveInstensity.Clutch) ?? 0,
      -(costOf(EDefensiveInstensity.Relaxed) ?? 0),
    );
  }

  private _IntensityBoxes(): [EDefensiveInstensity, IntensityBox][] {
    return [
      [EDefensiveInstensity.Relaxed, this.ui.box_def1],
      [EDefensiveInstensity.Normal, this.ui.box_def2],
      [EDefensiveInstensity.Clutch, this.ui.box_def3],
    ];
  }
}

/** How much morale a match at this intensity uses up. */
function costOf(intensity: EDefensiveInstensity): number | undefined {
  // Gives undefined when the table has no row for the intensity, and callers must handle that.
  return g_game.zdb.defensive_intensity_level.GetData(intensity)?.Morale;
}

function costText(morale: number | undefined): string {
  if (morale === undefined) return TR("common_blank");
  // A cost of 5 becomes "+5%" in the coloured markup. Zero and negative costs, which use up no
  // morale, turn green: -5 becomes "-5%".
  return morale > 0 ? `[c][000000][DC143C]+${morale}%[-]` : inGreen(`${morale}%`);
}
