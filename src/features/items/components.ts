import { components } from '#engine';

components.register({});
