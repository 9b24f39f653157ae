import { EChannel } from "../../game/GameEnum";
import { g_game } from "../../game/globals";
import { QGameChannel } from "../QGameChannel";
import { EGameEvent } from "../QGameEvent";

const RESTRICTED_CHANNELS = [EChannel.HWGame, EChannel.YYBGame, EChannel.UCGame];

const AGE_RATING_TITLE = "提示说明";
const AGE_RATING_TEXT = [
  "1、本游戏是一款体育经营类游戏，规则较为复杂，需要投入较多的时间和精力，适用于年满16周岁及以上的用户。",
  "2、本游戏仅在玩家之间进行对抗。每个赛季由十名不同玩家经营的十支球队组成一个联赛，轮流交手。玩家需要训练球员，并通过门票等收入维持球队的运营。",
  "3、本游戏设有实名认证系统。认证为未成年人的用户仅可在周五、周六和周日的20:00至21:00进行游戏，其他时间均不能游戏。",
].join("\n\n");

/** Whether this edition follows the rules for mainland China. */
export function isChinaRestricted(): boolean {
  return (
    QGameChannel.IsKolpWeb() ||
    RESTRICTED_CHANNELS.includes(QGameChannel.GetChannel()) ||
    QGameChannel.IsWeixinZezer()
  );
}

/** Shows the age-rating notice, which is in Chinese whatever the language. */
export function OpenCADPA(): void {
  g_game.message.Send(EGameEvent.MessageboxBulletinOpen, AGE_RATING_TITLE, AGE_RATING_TEXT);
}
