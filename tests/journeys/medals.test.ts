import { describe, expect, it } from "vitest";
import { skillMedalId } from "../../content/facts/medals";
import { allRows } from "../../content/tables/lib/allRows";
import { EnumCommandId as Command } from "../../src/proto/msgCommandId";
import { CBonusGroup } from "../../src/qz/common/QBonusGroup";
import {
  EPlayerAttr as Attr,
  EBonusType,
  ENewsType,
  EPlayerTab,
  ERechargeType,
  ETaskDataType,
} from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { GetErrorDecByCode } from "../../src/qz/tools/texts";
import { ConvertUnit } from "../../src/utils/numbers";
import { NOT_OWN_PLAYER } from "../../standin/world/lookups";
import { mailOf } from "../../standin/world/mail";
import { addMaterial, materials } from "../../standin/world/materials";
import { putMedal } from "../../standin/world/medals";
import type { ClubMoment } from "../../standin/world/state";
import { days, g_game, minutes, startGame, type TestGame, TR } from "../harness";
import { changeReplies } from "../support/changeReplies";
import { expectBox } from "../support/expectBox";
import { recordEvents } from "../support/recordEvents";

/**
 * In these paths "#2" takes the third entry of a list, counting from 0, and "~Bullseye" takes the
 * entry that shows that text.
 */
const TAB = "basketballer_tap02";
const DOT = "basketballer_bg/tab_fun/item1/spt_corner";
const LIST = "medal_list_bg_01/list_medal";
const DETAILS = "basketballer_tips01";
const UPGRADE = "medal_tips02";
const LACK = "messagebox_skillresources";
const EXCHANGE = "buygold_tips01";
/** Places in the established squad. */
const CAPTAIN = 0;
const GUARD = 1;
const WING = 2;
const VETERAN = 3;
const SIXTH_MAN = 5;
const NOVICE = 9;
/**
 * Not a place in the squad: skillMedalId combines this number with a level to give the ID of a
 * Bullseye medal.
 */
const BULLSEYE = 1;

/**
 * Positions count from 1 and list entries from 0, so slot(1) ends in "list_medal/#0".
 */
const slot = (position: number) => `${TAB}/list_medal/#${position - 1}`;
/**
 * Counts like slot, but in the list of the six attribute medals.
 */
const place = (position: number) => `${TAB}/list_pow/#${position - 1}`;

/**
 * The window receives the IDs of the whole squad, and squadPlace is an index into them, so the
 * order of club.players must be kept. The default club is looked up at each call, which matters
 * after a reload.
 */
async function openMedals(game: TestGame, squadPlace: number, club = game.standin.at().club) {
  const ids = club.players.map(({ id }) => id);
  g_game.mgr_team_player_team_info.OpenPlayerDetail(club.id, ids, 1, squadPlace, EPlayerTab.Medals);
  await game.settle();
}

async function startAt(squadPlace: number, arrange?: (at: ClubMoment) => void) {
  const game = await startGame();
  if (arrange) {
    arrange(game.standin.at());
    await game.reload();
  }
  await openMedals(game, squadPlace);
  const { id } = game.standin.at().club.players[squadPlace];
  // Looks the player up at each call, so it can be used before and after a change. A player who
  // isn't found gives NaN, which fails the comparisons made with it instead of passing as 0.
  const points = (attribute: Attr) =>
    g_game.mgr_roster.FindPlayerData(id)?.GetSingleAttribute(attribute) ?? Number.NaN;
  return { game, points };
}

function balances() {
  const { gold, diamond, skill_money } = g_game.mgr_currency;
  const items = g_game.zdb.item.rows.map((row) => g_game.mgr_material_list.GetMaterialNum(row.ID));
  return { gold, diamond, skill_money, items };
}

/**
 * Sorted, so that a different order of the controls after a reload doesn't count as a change.
 */
function shownState(game: TestGame) {
  const texts = game.texts(TAB).sort();
  return { ...balances(), texts, images: game.images(TAB).sort() };
}

async function expectKeptAfterLogin(game: TestGame, squadPlace: number) {
  const before = shownState(game);
  await game.reload();
  await openMedals(game, squadPlace);
  expect(shownState(game)).toEqual(before);
}

