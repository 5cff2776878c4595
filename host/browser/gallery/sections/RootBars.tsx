/*
 * Renders one navigation bar for each entry of a table of prop sets, then two fake search inputs,
 * all inside a single SampleStore. An entry's key serves as the React key and as part of the
 * visible name, so another case takes just another entry.
 */
import { FakeSearchInput } from '#common/FakeSearchInput.tsx';
import { RootPageNavigationBar } from '#common/RootPageNavigationBar.tsx';
import { SampleStore } from '../SampleStore.tsx';
import { Specimen } from '../Specimen.tsx';

export const title = 'Root bars';

/**
 * Object.entries keeps this order on screen, as no key looks like an integer. The empty object
 * passes no props.
 */
const bars = {
  'as it is': {},
  'search and filter': { hasSearchInput: true, hasCommunityFilterBtn: true },
  'close button and search': { hasCloseBtn: true, hasSearchInput: true },
  'title and notification settings': { hasCurrUserAvatar: false, title: 'Notifications', hasNtfSettingsBtn: true },
  dark: { darkMode: true, title: 'Inbox', hasNtfSettingsBtn: true },
};

export function Section() {
  return (
    <SampleStore>
      {Object.entries(bars).map(([name, props]) => (
        <Specimen key={name} name={`RootPageNavigationBar: ${name}`} wide>
          <RootPageNavigationBar {...props} />
        </Specimen>
      ))}
      <Specimen name="FakeSearchInput: three keywords take turns, one stays" wide>
        <FakeSearchInput keywords={['strollers', 'car seats', 'baby carriers']} />
        <FakeSearchInput keywords={['cribs']} />
      </Specimen>
    </SampleStore>
  );
}
