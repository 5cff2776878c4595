/*
 * Shows the colours of the app and of its two palettes as labelled tiles. Each palette is a record
 * from name to value, and one component draws them all.
 */
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Color } from '#nivo-ui/Color.ts';
import { adsBackgroundColor, lightBackgroundColor, navBarTintColor } from '#utils/colors.ts';
import { Specimen } from '../Specimen.tsx';

export const title = 'Colours';

/**
 * The value goes straight into the CSS `background`, so it must be a colour that the browser
 * understands.
 */
function Swatches({ name, colors }: { name: string; colors: Record<string, string> }) {
  return (
    <Specimen name={name}>
      {Object.entries(colors).map(([color, value]) => (
        <div key={color} style={{ width: 84, fontSize: 11, color: '#7f808e' }}>
          <div style={{ height: 40, borderRadius: 8, border: '1px solid #eeeeee', background: value }} />
          {color}
        </div>
      ))}
    </Specimen>
  );
}

export function Section() {
  // Called while rendering, when the page has already set up the chosen phone and app. Sections
  // are imported eagerly, so a call at the top of the module would run before that.
  const ofTheApp = {
    navBarTint: navBarTintColor(),
    lightBackground: lightBackgroundColor(),
    adsBackground: adsBackgroundColor(),
  };
  return (
    <>
      <Swatches name="Of the app" colors={ofTheApp} />
      <Swatches name="J6Colors" colors={J6Colors} />
      <Swatches name="Color" colors={Color} />
    </>
  );
}
