/** An evening arena: navy around, white cards in front, one orange accent. */
export const color = {
  backdropTop: "#0E1B33",
  backdropBottom: "#1D3560",
  bar: "#0A1426",
  head: "#14284B",
  /** Pills and plates that lie on navy. */
  plate: "#1D3560",
  dim: "#050A14B8",
  white: "#FFFFFF",
  card: "#FFFFFF",
  stripe: "#F1F4F9",
  /** The row of the user's own club, and whatever is chosen. */
  highlight: "#DDEBFB",
  track: "#D9E0EA",
  idleTab: "#E3E9F2",
  text: "#222B3A",
  muted: "#66738A",
  mutedOnNavy: "#A9B8D4",
  accent: "#E8702A",
  /** The accent in texts, which has to be darker to be legible on white in the sun. */
  accentText: "#C2500F",
  action: "#2283DD",
  gain: "#3C9A2E",
  loss: "#D93A3A",
  gold: "#FFC233",
  diamond: "#5FD4FF",
  redDot: "#FF3737",
} as const;

export const font = {
  text: "Barlow",
  display: "Barlow Condensed",
} as const;

export const fontSize = {
  /** The least that can be read on a phone, where it comes out 12 pixels high. */
  small: 22,
  body: 24,
  strong: 28,
  heading: 30,
  title: 40,
  score: 72,
} as const;

export const space = { tight: 8, gap: 16, margin: 24, row: 64 } as const;

export const radius = { card: 16, button: 12, badge: 8 } as const;

export const stageSize = { width: 720, height: 1280 } as const;
