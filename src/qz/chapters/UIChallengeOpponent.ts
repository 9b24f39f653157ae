/*
 * Shows an opponent's players in two lists side by side: shirts and names in one, age, position
 * and stars in the other. Both lists get the same array and are made to scroll together, so that a
 * row in one always belongs to the same player as the row beside it. The stage id from the open
 * event is used once, to fetch the players, and is not kept.
 */
import { g_game } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import type { Cell, Layout } from "../../ui";
import type { CZdbPlayer } from "../../zdb/rows";
import { GetPostionShortening, GetPostionTextColor } from "../common/positions";
import { scrollTogether } from "../common/scrollTogether";
import { EPostion } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { RefreshJerseyA } from "../tools/jerseys";

type NameCell = Cell<"scene/challenge_tips6", "lst_name">;
type ValueCell = Cell<"scene/challenge_tips6", "lst_val">;

const DEFAULT_JERSEY = 0;

/** The players of a stage's opponent. */
export class UIChallengeOpponent extends UIController<[stageId: number]> {
  readonly name = "UIChallengeOpponent";

  Initialize(): void {
    this.AddSceneEx("scene/challenge_tips6.scene", UIChallengeOpponentScene);
    this.On(EGameEvent.ChallengeOpponentOpen, this.Open);
    this.On(EGameEvent.ChallengeOpponentClose, this.Close);
  }
}

class UIChallengeOpponentScene extends UIScene<Layout<"scene/challenge_tips6">> {
  override OnInitialize(): void {
    const { btn_close, lst_name, lst_val } = this.ui;
    this.SetCloseFun(btn_close, this, () => g_game.message.Send(EGameEvent.ChallengeOpponentClose));
    this.ListUpdateCallback(lst_name, drawName);
    this.ListUpdateCallback(lst_val, drawValues);
    // Without this, scrolling one list would leave names beside another player's values.
    scrollTogether(lst_name, lst_val);
  }

  override OnOpen(stageId: number): void {
    const { lst_name, lst_val } = this.ui;
    // One array for both lists keeps their order and length equal. Sorting or filtering must be
    // done before this line, for both at once.
    lst_name.array = lst_val.array = g_game.mgr_chapter.GetChapterAllPlayerList(stageId);
  }
}

function drawName(cell: NameCell, _index: number, player: CZdbPlayer): void {
  const { spt_uniforms_1: shirt, spt_uniforms_2: pattern, lb_num } = cell;
  cell.lb_name.text = g_game.tools.GetPlayerDisplayName(player.Name, String(player.Id));
  RefreshJerseyA(true, false, DEFAULT_JERSEY, shirt, pattern, false, lb_num, String(player.Number));
}

function drawValues(cell: ValueCell, _index: number, player: CZdbPlayer): void {
  const position = positionOf(player);
  cell.lb_num1.text = String(player.AGE);
  cell.lb_pos.text = GetPostionShortening(position);
  cell.lb_pos.color = GetPostionTextColor(position);
  g_game.tools.DrawPlayerCurStar(player.Overall, cell.lst_stars);
}

/** The player's best position. In the tables, his overall rating is his rating for it. */
function positionOf(player: CZdbPlayer): EPostion {
  // With an overall of 82, `AbilitySG` 75 and `AbilitySF` 82, the result is SF. If two abilities
  // equal the overall rating, the earlier name in this order wins.
  const names = ["PG", "SG", "SF", "PF"] as const;
  // The centre is the fallback, and his own ability is not compared. A player whose overall
  // matches none of the four names is therefore shown as C.
  return EPostion[names.find((name) => player[`Ability${name}`] === player.Overall) ?? "C"];
}
