namespace Fernreach.Client.Items.Runes;

/// <summary>The answer of the filter popup.</summary>
public sealed record RuneFilter(List<ItemQuality> Qualities, List<int> Stars, List<int> Stats)
{
    /// <summary>A rune must match every group in which something is ticked. With no tick at all, none does.</summary>
    public bool Admits(EndeavorItemMode rune) =>
        Qualities.Count + Stars.Count + Stats.Count > 0
        && (Qualities.Count == 0 || Qualities.Contains((ItemQuality)(rune.v_LocalItem?.m_qulity ?? 0)))
        && (Stars.Count == 0 || Stars.Contains(rune.v_StarNum))
        && (Stats.Count == 0 || rune.Stats.Exists(stat => Stats.Contains(stat.m_attributeType)));
}
