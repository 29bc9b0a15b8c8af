namespace Fernreach.Engine.Objects;

/// <summary>A read-only window on a live list. <c>foreach</c> allocates nothing and tolerates changes to the list.</summary>
public readonly struct ListView<T>(List<T> items) : IReadOnlyList<T>
    where T : class
{
    public int Count => items.Count;
    public T this[int index] => items[index];

    public Enumerator GetEnumerator() => new(items);

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Walks by index, and does not skip an item when the current one is taken out of the list.</summary>
    public struct Enumerator(List<T> items) : IEnumerator<T>
    {
        private int _index = -1;

        public T Current { get; private set; } = default!;
        readonly object? IEnumerator.Current => Current;

        public bool MoveNext()
        {
            bool stillThere = _index < 0 || (_index < items.Count && ReferenceEquals(items[_index], Current));
            if (stillThere || items.Contains(Current))
                _index++;
            if (_index >= items.Count)
                return false;
            Current = items[_index];
            return true;
        }

        public void Reset() => _index = -1;

        readonly void IDisposable.Dispose() { }
    }
}
