/*
 * Lets a player study slates in two ways: from materials, which needs an open tier, or by using up
 * the slate itself. Both go through Record, which refuses a repeat and writes into the list that
 * MoveTutor keeps. Progress is worked out from that list and the tables each time, and the same
 * figures decide which tiers are open.
 */
namespace Fernreach.Server.Creatures.Machines;

/// <summary>
/// Studying slates, from materials or from the slate itself. What is studied is kept by <see cref="MoveTutor"/>, which
/// teaches those moves for nothing.
/// </summary>
public sealed class SlateStudy : Feature
{
    private List<int> Studied => Get<MoveTutor>().State.Studied;
    private Inventory Inventory => Get<Inventory>();

    [Handles(ProtocolId.E_MACHINESTUDY_1433)]
    private TechnicalMachineInfoSC List()
    {
        TechnicalMachineInfoSC reply = new();
        reply.infos.AddRange(
            Studied.Select(id => new TechnicalMachineInfo { technicalMachineId = id, quality = TierOf(id) })
        );
        reply.progresses.AddRange(
            Tables.Items.m_MachineProgressInfo.Select(tier => ProgressOf(tier.technicalMachineQuality))
        );
        return reply;
    }

    [Handles(ProtocolId.E_MACHINESTUDY_STUDY_1434)]
    private TechnicalMachineStudySC StudyFromMaterials(TechnicalMachineStudyCS request)
    {
        int id = request.technicalMachineId;
        var study = Tables.Items.m_StudyMachineList.Find(row => row.skillId == id)
            ?? throw new Refusal("That is not a slate.");
        Require(study.IsMadeByStudy, "That slate has to be found.");
        Require(IsOpen(TierOf(id)), "Study more slates of the tiers below first.");
        // Recorded before the reply is built, so the progress sent back already includes this
        // slate.
        Record(id);
        // Material slots with an id of zero or below are empty and cost nothing.
        foreach (var need in study.material.Where(need => need.m_materialId > 0))
            Inventory.Charge(need.m_materialId, need.m_materialNum);
        Inventory.Charge(study.costItemId, study.costNum);
        return new() { technicalMachineId = id, progresse = ProgressOf(TierOf(id)) };
    }

    /// <summary>A slate in hand can be studied even while its tier is locked.</summary>
    [Handles(ProtocolId.E_MACHINESTUDY_USE_ITEM_1435)]
    private TechnicalMachineUseItemSC StudyFromSlate(TechnicalMachineUseItemCS request)
    {
        Require(Inventory.Row(request.itemId).Kind == ItemType.E_STUDY_MACHINE, "That is not a slate.");
        Record(request.itemId);
        Inventory.UseUp(request.itemId, 1);
        return new() { itemId = request.itemId, progress = ProgressOf(TierOf(request.itemId)) };
    }

    private void Record(int id)
    {
        Require(!Studied.Contains(id), "You have already studied that slate.");
        Studied.Add(id);
    }

    private int TierOf(int slateId) => Inventory.Row(slateId).m_qulity;

    /// <summary>
    /// Judges a tier by the progress of all tiers, taken from the list the client gets. A quality
    /// without a row counts as closed, and each quality may have just one row, since a repeated key
    /// would make the dictionary throw.
    /// </summary>
    private bool IsOpen(int quality) =>
        Tables
            .Items.m_MachineProgressInfo.Find(tier => tier.technicalMachineQuality == quality)
            ?.IsOpen(List().progresses.ToDictionary(tier => tier.quality, tier => tier.progress)) == true;

    private TechnicalMachineProgress ProgressOf(int quality)
    {
        // Only slates in the study table count towards a tier.
        var tier = Tables.Items.m_StudyMachineList.FindAll(row => TierOf(row.skillId) == quality);
        int done = tier.Count(row => Studied.Contains(row.skillId));
        // Whole percent, rounded down: 2 of 3 gives 66, and 100 appears only when the tier is
        // complete. An empty tier gives 0 instead of dividing by zero.
        return new() { quality = quality, progress = 100 * done / Math.Max(tier.Count, 1) };
    }
}
