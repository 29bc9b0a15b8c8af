namespace Fernreach.Tables.Growth;

/// <summary>Prices and level lines of mega forms.</summary>
[ProtoContract]
public sealed partial class JxLocalMegaEvoCntx : Extensible
{
    [ProtoMember(1)]
    public List<CostInfo> m_costInfoList { get; } = [];

    [ProtoMember(2)]
    public List<LvInfo> m_lvInfoList { get; } = [];

    /// <summary>What a mega form costs.</summary>
    [ProtoContract]
    public sealed partial class CostInfo : Extensible
    {
        [ProtoMember(1)]
        public int m_costId { get; set; }

        /// <summary>The first entry is the mega stone.</summary>
        [ProtoMember(2)]
        public List<ItemInfo> m_battleCostItemList { get; } = [];

        [ProtoMember(3)]
        public List<ItemInfo> m_growCostItemList { get; } = [];

        [ProtoMember(4)]
        public ItemInfo? m_moneyCostItem { get; set; }

        [ProtoMember(5)]
        public int m_growItemExp { get; set; }
    }

    /// <summary>An item stack.</summary>
    [ProtoContract]
    public sealed partial class ItemInfo : Extensible
    {
        [ProtoMember(1)]
        public int m_itemId { get; set; }

        [ProtoMember(2)]
        public int m_amount { get; set; }
    }

    /// <summary>A level line: one effect per level, from 0 without gaps.</summary>
    [ProtoContract]
    public sealed partial class LvInfo : Extensible
    {
        [ProtoMember(1)]
        public int m_lvId { get; set; }

        [ProtoMember(2)]
        public List<EffectInfo> effectInfoList { get; } = [];
    }

    /// <summary>What one mega level gives.</summary>
    [ProtoContract]
    public sealed partial class EffectInfo : Extensible
    {
        [ProtoMember(1)]
        public int m_lv { get; set; }

        /// <summary>0 on the top level.</summary>
        [ProtoMember(2)]
        public int m_needExp { get; set; }

        /// <summary>A <see cref="MegaEvoEffectType"/>.</summary>
        [ProtoMember(3)]
        public int m_effectType { get; set; }

        /// <summary>A <see cref="MegaEvoAddingType"/>.</summary>
        [ProtoMember(4)]
        public int m_valueType { get; set; }

        /// <summary>An amount, a factor or a characteristic id.</summary>
        [ProtoMember(5)]
        public double m_val { get; set; }

        [ProtoMember(6)]
        public int m_belongImprId { get; set; }
    }
}
