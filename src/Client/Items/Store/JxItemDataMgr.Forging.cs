/*
 * Decides whether equipment can be forged and looks up the limits and costs of improving it.
 * IsCompoundEquipment finds the recipe, then checks gold, materials and ore, and asks
 * DecideNextMaterialNum about each material that is short. These checks also write shared state:
 * isOneKeyCompound holds the latest answer about a missing material, and m_oneKeyCompoundIdList
 * collects the ids found forgeable. The improvement getters only read the tables and mostly answer
 * 0 or null when no row fits.
 */
namespace Fernreach.Client.Items.Store;

// Forging and improving equipment.
public partial class JxItemDataMgr
{
    /// <summary>The last material that a compound check looked at can be forged on the spot.</summary>
    public static bool isOneKeyCompound;

    /// <summary>Missing materials that compound checks found forgeable. The compound panel clears it.</summary>
    public readonly List<int> m_oneKeyCompoundIdList = [];

    /// <summary>The outcome of a compound check.</summary>
    public enum CompoundEquiType
    {
        E_GOLD_NOT_ENOUGH,
        E_MATERIAL_NOT_ENOUGH,
        E_ORE_NOT_ENOUGH,
        /// <summary>
        /// Also the result when some materials are missing but can be forged first; their ids are
        /// then in m_oneKeyCompoundIdList.
        /// </summary>
        E_COMPOUND_SUCCEED,

        /// <summary>There is no recipe.</summary>
        E_WHITE_EQUIPMENT,
        /// <summary>
        /// No verdict, as for the id -1 or a recipe that lists no materials.
        /// </summary>
        E_NULL,
    }

    [Unused]
    public static bool IsForgingEquipment(int id) => SharedInstance.GetEquipmentForgingInfo(id) != null;

    /// <summary>
    /// Not a pure test: the check behind it can add ids to m_oneKeyCompoundIdList and set
    /// isOneKeyCompound.
    /// </summary>
    public static bool CheckIfCanBeForged(int id) =>
        SharedInstance.IsCompoundEquipment(id) == CompoundEquiType.E_COMPOUND_SUCCEED;

    /// <summary>
    /// Takes the number of an equipment part, not an item id; the overload for a recipe passes its
    /// m_equipmentType. The tests for the other parts are paired in the same way.
    /// </summary>
    [Unused]
    public bool IsEquipmentWeapon(int part) => part == (int)EquipmentPart.E_WEAPON;

    [Unused]
    public bool IsEquipmentWeapon(JxLocalEquipmentForging recipe) => IsEquipmentWeapon(recipe.m_equipmentType);

    [Unused]
    public bool IsEquipmentHead(int part) => part == (int)EquipmentPart.E_HEAD;

    [Unused]
    public bool IsEquipmentHead(JxLocalEquipmentForging recipe) => IsEquipmentHead(recipe.m_equipmentType);

    [Unused]
    public bool IsEquipmentTorso(int part) => part == (int)EquipmentPart.E_TORSO;

    [Unused]
    public bool IsEquipmentTorso(JxLocalEquipmentForging recipe) => IsEquipmentTorso(recipe.m_equipmentType);

    [Unused]
    public bool IsEquipmentLeg(int part) => part == (int)EquipmentPart.E_LEG;

    [Unused]
    public bool IsEquipmentLeg(JxLocalEquipmentForging recipe) => IsEquipmentLeg(recipe.m_equipmentType);

    [Unused]
    public bool IsEquipmentFoot(int part) => part == (int)EquipmentPart.E_FOOT;

    [Unused]
    public bool IsEquipmentFoot(JxLocalEquipmentForging recipe) => IsEquipmentFoot(recipe.m_equipmentType);

    [Unused]
    public bool IsEquipmentJewelry(int part) => part == (int)EquipmentPart.E_JEWELRY;

    [Unused]
    public bool IsEquipmentJewelry(JxLocalEquipmentForging recipe) => IsEquipmentJewelry(recipe.m_equipmentType);

    /// <summary>
    /// Qualities count from 1 while the list counts from 0, so quality 3 reads index 2. Only the
    /// first row is consulted, and a quality outside its list gives 0.
    /// </summary>
    [Unused]
    public int GetEquipmentImproveCondId(int quality) =>
        Table.m_blackSmithImproveInfoList.FirstOrDefault()?.m_condIdList.ElementAtOrDefault(quality - 1) ?? 0;

    /// <summary>
    /// Goes from quality to condition id, then to that condition's row. Level 1 is the first entry;
    /// an unknown condition or a level outside the list gives null.
    /// </summary>
    [Unused]
    public JxEquipmentImproveCond.LvInfo? GetEquipmentImproveCostInfo(int quality, int lv) =>
        Table
            .m_equipmentImproveCondList.Find(row => row.m_improveCondId == GetEquipmentImproveCondId(quality))
            ?.m_lvInfoList.ElementAtOrDefault(lv - 1);

