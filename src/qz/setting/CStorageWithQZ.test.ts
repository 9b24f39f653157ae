/*
 * Checks the storage against a simple model by playing random moves. `Players` carries out each
 * move on a real `CStorageWithQZ` and, alongside, records in plain maps what the device should now
 * hold. After each move, the values found in the store must equal the recorded ones. The moves
 * cover lost requests, pages that close before a reply, wiped devices and switches between devices
 * and clubs.
 */
import fc from "fast-check";
import { expect, it } from "vitest";
import { startHeadless } from "../../../tests/headless";
import { CStorageWithQZ } from "./CStorageWithQZ";

const DEVICES = ["phone", "tablet"];
const CLUBS = ["club 1", "club 2"];
const KEYS = ["turn", "a", "b"];

interface Move {
  act: "write" | "delete" | "save" | "open" | "wipe";
  key: string;
  device: string;
  club: string;
  /** Whether the request of a "save" or an "open" reaches the server. */
  arrives: boolean;
  /** Whether the page is still open when a save ends. */
  isAnswered: boolean;
}

type Values = Partial<Record<string, string>>;

/**
 * Plays two clubs on two devices, one at a time, and tracks the values that each device should
 * have.
 */
class Players {
  private readonly disks = new Map(DEVICES.map((device) => [device, new Map<string, string>()]));
  /**
   * The last string that reached the server for each club, with the values it stands for, so the
   * model never has to unpack the string.
   */
  private readonly saved = new Map<string, { text: string; values: Values }>();
  /**
   * What each device last had of each club. `isLatest` becomes true when the device loads or saves,
   * and false when another device saves.
   */
  private readonly left = new Map<string, { values: Values; isLatest: boolean }>();
  private store = new CStorageWithQZ();
  private device = DEVICES[0];
  private club = CLUBS[0];
  /**
   * Values written since the last opening while the server's copy was not loaded. They must
   * survive the load, even if another device has saved.
   */
  private writtenEarly: Values = {};

  /**
   * A write or a delete also sets `turn` to the move's number, so each one changes something. A
   * delete passes `undefined` for its key: in turn 5 it may write `{ turn: "5", b: undefined }`.
   */
  play(move: Move, turn: number): void {
    if (move.act === "open") this.open(move.device, move.club, move.arrives);
    else if (move.act === "wipe") this.wipe();
    else if (move.act === "save") this.save(move);
    else this.write({ turn: `${turn}`, [move.key]: move.act === "write" ? `${turn}` : undefined });
  }

  expected(): Values {
    return this.here().values;
  }

  /**
   * Keys without a value come out as `undefined`, which `toEqual` treats like missing keys.
   */
  found(): Values {
    return Object.fromEntries(KEYS.map((key) => [key, this.store.GetRawItem(this.club + key)]));
  }

  /**
   * A new store stands for a restarted page: only the device's disk and the server's copy carry
   * over. If the request does not arrive, the store stays unloaded, and later writes count as
   * early.
   */
  open(device: string, club: string, arrives: boolean): void {
    [this.device, this.club, this.writtenEarly] = [device, club, {}];
    startHeadless({ stored: this.disks.get(device) });
    this.store = new CStorageWithQZ();
    this.store.OpenClub(club);
    if (arrives) this.load();
  }

  /**
   * Creates the record on first use and keeps it in `left`, so callers can change the returned
   * object directly.
   */
  private here(device = this.device) {
    const place = `${device}, ${this.club}`;
    const left = this.left.get(place) ?? { values: {}, isLatest: false };
    this.left.set(place, left);
    return left;
  }

  private reopen(): void {
    this.open(this.device, this.club, true);
  }

  private load(): void {
    const [here, copy] = [this.here(), this.saved.get(this.club)];
    this.store.ParseStr(copy?.text ?? "");
    // Another device's save replaces the values as a whole, and early writes go on top. If the
    // copy has a = 1 and b = 2, and b = 7 was written early, the device should end with a = 1 and
    // b = 7.
    if (copy && !here.isLatest) here.values = { ...copy.values, ...this.writtenEarly };
    here.isLatest = true;
  }

  private write(values: Values): void {
    for (const [key, text] of Object.entries(values)) this.store.SetRawItem(this.club + key, text);
    Object.assign(this.here().values, values);
    if (!this.store.isLoaded) Object.assign(this.writtenEarly, values);
  }

  private save({ arrives, isAnswered }: Move): void {
    // `needSave` stays false until the copy has loaded, so the check below would otherwise say
    // nothing about the values.
    if (!this.store.isLoaded) this.load();
    // Copied because later writes change the record in place, while the saved values must stay as
    // they were sent.
    const values = { ...this.here().values };
    // With nothing to save, the server must already hold the device's values.
    if (!this.store.needSave) {
      expect(this.saved.get(this.club)?.values ?? {}).toEqual(values);
      return;
    }
    const text = this.store.Stringify();
    if (arrives) {
      this.saved.set(this.club, { text, values });
      // The other device no longer has the latest values, so its next load must take over this
      // save.
      for (const device of DEVICES) this.here(device).isLatest = device === this.device;
    }
    // Without an answer, the new store has to recognize from its kept digests whether the server
    // holds its own string, whether or not the save arrived.
    if (isAnswered) this.store.SaveEnded(arrives);
    else this.reopen();
  }

  /**
   * Forgets both clubs, as they share the device's disk. Reopening then has to bring the current
   * club back from the server's copy alone.
   */
  private wipe(): void {
    this.disks.get(this.device)?.clear();
    for (const club of CLUBS) this.left.delete(`${this.device}, ${club}`);
    this.reopen();
  }
}

// Repeated entries in `act` weight the draw: three in eight moves are writes and two in eight are
// saves.
it("a device finds the values that it last stored for a club, unless another device has saved since", () => {
  const move = fc.record<Move>({
    act: fc.constantFrom("write", "write", "write", "delete", "save", "save", "open", "wipe"),
    key: fc.constantFrom("a", "b"),
    device: fc.constantFrom(...DEVICES),
    club: fc.constantFrom(...CLUBS),
    arrives: fc.boolean(),
    isAnswered: fc.boolean(),
  });
  const play = (moves: Move[]) => {
    const players = new Players();
    players.open(DEVICES[0], CLUBS[0], true);
    for (const [turn, each] of moves.entries()) {
      players.play(each, turn);
      expect(players.found()).toEqual(players.expected());
    }
  };
  fc.assert(fc.property(fc.array(move, { minLength: 10, maxLength: 40 }), play), { numRuns: 300 });
});
