import { art, type Picture, picture } from "../define";
import { color } from "../kit/theme";
import { verticalGradient } from "./lib/gradient";

/** A basket on its pole above a strip of court. */
function camp(sky: [top: string, bottom: string], floor: string, scenery: string): Picture {
  return picture(
    320,
    200,
    `${verticalGradient("sky", ...sky)}<rect width="320" height="200" fill="url(#sky)"/>${scenery}
     <rect y="150" width="320" height="50" fill="${floor}"/>
     <path d="M60 200l40-50h120l40 50" fill="none" stroke="${color.white}" stroke-width="3"/>
     <rect x="156" y="84" width="8" height="68" fill="${color.muted}"/>
     <rect x="116" y="32" width="88" height="58" rx="6" fill="${color.white}"/>
     <g fill="none" stroke="${color.accent}" stroke-width="4"><path d="M144 80V58h32v22M138 82h44"/></g>
     <path d="M142 84l7 26h22l7-26M153 84l3 26M167 84l-3 26" fill="none" stroke="${color.track}" stroke-width="2"/>
     <circle cx="232" cy="168" r="14" fill="${color.accent}"/>`,
    { atlas: "ui/camps" },
  );
}

export default art({
  "ui/bg_hencoop01.png": camp(
    ["#6DB8F2", "#D6ECFF"],
    "#5A8F7B",
    `<circle cx="268" cy="44" r="22" fill="${color.gold}"/>
     <g fill="${color.gain}"><circle cx="30" cy="136" r="40"/><circle cx="296" cy="146" r="34"/></g>`,
  ),
  "ui/bg_hencoop02.png": camp(
    [color.backdropTop, color.backdropBottom],
    "#E6BC80",
    `<path d="M30 0h24l76 150H10zM266 0h24l20 150H190z" fill="${color.white}" opacity=".14"/>`,
  ),
});
