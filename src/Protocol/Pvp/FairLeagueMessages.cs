namespace Fernreach.Protocol.Pvp;

/// <summary>The player's state in the fair league (253001).</summary>
[ProtoContract]
public sealed class FairFightInfoSC : Extensible
{
    /// <summary>The grade.</summary>
    [ProtoMember(1, IsRequired = true)]
    public int rank { get; set; }

    [ProtoMember(2)]
    public int stars { get; set; }

    /// <summary>The level of every creature on offer.</summary>
    [ProtoMember(3)]
    public int cardLv { get; set; }

    /// <summary>Matches left.</summary>
    [ProtoMember(4)]
    public int matchNum { get; set; }

    /// <summary>The species on offer.</summary>
    [ProtoMember(5)]
    public List<int> cardIds { get; } = [];

    [ProtoMember(6)]
    public List<int> freeCardIds { get; } = [];

    [ProtoMember(7)]
    public List<FairFightFormation> fightCards { get; } = [];

    [ProtoMember(8)]
    public bool isOpen { get; set; }
}

/// <summary>One member of the league team; positions count from 0.</summary>
[ProtoContract]
public sealed class FairFightFormation : Extensible
{
    [ProtoMember(1)]
    public int index { get; set; }

    [ProtoMember(2)]
    public Card? card { get; set; }
}

/// <summary>The league's tasks and grade rewards (253002).</summary>
[ProtoContract]
public sealed class FairFightTasksSC : Extensible
{
    [ProtoMember(1)]
    public List<TaskData> tasks { get; } = [];

    /// <summary>Grade and state; 2 is claimed.</summary>
    [ProtoMember(2)]
    public List<IntMap> rewardStates { get; } = [];
}

/// <summary>Claims a daily task, named by its instance id (253003).</summary>
[ProtoContract]
public sealed class FairFightGetTaskRewardCS : Extensible
{
    [ProtoMember(1)]
    public long taskId { get; set; }
}

/// <summary>Claims the reward of a grade (253004).</summary>
[ProtoContract]
public sealed class FairFightGetRankRewardCS : Extensible
{
    [ProtoMember(1)]
    public int rank { get; set; }
}

/// <summary>Changes the league team (253005).</summary>
[ProtoContract]
public sealed class FairFightUpdateFormationCS : Extensible
{
    /// <summary>1 adds members, 2 removes one, 3 sets the order.</summary>
    [ProtoMember(1)]
    public int type { get; set; }

    [ProtoMember(2)]
    public List<FairFightFormation> formation { get; } = [];
}

/// <summary>The whole league team (253005).</summary>
[ProtoContract]
public sealed class FairFightUpdateFormationSC : Extensible
{
    [ProtoMember(1)]
    public List<FairFightFormation> formation { get; } = [];

    [ProtoMember(2)]
    public bool isChangeOrder { get; set; }
}

/// <summary>Changes a skill of a team member (253006).</summary>
[ProtoContract]
public sealed class FairFightChangeSkillCS : Extensible
{
    /// <summary>Species id.</summary>
    [ProtoMember(1)]
    public int cardId { get; set; }

    /// <summary>0 fills a free place.</summary>
    [ProtoMember(2)]
    public int oldSkillId { get; set; }

    [ProtoMember(3)]
    public int newSKillId { get; set; }
}

/// <summary>The whole league team with its skills (253006).</summary>
[ProtoContract]
public sealed class FairFightChangeSkillSC : Extensible
{
    [ProtoMember(1)]
    public List<FairFightFormation> formations { get; } = [];
}