describe("skill medals", () => {
  it("let a user unlock a slot, and learn, upgrade and forget a medal", async () => {
    const { game, points } = await startAt(NOVICE);
    // Taken before anything is bought: all later amounts in this test are differences from here.
    const start = { ...balances(), threes: points(Attr.JumpShot3) };
    // The returned list keeps growing while the test runs, which is why it is created first and
    // read much later.
    const missions = recordEvents("TaskLearnHornor", "TaskUpgradeHornor");

    // The order shows the conditions one by one: a slot is refused until the basic medal is
    // unlocked, and after that slot 2 is still refused with a message that names level 3, while
    // slot 1 offers its price.
    await game.tap(`${slot(1)}/img_unlock`);
    await expectBox(game, TR("Honor_failed_tip_unlock_fundamental"));
    await game.tap(`${TAB}/btn_max_llv`);
    await expectBox(game, TR("Honor_success_unlock_fundamental"));
    await game.tap(`${slot(2)}/img_unlock`);
    await expectBox(game, TR("Honor_failed_tip_fundamental_level", 3));
    await game.tap(`${slot(1)}/img_unlock`);
    expect(game.box()?.content).toContain("for <Gold>20K <Diamond>10");
    // Cancelling has to leave the command unsent; the same tap is then repeated and confirmed.
    await game.answer("cancel");
    expect(game.standin.commands).not.toContain(Command.UnlockSlot);
    await game.tap(`${slot(1)}/img_unlock`);
    await game.answer("ok");
    // The box asked 20K for the slot. The other 5,000 gold went on unlocking the basic medal,
    // since the starting balance was read before that.
    expect(balances()).toMatchObject({ gold: start.gold - 25_000, diamond: start.diamond - 10 });

    await game.tap(`${slot(1)}/img_upgrade_skill`);
    await game.tap(`${LIST}/~Bullseye/img_btn`);
    await game.tap(`${DETAILS}/btn_confirm`);
    await expectBox(game, TR("Honorskill_Main_Tips6"));
    // Learning closes both the list and the details, so that the user is back at the tab.
    expect(game.openScreens().filter((name) => name.includes("Medal"))).toEqual([]);
    expect(game.texts(slot(1))).toEqual(["Bullseye", "1/6", "Upgrade"]);

    await game.tap(`${slot(1)}/img_upgrade_skill`);
    await game.tap(`${UPGRADE}/btn_confirm`);
    await expectBox(game, TR("Honorskill_Main_Tips3"));
    // The window stays open and already offers the next step: the medal is at 2/6 now, so it shows
    // 3/6.
    expect(game.text(`${UPGRADE}/box_next_lv/lb_lv`)).toBe("3/6");
    await game.tap(`${UPGRADE}/btn_close`);
    expect(game.text(`${slot(1)}/lb_level`)).toBe("2/6");
    // The 0.8 comes from Bullseye and the 0.1 from the basic medal: after Bullseye is forgotten
    // below, only the 0.1 remains. The sums are fractions, hence toBeCloseTo.
    expect(points(Attr.JumpShot3)).toBeCloseTo(start.threes + 0.1 + 0.8);
    // Learning and the one upgrade cost 340 skill money together; unlocking the medal and the slot
    // took none.
    expect(balances().skill_money).toBe(start.skill_money - 140 - 200);
    expect(missions.map(([name]) => name)).toEqual(["TaskLearnHornor", "TaskUpgradeHornor"]);
    await expectKeptAfterLogin(game, NOVICE);

    await game.tap(`${slot(1)}/spt_icon`);
    await game.tap(`${DETAILS}/btn_forget`);
    await game.answer("ok");
    await expectBox(game, TR("Honorskill_Forgetskill_Tips3"));
    expect(game.isShown(DETAILS)).toBe(false);
    expect(game.text(`${slot(1)}/img_upgrade_skill`)).toBe(TR("Honorskill_Main_Button1"));
    expect(points(Attr.JumpShot3)).toBeCloseTo(start.threes + 0.1);
    // Forgetting costs 20 diamonds on top of the 10 for the slot, and nothing is paid back.
    expect(balances().diamond).toBe(start.diamond - 10 - 20);
    await expectKeptAfterLogin(game, NOVICE);
  });

  // Each row gives the level before the upgrade, the message, the step shown afterwards and
  // whether the window stays open. A grade has six steps: level 6 is 6/6, so level 7 shows 1/6 of
  // the next grade, and level 35 becomes 36, which is 6/6 of the sixth and last grade.
  it.each([
    ["level 6 begins the medal's next grade", 6, "Honorskill_Main_Tips4", "1/6", true],
    [
      "level 35 reaches the top level and closes the window",
      35,
      "Honorskill_Main_Tips3",
      "6/6",
      false,
    ],
  ])("upgrading from %s", async (_, level, message, step, staysOpen) => {
    // Spare7 holds the medal of slot 1. The club gets plenty of skill money so that the price
    // can't stop the upgrade at either level.
    const { game } = await startAt(GUARD, ({ club }) => {
      club.skillMoney = 10_000;
      putMedal(club.players[GUARD], Attr.Spare7, skillMedalId(BULLSEYE, level));
    });
    await game.tap(`${slot(1)}/img_upgrade_skill`);
    await game.tap(`${UPGRADE}/btn_confirm`);
    await expectBox(game, TR(message));
    expect(game.text(`${slot(1)}/lb_level`)).toBe(step);
    expect(game.isShown(UPGRADE)).toBe(staysOpen);
    // The mark for the top level appears exactly when the window has closed, because nothing is
    // left to upgrade.
    expect(game.isShown(`${slot(1)}/lb_max_level`)).toBe(!staysOpen);
  });

  it("the list begins with those that the player can learn, and says why he can't learn the others", async () => {
    // Potentials are stored in hundredths: 8000 is 80 and just meets a demand for 80+, while 7999
    // is 79.99 and just misses it. Bullseye is put into slot 1, so that the list opened for slot 2
    // has a medal that is already learned.
    const { game } = await startAt(SIXTH_MAN, ({ club }) => {
      const player = club.players[SIXTH_MAN];
      putMedal(player, Attr.Spare7, skillMedalId(BULLSEYE, 3));
      player.attributes[Attr.Spare2] = 8000;
      player.attributes[Attr.Spare3] = 7999;
    });
    await game.tap(`${slot(2)}/spt_icon`);
    const cell = (index: number) =>
      ["lb_name", "img_btn"].map((it) => game.text(`${LIST}/#${index}/${it}`));
    // These four entries lie where the groups meet: the last medal he can learn, then a learned
    // one, an unsuited one and one for another slot.
    expect([4, 5, 6, 7].map(cell)).toEqual([
      ["Cold Blood", "Learn"],
      ["Bullseye", "Learned"],
      ["Magician", "Unsuited"],
      ["Conductor", "Wrong slot"],
    ]);
    expect(game.text(`${LIST}/#6/rlb_desc`)).toContain("Playmaking potential: 80+");
    // The harness refuses to tap a disabled control, so the rejection itself proves that a learned
    // medal can't be picked again.
    await expect(game.tap(`${LIST}/#5/img_btn`)).rejects.toThrow("disabled");
  });

  it("the medal for potential has a price that depends on the player, and can't be unlearned", async () => {
    const { game, points } = await startAt(WING, ({ club }) => {
      // 7000 means a potential of 70, and the medal adds 0.25, which gives the 70.25 expected
      // below.
      club.players[WING].attributes[Attr.Spare2] = 7000;
    });
    const start = balances();
    await game.tap(`${slot(4)}/img_upgrade_skill`);
    // Two confirmations are needed: one after picking the medal in the list, and another after
    // confirming in the details.
    await game.tap(`${LIST}/~Shooting Star/img_btn`);
    expect(game.box()?.content).toContain("75.0%");
    await game.answer("ok");
    await game.tap(`${DETAILS}/btn_confirm`);
    await game.answer("ok");
    expect(points(Attr.Spare2)).toBe(70.25);
    expect(balances()).toMatchObject({
      gold: start.gold - 7500,
      skill_money: start.skill_money - 300,
    });
    // The price includes items as well as gold and skill money; it is enough here that some count
    // has changed.
    expect(balances().items).not.toEqual(start.items);
    await expectKeptAfterLogin(game, WING);
    await game.tap(`${slot(4)}/spt_icon`);
    expect(game.isShown(`${DETAILS}/btn_forget`)).toBe(false);
  });
});

