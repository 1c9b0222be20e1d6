// All that follows the sign-in. Nothing imports this file but `laterCode.ts`, so that a browser gets
// it as a script of its own, which the first screen doesn't wait for.
export { AppNavigation } from '@/navigation/AppNavigation';
export { ModalConfig } from './modalConfig';
export { tellUntoldSuccesses } from './untoldSuccesses';
