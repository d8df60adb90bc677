/** A priority queue: returns the lowest value first. */
export class Queue {
  /**
   * Together with `values` this is a binary heap in two parallel arrays: `values[i]` belongs to
   * `items[i]`. The children of slot i are 2i + 1 and 2i + 2, and no value is below its parent's,
   * so slot 0 holds the lowest.
   */
  private readonly items: number[] = [];
  private readonly values: number[] = [];

  get size(): number {
    return this.items.length;
  }

  add(item: number, value: number): void {
    let place = this.items.length;
    while (place > 0) {
      const parent = (place - 1) >> 1;
      if ((this.values[parent] ?? 0) <= value) break;
      this.move(parent, place);
      place = parent;
    }
    this.items[place] = item;
    this.values[place] = value;
  }

  pop(): number {
    const first = this.items[0];
    // The final entry leaves its slot and sinks from the top until neither child is smaller. If it
    // was the sole entry, it is `first` itself and nothing has to sink.
    const last = this.items.pop();
    const value = this.values.pop();
    if (first === undefined || last === undefined || value === undefined)
      throw new Error('The queue is empty');
    const size = this.items.length;
    if (size === 0) return first;
    let place = 0;
    for (;;) {
      let child = 2 * place + 1;
      if (child >= size) break;
      if (child + 1 < size && (this.values[child + 1] ?? 0) < (this.values[child] ?? 0)) child += 1;
      if ((this.values[child] ?? 0) >= value) break;
      this.move(child, place);
      place = child;
    }
    this.items[place] = last;
    this.values[place] = value;
    return first;
  }

  private move(from: number, to: number): void {
    this.items[to] = this.items[from] ?? 0;
    this.values[to] = this.values[from] ?? 0;
  }
}
