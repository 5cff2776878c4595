export { NivoToast as Toast } from './NivoToast';
export { ToastContainer } from './ToastContainer';
