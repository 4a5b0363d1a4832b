/*
 * Builds the manifest for channel android at package version 1.0.5.
 */
import { manifest } from './_manifest.ts';

export default manifest('android', '1.0.5');
