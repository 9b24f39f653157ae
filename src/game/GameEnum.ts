export { ELoginSdkType } from "../net/NetClientSdk";

export enum ESound {
  BtnNormal = "sound/button",
}

/** Icons of the currencies and of energy. */
export enum EIcon {
  Gold = "ui/main/icon_jinbi.png",
  Diamond = "ui/main/icon_zuanshi.png",
  SkillMoney = "ui/main/icon_honorskill.png",
  Physical = "ui/main/icon_energy.png",
}

/** The edition of the client, by the number that the services and the game server know. */
export enum EChannel {
  IOS = 11,
  Google = 17,
  Weixin_App = 19,
  ZvApp_Weixin_Kolp = 20,
  ZvApp_Weixin_UC = 21,
  ZvApp_Weixin_Pelora = 22,
  ZvApp_Weixin_TouTiao = 23,
  ZvApp_Weixin_TapTap = 24,
  ZvApp_Weixin_Baidu = 25,
  ZvApp_Weixin_Baidu2 = 26,
  Html5 = 38,
  QuickSdk = 39,
  ZvApp_Weixin_Sougou = 40,
  ZvApp_Weixin_Shenma = 41,
  HWGame = 42,
  Kolp_Android = 43,
  /** The quick games of Vivo and of Oppo. */
  Vivo = 44,
  XiaoMi_QuickGame = 45,
  Kolp_Pre = 48,
  Kolp_iOs = 49,
  UCGame = 50,
  ZvApp_Weixin_ZvForum = 51,
  WeiXin_MiniGame = 201,
  WeiXin_MiniGame_ZV = 202,
  YYBGame = 1051,
}

/** The game's platform number, which the services and the game server share. */
export const GAME_PLATFORM = 88;

/** The device code of the server list and of the app-version table. */
export enum E88Device {
  Ios = 0,
  Android = 2,
}

/** The client platform, as the account service numbers it. */
export enum ESdkCpid {
  Android = 1,
  Ios = 2,
}

export enum ESdkPayway {
  Alipay = 1,
  Tenpay = 2,
  UnionPay = 3,
  Iappay = 4,
  WeChat = 5,
}

/** Identities at other platforms that an account can be bound to. */
export enum E3rdPlatformType {
  FACEBOOK = 0,
  GAME_CENTER = 1,
  GOOGLE_PLAY = 2,
  WECHAT = 3,
}
