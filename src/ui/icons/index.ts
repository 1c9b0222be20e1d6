export { AppLogo } from './AppLogo';
export * from './arrows';
export * from './cards';
export type { IconProps } from './drawing';
export * from './marks';
