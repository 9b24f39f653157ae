import { randomInt } from "node:crypto";
import { type Feature, refuse } from "../feature";
import { jsonServices, md5 } from "./jsonServices";

const UNKNOWN_ACCOUNT = 30;
const WRONG_PASSWORD = 31;

/**
 * Everything about an account follows from its id. Nothing is stored, so an account that a browser
 * remembers still works when the world has begun anew.
 */
export function accountOf(userid: string) {
  return {
    userid,
    username: `coach${userid}`,
    /** Registration returns it as it is. A login sends its digest. */
    password: md5(`password ${userid}`).slice(0, 10),
    sid: md5(`session ${userid}`),
  };
}

/** The account service. */
export const accounts: Feature = {
  serve: jsonServices({
    "/account/register.aspx": () => {
      const { userid, username, password } = accountOf(String(randomInt(10_000_000, 100_000_000)));
      return { userid, username, password };
    },

    "/account/userloginv2.aspx": ({ data }) => {
      const userid = /^coach(\d+)$/.exec(String(data.username))?.[1];
      if (!userid) refuse(UNKNOWN_ACCOUNT, "unknown account");
      const { password, sid } = accountOf(userid);
      if (data.password !== md5(password)) refuse(WRONG_PASSWORD, "wrong password");
      return { userid, sid };
    },
  }),
};
