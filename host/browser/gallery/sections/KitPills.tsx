/*
 * Shows the kit's pill buttons side by side, grouped so that related styles can be compared. The
 * named variants bring their own look and mostly need just a text and a width, while the icon
 * buttons and the bare PillButton are given their colour here. HighlightButton appears with and
 * without its flag, since nothing here toggles it.
 */
import {
  ActionButton,
  DefaultButton,
  FlatButton,
  HighlightButton,
  IconButton,
  IconRightButton,
  PillButton,
  SmallActionButton,
  SmallStrokeButton,
  StrokeButton,
} from '#nivo-ui/PillButton.tsx';
import { Specimen } from '../Specimen.tsx';

export const title = 'Kit pills';

/**
 * Fixed widths keep the pills of a specimen equal whatever their text. Both objects are shared by
 * many buttons, so a change here resizes them all.
 */
const wide = { width: 170 };
const small = { width: 112 };

export function Section() {
  return (
    <>
      <Specimen name="ActionButton, StrokeButton">
        <ActionButton text="Next" style={wide} />
        <StrokeButton text="Skip" style={wide} />
      </Specimen>
      <Specimen name="SmallActionButton, SmallStrokeButton, DefaultButton">
        <SmallActionButton text="Next" style={small} />
        <SmallStrokeButton text="Skip" style={small} />
        <DefaultButton text="Later" style={small} />
      </Specimen>
      <Specimen name="IconButton, IconRightButton">
        <IconButton color="#7165e3" image="gift" text=" Gift" style={wide} />
        <IconRightButton color="#7165e3" image="arrow-right" text="More " style={wide} />
      </Specimen>
      <Specimen name="HighlightButton, FlatButton">
        <HighlightButton text="Off" style={small} />
        <HighlightButton text="On" highlight style={small} />
        <FlatButton text="Flat" />
      </Specimen>
      <Specimen name="PillButton with each shadow">
        <PillButton mode="solid" color="#7165e3" shadow="small" text="Small" style={wide} />
        <PillButton mode="solid" color="#7165e3" shadow="regular" text="Regular" style={wide} />
      </Specimen>
    </>
  );
}
