import { Component, components } from '#engine';

/** Does nothing. The developer panel's nodes are part of the top bar's prefab in every build. */
class DeveloperButton extends Component {
  action = '';
  amount = 0;
}

// vite.config.ts builds this file in place of components.ts, which keeps the developer tools out of the script.
components.register({ DeveloperButton });
