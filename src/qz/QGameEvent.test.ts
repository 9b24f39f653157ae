import { expect, expectTypeOf, test } from "vitest";
import { EGameBaseEvent, type GameEventArgs } from "../game/GameBaseEvent";
import { EGameEvent } from "./QGameEvent";

test("game events follow the base events and keep their numbers", () => {
  expect(EGameEvent.EGameEvent_Begin).toBe(EGameBaseEvent.EGameBaseEvent_END + 1);
  expect(EGameEvent.MatchPlay).toBe(144);
  expect(EGameEvent.ModifyInviterClose).toBe(476);
});

test("every game event has an argument list, empty unless declared", () => {
  expectTypeOf<EGameEvent>().toExtend<keyof GameEventArgs>();
  expectTypeOf<GameEventArgs[EGameEvent.GoldUpdate]>().toEqualTypeOf<[number, number]>();
  expectTypeOf<GameEventArgs[EGameEvent.GameClose]>().toEqualTypeOf<[]>();
});
