namespace Fernreach.Client.Util.Lists;

/// <summary>A data list cut into rows of equal length: the source of the recycling list views.</summary>
public class LoopDataListBase<T> : DataListBase<T>
{
    protected int mLineCount = 4;

    public LoopDataListBase() { }

    public LoopDataListBase(List<T> dataList, int showCount) => ResetData(dataList, showCount);

    /// <summary>Records per row.</summary>
    [Unused]
    public int LineCount => mLineCount;

    /// <summary>The number of rows.</summary>
    public int MaxLine => (Count + mLineCount - 1) / mLineCount;

    [Unused]
    public int DataCount => Count;

    /// <summary>Adopts the list itself, so that the caller's later changes show through.</summary>
    public void ResetData(List<T>? dataList, int showCount)
    {
        mDataList = dataList ?? [];
        mLineCount = showCount;
    }

    /// <summary>A copy of one row; null for row -1 and beyond the last row.</summary>
    public virtual List<T>? GetPetDataList(int realindex) =>
        realindex == -1 || realindex >= MaxLine ? null : [.. mDataList.Skip(realindex * mLineCount).Take(mLineCount)];
}
