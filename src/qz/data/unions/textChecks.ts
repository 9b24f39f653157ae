// Each check answers with the text of the first fault, or with undefined.

import { g_game, TR } from "../../../game/globals";
import { EParameter, ZParameterIndex } from "../../../parameter_def";
import { GetParamVal } from "../../common/parameters";
import { GetStrCharLength } from "../../tools/texts";

/** Checks a union's name. An empty one passes, as the user hasn't typed anything yet. */
export function CheckNameIsValid(typed: string, isShortName: boolean): string | undefined {
  const text = typed.trimEnd();
  if (text.includes(" ")) return TR("union_name_error_space");
  const limit = isShortName ? EParameter.UnionNicknameMaxLength : EParameter.UnionNameMaxLength;
  if (GetStrCharLength(text) <= GetParamVal(limit)) return checkWords(text);
  return TR(isShortName ? "union_nickname_error_long" : "union_name_error_long");
}

/**
 * The maximum length of a post and of an announcement. A post is measured by its `length`, and an
 * announcement by `GetStrCharLength`.
 */
export function postLimit(): number {
  return GetParamVal(ZParameterIndex.TLM_MAX_CHAT_WORD_NUM);
}

export function checkPost(text: string): string | undefined {
  return text.length > postLimit() ? TR("union_message_board_tip_too_long") : checkWords(text);
}

export function checkAnnouncement(text: string): string | undefined {
  if (text === "") return TR("union_name_error_empty");
  const [length, limit] = [GetStrCharLength(text), postLimit()];
  if (length <= limit) return checkWords(text);
  return TR("union_post_too_long", length, limit).replace(`${length}/${limit}`, "[ff0000]$&[c]");
}

function checkWords(text: string): string | undefined {
  return g_game.mgr_dfa_pattern.IsContainIllegal(text) ? TR("union_name_error_illegal") : undefined;
}
