import type { FrameState, MatchReplay } from "../MatchReplay";
import { ON_COURT } from "../record/format";
import { CMatchPlayerSprites, MARKER_SLOTS } from "./CMatchPlayerSprites";
import type { MatchLayout, MatchView } from "./MatchView";
import { MedalPopUps } from "./MedalPopUps";

/** Players whose y differs by no more than this, in court units, count as side by side. */
const LEVEL_WITHIN = 12;

/** The ten players. Names are shown only for the one with the ball and those who guard him. */
export class PlayerMarkers implements MatchView {
  /** In the order of a frame's slots: home, then away. */
  private readonly _markers: CMatchPlayerSprites[];
  private readonly _medals = new MedalPopUps();
  private _is_holder_on_top = false;

  constructor(private readonly _ui: MatchLayout) {
    const { box_player } = _ui;
    this._markers = [true, false].flatMap((isHome) =>
      MARKER_SLOTS.map((slot) => new CMatchPlayerSprites(box_player, isHome, slot)),
    );
  }

  Start(replay: MatchReplay): void {
    const { HomeInfo, AwayInfo } = replay.GetMatchHead();
    for (const marker of this._markers) marker.Dress((marker.isHome ? HomeInfo : AwayInfo).Jersey);
    this.ClearMedals();
  }

  Draw(frame: FrameState, replay: MatchReplay): void {
    this._medals.Add(frame.medalChange);
    const holder = frame.ball.player;
    const guards = frame.feildPlayer
      .filter((_, slot) => guardsHolder(slot, frame))
      .flatMap((index) => replay.playerList[index] ?? []);
    // The holder and his guards often stand close together, so their names go on opposite sides.
    // While they run side by side, the names stay where they are.
    const gaps = guards.map(({ y }) => y - (holder?.y ?? y));
    if (gaps.some((gap) => gap > LEVEL_WITHIN)) this._is_holder_on_top = true;
    else if (gaps.every((gap) => gap < -LEVEL_WITHIN)) this._is_holder_on_top = false;
    const { box_court, box_player } = this._ui;
    const viewLeft = box_court.scrollX - box_player.x;
    frame.feildPlayer.forEach((index, slot) => {
      const player = replay.playerList[index];
      const marker = this._markers[slot];
      const hasBall = index === frame.ball.index;
      marker.Place(player, hasBall);
      marker.ShowStamina(frame.staminaChange[slot]);
      const isNamed = hasBall || guards.includes(player);
      marker.ShowName(isNamed ? player : undefined, hasBall === this._is_holder_on_top);
      if (isNamed) marker.KeepNameWithin(viewLeft, viewLeft + box_court.width);
      this._medals.Draw(index, marker.medal, replay.GetFrameIndex());
    });
  }

  ClearMedals(): void {
    this._medals.Clear();
    for (const { medal } of this._markers) medal.visible = false;
  }
}

function guardsHolder(slot: number, { ball, feildPlayer, defChange }: FrameState): boolean {
  const firstOpponent = slot < ON_COURT ? ON_COURT : 0;
  return ball.index !== 0 && feildPlayer[firstOpponent + defChange[slot % ON_COURT]] === ball.index;
}
