import { CHINESE_LANGUAGES } from "../../game/manager/LanguageManager";

type NameRows = readonly { readonly English: string; readonly Chinese: string }[];

const ID_DIGITS_SHOWN = 4;

function byEnglish(rows: NameRows): Map<string, string> {
  return new Map(rows.map((row) => [row.English, row.Chinese]));
}

/** The Chinese forms of players' names, which the server sends in English. */
export class ChineseNames {
  private readonly cn_first_names: Map<string, string>;
  private readonly cn_last_names: Map<string, string>;

  constructor(firstNames: NameRows = [], lastNames: NameRows = []) {
    this.cn_first_names = byEnglish(firstNames);
    this.cn_last_names = byEnglish(lastNames);
  }

  /** With `strict`, no foreign name may be shown: a player without a Chinese name gets a number. */
  displayName(language: string, name: string, playerId: string, strict: boolean): string {
    const chinese = CHINESE_LANGUAGES.includes(language) ? this.translate(name) : undefined;
    return chinese ?? (strict ? `国际球员${playerId.slice(-ID_DIGITS_SHOWN)}` : name);
  }

  private translate(name: string): string | undefined {
    const [firstName, lastName] = name.split(" ");
    const first = this.cn_first_names.get(firstName);
    const last = this.cn_last_names.get(lastName);
    return first === undefined || last === undefined ? undefined : first + last;
  }
}
