/*
 * Checks that what the tables name exists: texts, images and rows of other tables. `REFERENCES`
 * says for each column how a cell turns into targets, using small functions that combine into
 * larger ones. `referencesMade` walks the loaded rows and yields those targets one by one, and
 * `findBrokenReferences` keeps the ones it can't find. Because the rows come from `allRows`, which
 * loads every table first, a table's source must not import this module either.
 */
import { ZParameterIndex } from "../../../src/parameter_def";
import { EBonusType, EUnlockCondition } from "../../../src/qz/QGameEnum";
import { unpackLogo } from "../../../src/qz/tools/logoCodec";
import { GetLogoPng } from "../../../src/qz/tools/logoParts";
import type { RowOf, TableName } from "../../../src/zdb/catalogue";
import type { ZdbRecord } from "../../../src/zdb/ZdbData";
import type { ContentNames } from "../../../tools/content/strings";
import { allRows, findRow } from "./allRows";
import { range } from "./tables";

/** Something that must exist: a text key, an image's path or the id of a table's row. */
interface Target {
  /**
   * "texts" and "images" are looked up in the given names, anything else is taken as a table. For
   * a table, `name` is the row's id written as text.
   */
  within: keyof ContentNames | TableName;
  name: string;
}

/**
 * Gets the cell as text, and the whole row for columns whose meaning depends on another. An empty
 * result means that there is nothing to check.
 */
type Reference<Row = unknown> = (value: string, row: Row) => Target[];

/** The columns of a table that refer to something. Cells that hold 0 or "" refer to nothing. */
type References = {
  /**
   * The mapped type ties each entry to real tables and columns, so a misspelt name doesn't
   * compile.
   */
  [Name in TableName]?: { [Column in keyof RowOf<Name>]?: Reference<RowOf<Name>> };
};

/** In a pattern, "*" stands for the cell. */
const to =
  (within: Target["within"], pattern = "*"): Reference =>
  (value) => [{ within, name: pattern.replace("*", value) }];
/**
 * The cell is itself the text's key.
 */
const text = to("texts");
const picture = (pattern: string) => to("images", pattern);
/**
 * The targets of both are checked, so each must exist. It doesn't mean that either will do.
 */
const both =
  (one: Reference, other: Reference): Reference =>
  (value, row) => [...one(value, row), ...other(value, row)];
/**
 * Splits at commas without trimming, so a space after a comma would become part of the name.
 */
const list =
  (each: Reference): Reference =>
  (value, row) =>
    value.split(",").flatMap((item) => each(item, row));
/**
 * Typed by the row, so that a condition can read its columns. Where it doesn't apply, the cell
 * goes unchecked.
 */
const when =
  <Row>(applies: (row: Row) => boolean, reference: Reference<Row>): Reference<Row> =>
  (value, row) =>
    applies(row) ? reference(value, row) : [];

/** Gives several columns the same reference. */
function all<Column extends string>(reference: Reference, ...columns: Column[]) {
  // `Object.fromEntries` forgets the names of the columns. The cast restores them, so that
  // spreading the result into `REFERENCES` is still checked against the table.
  return Object.fromEntries(columns.map((column) => [column, reference])) as Record<
    Column,
    Reference
  >;
}

const level = to("league_list");
const bonus = to("bonus_list");
/**
 * A logo's cell holds a layer's name, which `GetLogoPng` turns into the image's path.
 */
const logoLayer: Reference = (name) => [{ within: "images", name: GetLogoPng(name) }];
const medalPicture = picture("ui/honorskill/*.png");
const materialPicture = picture("ui/honorskill/honorskillexp_*.png");
const shopPicture = picture("ui/recharge/*.png");
const trainingPicture = picture("ui/training/icons/*.png");
/**
 * These subjects need two pictures for one icon, the plain one and one ending in "_b".
 * `training_commercial` needs just the plain one and so doesn't use this.
 */
