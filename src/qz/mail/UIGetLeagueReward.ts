/*
 * Draws the award box from one mail. The open event passes the mail to the scene's OnOpen, which
 * keeps it, and Refresh then picks the league or the cup branch, both ending in _DrawHonour. The
 * scene leaves by sending the close event, which its controller turns into Close.
 */
import { g_game, TR } from "../../game/globals";
import { UIController, UIScene } from "../../game/manager/UIManager";
import { ZParameterIndex } from "../../parameter_def";
import type { Layout } from "../../ui";
import { literal } from "../../utils/literal";
import type { CMail } from "../data/mail/CMail";
import { isNationalCupResult } from "../data/mail/excute_mail_fun";
import { EMailType, ENewsType } from "../QGameEnum";
import { EGameEvent } from "../QGameEvent";
import { drawFlag } from "../tools/flags";
import { RefreshLogo } from "../tools/logos";

interface Honour {
  textKey: string;
  trophy: string;
}

/**
 * A cup sub-type without an entry here changes neither the text nor the trophy picture.
 */
const CUP_HONOURS: Partial<Record<ENewsType, Honour>> = {
  [ENewsType.Cup_Win]: { textKey: "news_cup_bonus1_details", trophy: "ui/schedules/bg_cup5.png" },
  [ENewsType.Cup_Lose]: { textKey: "news_cup_bonus2_details", trophy: "ui/schedules/bg_cup6.png" },
  [ENewsType.Cup_Nation_Win]: {
    textKey: "news_nation_cup_details1",
    trophy: "ui/schedules/bg_cup3.png",
  },
  [ENewsType.Cup_Nation_Lose]: {
    textKey: "news_nation_cup_details2",
    trophy: "ui/schedules/bg_cup4.png",
  },
};
const LEAGUE_FIRST: Honour = {
  textKey: "news_league_bonus1_details",
  trophy: "ui/schedules/bg_cup.png",
};
const LEAGUE_SECOND: Honour = {
  textKey: "news_league_bonus2_details",
  trophy: "ui/schedules/bg_cup2.png",
};

/** The trophy of a champion or runner-up, in the league or in a cup. */
export class UIGetLeagueReward extends UIController<[mail?: CMail]> {
  readonly name = "UIGetLeagueReward";

  Initialize(): void {
    const scene = this.AddSceneEx("scene/mailbox_getawards.scene", UIGetLeagueRewardScene);
    this.OnWaitOpen(EGameEvent.MailGetLeagueRewardOpen, g_game, g_game.RequestGameData, []);
    this.On(EGameEvent.MailGetLeagueRewardClose, this.Close);
    // The event can come before the box has loaded, when Refresh would have no ui to draw on.
    this.On(EGameEvent.MailGetLeagueRewardRefresh, () => scene.loaded && scene.Refresh());
  }
}

class UIGetLeagueRewardScene extends UIScene<Layout<"scene/mailbox_getawards">> {
  private _mail?: CMail;

  override OnInitialize(): void {
    this.ui.rlb_title.visible = false;
    this.SetCloseFun(this.ui.btn_close, this, this._Leave);
  }

  override OnOpen(mail?: CMail): void {
    // Opening without a mail shows the last one again. If there has been none, Refresh closes the
    // box.
    this._mail = mail ?? this._mail;
    this.Refresh();
  }

  Refresh(): void {
    const { rlb_name, spt_logo, nation, nationSpr, rlb_desc2, box_cup } = this.ui;
    const { roleName, logo, country } = g_game.mgr_role_info;
    const mail = this._mail;
    rlb_name.text = literal(roleName);
    RefreshLogo(logo, spt_logo);
    const isLeague = mail?.mail_sub_type === ENewsType.RegularSeason_Rank;
    // League mails are recognised by sub-type, but cup mails by their type. Anything else, a
    // missing mail included, closes the box before a trophy is drawn.
    if (!mail || !(isLeague || mail.mail_type === EMailType.Cup)) {
      this._Leave();
      return;
    }
    nation.visible = isNationalCupResult(mail);
    if (nation.visible) drawFlag(country, nationSpr);
    rlb_desc2.text = "";
    box_cup.visible = isLeague;
    if (isLeague) this._DrawLeague(mail);
    else this._DrawCup(mail);
  }

  private _DrawLeague(mail: CMail): void {
    // The first number is the rank and the fourth the league level. With 1 and 3 there, the box
    // shows LEAGUE_FIRST and the name of level 3. Every rank other than 1 gets LEAGUE_SECOND, so
    // the caller must pass the mails of the top two only.
    const [rank, , , level] = mail.Numbers();
    this.ui.lb_cup.text = g_game.tools.GetLeagueLevelShow(level);
    this._DrawHonour(rank === 1 ? LEAGUE_FIRST : LEAGUE_SECOND, g_game.tools.GetLeagueName(level));
  }

  private _DrawCup(mail: CMail): void {
    const honour = CUP_HONOURS[mail.mail_sub_type];
    if (honour) this._DrawHonour(honour, g_game.GetParamVal(ZParameterIndex.TLP_CUP_TEAM_VALUE));
  }

  private _DrawHonour({ textKey, trophy }: Honour, detail: string | number): void {
    // The name is the player's own text, so it is escaped before it goes into the translated
    // sentence.
    this.ui.rlb_desc1.text = TR(textKey, literal(g_game.mgr_role_info.roleName), detail);
    this.ui.img_cup.skin = trophy;
  }

  private _Leave(): void {
    g_game.message.Send(EGameEvent.MailGetLeagueRewardClose);
  }
}
