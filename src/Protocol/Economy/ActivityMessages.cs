namespace Fernreach.Protocol.Economy;

/// <summary>The running activities and the pop-ups to show after login (6502).</summary>
[ProtoContract]
public sealed class GetActivityListSC : Extensible
{
    [ProtoMember(1)]
    public List<Activity> activityList { get; } = [];

    [ProtoMember(2)]
    public List<activeAdOrder> orderList { get; } = [];

    /// <summary>One pop-up to show after login.</summary>
    [ProtoContract]
    public sealed class activeAdOrder : Extensible
    {
        /// <summary>An activity type, despite the name.</summary>
        [ProtoMember(1)]
        public int activityId { get; set; }

        /// <summary>Place in the queue, lowest first.</summary>
        [ProtoMember(2)]
        public int winPhotoIndex { get; set; }
    }
}

/// <summary>
/// A running activity. Its lists hold one entry per tier; its dates and times are only shown, never parsed.
/// </summary>
[ProtoContract]
public sealed class Activity : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int activityId { get; set; }

    /// <summary>Selects the page, and how the fields here and in <c>ActivityState</c> are read.</summary>
    [ProtoMember(2, IsRequired = true)]
    public int activityType { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public int activityOrder { get; set; }

    [ProtoMember(4, IsRequired = true)]
    public string? activityName { get; set; }

    [ProtoMember(5, IsRequired = true)]
    public string? activityIcon { get; set; }

    [ProtoMember(6, IsRequired = true)]
    public string? activityDateDescription { get; set; }

    [ProtoMember(7, IsRequired = true)]
    public string? activityStartDate { get; set; }

    [ProtoMember(8, IsRequired = true)]
    public string? activityEndDate { get; set; }

    /// <summary>"0.0" marks an unused time window.</summary>
    [ProtoMember(9, IsRequired = true)]
    public string? timeInDay_1 { get; set; }

    [ProtoMember(10, IsRequired = true)]
    public string? timeInDay_2 { get; set; }

    [ProtoMember(11, IsRequired = true)]
    public string? timeInDay_3 { get; set; }

    [ProtoMember(12, IsRequired = true)]
    public string? activityIntro { get; set; }

    [ProtoMember(13, IsRequired = true)]
    public string? activityTips { get; set; }

    [ProtoMember(14, IsRequired = true)]
    public int activityCondition { get; set; }

    /// <summary>By type: a drop id, a page variant, the target of a cycle, or a rate in ten-thousandths.</summary>
    [ProtoMember(15, IsRequired = true)]
    public int activitySpeArgs { get; set; }

    [ProtoMember(16)]
    public List<int> rewardDrop { get; } = [];

    /// <summary>By type: the amount, points or rank needed, or a goods id.</summary>
    [ProtoMember(17)]
    public List<int> rewardRequire { get; } = [];

    /// <summary>0 activity centre, 1 welfare page, 2 VIP centre.</summary>
    [ProtoMember(18, IsRequired = true)]
    public int activityClass { get; set; }

    /// <summary>A recharge amount or a price, as decimal text.</summary>
    [ProtoMember(19)]
    public List<string> requireText { get; } = [];

    /// <summary>The cost of an exchange: "item_count;1" or "item_count;item_count".</summary>
    [ProtoMember(20)]
    public List<string> requireStr { get; } = [];

    [ProtoMember(21)]
    public List<DropItems> rewardDrops { get; } = [];

    [ProtoMember(22, IsRequired = true)]
    public int goodsPrice { get; set; }

    [ProtoMember(23, IsRequired = true)]
    public int goodsId { get; set; }

    [ProtoMember(24, IsRequired = true)]
    public string? goodsName { get; set; }

    [ProtoMember(25, IsRequired = true)]
    public int unlockVipLevel { get; set; }

    [ProtoMember(26, IsRequired = true)]
    public string? activityCenterFrontIcon { get; set; }

    [ProtoMember(27)]
    public List<string> bgPics { get; } = [];
}

