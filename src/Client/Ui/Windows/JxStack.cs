/*
 * Wraps a list whose last element is the top; reading or popping the top of an empty stack throws,
 * while removals and swaps that find no target do nothing.
 */
namespace Fernreach.Client.Ui.Windows;

/// <summary>A stack whose elements can also be reached and removed by position, bottom first.</summary>
public class JxStack<T>
{
    private readonly List<T> m_dataList = [];

    public int GetStackSize() => m_dataList.Count;

    public bool IsEmpty() => m_dataList.Count == 0;

    public void Push(T data) => m_dataList.Add(data);

    public T GetTop() => IsEmpty() ? throw new InvalidOperationException("the stack is empty") : m_dataList[^1];

    public T Pop()
    {
        var top = GetTop();
        Remove(m_dataList.Count - 1);
        return top;
    }

    /// <summary>
    /// Takes out the equal element nearest the bottom, if there is one.
    /// </summary>
    public void Remove(T data) => m_dataList.Remove(data);

    /// <summary>
    /// In a stack of int, a call with an int picks this overload and removes by position.
    /// </summary>
    public void Remove(int index)
    {
        if (Holds(index))
            m_dataList.RemoveAt(index);
    }

    public bool Swap(int src, int dest)
    {
        if (src == dest || !Holds(src) || !Holds(dest))
            return false;
        (m_dataList[src], m_dataList[dest]) = (m_dataList[dest], m_dataList[src]);
        return true;
    }

    public void Clear() => m_dataList.Clear();

    /// <summary>The list itself, not a copy.</summary>
    public List<T> GetDataList() => m_dataList;

    private bool Holds(int index) => index >= 0 && index < m_dataList.Count;
}
