export { NivoToast as Toast } from './NivoToast.ts';
export { ToastContainer } from './ToastContainer.tsx';