const training = {
  ...all(text, "Name", "TrainingDesc"),
  TrainingIcon: both(trainingPicture, picture("ui/training/icons/*_b.png")),
};
const described = all(text, "Name", "Explain");
const task = { ...described, Type: picture("ui/achievement/icon_achv0*.png") };

/**
 * `Tid` is a medal's id only if the `Type` of the same slot is `ExpMedal`. For other types the
 * cell isn't checked.
 */
const material = (slot: 1 | 2 | 3 | 4 | 5) =>
  when<RowOf<"bonus_list">>((row) => row[`Type${slot}`] === EBonusType.ExpMedal, materialPicture);

/**
 * The same column holds a player's id or a picture's name, depending on the `Type` of its slot.
 * Mixing them up would look for a player among the shop's pictures.
 */
const loginGift =
  (slot: 1 | 2 | 3): Reference<RowOf<"activity_login">> =>
  (value, row) =>
    (row[`Type${slot}`] === EBonusType.Player ? to("playerview") : shopPicture)(value, row);

/**
 * Mirrors how the unlock rows are written: `Para1` is a mission or a stage, as `Unlock_condition`
 * says. Under other conditions it refers to nothing here.
 */
const unlockGoal: Reference<RowOf<"unlockfunction">> = (value, row) => {
  if (row.Unlock_condition === EUnlockCondition.Mission) return to("mission")(value, row);
  return row.Unlock_condition === EUnlockCondition.Stage ? to("challenge_bonus")(value, row) : [];
};

/**
 * A single digit from 1 to 9 is the id of a preset logo. Anything longer is a packed logo, whose
 * parts are checked one by one.
 */
const clubLogo: Reference = (id, row) => {
  const isPreset = /^[1-9]$/.test(id);
  if (isPreset) return to("defaultLogo")(id, row);
  // Whatever `unpackLogo` returns besides the two ids is looked up as a colour, so a new field of
  // another kind must be taken out here by name.
  const { head_logo_id, frame_logo_id, ...colors } = unpackLogo(id);
  return [
    { within: "logoNew", name: String(head_logo_id) },
    { within: "logoFrame", name: String(frame_logo_id) },
    ...Object.values(colors).map((color): Target => ({ within: "logoColor", name: String(color) })),
  ];
};

/** The layers of a face are its third to eighth number. A layer of 0 isn't drawn. */
const faceLayers: Reference = (face) =>
  face
    .split(",")
    .slice(2, 8)
    .filter(Number)
    .map((name) => ({ within: "avatar_part", name }));

/**
 * One parameter holds the number of clubs in the cup, and each round needs a text: 16 clubs play 4
 * rounds, so `Cup_details_round1` to `Cup_details_round4` must exist. The logarithm is whole only
 * for a power of two.
 */
const cupRounds = when<RowOf<"parameter">>(
  (row) => row.Id === ZParameterIndex.TLP_CUP_TEAM_VALUE,
  (clubs) =>
    range(1, Math.log2(Number(clubs))).map((round) => ({
      within: "texts",
      name: `Cup_details_round${round}`,
    })),
);

/**
 * Columns that aren't listed are never checked, so a new column that names a text, an image or a
 * row needs an entry here. Where an id is listed, as in `league_list`, a text or row must exist
 * for each row of the table.
 */
