// Drawing that the report tab and the result dialog share.

import type { Image, Label, List, ProgressBar, Sprite } from "../../engine";
import { g_game, TR } from "../../game/globals";
import { EParameter } from "../../parameter_def";
import type { UListPanel } from "../../ui_ext";
import { EColorType } from "../../utils/EColorType";
import { ratio } from "../../utils/numbers";
import type { CTrainingAttribute } from "../data/training/CTrainingAttribute";
import { type CTrainingReportPlayer, isCycleReport } from "../data/training/CTrainingReportPlayer";
import { ETrainingReportType } from "../QGameEnum";
import { drawFace, type FaceBox } from "../tools/avatars";
import { RefreshIconTraining } from "../tools/training";

const THOUSANDTHS = 1000;
const LOWER_BARS = {
  left: "ui/basic/jindutiao01_r02progress.png",
  right: "ui/basic/jindutiao01_b02progress.png",
};

interface Change {
  lb_old: Label;
  lb_add: Label;
}

export interface AttributeCell extends Change {
  pgb_bar: ProgressBar;
  pgb_bg: ProgressBar;
}

interface LineHead extends Change {
  box_head: FaceBox;
  img_time: Sprite;
  lb_time: Label;
}

/**
 * Draws the player's face, position and name, the change of his overall rating, and a note that
 * explains the change.
 */
export function drawLineHead(cell: LineHead, name: Label, line: CTrainingReportPlayer): void {
  const change = line.GetNewKeyAttr() - line.GetOldKeyAttr();
  drawFace(cell.box_head, g_game.mgr_roster.FindPlayerData(line.GetPlayerId())?.playerFace);
  name.text = `${line.GetStrPos()} ${line.GetDisplayName()}`;
  drawChange(cell, line.GetOldKeyAttr(), change);
  if (change === 0) cell.lb_add.text = "";
  const note = noteOn(line);
  cell.img_time.visible = line.IsPeriodizationTraining();
  cell.lb_time.visible = note !== undefined;
  if (note) Object.assign(cell.lb_time, note);
}

/** Shows a report's subject, or nothing if it has none, as after a decline with age. */
export function drawSubject(
  { img_project, lb_project }: { img_project: Image; lb_project: Label },
  type: ETrainingReportType,
  subject: number,
): void {
  const subjects = subjectsOf(type);
  const row = type === ETrainingReportType.PLAYER_AGED ? undefined : subjects.GetData(subject);
  img_project.visible = lb_project.visible = row !== undefined;
  if (!row) return;
  RefreshIconTraining(subject, img_project, subjects);
  lb_project.text = TR(row.Name);
}

export function drawAttribute(
  cell: AttributeCell,
  name: Label,
  attribute: CTrainingAttribute,
): void {
  const { lower, upper } = barShares(
    [attribute.GetOldValue(), attribute.GetNewValue()],
    attribute.GetAttributeMax(),
    g_game.GetParamVal(EParameter.TrainingBarMinGap) / THOUSANDTHS,
  );
  name.text = attribute.GetStrByAttriId();
  drawChange(cell, attribute.GetOldValue(), attribute.GetIncrement());
  cell.pgb_bar.value = lower;
  cell.pgb_bg.value = upper;
  if (cell.pgb_bar.bar) cell.pgb_bar.bar.skin = LOWER_BARS[attribute.IsLeft() ? "left" : "right"];
  if (cell.pgb_bg.bar) cell.pgb_bg.bar.gray = attribute.GetIncrement() < 0;
}

/** The lengths of two bars that overlap. The longer one sticks out by at least `sliver`. */
export function barShares(values: readonly number[], cap: number, sliver: number) {
  const shares = values.map((value) => ratio(value, cap));
  const lower = Math.min(...shares);
  return { lower: Math.min(lower, 1 - sliver), upper: Math.max(...shares, lower + sliver) };
}

/** Makes a filled list as tall as its rows, and resizes the boxes around it by the same amount. */
export function fitToRows(rows: List, around: readonly Sprite[], panel: UListPanel): void {
  const growth = rows.length * (rows.cells[0]?.height ?? 0) - rows.height;
  if (growth === 0) return;
  for (const box of [rows, ...around]) box.height += growth;
  panel.Refresh();
}

function drawChange({ lb_old, lb_add }: Change, before: number, change: number): void {
  const color = change < 0 ? EColorType.AttributeReduceColor : EColorType.AttributeIncreaseColor;
  lb_old.text = String(before);
  lb_add.text = change < 0 ? String(change) : `+${change}`;
  lb_add.color = color.hexColorStr();
}

function subjectsOf(type: ETrainingReportType) {
  const { training_cyclesubject, training_commercial, training_subject } = g_game.zdb;
  if (isCycleReport(type)) return training_cyclesubject;
  return type === ETrainingReportType.BusinessActivity ? training_commercial : training_subject;
}

/** A note that explains the size of a change: the minutes studied, or the player's age. */
function noteOn(line: CTrainingReportPlayer): { text: string; color: string } | undefined {
  const muted = EColorType.PlayerAgedColor.hexColorStr();
  if (line.GetReportType() === ETrainingReportType.PLAYER_AGED) {
    return { text: line.GetStrAge(), color: muted };
  }
  if (!line.IsPeriodizationTraining()) return undefined;
  const fullTime = g_game.mgr_training.GetPeriodizationTrainingMaxTime();
  return {
    text: `${line.GetPeriodizationTimeByMinutes()}/${fullTime}`,
    color: line.GetStrColorOfPeriodizationTime() ?? muted,
  };
}