describe("the basic and attribute medals", () => {
  it("the basic medal's details explain what it does and when it can advance", async () => {
    const { game } = await startAt(GUARD);
    await game.tap(`${TAB}/spt_base_pow`);
    expect(game.text(`${DETAILS}/rlb_desc`)).toBe(TR("medal_basic_story"));
  });

  it("the basic medal can't advance until all six attribute medals have a higher level, and its advance counts for missions", async () => {
    const { game } = await startAt(GUARD);
    const upgrades = recordEvents("TaskUpgradeHornor");
    await game.tap(`${TAB}/btn_up_lv`);
    expect(game.standin.commands).not.toContain(Command.FundamentalLevelUp);
    // Only the last three attribute medals still lag behind for this player. Each has to reach
    // level 5 before the basic medal can follow from level 4 to 5.
    for (const position of [4, 5, 6]) {
      await game.tap(`${place(position)}/btn_medal`);
      await game.tap(`${UPGRADE}/btn_confirm`);
      await expectBox(game, TR("Honor_success_sub_fundamental_promoted"));
      // The upgrade window stays open after a success, so it is closed before the next medal is
      // tapped.
      await game.tap(`${UPGRADE}/btn_close`);
      expect(game.text(`${place(position)}/lb_leve`)).toBe("Lv. 5");
    }
    await game.tap(`${TAB}/btn_up_lv`);
    await expectBox(game, TR("Honor_success_fundamental_promoted", 0.1));
    expect(game.text(`${TAB}/lb_base_leve`)).toBe("Lv. 5");
    // Three attribute medals and the basic medal make four events; the refused first tap adds
    // none.
    expect(upgrades).toHaveLength(4);
    await expectKeptAfterLogin(game, GUARD);
  });

  it("one click upgrades all medals that the club can pay for, counts for missions, and removes the red dot", async () => {
    const { game, points } = await startAt(SIXTH_MAN);
    const upgrades = recordEvents("TaskUpgradeHornor");
    const overall = points(Attr.Overall);
    const { club } = game.standin.at();
    const [gold, skillMoney] = [club.gold, club.skillMoney];
    // The dot has to be there first, or its absence at the end would prove nothing.
    expect(game.isShown(DOT)).toBe(true);
    await game.tap(`${TAB}/btn_up_lv_easy`);
    await expectBox(game, TR("Honorskill_one_click_hint"));
    const said = game.box()?.content;
    expect(said).toContain(ConvertUnit(gold - club.gold));
    expect(said).toContain(ConvertUnit(skillMoney - club.skillMoney));
    await game.answer();
    expect(points(Attr.Overall)).toBeGreaterThan(overall);
    // One click counts as a single upgrade for missions, however many medals it raises.
    expect(upgrades).toHaveLength(1);
    expect(game.isShown(DOT)).toBe(false);
    await expectKeptAfterLogin(game, SIXTH_MAN);
  });
});

