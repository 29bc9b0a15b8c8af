namespace Fernreach.Tables.Economy;

/// <summary>Root of the month-card table.</summary>
[ProtoContract]
public sealed partial class JxLocalMonthCardInfo : Extensible
{
    [ProtoMember(1)]
    public List<MonthCard> m_monthCardList { get; } = [];

    [ProtoMember(2)]
    public List<MonthCardGift> m_monthCardGiftList { get; } = [];

    /// <summary>A perk of a card.</summary>
    [ProtoContract]
    public sealed partial class MonthCard : Extensible
    {
        /// <summary>A <see cref="MonthCardType"/>.</summary>
        [ProtoMember(1)]
        public int m_monthCardTpye { get; set; }

        /// <summary>A <see cref="Economy.MonthCardFunction"/>.</summary>
        [ProtoMember(2)]
        public int m_monthCardFunction { get; set; }

        [ProtoMember(3), DefaultValue("")]
        public string m_functionIcon { get; set; } = "";

        [ProtoMember(4), DefaultValue("")]
        public string m_functionPicture { get; set; } = "";

        [ProtoMember(5), DefaultValue("")]
        public string m_functionIntroduction { get; set; } = "";
    }

    /// <summary>A gift for long ownership of both cards.</summary>
    [ProtoContract]
    public sealed partial class MonthCardGift : Extensible
    {
        /// <summary>A <see cref="MonthCardGiftType"/>.</summary>
        [ProtoMember(1)]
        public int m_monthCardGiftId { get; set; }

        [ProtoMember(2), DefaultValue("")]
        public string m_monthCardGiftPicRes { get; set; } = "";

        /// <summary>Days of card 4 needed.</summary>
        [ProtoMember(3)]
        public int m_primeCardDays { get; set; }

        /// <summary>Days of card 5 needed.</summary>
        [ProtoMember(4)]
        public int m_priviegeCardDays { get; set; }

        [ProtoMember(5)]
        public int m_giftDropId { get; set; }
    }
}