    /// <summary>
    /// Reads the row for building level 1, whatever level the player's building has.
    /// </summary>
    public int GetEquipmentMaxImproveLv() =>
        Table.m_blackSmithImproveInfoList.Find(row => row.m_buidingLv == 1)?.m_maxImproveLv ?? 0;

    /// <summary>
    /// Takes the last row, so the answer depends on the highest building level standing at the end
    /// of the table.
    /// </summary>
    [Unused]
    public int GetEquipmentMaxImproveLvByMaxBuildingLv() =>
        Table.m_blackSmithImproveInfoList.LastOrDefault()?.m_maxImproveLv ?? 0;

    [Unused]
    public int GetEquipmentImproveLimitLv(int quality) =>
        Table.m_equipmentImproveLimitList.Find(row => row.m_quality == quality)?.m_MaxLv ?? 0;

    /// <summary>
    /// Drops the fraction of the float result: base 10 at level 3 with rate 0.5 is 11.5 and returns
    /// 11. Below level 1 the base is returned without passing through float.
    /// </summary>
    [Unused]
    public int GetEquipmentUpgradeValue(int baseValue, int lv, float upgradeRate) =>
        lv < 1 ? baseValue : (int)GetEquipmentUpgradeValue((float)baseValue, lv, upgradeRate);

    [Unused]
    public float GetEquipmentUpgradeValue(float baseValue, int lv, float upgradeRate) =>
        EquipmentStat.ValueAt(baseValue, lv, upgradeRate);

    /// <summary>What the step up to level <paramref name="lv"/> adds, one stat a line.</summary>
    [Unused]
    public string GetEquipmentImproveString(int lv, JxLocalEquipmentInfo info) =>
        string.Join(
            '\n',
            EquipmentStat
                .Improvable(info)
                .Where(stat => stat.UpgradeRate > 0)
                .Select(stat => Localization.Format(stat.Key, stat.Gain(lv - 1, lv)))
        );

    /// <summary>
    /// Null means that the equipment has no recipe, which IsCompoundEquipment reports as
    /// E_WHITE_EQUIPMENT.
    /// </summary>
    public JxLocalEquipmentForging? GetEquipmentForgingInfo(int propertyId) =>
        Table.m_forgingList.Find(row => row.m_equipmentId == propertyId);

    /// <summary>The first equipment that is forged from a material, or 0.</summary>
    public int GetForgingequipmentId(int materialId) =>
        Table.m_forgingList.Find(row => row.m_matItemList.Exists(need => need.m_id == materialId))?.m_equipmentId ?? 0;

    /// <summary>Whether an equipment can be forged now, counting missing materials that can be forged first.</summary>
    public CompoundEquiType IsCompoundEquipment(int serdId)
    {
        if (serdId == -1)
            return CompoundEquiType.E_NULL;
        if (GetEquipmentForgingInfo(serdId) is not { } recipe)
            return CompoundEquiType.E_WHITE_EQUIPMENT;
        if (recipe.m_matItemList.Count == 0)
            return CompoundEquiType.E_NULL;
        // Gold comes before materials, so a player short of both is told of the gold.
        if (!HasGoldFor(recipe))
            return CompoundEquiType.E_GOLD_NOT_ENOUGH;
        // Stops at the first material that is neither held nor forgeable; ids added for earlier
        // materials stay in the list. The search goes one level deep, since a missing material
        // counts as forgeable only if its own materials are held.
        foreach (var need in recipe.m_matItemList)
        {
            if (Holds(need))
            {
                if (!HasOreFor(recipe))
                    return CompoundEquiType.E_ORE_NOT_ENOUGH;
            }
            else if (DecideNextMaterialNum(need.m_id))
                m_oneKeyCompoundIdList.Add(need.m_id);
            else
                return CompoundEquiType.E_MATERIAL_NOT_ENOUGH;
        }
        // The loop looks at ore only beside a material that is held, so a recipe whose materials
        // are all missing but forgeable has its ore checked first here.
        return HasOreFor(recipe) ? CompoundEquiType.E_COMPOUND_SUCCEED : CompoundEquiType.E_NULL;
    }

    /// <summary>Whether everything that a recipe needs is at hand.</summary>
    public bool DecideNextMaterialNum(int serdId) =>
        GetEquipmentForgingInfo(serdId) is { } recipe
        && (
            isOneKeyCompound = recipe.m_matItemList.TrueForAll(need =>
                HasGoldFor(recipe) && HasOreFor(recipe) && Holds(need)
            )
        );

    private static bool HasGoldFor(JxLocalEquipmentForging recipe) =>
        JxPlayer.sharedInstance.GetGold() >= recipe.m_forgingNeedGold;

    private static bool HasOreFor(JxLocalEquipmentForging recipe) =>
        JxPlayer.sharedInstance.GetCityOre() >= recipe.m_forgingNeedOrc;

    /// <summary>
    /// Holding exactly the required amount is enough.
    /// </summary>
    private bool Holds(JxLocalEquipmentForging.MaterialItem need) => GetBackpackItemAmount(need.m_id) >= need.m_amount;
}
