import type {
  Box,
  Button,
  HSlider,
  Image,
  Label,
  List,
  ProgressBar,
  RadioGroup,
  Sprite,
} from "../engine";

/** A child's name, or the names that lead down to a descendant. */
export type ChildPath = string | readonly string[];

/**
 * Makes a function that finds a control by its path. The scene file decides the control's type, so
 * the type that the caller names is not checked.
 */
function finder<Base extends Sprite>() {
  return <Control extends Base = Base>(node: Sprite | undefined, path: ChildPath) => {
    let found = node;
    for (const name of typeof path === "string" ? [path] : path)
      found = found?.getChildByName(name);
    return found as NoInfer<Control> | undefined;
  };
}

/** Finds controls whose names are known only at run time. A type argument asks for a subclass. */
export const UIFinder = {
  GetSprite: finder<Sprite>(),
  GetBox: finder<Box>(),
  GetImage: finder<Image>(),
  GetLabel: finder<Label>(),
  GetURichLabel: finder<Label>(),
  GetButton: finder<Button>(),
  GetProgressBar: finder<ProgressBar>(),
  GetRadioGroup: finder<RadioGroup>(),
  GetList: finder<List>(),
  GetHSlider: finder<HSlider>(),
};
