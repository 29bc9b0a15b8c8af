namespace Fernreach.Client.Util.Lists;

/// <summary>The slimmer sibling of <see cref="DataListBase{T}"/>, without sorting.</summary>
public class JxDataList<T>
{
    protected List<T> list = [];

    public delegate bool DFilter(T data);

    /// <returns>True to go on walking.</returns>
    public delegate bool DAction(T data, int index);

    public int count => list.Count;

    public T this[int index] => list[index];

    /// <returns>The new count.</returns>
    public virtual int Add(T data)
    {
        list.Add(data);
        return count;
    }

    public virtual bool Remove(T data) => list.Remove(data);

    /// <returns>The index, or the new count when the index lay beyond the end and the record was appended.</returns>
    public virtual int Replace(T data, int index)
    {
        if (index >= count)
            return Add(data);
        list[index] = data;
        return index;
    }

    /// <returns>The index of the replaced record, or -1 when none matched.</returns>
    public virtual int Replace(T data, DFilter filter) =>
        list.FindIndex(filter.Invoke) is >= 0 and var index ? Replace(data, index) : -1;

    public virtual void Clear() => list.Clear();

    public virtual List<T> FindAll(DFilter filter) => list.FindAll(filter.Invoke);

    public virtual T? FindOne(DFilter filter) => list.Find(filter.Invoke);

    /// <returns>The index at which the action stopped the walk, or the count.</returns>
    public int Action(DAction action) => ListWalk.Up(list, action.Invoke);

    /// <summary>Walks from the last record to the first.</summary>
    /// <returns>The index at which the action stopped the walk, or -1.</returns>
    [Unused]
    public int ActionD(DAction action) => ListWalk.Down(list, action.Invoke);
}
