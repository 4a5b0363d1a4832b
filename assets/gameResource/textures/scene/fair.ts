/*
 * Draws the backdrop of the lucky wheel and the highlight for a winning slot. The backdrop is
 * layered from back to front: sky, stars, rays, tents, ground and two strings of lamps. Its rays
 * turn around the point X, Y, where the wheel is meant to sit. The highlight is computed from the
 * same 40 degree slot that the disc in screens.ts uses, so the two have to change together.
 */
import { short } from '#art/Art';
import { emoji } from '#art/emoji';
import { type Picture, pictures } from '#art/picture';
import { fade, solid } from '#art/shapes';

/** The night fair behind the lucky wheel. */

const RAYS = 18;
/** The centre of the wheel on the background. */
const [X, Y] = [187, 404];

/** A string of lamps between two points. */
function lamps(from: [x: number, y: number], to: [x: number, y: number], sag: number): string {
  const colours = ['#ffe08a', '#ff9cc4', '#8fe3ff', '#b6f58a'];
  // Nine spans, hence ten points on the wire but only eight bulbs, as the two ends stay bare.
  const count = 9;
  // Adds a parabola to the straight line between the ends. The factor 4 * share * (1 - share) is 0
  // at both ends and 1 in the middle, so sag is the drop there in pixels. From (-10, 60) to (200,
  // 34) with a sag of 26, the middle lies at (95, 73).
  const at = (share: number): [number, number] => [
    from[0] + (to[0] - from[0]) * share,
    from[1] + (to[1] - from[1]) * share + sag * 4 * share * (1 - share),
  ];
  const line = Array.from({ length: count + 1 }, (_, i) =>
    at(i / count)
      .map(short)
      .join(' '),
  );
  const bulbs = Array.from({ length: count - 1 }, (_, i) => {
    const [x, y] = at((i + 1) / count);
    const colour = colours[i % colours.length];
    // Each bulb hangs 5 below the wire, with a wide faint circle as its glow.
    return `<circle cx="${short(x)}" cy="${short(y + 5)}" r="11" fill="${colour}" opacity=".22"/><circle cx="${short(x)}" cy="${short(y + 5)}" r="4.6" fill="${colour}"/>`;
  });
  return `<path d="M${line.join('L')}" fill="none" stroke="#170f3d" stroke-width="2"/>${bulbs.join('')}`;
}

function fair(): Picture {
  const sky = fade(['#1d1552', '#4b2a92', '#b04aa8', '#ff9a6a']);
  // Each ray is a triangle 700 long, turned around the wheel's centre in steps of 20 degrees. The
  // farthest corner of the page is about 449 away, so the outer ends stay out of sight.
  const rays = Array.from(
    { length: RAYS },
    (_, i) =>
      `<path d="M${X} ${Y}L${X - 52} ${Y - 700}H${X + 52}Z" fill="#fff" opacity=".06" transform="rotate(${(i * 360) / RAYS} ${X} ${Y})"/>`,
  );
  // The remainders scatter the stars without random numbers, so each build gives the same sky.
  // Star 6 lands at x = 498 % 375 = 123 and y = 318 % 300 = 18.
  const stars = Array.from(
    { length: 34 },
    (_, i) =>
      `<circle cx="${(i * 83) % 375}" cy="${(i * 53) % 300}" r="${short(0.8 + (i % 3) * 0.5)}" fill="#fff" opacity="${short(0.35 + (i % 3) * 0.2)}"/>`,
  );
  // Placed before the ground in the SVG, so that the hill covers the feet of the tents.
  const tents = `${emoji('circus-tent').in(52, 556, 120)}${emoji('circus-tent').in(326, 548, 136)}`;
  return {
    width: 375,
    height: 812,
    scale: 0.8,
    svg: `${sky.def}<path d="M0 0H375V812H0Z" fill="${sky.fill}"/>${stars.join('')}${rays.join('')}${tents}
      ${solid('M0 604Q90 584 187 596T375 594V812H0Z', ['#5a3a9e', '#2a1a5e'])}${lamps([-10, 60], [200, 34], 26)}${lamps([190, 34], [386, 70], 26)}`,
  };
}

const [RADIUS, SECTOR] = [280, 40];
const RIM = 5;

/** The highlight of one of the wheel's nine slots. The wheel's centre is at the middle of the lower edge. */
function light(): Picture {
  // Half a slot in radians, since the shape is built symmetrically around its upright axis.
  const half = (SECTOR / 2) * (Math.PI / 180);
  // Half the width of the slot at its outer corners, and how far those corners lie below the top
  // of the arc. With 20 degrees to each side they are about 95.8 and 16.9.
  const [x, y] = [RADIUS * Math.sin(half), RADIUS * (1 - Math.cos(half))];
  // RIM keeps 5 free beside and above the shape for the outline, whose stroke of 9 reaches 4.5
  // outwards. The width becomes 2 * 100.8, rounded up to 202.
  const middle = x + RIM;
  const path = `M${short(middle)} ${RADIUS}L${RIM} ${short(y + RIM)}A${RADIUS} ${RADIUS} 0 0 1 ${short(middle + x)} ${short(y + RIM)}Z`;
  return {
    width: Math.ceil(2 * middle),
    height: RADIUS,
    scale: 1,
    svg: `<path d="${path}" fill="#fffbd0" opacity=".45"/><path d="${path}" fill="none" stroke="#ffd21f" stroke-width="9" stroke-linejoin="round"/>`,
  };
}

export default pictures({ 'wheel/back': fair(), 'wheel/light': light() });
