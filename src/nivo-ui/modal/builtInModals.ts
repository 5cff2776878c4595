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

type BuiltInModals = ReturnType<typeof builtInModals>;

/** A type that a caller has registered keeps the caller's component. */
export function registerBuiltInModals(): void {
  for (const [type, component] of Object.entries(builtInModals())) {
    if (!registeredModal(type)) registerModal(type, component as ComponentType<never>);
  }
}

export function openBuiltInModal<Type extends keyof BuiltInModals>(
  type: Type,
  props: ComponentProps<BuiltInModals[Type]>,
): void {
  openModal(type, props);
}
