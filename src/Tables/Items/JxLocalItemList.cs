/*
 * Gathers the whole item table in one object, which protobuf-net fills from a single message. The
 * lists have no setter: rows are added to the instances created here, so a list missing from the
 * file is empty, not null. Nothing here indexes the rows or checks links between them, such as an
 * item's m_packageReference to a drop.
 */
namespace Fernreach.Tables.Items;

/// <summary>Root of the item table: items, drops, recipes and hatching prices.</summary>
[ProtoContract]
public sealed partial class JxLocalItemList : Extensible
{
    [ProtoMember(1)]
    public List<JxLocalItemInfo> m_itemList { get; } = [];

    [ProtoMember(2)]
    public List<JxLocalItemDrop> m_dropList { get; } = [];

    [ProtoMember(3)]
    public List<JxLocalEquipmentForging> m_forgingList { get; } = [];

    [ProtoMember(4)]
    public List<JxEquipmentImproveCond> m_equipmentImproveCondList { get; } = [];

    [ProtoMember(5)]
    public List<JxBlackSmithImproveInfo> m_blackSmithImproveInfoList { get; } = [];

    [ProtoMember(6)]
    public List<JxItemRewardInfo> m_itemRewardList { get; } = [];

    [ProtoMember(7)]
    public List<JxEquipmentImproveLimit> m_equipmentImproveLimitList { get; } = [];

    [ProtoMember(8)]
    public List<JxLocalEquipmentDecompose> m_equipmentDecomposeList { get; } = [];

    /// <summary>
    /// An item can also carry a row of this type inline, in its m_equipEffectInfo.
    /// </summary>
    [ProtoMember(9)]
    public List<JxLocalItemEquipEffect> m_itemEquipEffectList { get; } = [];

    /// <summary>
    /// Not the type that an item nests, which is JxLocalItemZCrystalEffect.
    /// </summary>
    [ProtoMember(10)]
    public List<JxlocalZCrystalEffInfo> m_ZCrystalEffInfoList { get; } = [];

    [ProtoMember(11)]
    public List<JxLocalDisintegrateInfo> m_DisintegrateList { get; } = [];

    [ProtoMember(12)]
    public List<JxLocalStudyMachineInfo> m_StudyMachineList { get; } = [];

    [ProtoMember(13)]
    public List<JxLocalCompositionInfo> m_CompositionList { get; } = [];

    [ProtoMember(14)]
    public List<JxLocalMachineProgressInfo> m_MachineProgressInfo { get; } = [];

    /// <summary>
    /// FinishPrice works on these rows: at 2 crystals a minute with 90 seconds left, 90 / 60 + 1
    /// gives 2 minutes, so 4 crystals.
    /// </summary>
    [ProtoMember(15)]
    public List<JxLocalHatchInfo> m_HatchInfoList { get; } = [];

    [ProtoMember(16)]
    public List<JxLocalHatchUnLockInfo> m_HatchUnlockInfoList { get; } = [];
}
