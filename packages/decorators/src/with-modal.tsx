import type { ComponentType } from 'react';
import { useLeaveOwnRoute } from '#/navigation/src/use-leave-own-route';
import { createHOC, type DecoratorProps } from './create-hoc';

export interface ModalProps {
  /** Leaves the screen in which the component is shown, and no other. */
  closeModal: () => void;
}

export function withModal<Props extends ModalProps>(component: ComponentType<Props>) {
  return createHOC(WithModal, component, 'withModal');
}

function WithModal({ inner: Inner, settings: _, ...props }: DecoratorProps<ModalProps>) {
  return <Inner {...props} closeModal={useLeaveOwnRoute()} />;
}
