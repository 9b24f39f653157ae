/*
 * Starts a game without a screen or a sign-in, and makes players for it, so that rules can be
 * tested on chosen rows and attributes. `startRulesBench` must come first where a rule reads the
 * game or its tables; `makePlayer` then turns plain points into the message form that player data
 * is filled from.
 */
import { vi } from "vitest";
import type { Tables } from "../../content/tables/lib/tables";
import { Application } from "../../src/game/Application";
import { DeviceInfo } from "../../src/game/DeviceInfo";
import { ProtoPlayer } from "../../src/proto/msgprotoclass_qz";
import { CPlayerData } from "../../src/qz/data/players/CPlayerData";
import { QGame } from "../../src/qz/QGame";
import { EPlayerAttr } from "../../src/qz/QGameEnum";
import { EGameEvent } from "../../src/qz/QGameEvent";
import { setHost } from "../../src/shell";
import { loadFileConfig, loadVersionList } from "../../src/startup/resources";
import { registerSceneClasses } from "../../src/ui";
import { fileNameOf, type TableName, tablePath } from "../../src/zdb/catalogue";
import { collectRows } from "../../tools/content/tableRows";
import { buildTables } from "../../tools/content/tables";
import { runFrames, startHeadless } from "../headless";
import { startHeadlessDisplay } from "../headless/display";
import { plainWeb } from "../hosts";

const LOADING_FRAMES = 40;

interface BenchOptions {
  /** The only tables that have rows. */
  tables?: Tables;
  /**
   * Ends up as the game's `is_cn_strict`.
   */
  chinaRestricted?: boolean;
}

/**
 * Overrides the hook with nothing, so whatever `QGame` does on completion is left out.
 */
class IdleGame extends QGame {
  override OnInitializeCompleted(): void {}
}

/**
 * The real game object on tables of the test's own. It never signs in, so its data managers stay
 * empty until the test fills them.
 */
export function startRulesBench({
  tables = {},
  chinaRestricted = false,
}: BenchOptions = {}): QGame {
  vi.spyOn(console, "debug").mockImplementation(() => {});
  setHost(plainWeb());
  startHeadless();
  startHeadlessDisplay();
  registerSceneClasses();
  // Each loader starts the next from its callback, so the game is created only after the version
  // list and the file config.
  DeviceInfo.init(() =>
    loadVersionList(() => loadFileConfig(() => Application.Initialize(new IdleGame()))),
  );
  // Lets those callbacks finish; `Application.Game()` is read right after.
  runFrames(LOADING_FRAMES);

  const game = Application.Game() as QGame;
  game.message.DefineMessageEnum(EGameEvent);
  game.language.LoadGameLanguage();
  runFrames(LOADING_FRAMES);

  const files = buildTables(collectRows([{ file: "the test", value: tables }]));
  for (const name of Object.keys(tables) as TableName[]) {
    // Only tables named in the options are loaded here, and one for which no file was built gets
    // empty bytes.
    game.zdb[name].LoadZdb(files.get(tablePath(fileNameOf(name))) ?? new Uint8Array());
  }
  return Object.assign(game, { is_cn_strict: chinaRestricted });
}

/** Attributes in points, by name. */
export type Points = Partial<Record<keyof typeof EPlayerAttr, number>>;

export function makePlayer(
  points: Points = {},
  fields: ConstructorParameters<typeof ProtoPlayer>[0] = {},
): CPlayerData {
  // Attributes that `points` doesn't name stay at zero.
  const ObjN32Array = Array<number>(EPlayerAttr.End).fill(0);
  for (const [name, value] of Object.entries(points)) {
    // Stored in hundredths: 72.5 points become 7250. Rounding removes float residue, as 0.29 * 100
    // gives 28.999999999999996.
    ObjN32Array[EPlayerAttr[name as keyof Points]] = Math.round(value * 100);
  }
  const player = new CPlayerData();
  // `fields` comes last and so wins; an `ObjN32Array` in it replaces all the points.
  player.InitFromMsg(new ProtoPlayer({ PlayerId: "7", Status: 3, ObjN32Array, ...fields }));
  return player;
}
