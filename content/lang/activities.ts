import { texts } from "../define";
import { giftPlayerKey, LOGIN_PLAYERS } from "../facts/giftPlayers";

export default texts({
  // Gift bags
  noob_package_explain: [
    "A flying start: a young talent for your squad, with the gold and diamonds to build around him. One for each club.",
    "赢在起跑线：一名潜力新星，外加建队所需的金币和钻石。每支球队限购一次。",
  ],
  noob_package_explain2: [
    "A ready-made starter joins your squad, with gold and diamonds. One for each club.",
    "一名即战力首发加盟，另有金币和钻石。每支球队限购一次。",
  ],
  noob_package_explain3: [
    "A future star joins your squad, with gold and diamonds. One for each club.",
    "一名未来之星加盟，另有金币和钻石。每支球队限购一次。",
  ],
  semester_package_talent_title: ["Pick your prospect", "新星五选一"],
  semester_package_talent_desc: [
    "Five prospects, one at each position. Choose the one who joins you for [b]{0}[/b].",
    "五个位置，五名新星。只需[b]{0}[/b]，任选一名加盟球队。",
  ],

  // The seven-day login
  ...Object.fromEntries(LOGIN_PLAYERS.map(({ id, name }) => [giftPlayerKey(id), name])),
});
