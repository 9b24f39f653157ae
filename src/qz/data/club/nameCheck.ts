import { g_game, TR } from "../../../game/globals";
import { EParameter } from "../../../parameter_def";
import { GetStrCharLength } from "../../tools/texts";
import { nameWithoutTag } from "../unions/nameTag";

/** The terms for renaming the club or its arena. */
export interface Renaming {
  /**
   * The current name. For a club, the union's tag is left out, as the server adds it to the new
   * name.
   */
  current: string;
  isFree: boolean;
  /** In diamonds, when it is not free. */
  price: number;
  keys: Record<"free" | "tooDear" | "illegal" | "tooShort" | "tooLong" | "same", string>;
}

export function clubRenaming(): Renaming {
  const { roleName, is_first_re_name } = g_game.mgr_role_info;
  return {
    current: nameWithoutTag(roleName, g_game.mgr_union.self_union?.nickName),
    isFree: is_first_re_name,
    price: g_game.GetParamVal(EParameter.RenameClubCost),
    keys: {
      free: "Name_Change_mianfei",
      tooDear: "error_code_501",
      illegal: "Name_Change_feifazifu",
      tooShort: "Name_Change_mingziweikong",
      tooLong: "Name_Change_guochang",
      same: "Name_Change_same",
    },
  };
}

export function arenaRenaming(): Renaming {
  const { name, change_stadium_name_count } = g_game.mgr_finance.stadium;
  return {
    current: name,
    isFree: change_stadium_name_count === 0,
    price: g_game.GetParamVal(EParameter.RenameStadiumCost),
    keys: {
      free: "ArenaName_Change_mianfei",
      tooDear: "ArenaName_Change_jinbibuzu",
      illegal: "ArenaName_Change_feifazifu",
      tooShort: "ArenaName_Change_mingziweikong",
      tooLong: "ArenaName_Change_guochang",
      same: "ArenaName_Change_same",
    },
  };
}

/** The first reason why the name can't be used, as a text to show; undefined if there is none. */
export function nameObjection(typed: string, renaming: Renaming): string | undefined {
  const name = typed.trimEnd();
  const { current, isFree, price, keys } = renaming;
  if (!isFree && g_game.mgr_currency.diamond < price) return TR(keys.tooDear, price);
  if (name.includes(" ")) return TR(keys.illegal);
  if (name.length < g_game.GetParamVal(EParameter.NameMinLength)) return TR(keys.tooShort);
  if (GetStrCharLength(name) > g_game.GetParamVal(EParameter.NameMaxLength)) {
    return TR(keys.tooLong);
  }
  if (name === current) return TR(keys.same);
  return g_game.mgr_dfa_pattern.IsContainIllegal(name) ? TR(keys.illegal) : undefined;
}
