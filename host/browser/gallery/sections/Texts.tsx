/*
 * Sets one sample sentence in each listed face of two text libraries, then shows marked-up text, a
 * text input and a few style presets. The faces come from a table of component lists that two
 * nested maps turn into specimens, so a new face needs only a place in its list.
 */
import { MarkdownText } from '#components/j6/MarkdownText.tsx';
import * as J6 from '#components/j6/Text.tsx';
import { TextInput } from '#components/j6/TextInput.tsx';
import { HighlightText } from '#nivo-ui/HighlightText.tsx';
import * as Kit from '#nivo-ui/Text.tsx';
import { TextStyles } from '#nivo-ui/TextStyles.ts';
import { Specimen } from '../Specimen.tsx';

export const title = 'Texts';

const SAMPLE = 'Congratulations, Maya!';
/**
 * Both modules export names such as Text and BoldText, so they are reached through namespaces. The
 * lists hold the components themselves, not elements.
 */
const FAMILIES = {
  'J6 library': [J6.LightText, J6.Text, J6.SemiboldText, J6.BoldText, J6.ItalicText, J6.BoldItalicText],
  Kit: [Kit.LightText, Kit.Text, Kit.SemiboldText, Kit.BoldText],
};

export function Section() {
  // The parameter `Face` needs its capital letter, as JSX would take a lower-case name for an HTML
  // tag. Further down, `as const` keeps the preset names literal, so that they can index
  // TextStyles.
  return (
    <>
      {Object.entries(FAMILIES).map(([name, faces]) => (
        <Specimen key={name} name={name} wide>
          {faces.map((Face, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a fixed list
            <Face key={index} style={{ fontSize: 18, lineHeight: 26 }}>
              {SAMPLE}
            </Face>
          ))}
        </Specimen>
      ))}
      <Specimen name="MarkdownText: plain, light, bold" wide>
        <MarkdownText markdown="Get **50%** off today" />
        <MarkdownText markdown="Get **50%** off today" lightFont />
        <MarkdownText markdown="Get **50%** off today" boldFont />
      </Specimen>
      <Specimen name="HighlightText" wide>
        <HighlightText text="I agree to the **Terms and Conditions**" highlightFont="semibold" />
      </Specimen>
      <Specimen name="TextInput" wide>
        <TextInput placeholder="What is on your mind?" />
      </Specimen>
      <Specimen name="TextStyles" wide>
        {(['black_28_34', 'black_20_24', 'black_16_20', 'purple_14_16', 'textAction'] as const).map((preset) => (
          <Kit.SemiboldText key={preset} style={TextStyles[preset]}>
            {preset}
          </Kit.SemiboldText>
        ))}
      </Specimen>
    </>
  );
}
