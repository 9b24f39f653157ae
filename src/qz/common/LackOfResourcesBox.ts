import { g_game, TR } from "../../game/globals";
import { ERechargeType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";

/** What the box says, and what its button does. */
export interface LackOfResources {
  title: string;
  content: string;
  btn_text: string;
  logo: string;
  fun: () => void;
}

/** Tells the user what the club is short of, and leads to where he can get more. */
export class LackOfResourcesBox {
  static OpenGold(content = ""): void {
    open("title_not_enough_money", content, "recharge_go_to", "ui/recharge/gold_05.png", () =>
      g_game.message.Send(EGameEvent.RechargeOpen, [ERechargeType.Gold]),
    );
  }

  static OpenDiamond(content = ""): void {
    open("title_not_enough_diamond", content, "recharge_go_to", "ui/recharge/diamond_05.png", () =>
      g_game.message.Send(EGameEvent.RechargeOpen, [ERechargeType.Diamond]),
    );
  }

  static OpenSkillMoney(content = ""): void {
    open("Honor_Notenough_title", content, "Honor_Notenough_button1", "ui/honor_01.png", () =>
      g_game.message.Send(EGameEvent.SkillMoneyExchangeOpen),
    );
  }

  static OpenAP(content = ""): void {
    open("ap_exchange_title", content, "ap_exchange_button", "ui/challenge/energy_01.png", () =>
      g_game.message.Send(EGameEvent.PhysicalExchangeOpen),
    );
  }
}

/** Opens the box. If `reason` is empty or only repeats the title, shows a general hint instead. */
function open(
  titleKey: string,
  reason: string,
  buttonKey: string,
  logo: string,
  fun: () => void,
): void {
  const title = TR(titleKey);
  const content = reason && reason !== title ? reason : TR("resources_get_more");
  const lack = { title, content, btn_text: TR(buttonKey), logo, fun };
  g_game.message.Send(EGameEvent.LackOfResourcesOpen, lack);
}
