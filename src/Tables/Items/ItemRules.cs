namespace Fernreach.Tables.Items;

public partial class JxLocalItemDrop
{
    public partial class DropInfo
    {
        /// <summary>Whether the drop may come without this stack.</summary>
        public bool IsByLuck => m_dropRate is > 0 and < 1;
    }
}

public partial class JxLocalHatchInfo
{
    public int CrystalsPerMinute => m_hatchTime == 0 ? 0 : m_timeCostGem / m_hatchTime;

    /// <summary>Crystals that end a hatch at once. The running minute is paid in full.</summary>
    public int FinishPrice(int secondsLeft) => CrystalsPerMinute * (secondsLeft / 60 + 1);
}

public partial class JxLocalStudyMachineInfo
{
    public const int ByStudy = 1;

    public bool IsMadeByStudy => acquireType == ByStudy;
}

public partial class JxLocalMachineProgressInfo
{
    /// <param name="progress">Study progress by quality. A quality that is not listed holds nothing back.</param>
    public bool IsOpen(IReadOnlyDictionary<int, int> progress) =>
        QualityProgress.TrueForAll(need =>
            need.preQuality <= 0 || progress.GetValueOrDefault(need.preQuality, int.MaxValue) >= need.qualitySchedule
        );
}

public partial class JxLocalItemEquipEffect
{
    public List<(int ItemId, int Count)> StrengthenCost() => Stacks(m_strengthenCost);

    public List<(int ItemId, int Count)> DecomposeYield() => Stacks(m_decomposeGet);

    private static List<(int, int)> Stacks(string text) =>
        [
            .. text.Split('|')
                .Select(entry => TableText.Numbers(entry))
                .Where(pair => pair.Count >= 2)
                .Select(pair => (pair[0], pair[1])),
        ];
}

public partial class JxLocalItemInfo
{
    public ItemType Kind => (ItemType)m_type;

    /// <summary>Whether it lies in the backpack, unlike currencies, creatures and runes.</summary>
    public bool TakesRoom => Kind is not (ItemType.E_CURRENCY or ItemType.E_CARD or ItemType.E_RUNE);

    /// <summary>Whether its icon is the portrait of the species in <see cref="m_iconName"/>.</summary>
    public bool PicturesSpecies =>
        Kind
            is ItemType.E_CHARACTER_PIECE
                or ItemType.E_CARD
                or ItemType.E_CONTRACT
                or ItemType.E_REIN
                or ItemType.E_EXCHANGE_TYPE;

    /// <summary>For the server: how a dynamic chest is opened.</summary>
    public ChestType ChestKind => (ChestType)m_propertyReference;

    /// <summary>For the server: how many entries of its drop a dynamic chest gives.</summary>
    public int ChestPicks => m_iconIndex;
}

public partial class JxLocalItemWembballEffect
{
    /// <summary>A factor with which every catch succeeds.</summary>
    public const float Certain = 255;

    /// <summary>The special rule of an orb that never fails on the species it lists.</summary>
    private const int ForSpecies = 1;

    /// <summary>What the orb multiplies the chance of a catch by.</summary>
    public float FactorAgainst(JxLocalCharacterInfo species)
    {
        if (m_captureSpecialType == ForSpecies && species.IsOf(m_specialParaList))
            return Certain;
        var suits = m_captureElementType == species.m_elementType1 || m_captureElementType == species.m_elementType2;
        return suits && m_elementCaptureCoefficient > 0 ? m_elementCaptureCoefficient : m_captureCoefficient;
    }
}
