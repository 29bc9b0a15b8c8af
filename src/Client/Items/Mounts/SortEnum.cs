namespace Fernreach.Client.Items.Mounts;

/// <summary>The orders of the mount list.</summary>
public enum SortEnum
{
    SORT_QUALITY_L2H = 1,
    SORT_QUALITY_H2L,
    SORT_LEVEL_L2H,
    SORT_LEVEL_H2L,
}
