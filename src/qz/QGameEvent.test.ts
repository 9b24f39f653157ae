/*
 * Pins the numbering of the game's events at run time, and the types of their arguments at compile
 * time.
 */
import { expect, expectTypeOf, test } from "vitest";
import { EGameBaseEvent, type GameEventArgs } from "../game/GameBaseEvent";
import { EGameEvent } from "./QGameEvent";

test("the numbers of the game's events begin after those of the framework's events, and never change", () => {
  expect(EGameEvent.EGameEvent_Begin).toBe(EGameBaseEvent.EGameBaseEvent_END + 1);
  expect(EGameEvent.MatchPlay).toBe(144);
  expect(EGameEvent.ModifyInviterClose).toBe(476);
});

// `expectTypeOf` does nothing when the test runs, so only a type check can make this one fail.
test("every game event has a list of argument types, which is empty unless declared", () => {
  expectTypeOf<EGameEvent>().toExtend<keyof GameEventArgs>();
  expectTypeOf<GameEventArgs[EGameEvent.GoldUpdate]>().toEqualTypeOf<[number, number]>();
  expectTypeOf<GameEventArgs[EGameEvent.GameClose]>().toEqualTypeOf<[]>();
});
