// A bulletin's texts are its title's key and its body's key, each followed by a fixed number of
// (kind, value) pairs.
export const DBulletinTitleBeginIdx = 0;
export const DBulletinMaxTitleParam = 3;
export const DBulletinDescBeginIdx = 7;
export const DBulletinMaxTxtParam = 5;