it.each<[string, (game: TestGame, bonusId: number) => unknown]>([
  [
    "a gift code",
    (game, bonusId) => {
      // Only the reply is altered, so that whatever the code would bring, the client is told of
      // this bonus.
      changeReplies(game, Command.GetReward, (reply) => {
        reply.BonusId = bonusId;
      });
      g_game.mgr_role_info.SendGetReward("TIPOFF");
    },
  ],
  [
    "a mission",
    (_, BonusId) => {
      // Any mission will do: its award is replaced by the bonus, and the client's success handler
      // is called directly, without a claim being sent.
      const [mission] = g_game.mgr_task.array_all_mission_task.values();
      const award = CBonusGroup.NewBonusGroupByBonusId(BonusId)?.GetMessageBoxAwardParam();
      mission.GetAwardParam = () => award;
      g_game.mgr_task.GetTaskAwardSuccess(mission.id, ETaskDataType.Mission);
    },
  ],
  [
    "a mail",
    async (game, bonusId) => {
      // The bonus ID travels as the ninth number, at index 8.
      const numbers = [0, 0, 0, 2 ** 31 - 1, 0, 0, 0, 0, bonusId];
      const mail = mailOf(ENewsType.BonusPack_Platform, { numbers });
      const { Id } = game.standin.sendMail({ ...mail, IsCanExecute: 1 });
      // The client executes the mail from its own mailbox, so it gets a minute to receive it
      // first.
      await game.skip(minutes(1));
      g_game.mgr_mail_box.ExecuteMail(g_game.mgr_mail_box.GetMailById(Id));
    },
  ],
])("experience medals from %s can be used at once", async (_, earn) => {
  const game = await startGame();
  // The reward is looked up in the tables rather than fixed, and the test fails with a clear
  // message if there is none.
  const bonus = allRows.bonus_list.find(({ Type2 }) => Type2 === EBonusType.ExpMedal);
  if (!bonus) throw new Error("No reward has experience medals");
  const owned = () => g_game.mgr_material_list.GetMaterialNum(bonus.Tid2);
  const before = owned();
  addMaterial(game.standin.at(), bonus.Tid2, bonus.Number2);
  await earn(game, bonus.ID);
  await game.settle();
  expect(owned()).toBeGreaterThan(before);
  expect(owned()).toBe(materials(game.standin.at())[bonus.Tid2]);
});

