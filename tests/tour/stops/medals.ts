/*
 * Two visits cover the medals tab: one looks through the collection, a locked slot and forgetting
 * a medal, the other goes through upgrades, exchange and learning. openMedals brings up a squad
 * member's tab by calling the game's manager, and is called again to change player. peek handles a
 * window that is wanted for one picture: it opens it, photographs it and closes it, so the tab or
 * list beneath can be tapped next.
 */
import { g_game } from "../../../src/game/globals";
import { EPlayerTab } from "../../../src/qz/QGameEnum";
import type { Visitor } from "../page/Visitor";
import { stops } from "../stop";

const TAB = "basketballer_tap02";
const LIST = "medal_list_bg";
const CELLS = "medal_list_bg_01/list_medal";
const DETAILS = "basketballer_tips01";
const UPGRADE = "medal_tips02";
/** Places in the squad. */
const CAPTAIN = 0;
const WING = 2;
const VETERAN = 3;
const CENTRE = 4;
const NOVICE = 9;

async function openMedals(visitor: Visitor, place: number) {
  // The place is an index into this list, in the roster's order, so NOVICE at 9 needs a squad of
  // at least ten.
  const ids = g_game.mgr_roster.GetAllPlayerList().map((player) => player.playerId);
  const { role_id } = g_game.mgr_role_info;
  g_game.mgr_team_player_team_info.OpenPlayerDetail(role_id, ids, 1, place, EPlayerTab.Medals);
  // No tap led here, so the visitor is told to settle before controls are looked for.
  await visitor.settle();
}

/**
 * The close path must belong to the window that control opens, or that window stays over what the
 * next step needs.
 */
async function peek(visitor: Visitor, control: string, picture: string, close: string) {
  await visitor.tap(control);
  await visitor.photograph(picture);
  await visitor.tap(close);
}

export default stops({
  "medals-collection": {
    async play(visitor) {
      await openMedals(visitor, NOVICE);
      await visitor.photograph("medals-tab-locked");
      await peek(visitor, `${TAB}/spt_base_pow`, "medals-basic", `${DETAILS}/btn_close`);
      await visitor.tap(`${TAB}/btn_medal_all`);
      // The index numbers the tabs from zero: attack is item0 and potential is item3.
      for (const [index, group] of ["attack", "defence", "physical", "potential"].entries()) {
        await visitor.tap(`${LIST}/tab_fun/item${index}`);
        await visitor.photograph(`medals-list-${group}`);
      }
      // The loop ended on the potential tab, so #0 is the first medal of that group.
      await peek(visitor, `${CELLS}/#0/img_btn`, "medals-details", `${DETAILS}/btn_close`);
      await visitor.tap(`${LIST}/btn_close`);

      await openMedals(visitor, CAPTAIN);
      const unlock = `${TAB}/list_medal/#2/img_unlock`;
      // The question is cancelled, so the slot is not unlocked by this visit.
      await peek(visitor, unlock, "medals-unlock-slot", "messagebox_ok_cancel/btn_cancel");

      await openMedals(visitor, VETERAN);
      await visitor.photograph("medals-tab-veteran");
      await visitor.tap(`${TAB}/list_medal/#1/spt_icon`);
      await visitor.photograph("medals-details-learned");
      await visitor.tap(`${DETAILS}/btn_forget`);
      await visitor.photograph("medals-forget");
    },
  },
  "medals-upgrades": {
    async play(visitor) {
      await openMedals(visitor, CAPTAIN);
      await visitor.photograph("medals-tab");
      await peek(
        visitor,
        `${TAB}/list_pow/#0/btn_medal`,
        "medals-upgrade-attribute",
        `${UPGRADE}/btn_close`,
      );
      await peek(visitor, `${TAB}/btn_add`, "medals-exchange", "buygold_tips01/btn_close");

      await openMedals(visitor, VETERAN);
      await peek(
        visitor,
        `${TAB}/list_medal/#3/img_upgrade_skill`,
        "medals-upgrade-potential",
        `${UPGRADE}/btn_close`,
      );
      // This window is opened without peek because it has to stay up while the confirm button
      // inside it is tried. The peek that follows closes the inner box, and the tap after that
      // closes this window.
      await visitor.tap(`${TAB}/list_medal/#1/img_upgrade_skill`);
      await visitor.photograph("medals-upgrade");
      await peek(
        visitor,
        `${UPGRADE}/btn_confirm`,
        "medals-lacking",
        "messagebox_skillresources/btn_ok",
      );
      await visitor.tap(`${UPGRADE}/btn_close`);

      await openMedals(visitor, CENTRE);
      await visitor.tap(`${TAB}/list_medal/#2/img_upgrade_skill`);
      await visitor.drag(CELLS, { y: -300 });
      // The list may still be moving after the drag; a second's wait lets it come to rest before
      // the picture and before #2 is tapped.
      await visitor.wait(1000);
      await visitor.photograph("medals-choice");
      await peek(visitor, `${CELLS}/#2/img_btn`, "medals-learn", `${DETAILS}/btn_close`);
      await visitor.tap(`${LIST}/btn_close`);

      await openMedals(visitor, WING);
      await visitor.tap(`${TAB}/list_medal/#3/img_upgrade_skill`);
      await visitor.tap(`${CELLS}/#0/img_btn`);
      await visitor.photograph("medals-potential-price");
    },
  },
});
