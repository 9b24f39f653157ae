/*
 * Draws the main attributes in lines of up to two, with their parts in numbered boxes. `RefreshUI`
 * fetches the player for this page's set and passes his values to the base class, which groups
 * them and calls `_AddMainAttributeItem` for each line except the base line. Without a source or a
 * player, the page stays as it was.
 */
import { TR } from "../../game/globals";
import type { Layout } from "../../ui";
import { numbered } from "../../utils/numbered";
import { EPageSet, type PlayerPage, type TabSource } from "./PlayerPageScene";
import {
  type AttributeEntry,
  type AttributePair,
  type ESide,
  leagueLimit,
  SIDES,
  UITeamPlayersPowTotalScene,
} from "./UITeamPlayersPowTotalScene";

type PartBox = Layout<"scene/basketballer_tap01">["box_pow_2"]["box_pow_child1"];

/** The attribute tab: a player's main attributes, each with its parts. */
export class UITeamPlayersPowScene
  extends UITeamPlayersPowTotalScene<Layout<"scene/basketballer_tap01">>
  implements PlayerPage
{
  index = EPageSet.Shown;
  private _source?: TabSource;

  SetDataSrc(source: TabSource): void {
    this._source = source;
  }

  override OnOpen(): void {
    if (this.index === EPageSet.Shown) this.RefreshUI();
  }

  override OnReOpen(): void {
    this.OnOpen();
  }

  RefreshUI(): void {
    const player = this._source?.GetPlayerDataByIndex(this.index);
    if (player) this._RefreshAttributes(player.playerAttr);
  }

  protected _AddMainAttributeItem(line: number, pair: AttributePair): void {
    this._MainRefresh(line, pair);
    for (const [place, box] of numbered(this._LineBox(line), "box_pow_child").entries()) {
      // Goes through both sides even if one has no attribute or fewer parts than there are boxes.
      // The part is then undefined and its controls are hidden: with 3 parts, the box at place 3
      // stays empty.
      for (const side of SIDES) this._DrawPart(box, side, pair[side]?.parts.at(place));
    }
  }

  private _DrawPart(box: PartBox, side: ESide, part: AttributeEntry | undefined): void {
    const name = box[`lb_pow${side}_name`];
    const value = box[`lb_pow${side}_num`];
    const bar = box[`pgb_pow${side}`];
    for (const control of [name, value, bar]) control.visible = part !== undefined;
    if (!part) return;
    name.text = TR(part.key);
    value.text = String(part.ability);
    this._DrawBar(bar, part.ability, leagueLimit(false), side, false);
  }
}
