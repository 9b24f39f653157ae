// The files that the client needs between its start and the home screen. The content build packs
// the small ones, and the start-up fetches all of them ahead. A file missing here only loads later.

export interface Leg {
  /** The pack that holds the leg's `files`. */
  pack: string;
  files: RegExp;
  scenes: readonly string[];
  /** Pictures that are set by code, not by a layout. One from each atlas is enough. */
  pictures: readonly string[];
}

/**
 * This pack holds the settings, the texts of the first screens, and the layouts of both legs with
 * their atlas files.
 */
export const START_PACK = { pack: "packs/start.pack", files: /^(zvconfig\.json|shell\/lang\/)/ };

export const TO_THE_FORM: Leg = {
  pack: "packs/launch.pack",
  files: /^(lang\/|zdb\/(country|setting_language)\.bin)/,
  scenes: [
    "shell/messagebox_ok",
    "shell/messagebox_ok_cancel",
    "shell/messagebox_3buttons",
    "scene/gamestart",
    "scene/login_zv",
    "scene/messagebox_bulletin",
  ],
  pictures: ["ui/load/1.png"],
};

export const TO_THE_HOME_SCREEN: Leg = {
  pack: "packs/tables.pack",
  files: /^zdb\//,
  scenes: [
    "scene/gamescene_main1",
    "scene/gamescene_main2",
    // For a new club's introduction, which begins at once.
    "scene/guide_talk",
    "scene/guide_eff_ui",
    "scene/guidance_rename",
  ],
  pictures: ["ui/logo/badge_0.png", "ui/training/icons/drill_1_b.png"],
};
