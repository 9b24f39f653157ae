// Guides that lead the user to where a mission is done, each time he presses its "go" button.
// Only the one for `UpgradeBadge` never begins, as that mission's button opens the medals directly.
import { EGameBaseEvent } from "../../../game/GameBaseEvent";
import type { GameEventId } from "../../../game/manager/EventManager";
import { EGuideIndex as Guide } from "../../data/guide/EGuideIndex";
import type { GuideRecord, GuideStep } from "../../data/guide/GuideRecord";
import { EQuest } from "../../QGameEnum";
import { EGameEvent as Event } from "../../QGameEvent";
import type { ByVar } from "../GuideTools";
import { carries, home, light, on, onScene, step, until, untilScene } from "./steps";

/** An event, or the name of a scene that opens. */
type Signal = GameEventId | string;

/**
 * One step on the way to where the mission is done: the control `lit` is lit until the signal
 * `until`. All legs but the first begin on `after` or, without it, on the signal that ended the
 * previous leg.
 */
interface Leg {
  lit: ByVar;
  /**
   * A string counts as the name of a scene, anything else as an event id; `way` tells them apart
   * with `typeof`.
   */
  until: Signal;
  /**
   * Set where the next control has to wait for a later event than the one that ended the previous
   * leg, as with `FriendContactOpened` after `FriendOpen`. On the first leg it has no effect.
   */
  after?: Signal;
}

/**
 * Turns each leg into one step. With `inFoldList("item0", Event.MyScheduleOpen)`, the first step
 * begins on `GuidTaskStart` and ends on `ClickMainSwitch`; the second begins on that same event
 * and ends on `MyScheduleOpen`. The guides built here all start on `GuidTaskStart`, so only the
 * mission it carries tells them apart.
 */
function way(id: Guide, desc: string, mission: EQuest, legs: Leg[]): GuideRecord {
  const steps = legs.map((leg, index): GuideStep => {
    // For the first leg `legs[-1]` is undefined, hence the `?.`; the `begin` made from it is
    // dropped in favour of the mission check.
    const after = leg.after ?? legs[index - 1]?.until;
    const end = typeof leg.until === "string" ? untilScene(leg.until) : until(leg.until);
    const begin = typeof after === "string" ? onScene(after) : on(after);
    return step(
      index === 0 ? on(Event.GuidTaskStart, carries(mission)) : begin,
      () => light(...leg.lit),
      end,
    );
  });
  return { id, desc, isNotHttp: true, steps };
}

/**
 * Both a scene name to wait for and the start of a path in it, so the second leg lights a control
 * in the very scene whose opening ended the first.
 */
const OVERVIEW = "teamoverview_tap01";
const PLAYER_WINDOW = "basketballer_bg__1";

const inClubDetails = (button: string, until: Signal): Leg[] => [
  { lit: ["UIMain", "gamescene_main1/spt_head"], until: OVERVIEW },
  { lit: ["UIRole", `${OVERVIEW}/${button}`], until },
];

/**
 * The switch comes first because the cell to be lit belongs to the list that it unfolds.
 */
const inFoldList = (cell: string, until: Signal): Leg[] => [
  { lit: home("btn_switch"), until: Event.ClickMainSwitch },
  { lit: home("list_exbtn", cell), until },
];

/**
 * Shared by two guides: `AddFriend` appends a leg to a copy, `SendMessage` uses it as it is. `way`
 * just reads its legs, so neither guide changes the other.
 */
const TO_FRIENDS = inFoldList("item4", Event.FriendOpen);

/**
 * The last leg ends on `TeamPlayerChangeTab`, which also begins the leg that `CheckBadge` appends.
 * Whoever changes that signal has to look at the appended leg too.
 */
const TO_MEDALS: Leg[] = [
  { lit: home("btn_roster"), until: "gameteam_tap01" },
  { lit: ["UIRosterMain", "gameteam_tap01/spt_start_player0"], until: PLAYER_WINDOW },
  { lit: ["UITeamPlayers", `${PLAYER_WINDOW}/tab_fun`, "item1"], until: Event.TeamPlayerChangeTab },
];

export const MISSION_GUIDES = [
  way(
    Guide.ChangeTeamName,
    "人物改名",
    EQuest.ChangeTeamName,
    inClubDetails("btn_change_name", Event.RenameOpen),
  ),
  way(Guide.ArenaUpgrade, "场馆升级", EQuest.ArenaUpgrade, [
    { lit: home("btn_economy"), until: "finances" },
    { lit: ["UIFinance", "finances/tab_fun", "item2"], until: Event.TeamFinanceTabChange },
    { lit: ["UIFinance", "finances_tap03/btn_up_level"], until: EGameBaseEvent.MessageBoxOpen },
  ]),
  way(Guide.ExchangePlayer, "交互球员", EQuest.ExchangePlayer, [
    { lit: home("btn_roster"), until: Event.TeamRosterMainOpen },
  ]),
  way(Guide.SetTactic, "设置阵容", EQuest.SetTactic, [
    { lit: home("btn_roster"), until: "gameteam_bg" },
    { lit: ["UIRosterMain", "gameteam_bg/tab_fun", "item1"], until: Event.TeamRosterTabChange },
  ]),
  way(Guide.BidTransferPlayer, "出价球员", EQuest.BidTransferPlayer, [
    { lit: home("btn_market"), until: Event.MarketOpen },
  ]),
  way(
    Guide.EnterMatchLiving,
    "进入比赛",
    EQuest.EnterMatchLiving,
    inFoldList("item0", Event.MyScheduleOpen),
  ),
  way(Guide.EnterForum, "进入论坛", EQuest.EnterForum, [
    { lit: home("btn_forum"), until: Event.ClickKTPlay },
  ]),
  way(
    Guide.RenameArena,
    "球馆起名",
    EQuest.RenameArena,
    inClubDetails("btn_team_name_change", Event.TeamFinanceStatiumRenameOpen),
  ),
  way(
    Guide.ChangeLogo,
    "修改队标",
    EQuest.ChangeLogo,
    inClubDetails("btn_change_head", Event.ChangeLogoOpen),
  ),
  way(Guide.SetPlayTime, "修改时间", EQuest.SetPlayTime, [
    { lit: home("btn_roster"), until: Event.TeamRosterMainOpen },
    {
      after: Event.TeamRosterLineOpened,
      lit: ["UIRosterMain", "gameteam_tap01/spt_show0"],
      until: Event.TeamRosterChangeTime,
    },
  ]),
  way(Guide.AddFriend, "添加好友", EQuest.AddFriend, [
    ...TO_FRIENDS,
    {
      after: Event.FriendContactOpened,
      lit: ["UIFriend", "friend_tap01/btn_add"],
      until: Event.FriendAddOpen,
    },
  ]),
  way(Guide.SendMessage, "发送消息", EQuest.SendMessage, TO_FRIENDS),
  way(Guide.CheckBadge, "查看图鉴", EQuest.CheckBadge, [
    ...TO_MEDALS,
    {
      lit: ["UITeamPlayers", "basketballer_tap02__1/btn_medal_all"],
      until: Event.TeamPlayerMedalListOpen,
    },
  ]),
  way(Guide.LearnBadge, "学习勋章", EQuest.LearnBadge, TO_MEDALS),
  way(Guide.UpgradeBadge, "学习勋章", EQuest.UpgradeBadge, TO_MEDALS),
];