describe("a lack of resources", () => {
  // Each list leads to the tap at which the price is due. They rely on the captain having a medal
  // in slot 1 and a locked slot 3.
  const LEARNED = [`${slot(1)}/img_upgrade_skill`, `${UPGRADE}/btn_confirm`];
  const ATTRIBUTE = [`${place(1)}/btn_medal`, `${UPGRADE}/btn_confirm`];
  const FORGET = [`${slot(1)}/spt_icon`, `${DETAILS}/btn_forget`];
  const UNLOCK = [`${slot(3)}/img_unlock`];

  it.each([
    ["unlocking a slot without gold", "gold", UNLOCK, "title_not_enough_money"],
    ["unlocking a slot without diamonds", "diamonds", UNLOCK, "title_not_enough_diamond"],
    ["forgetting a medal without diamonds", "diamonds", FORGET, "title_not_enough_diamond"],
    [
      "upgrading an attribute medal without skill money",
      "skillMoney",
      ATTRIBUTE,
      "Honor_Notenough_title",
    ],
  ] as const)("%s shows what is missing, and sends nothing", async (_, balance, taps, title) => {
    const { game } = await startAt(CAPTAIN, ({ club }) => {
      // The "as const" on the table keeps each balance a literal type, which is what lets it index
      // the club here.
      club[balance] = 0;
    });
    // Counted after the window has opened, so that the commands of the login don't matter.
    const sent = game.standin.commands.length;
    for (const path of taps) await game.tap(path);
    // Compared in lower case, because only the wording matters and not how the title is
    // capitalised.
    expect(game.text("nogold_tips/rlb_title").toLowerCase()).toBe(TR(title).toLowerCase());
    expect(game.standin.commands).toHaveLength(sent);
  });

  it("upgrading an attribute medal with too few experience medals shows an error, and a tap on their icon opens their description", async () => {
    const { game } = await startAt(CAPTAIN, (at) => {
      // The upgrade needs three of material 5, so two are one too few and the window shows "2/3".
      // The same 5 comes back in the event when the icon is tapped.
      materials(at)[5] = 2;
    });
    const opened = recordEvents("ChallengeItemDetailsOpen");
    expect(game.isShown(`${place(1)}/spt_arrow`)).toBe(false);
    for (const path of ATTRIBUTE) await game.tap(path);
    await expectBox(game, TR("Honor_tip_not_enough_item"));
    expect(game.text(`${UPGRADE}/box_item0`)).toBe("2/3");
    await game.tap(`${UPGRADE}/box_item0`);
    expect(opened).toEqual([["ChallengeItemDetailsOpen", 5]]);
  });

  it("upgrading a skill medal without gold lists what is missing, and leads to the shop and back", async () => {
    const { game } = await startAt(CAPTAIN, ({ club }) => {
      club.gold = 100;
    });
    const opened = recordEvents("RechargeOpen");
    for (const path of LEARNED) await game.tap(path);
    // Only what falls short is listed: 100 gold against a price of 40K, without the skill money,
    // which suffices.
    expect(game.texts(`${LACK}/box_items`)).toEqual(["100/40K"]);
    await game.tap(`${LACK}/box_item1`);
    expect(opened).toEqual([["RechargeOpen", [ERechargeType.Gold]]]);

    // The event takes the place of leaving the shop by hand. Both windows below it must still be
    // open, as they are closed one after the other next.
    g_game.message.Send(EGameEvent.RechargeClose);
    await game.settle();
    for (const path of [`${LACK}/btn_ok`, `${UPGRADE}/btn_close`]) await game.tap(path);
    expect(game.openScreens().sort()).toEqual(["UIMain", "UITeamPlayers"]);
  });

  it("skill money that is missing for an upgrade can be bought without closing the upgrade window", async () => {
    const { game } = await startAt(CAPTAIN, ({ club }) => {
      // Half of a purchase of 500 short: 450 + 500 gives 950 against a price of 900, and 50 remain
      // after the upgrade.
      club.skillMoney = 450;
    });
    for (const path of [...LEARNED, `${LACK}/box_item1`, `${EXCHANGE}/btn_ok`])
      await game.tap(path);
    await game.answer("ok");
    await game.tap(`${EXCHANGE}/btn_close`);
    // Once enough has been bought, closing the exchange leads straight back to the upgrade window.
    expect(game.isShown(LACK)).toBe(false);
    expect(game.text(`${UPGRADE}/box_item0`)).toBe("950/900");
    await game.tap(`${UPGRADE}/btn_confirm`);
    await expectBox(game, TR("Honorskill_Main_Tips3"));
    expect(game.text(`${TAB}/lb_num`)).toBe("50");
  });
});

