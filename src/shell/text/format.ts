/** Replaces "{name}" with that member of `params`; unknown placeholders are left unchanged. */
export function format(template: string, params?: object | null): string {
  if (!template || !params) return template;
  return template.replace(/\{([^}]+)\}/g, (placeholder, name: string) =>
    Object.hasOwn(params, name) ? String((params as Record<string, unknown>)[name]) : placeholder,
  );
}