const REFERENCES: References = {
  country: {
    Id: when<RowOf<"country">>((row) => row.Continent !== 0, to("texts", "countryname_*")),
    NationalFlag: picture("ui/nation/*"),
    DefaultLanguage: to("setting_language"),
    Continent_name: text,
    Real_name: to("country"),
  },
  unlockfunction: { Key: text, Para1: unlockGoal },

  parameter: { Value: cupRounds },

  playerview: { Name: text, Portrait: faceLayers },
  attribute_display: { IndexName: text, Parent: to("attribute_display") },
  attribute_display_color: all(picture("ui/basic/*progress.png"), "ColorLeft", "ColorRight"),
  player_history_condition: { Key: text },
  player_history_outlook: { key: text },
  injury: { Id: to("texts", "Injury_name*"), Name: text },
  item: {
    Type1: materialPicture,
    ...all(text, "Name", "Usage1", "Usage2"),
  },

  honorskill: {
    SkillLV: to("honorskilllevelup"),
    FrontSkillID: to("honorskill"),
    ...all(medalPicture, "SkillIcon", "SkillFrameType"),
    ...all(text, "SkillKey", "SkillDetailsKey"),
    SkillAttributesKey: (key, row) => (key === "0" ? [] : text(key, row)),
  },
  honorskill_fundamental: {
    SkillIcon: medalPicture,
    ...all(text, "SkillKey", "SkillDetailsKey"),
    ...all(materialPicture, "CostSubType1", "CostSubType2", "CostSubType3"),
  },
  honorskill_fundamentallevelup: {
    SkillIcon: medalPicture,
    ...all(text, "SkillKey", "SkillDetailsKey"),
  },
  honorskill_potentialcost: {
    Id: to("honorskill"),
    ...all(materialPicture, "CostTid1", "CostTid2", "CostTid3"),
  },
  honorslot: { SlotKey: text },

  league_list: { Id: to("texts", "LeagueName_*"), Name: text },
  league_reward: all(text, "Key", "Key1"),
  league_history_condition: { Key: text, Condition: to("texts", "league_history_tip*") },
  league_history_para: { ConditionId: to("league_history_condition") },

  challenge_bonus: {
    Serial: to("challenge_enemy"),
    ...all(bonus, "BonusId1", "BonusId2", "BonusId3"),
    ...all(to("challenge_require"), "Para1", "Para2", "Para3"),
    Para4: to("challenge_group"),
    Para5: to("challenge_bonus"),
    Key1: text,
  },
  challenge_enemy: {
    PlayerId: list(to("player")),
    ...all(to("player"), "startPG", "startSG", "startSF", "startPF", "startC"),
    OffensiveId: to("tactic_offensive"),
    DefensiveId: to("tactic_defensive"),
    Advantages: text,
    TeamIcon: clubLogo,
  },
  challenge_group: {
    ...described,
    LogoType1: both(picture("ui/basic/*.png"), picture("ui/challenge/*.png")),
    LogoType2: picture("ui/basic/*.png"),
  },
  challenge_require: { Achieve: to("require_type") },
  require_key: { IDKey: text },
  require_type: { Achieve: text },
  tactic_offensive: { Name: text },
  tactic_defensive: { Name: text },
  pickroll_set: { Name: text },
  live_text: { Text: list(text) },

  training_subject: training,
  training_commercial: { Name: text, TrainingIcon: trainingPicture },
  training_cyclesubject: training,
  training_effect: { Id: picture("ui/basic/icon_eff0*.png") },
  trainer: { Id: to("texts", "trainer_level*"), Leaguelevel: level, Key: text },
  trainer_type: { Id: picture("ui/market/coach_*.png"), Key: text },

  campus: {
    ...all(text, "LevelName", "LevelDesc", "activity_key1", "activity_key2"),
    // The path is put in lower case before the lookup, so the image's name must be in lower case
    // whatever the cell says.
    icon_path: (path, row) => picture("*.png")(path.toLowerCase(), row),
  },
  guidance_player: { CountryId: to("country") },
  arena: { Id: to("team_rating_home_display"), LeagueLevel: level },
  commercial_bonus: {
    Para1: to("commercial_level"),
    ...all(bonus, "BonusId", "ShowBonusId"),
    ...all(text, "Key1", "Key2", "Key3"),
  },

  defaultLogo: {
    Mark: to("logoNew"),
    Frame: to("logoFrame"),
    ...all(to("logoColor"), "MarkColor1", "MarkColor2", "FrameColor1", "FrameColor2"),
  },
  logoNew: all(logoLayer, "MarkPath", "MarkPart1", "MarkPart2"),
  logoFrame: all(logoLayer, "FramePath", "FramePart1", "FramePart2"),
  unionLogo: all(
    picture("ui/union/*.png"),
    ...(["UnionFramePart0", "UnionFramePart1", "UnionFramePart2"] as const),
    ...(["UnionLogoPart0", "UnionLogoPart1", "UnionLogoPart2"] as const),
  ),
  avatar_part: { Path: picture("ui/avatar/*.png") },
  avatar_cloth: { Path: picture("ui/avatar/*.png") },
  union_position: { Position_key: text },
  union_require: { Key: text },

  activity_login: {
    Id: to("texts", "Activity_login_day*"),
    Path1: loginGift(1),
    Path2: loginGift(2),
    Path3: loginGift(3),
  },
  activity_growth_fund: {
    LeagueLevel: both(level, to("texts", "Activity_growth_funds_button*")),
  },
  achievement: { Icon: picture("ui/schedules/*") },
  mission: { ...task, Front: to("mission"), BonusId: bonus },
  mission_achievement: { ...task, Front: to("mission_achievement") },
  mission_season: task,
  mission_growth: { bonus_id: bonus },
  bonus_list: {
    Tid1: material(1),
    Tid2: material(2),
    Tid3: material(3),
    Tid4: material(4),
    Tid5: material(5),
  },
  gaming: { Email: text },
  recharge: { Key_Name: text, Icon: shopPicture },
  recharge_package: all(text, "Item_title", "Item_desc"),
  newreminder: { Key: text },
  pingtailibaotip: { TipKey: text },
  pingtailibaotype: { TypeIDKey: text },
};

