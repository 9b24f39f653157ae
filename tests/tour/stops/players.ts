/*
 * Three visits show the player window: its tabs, its dialogs, and a new club's player in a tall
 * window. Squad places such as TALENT and INJURED are used both to arrange the club's data and to
 * open the player, so a picture shows the very player that was prepared. Some windows are reached
 * by taps, others by sending game events or calling a manager. showView and showTip leave the
 * window ready for a further call.
 */
import { g_game } from "../../../src/game/globals";
import { ProtoPlayer } from "../../../src/proto/msgprotoclass_qz";
import { EFamePlayerType, EPlayerAttr, EPlayerTab } from "../../../src/qz/QGameEnum";
import { EGameEvent } from "../../../src/qz/QGameEvent";
import {
  HEADER,
  HISTORY,
  INJURED,
  KEYPAD,
  openSquad,
  ownPlayer,
  RECOVERY,
  SEASONS,
  TALENT,
  TIP,
  VETERAN,
} from "../../support/playerWindow";
import type { Visitor } from "../page/Visitor";
import { stops } from "../stop";

async function showView(visitor: Visitor, entry: number, picture: string) {
  // The list of views is opened from this button, so it has to be tapped before an entry can be
  // picked.
  await visitor.tap(`${HISTORY}/btn_now`);
  await visitor.tap(`${HISTORY}/lst_btn/#${entry}`);
  await visitor.photograph(picture);
}

async function showTip(visitor: Visitor, control: string, picture: string) {
  await visitor.tap(`${HEADER}/${control}`);
  await visitor.photograph(picture);
  // A tip is put away by tapping a bare point. The point is fixed, so it suits the default window
  // that both visits using this helper keep.
  await visitor.tapAt({ x: 360, y: 1100 });
}

export default stops({
  "player-tabs": {
    async play(visitor) {
      await openSquad(visitor, VETERAN);
      await visitor.photograph("player-ability");
      await showTip(visitor, "spt_nation", "player-tip-nation");
      await showTip(visitor, "lb_pay", "player-tip-salary");
      await visitor.tap(`${HEADER}/tab_fun/item3`);
      await visitor.photograph("player-contract");

      await visitor.tap(`${HEADER}/tab_fun/item2`);
      await visitor.tap(`${HISTORY}/btn_now`);
      await visitor.photograph("player-statistics");
      await visitor.tap(`${HISTORY}/lst_btn/#0`);
      await visitor.photograph("player-moments");
      // Place #0 led to the moments just before and leads to the overview now, so a place in this
      // menu does not stand for one fixed view.
      await showView(visitor, 0, "player-overview");
      await visitor.drag(`${HISTORY}/plst_career`, { y: -330 });
      await visitor.photograph("player-overview-end");
      await showView(visitor, 1, "player-shooting");

      await visitor.tap(`${HISTORY}/lst_score/#0`);
      await visitor.photograph("player-season");
      await visitor.tap(`${SEASONS}/btn_change`);
      for (const _ of [1, 2]) await visitor.tap(`${SEASONS}/spt_right`);
      // The wait lets the page turning finish before the picture.
      await visitor.wait(400);
      await visitor.photograph("player-season-past");
    },
  },
  "player-dialogs": {
    // The world's first club is made a supporter until the season ends, and two of its players are
    // altered. TALENT and INJURED are the places that openSquad is given later, so a changed
    // constant moves both uses together.
    arrange(standin) {
      const [club] = standin.world.clubs;
      club.supporterUntil = standin.world.season.end;
      club.players[TALENT].attributes[EPlayerAttr.Spare29] = 2100;
      club.players[INJURED].form = 2;
    },
    async play(visitor) {
      await openSquad(visitor, TALENT);
      await showTip(visitor, "spt_age_lock", "player-tip-age");
      await visitor.tap(`${HEADER}/spt_uniforms_1`);
      await visitor.photograph("player-number");
      await visitor.tap(`${KEYPAD}/btn_close`);

      await openSquad(visitor, INJURED);
      await visitor.tap(`${HEADER}/box_state`);
      await visitor.photograph("player-tip-states");
      await visitor.tap(`${TIP}/btn_recover`);
      await visitor.tap(`${RECOVERY}/btn_add`);
      await visitor.photograph("player-recovery");
      await visitor.tap(`${RECOVERY}/btn_cancel`);
      // The player window is closed by an event here, so the preview raised by the next event does
      // not open over it.
      g_game.message.Send(EGameEvent.TeamPlayerClose);

      g_game.message.Send(EGameEvent.TeamPlayersPowOpen, ownPlayer(TALENT));
      await visitor.photograph("player-preview");
      await visitor.tap(`${HEADER}/btn_close`);

      const retired = ownPlayer(VETERAN);
      retired.fame_type = EFamePlayerType.Fame;
      // The message is copied with a retirement time added, so the other fields keep the veteran's
      // values while the player is read in again as retired.
      retired.InitFromMsg(new ProtoPlayer({ ...retired.player_msg, RetireTime: "1772712000" }));
      // The window gets a list of one, so the index that goes with it is 0.
      g_game.message.Send(EGameEvent.TeamPlayersOpen, [retired], 0, EPlayerTab.Contract);
      await visitor.photograph("player-retired");

      g_game.mgr_player_tip.SendPlayerInfo(ownPlayer(TALENT), true);
      await visitor.photograph("player-new");
    },
  },
  "player-rookie": {
    club: "new",
    noGuides: true,
    window: { width: 720, height: 1560 },
    async play(visitor) {
      await openSquad(visitor, TALENT, EPlayerTab.History, 0);
      await visitor.photograph("player-rookie-statistics");
      await showView(visitor, 1, "player-rookie-overview");
      // A tap on the pay label would show its tip; a drag of 420 to the left from the same spot
      // pages the window instead.
      await visitor.drag(`${HEADER}/lb_pay`, { x: -420 });
      await visitor.wait(400);
      await visitor.photograph("player-rookie-paged");
    },
  },
});
