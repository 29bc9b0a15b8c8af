namespace Fernreach.Tables.Creatures;

public partial class JxLocalCharacterInfo
{
    public const int FinalRank = 3;

    /// <summary>Stands in an evolution view for a form that is not known yet. It has no row.</summary>
    public const int PlaceholderId = 999999;

    /// <summary>A flash variant's id lies this far above that of its plain form.</summary>
    public const int FlashIdOffset = 10000;

    public bool IsMega => m_petRank > FinalRank;

    /// <summary>
    /// A rare colour is a row of its own, and yet its species in every rule: rules that name a species ask <see cref="IsOf(int)"/>. Where something is
    /// given away it is its own kind: there ids are compared, and no rule that picks many picks a rare colour.
    /// </summary>
    public bool IsRareColour => m_isFlash != 0;

    public static int MaxAwakeningLevel(int rank) =>
        rank switch
        {
            1 => 1,
            2 => 2,
            3 => 4,
            4 => 6,
            5 => 7,
            _ => 0,
        };

    /// <summary>Whether it is this species, in whichever colour.</summary>
    public bool IsOf(int speciesId) => m_cid == speciesId;

    /// <inheritdoc cref="IsOf(int)"/>
    public bool IsOf(IEnumerable<int> speciesIds) => speciesIds.Contains(m_cid);

    public bool HasElement(int element) => m_elementType1 == element || m_elementType2 == element;
}

public partial class JxLocalCharacterHatchInfo
{
    public List<int> EggGroups() => [.. new[] { m_eggGroups1, m_eggGroups2 }.Where(group => group > 0)];

    public bool SharesEggGroup(JxLocalCharacterHatchInfo other) => EggGroups().Intersect(other.EggGroups()).Any();
}

public partial class JxLocalScaleController
{
    public float On(enScaleUI screen)
    {
        var scale = screen switch
        {
            enScaleUI.scalePetSynthesis => m_scalePetSynthesis,
            enScaleUI.scalePetReset => m_scalePetReset,
            enScaleUI.scalePetRelease => m_scalePetRelease,
            enScaleUI.scalePetAttribute => m_scalePetAttribute,
            enScaleUI.scalePetEvolution => m_scalePetEvolution,
            enScaleUI.scaleGashaponShop => m_scaleGashaponShop,
            enScaleUI.scaleRankingList => m_scaleRankingList,
            enScaleUI.scaleRoadMuseum => scaleRoadMuseum,
            enScaleUI.scaleMainInterface => m_scaleMainInterface,
            enScaleUI.scaleInstance => m_scaleInstance,
            _ => 0,
        };
        return scale == 0 ? 1 : scale;
    }
}
