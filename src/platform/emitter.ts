type Handlers = Record<string, (...given: never[]) => void>;

/** Tells whoever listens. */
export class Emitter<Events extends Handlers> {
  readonly #handlers = new Map<keyof Events, Set<Events[keyof Events]>>();

  on<Name extends Extract<keyof Events, string>>(name: Name, handler: Events[Name]) {
    const handlers = this.#handlers.get(name) ?? new Set();
    this.#handlers.set(name, handlers.add(handler));
    return this;
  }

  off<Name extends Extract<keyof Events, string>>(name: Name, handler: Events[Name]) {
    this.#handlers.get(name)?.delete(handler);
    return this;
  }

  emit<Name extends Extract<keyof Events, string>>(name: Name, ...given: Parameters<Events[Name]>) {
    [...(this.#handlers.get(name) ?? [])].forEach((handler) => handler(...given));
  }
}
