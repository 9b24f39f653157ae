import { randomUUID } from "node:crypto";
import { EChannel } from "../../src/game/GameEnum";
import { type Feature, refuse } from "../feature";
import { worldState } from "../world/state";
import { accountOf } from "./accounts";
import { BAD_CREDENTIAL, jsonServices, md5, type ServiceRequest, userIdOf } from "./jsonServices";

const SERVER_OPEN = 1;

/** There is no platform here to check these channels' credentials, so any are accepted. */
const CHANNELS_WITH_OWN_SIGN_IN = [
  EChannel.WeiXin_MiniGame,
  EChannel.XiaoMi_QuickGame,
  EChannel.Vivo,
  EChannel.UCGame,
  EChannel.HWGame,
  EChannel.YYBGame,
  EChannel.Kolp_Android,
  EChannel.Kolp_iOs,
  EChannel.Kolp_Pre,
];

/** What the centre tells its users. Tests may change it. */
export const centreState = worldState("platformCentre", () => ({
  /** Of all whose browser doesn't prefer Chinese. */
  country: "United States",
  server: {
    is_open: SERVER_OPEN,
    notice: "",
    open_time: 0,
    serverip: "/game",
    serverid: 1,
  },
}));

function identify({ data, game }: ServiceRequest): { zvuid: string; sdkuid: string } {
  const sdkuid = String(data.userid || data.sessionid || refuse(BAD_CREDENTIAL, "no credential"));
  if (CHANNELS_WITH_OWN_SIGN_IN.includes(game.channelid)) {
    return {
      zvuid: String(BigInt(`0x${md5(`${game.channelid} ${sdkuid}`).slice(0, 15)}`)),
      sdkuid,
    };
  }
  if (data.sessionid !== accountOf(sdkuid).sid) refuse(BAD_CREDENTIAL, "unknown session");
  return { zvuid: userIdOf(sdkuid), sdkuid };
}

/** The platform centre's part in signing in. */
export const platformCentre: Feature = {
  serve: jsonServices({
    "/centre/gameapi.aspx#39": (_, at) => centreState(at).server,
    "/centre/gameapi.aspx#42": (_, at, headers) => ({
      country: headers["accept-language"]?.startsWith("zh") ? "China" : centreState(at).country,
    }),

    "/centre/getloginuid.aspx": (request, { world }) => {
      const user = identify(request);
      const zvsid = randomUUID();
      world.platformSessions[user.zvuid] = zvsid;
      return { ...user, zvsid };
    },
  }),
};
