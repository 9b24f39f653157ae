/*
 * Covers the union screens from two starting points: a home without a union set up, which leads to
 * the list and the creation form, and one with `union: true`, which leads to the club's own union.
 * Both go through the same place in the fold.
 */
import { beyond, fromFold, HOME, homeIn, type ScreenEntries } from "../screenEntry";

const FOLD_PLACE = 2;

const list = fromFold(HOME, FOLD_PLACE, "union_list/btn_close");
const form = beyond(list, "union_list/btn_create", "union_setup/btn_close");
const own = fromFold(homeIn({ union: true }), FOLD_PLACE, "union/btn_close");

export default {
  UIUnionqLis: list,
  UIUnionSearch: beyond(list, "union_list/btn_search", "union_search/btn_close"),
  UICreateUnionOrModify: form,
  UIUnionChangeLogo: beyond(form, "union_setup/btn_logo", "teamoverview_tap01_logo/btn_close"),
  UIUnionDetail: own,
  UIUnionApplicantList: beyond(own, "union/btn_approve", "union_appliance/btn_close"),
  UIChangeMemberAppoint: beyond(own, "union/member_lsit/#1/btn_arrange", "union_appoint/btn_close"),
  UIUnionMessageBoard: beyond(own, "union/btn_board", "union_messageboard/btn_close"),
} satisfies ScreenEntries;
