export enum ESound {
  BtnNormal = "sound/button",
}

/** Icons of the currencies and of energy. */
export enum EIcon {
  Gold = "ui/main/icon_jinbi.png",
  Diamond = "ui/main/icon_zuanshi.png",
  SkillMoney = "ui/main/icon_honorskill.png",
  Physical = "ui/main/icon_energy.png",
}
