/*
 * Covers the screen with a dark layer of about 66% opacity (A8 is 168 of 255).
 */
import { overlay } from "../../kit";
import { darkness } from "./parts/darkness";

export default overlay(darkness("#050A14A8"));
