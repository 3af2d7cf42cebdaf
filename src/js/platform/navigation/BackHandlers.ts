export type BackHandler = () => void;

/** The handlers of the system's Back, by component. Of several, the one bound last is called. */
export class BackHandlers {
  private handlers = new Map<string, BackHandler[]>();

  bind(componentId: string, handler: BackHandler): () => void {
    const bound = this.handlers.get(componentId) ?? [];
    this.handlers.set(componentId, [...bound, handler]);
    return () => {
      const rest = (this.handlers.get(componentId) ?? []).filter((one) => one !== handler);
      if (rest.length > 0) this.handlers.set(componentId, rest);
      else this.handlers.delete(componentId);
    };
  }

  has(componentId: string) {
    return this.handlers.has(componentId);
  }

  run(componentId: string): boolean {
    const handler = this.handlers.get(componentId)?.at(-1);
    handler?.();
    return !!handler;
  }
}
