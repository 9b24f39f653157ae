import { tables } from "./lib/tables";

// A word is refused wherever it occurs in a text, so none may be part of a harmless one.
const ABUSE = [
  "fuck",
  "shit",
  "bitch",
  "asshole",
  "bastard",
  "idiot",
  "moron",
  "傻逼",
  "混蛋",
  "白痴",
  "去死",
];
const STAFF_AND_SPAM = [
  "gamemaster",
  "moderator",
  "http://",
  "https://",
  "www.",
  "管理员",
  "官方客服",
  "代充",
  "外挂",
];

const rows = (words: string[]) => words.map((Content, index) => ({ ID: index + 1, Content }));

export default tables({
  filter_keys_name: rows(ABUSE),
  filter_keys_name_ex: rows(STAFF_AND_SPAM),
});