/// <summary>The player's state in every activity (6506).</summary>
[ProtoContract]
public sealed class GetActivityStateSC : Extensible
{
    [ProtoMember(1)]
    public List<ActivityState> activityState { get; } = [];
}

/// <summary>The new state of one activity (6503).</summary>
[ProtoContract]
public sealed class UpdateActivityStateSC : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public ActivityState? activityState { get; set; }

    [ProtoMember(2)]
    public int redPointMsg { get; set; }
}

/// <summary>The player's progress in one activity. Its lists hold one entry per tier.</summary>
[ProtoContract]
public sealed class ActivityState : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int activityId { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int progress { get; set; }

    [ProtoMember(3, IsRequired = true)]
    public bool isOpen { get; set; }

    /// <summary>
    /// For most types: 0 not reached, 1 claimable, 2 claimed. Repeatable tiers give the claims available.
    /// </summary>
    [ProtoMember(4)]
    public List<int> awardState { get; } = [];

    /// <summary>By type: the points owned, the amount within the cycle, or whether the fund is bought.</summary>
    [ProtoMember(5)]
    public int ext { get; set; }

    [ProtoMember(6)]
    public List<int> awardTimesLimit { get; } = [];

    /// <summary>Claims made, out of <c>awardTimesLimit</c>.</summary>
    [ProtoMember(7)]
    public List<int> hasaAwardTimes { get; } = [];

    /// <summary>By type: rank and combat power, or each gift's VIP level, joined by underscores.</summary>
    [ProtoMember(8), DefaultValue("")]
    public string other { get; set; } = "";
}

/// <summary>Claims a tier of an activity (6505).</summary>
[ProtoContract]
public sealed class GetActivityAwardCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int activityId { get; set; }

    /// <summary>From 1; 0 claims the daily reward of a month card.</summary>
    [ProtoMember(2)]
    public int awardIndex { get; set; }
}

/// <summary>The growth fund has been bought (6509). A push, despite the name.</summary>
[ProtoContract]
public sealed class ActivityExtActionCS : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int activityId { get; set; }
}

/// <summary>Which ways into activities are open (7140).</summary>
[ProtoContract]
public sealed class ActSwitchSC : Extensible
{
    [ProtoMember(1)]
    public List<ActSwitchInfo> actSwitchInfo { get; } = [];
}

/// <summary>The switch of one activity type.</summary>
[ProtoContract]
public sealed class ActSwitchInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)]
    public int type { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public bool isOpen { get; set; }

    /// <summary>Place of its button on the city screen.</summary>
    [ProtoMember(3)]
    public int order { get; set; }

    /// <summary>The invitation button needs this too.</summary>
    [ProtoMember(4)]
    public bool isShow { get; set; }
}

/// <summary>The picture notices to show after login (6507).</summary>
[ProtoContract]
public sealed class OpenAdvertisementSC : Extensible
{
    [ProtoMember(1)]
    public List<Advertisement> adtList { get; } = [];
}

/// <summary>A list of picture notices. The client does not read it.</summary>
[ProtoContract]
public sealed class GetAdvertisementListSC : Extensible
{
    [ProtoMember(1)]
    public List<Advertisement> adtList { get; } = [];
}

/// <summary>A picture notice.</summary>
[ProtoContract]
public sealed class Advertisement : Extensible
{
    /// <summary>Name of the picture, not an address.</summary>
    [ProtoMember(1, IsRequired = true)]
    public string? url { get; set; }

    [ProtoMember(2, IsRequired = true)]
    public int adtId { get; set; }

    [ProtoMember(3), DefaultValue("")]
    public string adtCode { get; set; } = "";

    /// <summary>Only kind 1 is shown.</summary>
    [ProtoMember(4, IsRequired = true)]
    public int desplayType { get; set; }
}
