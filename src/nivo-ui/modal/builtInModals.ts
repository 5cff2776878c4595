/*
 * Ties the names of the built-in modals to their components, for registration at run time and for
 * checking props at compile time.
 */
import type { ComponentProps, ComponentType } from 'react';
import { DatePickerModal } from './DatePickerModal.tsx';
import { DropdownListMenu } from './DropdownListMenu.tsx';
import { BuiltInModal, openModal, registeredModal, registerModal } from './modalRoutes.ts';
import { SelectModal } from './SelectModal.tsx';

const builtInModals = () => ({
  [BuiltInModal.DatePicker]: DatePickerModal,
  [BuiltInModal.DropdownListMenu]: DropdownListMenu,
  [BuiltInModal.SelectModal]: SelectModal,
});

/**
 * Derived from the map, so adding an entry there extends the types too.
 */
export type BuiltInModals = ReturnType<typeof builtInModals>;
export type BuiltInModalProps<Type extends keyof BuiltInModals> = ComponentProps<BuiltInModals[Type]>;

/** Registers the built-in modals, except for types that a caller has already registered. */
export function registerBuiltInModals(): void {
  for (const [type, component] of Object.entries(builtInModals())) {
    if (!registeredModal(type)) registerModal(type, component as ComponentType<never>);
  }
}

/**
 * The compiler checks `props` against the built-in component for `type`, even if a caller has
 * registered another one in its place.
 */
export function openBuiltInModal<Type extends keyof BuiltInModals>(type: Type, props: BuiltInModalProps<Type>): void {
  openModal(type, props);
}