// The last step of each row is the one that sends the command. The step "ok" answers a message
// box; the others are paths to tap.
it.each([
  ["to unlock a slot", CAPTAIN, Command.UnlockSlot, [`${slot(3)}/img_unlock`, "ok"]],
  [
    "to learn a skill medal",
    SIXTH_MAN,
    Command.SkillUpgradeOrForget,
    [`${slot(2)}/img_upgrade_skill`, `${LIST}/#0/img_btn`, `${DETAILS}/btn_confirm`],
  ],
  [
    "to upgrade a skill medal",
    CAPTAIN,
    Command.SkillUpgradeOrForget,
    [`${slot(1)}/img_upgrade_skill`, `${UPGRADE}/btn_confirm`],
  ],
  [
    "to forget a skill medal",
    CAPTAIN,
    Command.SkillUpgradeOrForget,
    [`${slot(1)}/spt_icon`, `${DETAILS}/btn_forget`, "ok"],
  ],
  ["to unlock the basic medal", NOVICE, Command.BasicMedalUnlock, [`${TAB}/btn_max_llv`]],
  ["to advance the basic medal", CAPTAIN, Command.FundamentalLevelUp, [`${TAB}/btn_up_lv`]],
  [
    "to upgrade an attribute medal",
    CAPTAIN,
    Command.FundamentalSubLevelUp,
    [`${place(1)}/btn_medal`, `${UPGRADE}/btn_confirm`],
  ],
  [
    "to sell skill money",
    CAPTAIN,
    Command.SkillMoneyExchange,
    [`${TAB}/btn_add`, `${EXCHANGE}/btn_ok`],
  ],
])(
  "if the server refuses %s, an error is shown and nothing changes",
  async (_, squadPlace, command, steps) => {
    const { game } = await startAt(squadPlace);
    game.allowErrors("network error");
    // Added after the start, so that the login isn't affected. The fault hits only the command
    // under test.
    game.standin.faults.add(command, { code: NOT_OWN_PLAYER });
    const before = shownState(game);
    for (const step of steps) await (step === "ok" ? game.answer("ok") : game.tap(step));
    // Noted while the error is on show, to prove that dismissing it doesn't close or open a
    // window.
    const screens = game.openScreens();
    await expectBox(game, GetErrorDecByCode(NOT_OWN_PLAYER));
    // Only one box may appear: no second error and no message of success behind it.
    expect(game.box()).toBeUndefined();
    expect(game.openScreens()).toEqual(screens);
    expect(shownState(game)).toEqual(before);
  },
);