/**
 * A generator, so targets are looked up as they come and no list of them is built.
 * `Object.entries` loses the link between a table and its row type, which is why the casts are
 * needed.
 */
function* referencesMade(): Generator<Target & { place: string }> {
  for (const [table, columns] of Object.entries(REFERENCES)) {
    for (const row of allRows[table as TableName] as readonly ZdbRecord[]) {
      for (const [column, reference] of Object.entries(columns) as [string, Reference][]) {
        // Numbers become text, so one kind of reference serves both. A missing cell would become
        // "undefined" and be looked up as such.
        const value = String(row[column]);
        // Skipped before any reference sees it. The first stage's `Para5` is 0, for example, as no
        // stage comes before it.
        if (value === "" || value === "0") continue;
        // The first column serves as the row's id, as it does in `findRow`. A place reads like
        // "country 201, Real_name".
        const place = `${table} ${Object.values(row)[0]}, ${column}`;
        for (const target of reference(value, row)) yield { ...target, place };
      }
    }
  }
}

/**
 * The texts, images and rows that the tables refer to and that don't exist, each with the first
 * place that names it.
 */
export function findBrokenReferences(names: ContentNames): string[] {
  // Sets, because each target means another lookup.
  const [texts, images] = [new Set(names.texts), new Set(names.images)];
  const exists = ({ within, name }: Target) => {
    if (within === "texts") return texts.has(name);
    if (within === "images") return images.has(name);
    // Ids are numbers in the rows but text in a target. A name that isn't a number becomes NaN and
    // is reported as missing.
    return findRow(within, Number(name)) !== undefined;
  };
  // A map keeps the order of insertion, so the report follows the order of `REFERENCES`.
  const firstPlaces = new Map<string, string>();
  for (const target of referencesMade()) {
    // Serves as message and as key. It names the kind too, so a text and an image of the same name
    // are reported separately.
    const missing = `no ${target.name} in ${target.within}`;
    // The cheaper test comes first and also protects the first place from being overwritten by
    // later ones.
    if (!firstPlaces.has(missing) && !exists(target)) firstPlaces.set(missing, target.place);
  }
  // If country 35 didn't exist, this would give "country 201, Real_name: no 35 in country". An
  // empty list means that nothing is missing.
  return [...firstPlaces].map(([missing, place]) => `${place}: ${missing}`);
}
