/** Fills "{name}" with the member of that name; what `params` does not have stays as written. */
export function format(template: string, params?: object | null): string {
  if (!template || !params) return template;
  return template.replace(/\{([^}]+)\}/g, (placeholder, name: string) =>
    Object.hasOwn(params, name) ? String((params as Record<string, unknown>)[name]) : placeholder,
  );
}
