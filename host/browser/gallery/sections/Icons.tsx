/*
 * Draws each icon in the exported name list above its name, so an icon added to that list appears
 * here unasked.
 */
import { Icon, iconNames } from '#components/Icon.tsx';
import { Specimen } from '../Specimen.tsx';

export const title = 'Icons';

export function Section() {
  return (
    <Specimen name="Icon">
      {iconNames.map((name) => (
        <div key={name} style={{ width: 84, textAlign: 'center', fontSize: 11, color: '#7f808e' }}>
          <Icon name={name} />
          <br />
          {name}
        </div>
      ))}
    </Specimen>
  );
}
