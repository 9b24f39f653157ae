import { isIdentityNumber } from "../../src/qz/data/account/identityNumber";

export const IDENTITY_FORM = "messagebox_id";

/** An invented, well-formed number of someone born on the first of January. */
export function identityNumber(yearOfBirth: number): string {
  return [..."0123456789X"]
    .map((it) => `110105${yearOfBirth}0101002${it}`)
    .filter(isIdentityNumber)[0];
}

interface Hands {
  type(path: string, text: string): Promise<void>;
  tap(path: string): Promise<void>;
}

/** Fills in the identity form and submits it; the box that answers is left open. */
export async function stateIdentity(hands: Hands, number: string, name = "李明"): Promise<void> {
  await hands.type(`${IDENTITY_FORM}/elb_name1`, name);
  await hands.type(`${IDENTITY_FORM}/elb_name2`, number);
  await hands.tap(`${IDENTITY_FORM}/btn_ok`);
}

/** Clears the way on the host platform, which asks for the identity at every visit. */
export async function passAsAdult(hands: Hands): Promise<void> {
  await stateIdentity(hands, identityNumber(1990));
  await hands.tap("messagebox_ok/btn_ok");
}
