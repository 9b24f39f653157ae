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

/** Tells the player that something is short, and leads to where more can be had. */
export class LackOfResourcesBox {
  static OpenGold(content = ""): void {
    g_game.message.Send(EGameEvent.LackOfResourcesOpen, {
      title: TR("title_not_enough_money"),
      content,
      btn_text: TR("recharge_go_to"),
      logo: "ui/recharge/gold_05.png",
      fun: () => g_game.message.Send(EGameEvent.RechargeOpen, ERechargeType.Gold),
    });
  }

  static OpenDiamond(content = ""): void {
    g_game.message.Send(EGameEvent.LackOfResourcesOpen, {
      title: TR("title_not_enough_diamond"),
      content,
      btn_text: TR("recharge_go_to"),
      logo: "ui/recharge/diamond_05.png",
      fun: () => g_game.message.Send(EGameEvent.RechargeOpen, ERechargeType.Diamond),
    });
  }

  static OpenSkillMoney(content = ""): void {
    g_game.message.Send(EGameEvent.LackOfResourcesOpen, {
      title: TR("Honor_Notenough_title"),
      content,
      btn_text: TR("Honor_Notenough_button1"),
      logo: "ui/honor_01.png",
      fun: () => g_game.message.Send(EGameEvent.SkillMoneyExchangeOpen),
    });
  }

  static OpenAP(content = ""): void {
    g_game.message.Send(EGameEvent.LackOfResourcesOpen, {
      title: TR("ap_exchange_title"),
      content,
      btn_text: TR("ap_exchange_button"),
      logo: "ui/challenge/energy_01.png",
      fun: () => g_game.message.Send(EGameEvent.PhysicalExchangeOpen),
    });
  }
}
