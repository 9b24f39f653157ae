import { DESIGN_WIDTH, Label } from "../../../engine";
import { g_game } from "../../../game/globals";
import { UIScene } from "../../../game/manager/UIManager";
import type { CBullet } from "../../data/match/CBullet";
import { EGameEvent } from "../../QGameEvent";

const CHANNEL_HEIGHT = 35;
const LOOK = {
  height: CHANNEL_HEIGHT,
  fontSize: 24,
  color: "#ffffff",
  valign: "middle",
  padding: [0, 16, 0, 16],
  fill: "#0A1426B0",
  radius: CHANNEL_HEIGHT / 2,
  visible: false,
} satisfies Partial<Label>;

/** Carries one comment after another across the court, always in the same lane. */
export class CBulletLabel extends Label {
  private _bullet?: CBullet;

  constructor(channel: number) {
    super();
    Object.assign(this, LOOK, { y: channel * CHANNEL_HEIGHT });
    UIScene.EasySetNormalClick(this, this, this._OnTap);
  }

  get isUsing(): boolean {
    return this._bullet !== undefined;
  }

  /** The comment waits just beyond the right edge until its time has come. */
  Show(bullet: CBullet): void {
    this._bullet = bullet;
    // A line break would reach into the next lane.
    this.text = bullet.GetContent().replace(/\s+/g, " ");
    this.x = DESIGN_WIDTH;
    this.visible = true;
  }

  Move(distance: number, serverTime: number): void {
    if (!this._bullet) return;
    if (this._bullet.GetShotTime() < serverTime) this.x -= distance;
    if (this.x + this.width >= 0 && g_game.mgr_bullet_screen.MayShow(this._bullet)) return;
    this.Disappear();
    g_game.message.Send(EGameEvent.MatchBulletLess);
  }

  Disappear(): void {
    this._bullet = undefined;
    this.visible = false;
  }

  private _OnTap(): void {
    const bullet = this._bullet;
    if (!bullet || bullet.GetSenderTeamId() === g_game.mgr_role_info.role_id) return;
    g_game.message.Send(EGameEvent.MatchBulletReportOpen, bullet);
  }
}
