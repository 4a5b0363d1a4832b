/*
 * Draws a red disc with a white rim and exclamation mark.
 */
import { type Picture, pictures } from '#art/picture';

/**
 * The shadow reaches down to 35.5, which is 1.5 past the height and within the overhang of 3.
 */
const point: Picture = {
  width: 34,
  height: 34,
  overhang: 3,
  svg: `<linearGradient id="face" x2="0" y2="1"><stop stop-color="#ff6b6f"/><stop offset="1" stop-color="#ee2440"/></linearGradient>
    <circle cx="17" cy="18.5" r="17" fill="#1a1030" fill-opacity=".35"/><circle cx="17" cy="17" r="17" fill="#fff"/>
    <circle cx="17" cy="17" r="12.5" fill="url(#face)"/><path d="M17 9v9" stroke="#fff" stroke-width="4.4" stroke-linecap="round"/>
    <circle cx="17" cy="24" r="2.5" fill="#fff"/>`,
};

export default pictures({ point });
