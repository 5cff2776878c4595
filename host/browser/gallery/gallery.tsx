/*
 * Starts the gallery page: it reads the choices from the address, sets up the phone, the backend
 * and the app's store, and then renders one section. The order matters, because a section may use
 * all of these from its first render. A new choice changes the address and so reloads the page,
 * which runs the whole setup again.
 */
import type { ComponentType } from 'react';
import { createRoot } from 'react-dom/client';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { buildStore } from '#app/shell/ConfigureStore.ts';
import { registerAllModals } from '#app/shell/registerAllModals.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { Backend } from '../../../backend/index.ts';
import { playPhone } from '../../platform/react-native.ts';
import { APPS, PHONES, readChoices } from '../choices.ts';
import { dragScrollers } from '../dragScrollers.ts';
import { serveImagesLocally } from '../serveImagesLocally.ts';
import { routeRequestsTo } from '../startPhone.ts';

/** Every file in `sections/` exports the title and the content of one section. */
const sections = Object.values(
  import.meta.glob<{ title: string; Section: ComponentType }>('./sections/*.tsx', { eager: true }),
).sort((a, b) => a.title.localeCompare(b.title));

const address = new URLSearchParams(window.location.search);
/**
 * An unknown or absent title falls back to the first section in the order of titles.
 */
const section = sections.find(({ title }) => title === address.get('section')) ?? sections[0];
/**
 * The title comes last to win over the address, so that the select names the section that is
 * really shown.
 */
const choices = { ...readChoices(window.location.search), section: section?.title };
playPhone(choices);
J6PubSub.connect();
/**
 * One instance for both the pictures and the requests, so that they share its state.
 */
const backend = new Backend();
serveImagesLocally(backend);
routeRequestsTo(backend);
// Some wording depends on the user's registry.
buildStore();
registerAllModals();
// Each call adds its listeners to the window again, so it belongs here, once per page load, and
// not in a component.
dragScrollers();

/**
 * `choices` stays the same for the life of the page, so the select moves on only through the
 * reload.
 */
function Choice({ name, options }: { name: 'app' | 'phone' | 'section'; options: Record<string, string> }) {
  return (
    <select
      aria-label={name}
      value={choices[name]}
      onChange={(event) => {
        // Changing the shared parameters keeps the others: a new phone leaves the app and the
        // section as they are.
        address.set(name, event.currentTarget.value);
        window.location.search = String(address);
      }}
    >
      {Object.entries(options).map(([value, text]) => (
        <option key={value} value={value}>
          {text}
        </option>
      ))}
    </select>
  );
}

// No provider measures the insets here, so they are given as zero. Without any section, only the
// header appears.
createRoot(document.getElementById('root') as HTMLElement).render(
  <div className="gallery">
    <header>
      <Choice name="app" options={APPS} />
      <Choice name="phone" options={PHONES} />
      <Choice name="section" options={Object.fromEntries(sections.map(({ title }) => [title, title]))} />
    </header>
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      {section && (
        <section>
          <h2>{section.title}</h2>
          <section.Section />
        </section>
      )}
    </SafeAreaInsetsContext>
  </div>,
);
