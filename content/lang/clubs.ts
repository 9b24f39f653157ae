/*
 * Supplies the texts for a club's national and world rank, a second set of labels for the six
 * strengths, and one refusal about changing the inviter.
 */
import { texts } from "../define";

/**
 * The six labels ending in 1 repeat the wording of those without it in clubDetails.ts, so reword
 * both sets together. The 21 days are fixed in the text, while {0} takes the inviter's name.
 */
export default texts({
  Team_overview_rank_nation_0: ["Unranked", "暂无排名"],
  Team_overview_rank_nation_top: ["No. {0}", "第{0}名"],
  Team_overview_rank_nation_top1: ["Not listed", "未上榜"],
  Team_overview_rank_world_0: ["Unranked", "暂无排名"],
  Team_overview_rank_world_top: ["No. {0}", "第{0}名"],
  Team_overview_rank_world_top1: ["Not listed", "未上榜"],

  radar_overall_rebounding1: ["Rebounding", "篮板"],
  radar_overall_Inside_Defense1: ["Inside defense", "内线防守"],
  radar_overall_Outside_Defense1: ["Outside defense", "外线防守"],
  radar_overall_playmaking1: ["Playmaking", "组织"],
  radar_overall_Outside_Scoring1: ["Outside scoring", "外线进攻"],
  radar_overall_Inside_Scoring1: ["Inside scoring", "内线进攻"],

  Friends_invitation_change_error: [
    "Your inviter ({0}) has signed in within the last 21 days, so you can't choose another.",
    "你的邀请人（{0}）在21天内登录过，无法变更。",
  ],
});
