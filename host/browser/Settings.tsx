/*
 * Shows the desk's choices as groups of radio buttons. A click doesn't change them here: it goes
 * to the running host or to a restart, and the new value comes back through the props. The buttons
 * therefore show what is in force, not what was last clicked.
 */
import type { StandInHost } from '../modules/StandInHost.ts';
import { APPS, BUILDS, type Choices, PHONES } from './choices.ts';

/**
 * In this and the next tables the keys are the values kept in the browser's URL and the texts are
 * what the user sees. Their order is the order of the buttons.
 */
const REGISTRIES = { inUse: 'In use', wishlist: 'Wishlist', notOnboarded: 'Not onboarded', none: 'None' };
const KEYBOARDS = { off: 'Hidden', on: 'Covers the page' };
const ACCOUNTS = { member: 'Member', guest: 'Guest', other: 'Another member', newcomer: 'New member' };
const APPEARANCES = { light: 'Light', dark: 'Dark' };

interface Props {
  choices: Choices;
  host?: StandInHost;
  /** Starts the phone anew, as a change of the phone, app, build, keyboard or registry needs. */
  onRestart(change: Partial<Choices>): void;
}

/** The choices about the phone, its app and its user. */
export function Settings({ choices, host, onRestart }: Props) {
  // The user and the appearance change on the running host, so the open phone goes on; without a
  // host those clicks do nothing. The others load the phone anew.
  return (
    <>
      <Options label="Phone" options={PHONES} value={choices.phone} onChange={(phone) => onRestart({ phone })} />
      <Options label="App" options={APPS} value={choices.app} onChange={(app) => onRestart({ app })} />
      <Options label="Build" options={BUILDS} value={choices.build} onChange={(build) => onRestart({ build })} />
      <Options label="User" options={ACCOUNTS} value={choices.account} onChange={(account) => host?.signIn(account)} />
      <Options
        label="Appearance"
        options={APPEARANCES}
        value={choices.appearance}
        onChange={(appearance) => host?.setAppearance(appearance)}
      />
      <Options
        label="Registry"
        options={REGISTRIES}
        value={choices.registry}
        onChange={(registry) => onRestart({ registry })}
      />
      <Options
        label="Keyboard"
        options={KEYBOARDS}
        value={choices.keyboard}
        onChange={(keyboard) => onRestart({ keyboard })}
      />
    </>
  );
}

/**
 * The type parameter ties the table, the value and the callback to one set of keys. The label also
 * names the radio group, so it must differ from the other groups' labels.
 */
function Options<Value extends string>(props: {
  label: string;
  options: Record<Value, string>;
  value: Value;
  onChange(value: Value): void;
}) {
  return (
    <fieldset>
      <legend>{props.label}</legend>
      {(Object.entries(props.options) as [Value, string][]).map(([value, text]) => (
        <label key={value}>
          <input
            type="radio"
            name={props.label}
            checked={value === props.value}
            onChange={() => props.onChange(value)}
          />
          {text}
        </label>
      ))}
    </fieldset>
  );
}
