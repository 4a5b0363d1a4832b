/** Room for the pages of the panel that changes what others see. */
export const CONTENT: [width: number, height: number] = [640, 972];
