import type { ComponentType } from 'react';
import { createRoot } from 'react-dom/client';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { buildStore } from '#app/shell/ConfigureStore.ts';
import { registerAllModals } from '#app/shell/registerAllModals.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { Backend } from '../../../backend/index.ts';
import { playPhone } from '../../platform/react-native.ts';
import { APPS, PHONES, readChoices, writeChoices } from '../choices.ts';
import { answerWith } from '../startPhone.ts';

/** Every file in `sections/` is a section: it exports its title and its content. */
const sections = Object.values(
  import.meta.glob<{ title: string; Section: ComponentType }>('./sections/*.tsx', { eager: true }),
).sort((a, b) => a.title.localeCompare(b.title));

const choices = readChoices(window.location.search);
playPhone(choices);
J6PubSub.connect();
const backend = new Backend();
backend.pictures = `${window.location.origin}/pictures`;
answerWith(backend);
// Some wording depends on the user's registry.
buildStore();
registerAllModals();

function Choice({ name, options }: { name: 'app' | 'phone'; options: Record<string, string> }) {
  return (
    <select
      aria-label={name}
      value={choices[name]}
      onChange={(event) => {
        window.location.search = writeChoices({ ...choices, [name]: event.currentTarget.value });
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

createRoot(document.getElementById('root') as HTMLElement).render(
  <div className="gallery">
    <header>
      <Choice name="app" options={APPS} />
      <Choice name="phone" options={PHONES} />
      <select
        aria-label="section"
        defaultValue=""
        onChange={(event) => document.getElementById(event.currentTarget.value)?.scrollIntoView()}
      >
        <option value="">Go to…</option>
        {sections.map(({ title }) => (
          <option key={title}>{title}</option>
        ))}
      </select>
    </header>
    <SafeAreaInsetsContext value={{ top: 0, right: 0, bottom: 0, left: 0 }}>
      {sections.map(({ title, Section }) => (
        <section key={title} id={title}>
          <h2>{title}</h2>
          <Section />
        </section>
      ))}
    </SafeAreaInsetsContext>
  </div>,
);
