/** In the permanent store. True asks for the welcome to the free level. */
export const FREEMIUM_PROMOTION_FLAG = 'show-freemium-promotion';