describe("the exchange for skill money", () => {
  it("gives a discount that shrinks with each purchase, and returns the next day", async () => {
    const { game } = await startAt(CAPTAIN);
    const start = balances();
    const bought = recordEvents("TaskBuyHornor");
    await game.tap(`${TAB}/btn_add`);
    for (const discount of ["50%", "30%", "20%"]) {
      expect(game.text(`${EXCHANGE}/lb_off`)).toBe(discount);
      await game.tap(`${EXCHANGE}/btn_ok`);
      await expectBox(game, TR("Honorskill_Buy_Tips4"));
    }
    expect(game.isShown(`${EXCHANGE}/spt_off`)).toBe(false);
    expect(game.texts(`${EXCHANGE}/btn_ok`)).toEqual(["50K", TR("Honorskill_Buy_Button")]);
    // The full price is 50K, so the three purchases cost 25K, 35K and 40K, together 100,000 gold,
    // and each brings 500 skill money.
    expect(balances()).toMatchObject({
      gold: start.gold - 100_000,
      skill_money: start.skill_money + 1500,
    });
    expect(bought).toHaveLength(3);
    await expectKeptAfterLogin(game, CAPTAIN);

    await game.skip(days(1));
    await game.tap(`${TAB}/btn_add`);
    expect(game.text(`${EXCHANGE}/lb_off`)).toBe("50%");
  });

  it.each(["the client", "the server"])(
    "offers to buy gold when %s finds that the club has too little",
    async (finder) => {
      const { game } = await startAt(CAPTAIN);
      game.allowErrors("network error Code=7101");
      game.standin.at().club.gold = 0;
      if (finder === "the client") g_game.mgr_currency.UpdateCurrency(0);
      await game.tap(`${TAB}/btn_add`);
      await game.tap(`${EXCHANGE}/btn_ok`);
      expect(game.openScreens()).toContain("UILackOfResources");
      expect(game.standin.commands.includes(Command.SkillMoneyExchange)).toBe(
        finder === "the server",
      );
    },
  );
});

it("the medals tab shows the medals of the player opened last, and the guide can find its controls", async () => {
  const { game } = await startAt(WING);
  // The two players differ in their dot and level, so anything left over from the first would be
  // noticed after the second is opened.
  expect(game.isShown(DOT)).toBe(true);
  g_game.message.Send(EGameEvent.TeamPlayerClose);
  await game.settle();
  await openMedals(game, VETERAN);
  expect(game.text(`${TAB}/lb_base_leve`)).toBe("Lv. 14");
  expect(game.isShown(DOT)).toBe(false);
  const shownCopy = g_game.ui.screens.flatMap((screen) => screen.FindScene(`${TAB}__1`) ?? []);
  // toBe compares identity: the guide has to reach the very control that the user taps, not one of
  // the same name in another copy of the tab.
  expect(shownCopy[0].FindItem(["box_player", "btn_medal_all"])).toBe(
    game.control(`${TAB}/btn_medal_all`),
  );
});

it("the medals of another club's player can be viewed but not changed", async () => {
  const game = await startGame();
  await openMedals(game, CAPTAIN, game.standin.world.clubs[1]);
  // Opening another club's player may send requests of its own, so counting starts after that.
  const sent = game.standin.commands.length;
  for (const path of ["btn_up_lv", "btn_up_lv_easy", "list_medal/#2/img_upgrade_skill"]) {
    await game.tap(`${TAB}/${path}`);
  }
  // For another club, these controls open the details instead of the upgrade window, and the
  // details have no button to forget the medal.
  for (const path of [`${slot(1)}/img_upgrade_skill`, `${place(1)}/btn_medal`]) {
    await game.tap(path);
    expect(game.isShown(`${DETAILS}/btn_forget`)).toBe(false);
    await game.tap(`${DETAILS}/btn_back`);
  }
  expect(game.isShown(DOT)).toBe(false);
  expect(game.standin.commands).toHaveLength(sent);
});

it.each(["EN", "CN"] as const)(
  "the medal windows have room for the texts of every medal in %s",
  async (language) => {
    const game = await startGame({ language });
    await openMedals(game, VETERAN);
    await game.tap(`${TAB}/btn_medal_all`);
    for (const group of [1, 2, 3, 4]) {
      await game.tap(`medal_list_bg/tab_fun/item${group - 1}`);
      // The manager's order has to match the rows of the list, since the index picks the row.
      // Groups count from 1, but their tabs from 0.
      for (const [index, medal] of g_game.mgr_medal_illustrations
        .GetMedalsListByType(group)
        .entries()) {
        await game.tap(`${LIST}/#${index}/img_btn`);
        // Confirms that the details changed to this medal; otherwise the check for overflow could
        // measure the previous texts again.
        expect(game.text(`${DETAILS}/lb_name`)).toBe(medal.GetName());
        expect(game.overflowing()).toEqual([]);
        await game.tap(`${DETAILS}/btn_close`);
      }
    }
  },
);
