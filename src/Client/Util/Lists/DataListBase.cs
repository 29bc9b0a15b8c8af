namespace Fernreach.Client.Util.Lists;

/// <summary>A list of records that is searched and changed through filters.</summary>
public class DataListBase<T>
{
    protected List<T> mDataList = [];

    public delegate bool DFilter(T data);

    /// <returns>True to go on walking.</returns>
    public delegate bool DAction(T data, int index);

    public int Count => mDataList.Count;

    public T this[int index] => mDataList[index];

    /// <returns>The new count.</returns>
    public virtual int Add(T data)
    {
        mDataList.Add(data);
        return Count;
    }

    /// <returns>The new count.</returns>
    [Unused]
    public virtual int AddRange(List<T> dataList)
    {
        mDataList.AddRange(dataList);
        return Count;
    }

    public virtual bool Remove(T data) => mDataList.Remove(data);

    /// <returns>The index, or the new count when the index lay beyond the end and the record was appended.</returns>
    public virtual int Replace(T data, int index)
    {
        if (index >= Count)
            return Add(data);
        mDataList[index] = data;
        return index;
    }

    /// <returns>The index of the replaced record, or -1 when none matched.</returns>
    public virtual int Replace(T data, DFilter filter) =>
        FindIndex(filter) is >= 0 and var index ? Replace(data, index) : -1;

    [Unused]
    public virtual bool Contains(DFilter filter) => FindIndex(filter) >= 0;

    public int FindIndex(DFilter filter) => mDataList.FindIndex(filter.Invoke);

    public virtual void Sort(Comparison<T> comparison) => mDataList.Sort(comparison);

    public void Sort(int index, int count, IComparer<T> comparer) => mDataList.Sort(index, count, comparer);

    public virtual void Clear() => mDataList.Clear();

    /// <summary>The matching records; at most <paramref name="findCount"/> of them when that is positive.</summary>
    [Unused]
    public virtual List<T> FindAll(DFilter filter, int findCount = 0) =>
        [.. mDataList.Where(filter.Invoke).Take(findCount > 0 ? findCount : Count)];

    [Unused]
    public virtual T? FindOne(DFilter filter) => mDataList.Find(filter.Invoke);

    /// <returns>The index at which the action stopped the walk, or the count.</returns>
    public int Action(DAction action) => ListWalk.Up(mDataList, action.Invoke);

    /// <summary>Walks from the last record to the first.</summary>
    /// <returns>The index at which the action stopped the walk, or -1.</returns>
    [Unused]
    public int ActionD(DAction action) => ListWalk.Down(mDataList, action.Invoke);
}
