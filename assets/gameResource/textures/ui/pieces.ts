import { emoji } from '#art/emoji';
import { pictures } from '#art/picture';

/** Small pictures that many screens share. */
export default pictures({
  hourglass: emoji('hourglass-done').picture(64),
  lock: emoji('locked').picture(64),
});
