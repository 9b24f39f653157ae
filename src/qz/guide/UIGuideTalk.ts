import { Ease, type Point, type Sprite, type TweenHandle, tween } from "../../engine";
import { EStageOrder } from "../../game/EStageOrder";
import { g_game, TR } from "../../game/globals";
import { UIScene } from "../../game/manager/UIManager";
import type { Layout } from "../../ui";
import { EGameEvent } from "../QGameEvent";
import { Brackets } from "./Brackets";
import { GuideOverlay } from "./GuideOverlay";
import { findByVar, type TalkPage } from "./GuideTools";
import { clearestTop, type Span } from "./talkPlace";

const GLIDE_MS = 200;

/** The assistant coach, with one or more pages to say. */
export class UIGuideTalk extends GuideOverlay<readonly TalkPage[]> {
  readonly name = "UIGuideTalk";

  Initialize(): void {
    const scene = this.AddSceneEx("scene/guide_talk.scene", UIGuideTalkScene);
    this._Adopt(scene);
    this.On(EGameEvent.GuideTalkOpen, this._Show, true);
    this.On(EGameEvent.GuideTalkClose, this.Close);
    this.On(EGameEvent.GuideMaskOpen, (controls) => scene.KeepClearOf(controls));
  }

  protected override Skip(): void {
    endTalk();
  }
}

class UIGuideTalkScene extends UIScene<Layout<"scene/guide_talk">> {
  private _brackets?: Brackets;
  private _pages: readonly TalkPage[] = [];
  private _index = 0;
  private _lit: readonly Sprite[] = [];
  /** The `y` that the box lies at or glides to. */
  private _top = 0;
  private _glide?: TweenHandle;

  override OnInitialize(): void {
    const { ui } = this;
    ui.zOrder = EStageOrder.GuideTalk;
    this._brackets = new Brackets(ui.box_eff);
    this._brackets.Frame({ x: 0, y: 0 }, ui.box_eff.width, ui.box_eff.height);
    ui.spt_bg.on("click", this._brackets, this._brackets.FlyIn);
    UIScene.EasySetNormalClick(ui.btn_next, this, this._Next);
  }

  override OnOpened(pages: readonly TalkPage[]): void {
    this.OnReOpen(pages);
  }

  override OnReOpen(pages: readonly TalkPage[]): void {
    this._pages = pages;
    this._ShowPage(0);
    this._FollowLight();
    g_game.timer.FrameLoop(1, this, this._FollowLight);
    g_game.timer.FrameLoop(1, this, this._FollowControls);
  }

  override OnClose(): void {
    this._glide?.stop();
    this._brackets?.Hide();
    this._lit = [];
  }

  /** Moves the box off the lit controls, as the guides' scripts can't know their exact places. */
  KeepClearOf(controls: readonly Sprite[]): void {
    this._lit = controls;
    if (this.loaded && this.ui.parent) this._Glide();
  }

  /**
   * Hides a page without a button while its lit control is out of sight, such as behind another
   * screen.
   */
  private _FollowLight(): void {
    const mask = g_game.ui.FindUI("UIGuideMask");
    const isOrphaned = mask?.IsOpen() && !mask.scenes[0].visible;
    this.ui.visible = this.ui.btn_next.visible || !isOrphaned;
  }

  /**
   * Moves the box if a control that it should not cover has moved. A new screen may build or move
   * its rows some frames after it opens, and `Spotlight` may scroll a lit control into view.
   */
  private _FollowControls(): void {
    if (this._FindPlace().y !== this._top) this._Glide();
  }

  private _Next(): void {
    if (this._index + 1 < this._pages.length) {
      this._ShowPage(this._index + 1);
      return;
    }
    endTalk();
  }

  private _ShowPage(index: number): void {
    const { ui } = this;
    const { label, btn_label, btn_visible = false, mask_visible = false, pos } = this._pages[index];
    this._index = index;
    ui.rlb_text.text = label;
    ui.btn_next.label = btn_label ?? TR("Guidance_next_button");
    ui.btn_next.visible = btn_visible;
    ui.spt_bg.visible = btn_visible || mask_visible;
    if (btn_visible) this._brackets?.Show();
    else this._brackets?.Hide();
    this._glide?.complete();
    if (pos) ui.box_talk.pos(pos.x, pos.y);
    this._Glide();
    const { lit } = this._pages[index];
    if (lit) g_game.guide.ShowMaskByVar(lit);
  }

  private _Glide(): void {
    const { x, y } = this._FindPlace();
    this._top = y;
    this._glide?.stop();
    this._glide = tween(this.ui.box_talk, { x, y }, GLIDE_MS, { ease: Ease.quadOut });
  }

  private _FindPlace(): Point {
    const { box_talk } = this.ui;
    const { pos, pos_to = pos ?? box_talk, subject } = this._pages[this._index];
    const control = subject && findByVar(subject);
    const y = clearestTop({
      wanted: pos_to.y,
      height: box_talk.height,
      room: this.ui.height,
      lit: this._lit.map((it) => this._SpanOf(it)),
      subject: control && this._SpanOf(control),
    });
    return { x: pos_to.x, y };
  }

  private _SpanOf(control: Sprite): Span {
    const yOf = (y: number) => this.ui.globalToLocal(control.localToGlobal({ x: 0, y })).y;
    return { top: yOf(0), bottom: yOf(control.height) };
  }
}

function endTalk(): void {
  g_game.message.Send(EGameEvent.GuideTalkClose);
  g_game.message.Send(EGameEvent.GuideTalkEnd);
}
