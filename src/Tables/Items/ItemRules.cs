namespace Fernreach.Tables.Items;

public partial class JxLocalHatchInfo
{
    public int CrystalsPerMinute => m_hatchTime == 0 ? 0 : m_timeCostGem / m_hatchTime;

    /// <summary>Crystals that end a hatch at once. The running minute is paid in full.</summary>
    public int FinishPrice(int secondsLeft) => CrystalsPerMinute * (secondsLeft / 60 + 1);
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
